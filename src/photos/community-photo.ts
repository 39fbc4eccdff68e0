import { find } from '../core/drawing'
import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, succeeded } from '../core/server/request'
import { type Answer, postPhoto, tellFailure } from './outcome'
import { objectName, store } from './storage'

/** Where the participant's own picture stands while it is chosen. */
const places = { initial: '#community_photo_main_image', settings: '#community_settings_image' }
const place = (page: keyof typeof places) => find<HTMLImageElement>(places[page])

/** Shows the edited picture: on the settings page it is saved at once, else with the page's button. */
export function setCommunityPhoto(page: keyof typeof places, askAgain?: () => void): void {
  const image = place(page)
  if (image) image.src = PL.filtersPath
  if (page === 'settings') saveCommunityPhoto(page, askAgain)
}

/** The community gets the picture once the platform has found nothing wrong with it. */
export async function saveCommunityPhoto(page?: 'settings', askAgain?: () => void): Promise<void> {
  const image = place(page ?? 'initial')
  if (!image?.src) return
  PL.gaTrackEvent('community', 'image', 'save photo')
  const isStillHere = whileOpen()
  const answer = await showLoaderUntil(publish(image.src))
  if (!answer.url) {
    if (page && PL.communityPhoto) image.src = PL.communityPhoto
    else if (page || answer.reply) image.removeAttribute('src')
    return tellFailure(answer, askAgain)
  }
  PL.communityPhoto = answer.url
  // Who has yet to enter brings it along; a hidden one waits until its owner shows it again.
  const isInside = page || PL.streamChat
  if (isInside && !PL.community_photo_hidden) await showLoaderUntil(tellCommunity(answer.url))
  if (!page && isStillHere()) PL.enterCommunity()
}

async function publish(photo: string): Promise<Answer & { url?: string }> {
  const name = objectName()
  const { url, ...stored } = await store('community', name, photo)
  if (!url) return stored
  const answer = await moderate(name)
  const isAccepted = answer.reply?.flagged === false
  return isAccepted ? { ...answer, url } : answer
}

/** A stored picture counts as flagged unless the platform says that it is not. */
export async function moderate(image_name: string): Promise<Answer> {
  const { outcome, reply } = await postPhoto(address('communityImageFilter', { image_name }))
  if (!reply) return { outcome }
  const isAccepted = succeeded(reply) && (reply.flagged === false || reply.flagged === 0)
  return { outcome, reply: { ...reply, flagged: !isAccepted } }
}

async function tellCommunity(image: string): Promise<void> {
  const { id, name } = PL.streamChat?.user ?? {}
  const answer = await postPhoto(address('updateUserCommunityImage'), { user_id: id, name, image })
  if (!answer.reply) tellFailure(answer)
}
