import { PL } from '../pl'

/** The event's fundraising back end, such as "ClassyClass". */
export function backEnd(): string | undefined {
  return PL.api_classname?.config
}

const complete = ['ConvioClass', 'ConvioZevoskClass', 'ClassyClass']
const changeTeams = [...complete, 'RaisinClass', 'DonorDriveClass']

/** What the fundraising back ends let an app do. */
const abilities = {
  changeGoals: [...changeTeams, 'RallyboundClass'],
  changePageLinks: [...complete, 'RallyboundClass', 'RaisinClass'],
  changeTeams,
  changeTeamPages: [...changeTeams, 'ArtezClass'],
  listTeamDonations: [...complete, 'RallyboundClass'],
  /** They keep the pages' stories as markup, and have calls of their own for them. */
  keepMarkup: changeTeams,
  /** They do it on a web page of their own, in place of the app's form. */
  signPeopleIn: ['ClassyClass'],
}

/** Whether the event's back end allows something. */
export const backEndCan = (ability: keyof typeof abilities): boolean =>
  abilities[ability].includes(backEnd() ?? '')
