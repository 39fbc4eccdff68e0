import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, succeeded } from '../core/server/request'
import { postPhoto, tellFailure, tellUploaded, twice } from './outcome'

/** These three give a page the picture that was edited last, and show it wherever it stands. */
export async function setPersonalPagePhoto(askAgain?: () => void): Promise<void> {
  const isSaved = await savePhoto('setPersonalPagePhoto', 'personal', askAgain)
  if (isSaved) await PL.getPersonalPage()
}

export const setTeamPagePhoto = (askAgain?: () => void): Promise<boolean> =>
  savePhoto('updateTeamPhoto', 'team', askAgain)

export const setCompanyPagePhoto = (askAgain?: () => void): Promise<boolean> =>
  savePhoto('updateCompanyPhoto', 'company', askAgain)

async function savePhoto(
  endpoint: string,
  owner: 'personal' | 'team' | 'company',
  askAgain?: () => void,
): Promise<boolean> {
  const photo = PL.filtersPath
  const post = () => postPhoto(address(endpoint), { imageData: photo, ajax: 1 })
  const answer = await showLoaderUntil(twice(post))
  const isSaved = answer.reply !== undefined && succeeded(answer.reply)
  if (isSaved) {
    PL.showPagePhoto(owner, photo)
    tellUploaded()
  } else tellFailure(answer, askAgain)
  return isSaved
}
