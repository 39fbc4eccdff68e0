import { find } from '../core/drawing'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { isRefused, succeeded } from '../core/server/request'
import { type Answer, inTurn, save } from '../core/server/save'
import { plain } from '../core/texts/text'
import { type PhotoReply, postPhoto, whyRefused } from './picture-sending'
import { objectName, store } from './storage'

/** The participant's own picture on the page before the community, and in its settings. */
const places = { initial: '#community_photo_main_image', settings: '#community_settings_image' }

export function setCommunityPhoto(page: keyof typeof places, photo: string): void {
  find(places[page])?.setAttribute('src', photo)
}

const reportSave = () => PL.gaTrackEvent('community', 'image', 'save photo')

/** Saves the picture that was chosen on the way into the community, then enters it; without one, just enters. */
export async function saveCommunityPhoto(): Promise<void> {
  const photo = find<HTMLImageElement>(places.initial)?.src
  if (!photo) {
    // Analytics counts each tap on the button; with a photo `toCommunity` reports it.
    reportSave()
    return PL.enterCommunity()
  }
  const { isTaken, isHere } = await save({
    name: plain('community_photo_save_photo'),
    from: '#community-photo .card',
    send: toCommunity(photo),
    explain: whyRefused,
    button: 'close_text',
  })
  if (isTaken && isHere) PL.enterCommunity()
}

/** Reports the tap, and returns the function that uploads the picture and shows it in the community. */
export function toCommunity(photo: string): () => Promise<Answer<PhotoReply>> {
  reportSave()
  const name = objectName()
  return inTurn('community photo', async () => {
    const published = await publish(name, photo)
    const address = published.reply?.data
    const answer = published.outcome === 'taken' ? await showToOthers(address) : published
    if (answer.outcome !== 'taken') return answer
    PL.keepCommunityPhoto(address)
    return published
  })
}

/**
 * Shows the new picture to the others, unless the participant hides theirs. Before the first visit to the
 * community there is nothing to update: the picture is sent when people enter.
 */
async function showToOthers(image?: string): Promise<Answer<PhotoReply>> {
  const period = currentPeriod()
  const isInside = PL.streamChat && (await PL.initializeStreamChannel())
  const isHidden = await PL.isCommunityPhotoHidden()
  // Another person may have signed in during the requests.
  if (period.aborted) return { outcome: 'dropped' }
  // Without this setting the picture could show although the participant hides it.
  if (isHidden === undefined) return { outcome: 'not sent' }
  if (!isInside || isHidden) return { outcome: 'taken' }
  const { id: user_id, name } = PL.streamChat?.user ?? {}
  const isTaken = (reply?: PhotoReply | null) => !isRefused(reply)
  const update = postPhoto('updateUserCommunityImage', { data: { user_id, name, image }, isTaken })
  return update()
}

/** Uploads a picture to the public storage, and has the platform check it for offensive content. */
export async function publish(image_name: string, photo: string): Promise<Answer<PhotoReply>> {
  const stored = await store('community', image_name, photo)
  if (stored.outcome !== 'taken') return stored
  const isHarmless = (reply?: PhotoReply | null) =>
    succeeded(reply) && (reply?.flagged === false || reply?.flagged === 0)
  const judge = postPhoto('communityImageFilter', { query: { image_name }, isTaken: isHarmless })
  const { outcome, reply } = await judge()
  // A picture counts as flagged unless the platform says that it is harmless.
  return outcome === 'taken' ? stored : { outcome, reply: reply && { ...reply, flagged: true } }
}
