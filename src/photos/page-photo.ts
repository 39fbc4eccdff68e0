import { all } from '../core/drawing'
import { showLoaderUntil } from '../core/loader'
import { PL } from '../core/pl'
import { address, succeeded } from '../core/request'
import { postPhoto, tellFailure, tellUploaded, twice } from './outcome'

/** These three give a page the picture that was edited last, and show it wherever it stands. */
export async function setPersonalPagePhoto(askAgain?: () => void): Promise<void> {
  const places = '.personal__thumb, .fundraising_header_image'
  const isSaved = await savePhoto('setPersonalPagePhoto', places, askAgain)
  if (isSaved) await PL.getPersonalPage()
}

export const setTeamPagePhoto = (askAgain?: () => void): Promise<boolean> =>
  savePhoto('updateTeamPhoto', '.team__thumb, .team_header_image', askAgain)

export const setCompanyPagePhoto = (askAgain?: () => void): Promise<boolean> =>
  savePhoto('updateCompanyPhoto', '.company__thumb, .team_company_header_image', askAgain)

async function savePhoto(
  endpoint: string,
  places: string,
  askAgain?: () => void,
): Promise<boolean> {
  const photo = PL.filtersPath
  const post = () => postPhoto(address(endpoint), { imageData: photo, ajax: 1 })
  const answer = await showLoaderUntil(twice(post))
  const isSaved = answer.reply !== undefined && succeeded(answer.reply)
  if (isSaved) {
    for (const place of all(places)) place.style.backgroundImage = `url("${photo}")`
    tellUploaded()
  } else tellFailure(answer, askAgain)
  return isSaved
}
