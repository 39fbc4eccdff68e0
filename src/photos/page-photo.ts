import { all } from '../core/drawing'
import { showLoaderUntil } from '../core/loader'
import { PL } from '../core/pl'
import { address, succeeded } from '../core/request'
import { postPhoto, tellFailure, tellUploaded, twice } from './outcome'

/** These three give a page the picture that was edited last, and show it wherever it stands. */
export async function setPersonalPagePhoto(askAgain?: () => void): Promise<void> {
  await savePhoto('setPersonalPagePhoto', '.personal__thumb, .fundraising_header_image', askAgain)
  await PL.getPersonalPage()
}

export const setTeamPagePhoto = (askAgain?: () => void): Promise<void> =>
  savePhoto('updateTeamPhoto', '.team__thumb, .team_header_image', askAgain)

export const setCompanyPagePhoto = (askAgain?: () => void): Promise<void> =>
  savePhoto('updateCompanyPhoto', '.company__thumb, .team_company_header_image', askAgain)

async function savePhoto(endpoint: string, places: string, askAgain?: () => void): Promise<void> {
  const photo = PL.filtersPath
  const post = () => postPhoto(address(endpoint), { imageData: photo, ajax: 1 })
  const answer = await showLoaderUntil(twice(post))
  if (!answer.reply || !succeeded(answer.reply)) return tellFailure(answer, askAgain)
  for (const place of all(places)) place.style.backgroundImage = `url("${photo}")`
  tellUploaded()
}
