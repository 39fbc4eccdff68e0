import { PL } from '../pl'

/** The event's fundraising back end, such as "ClassyClass". */
export function backEnd(): string | undefined {
  return PL.api_classname?.config
}

const fullySupported = ['ConvioClass', 'ConvioZevoskClass', 'ClassyClass']
const mostlySupported = [...fullySupported, 'RaisinClass', 'DonorDriveClass']

/** What an app can do with each fundraising back end. */
const abilities = {
  changeGoals: [...mostlySupported, 'RallyboundClass'],
  changePageLinks: [...fullySupported, 'RallyboundClass', 'RaisinClass'],
  /** Captains can change the team's goals, and recruit from home. */
  changeTeams: mostlySupported,
  changeTeamPages: [...mostlySupported, 'ArtezClass'],
  listTeamDonations: [...fullySupported, 'RallyboundClass'],
  /** Stories are stored as markup, with separate calls to read and save them. */
  keepMarkup: mostlySupported,
  /** People sign in on a web page of the back end, instead of in the app's form. */
  signInOnWebPage: ['ClassyClass'],
}

/** Whether the event's back end allows something. */
export const backEndCan = (ability: keyof typeof abilities): boolean =>
  abilities[ability].includes(backEnd() ?? '')
