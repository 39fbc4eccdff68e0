import { find } from '../core/drawing'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { isRefused, succeeded } from '../core/server/request'
import { type Answer, inTurn, save } from '../core/server/save'
import { plain } from '../core/texts/text'
import { type PhotoReply, postPhoto, whyRefused } from './picture-sending'
import { objectName, store } from './storage'

/** Where the participant's own picture stands: while it is chosen, and once it is saved. */
const places = { initial: '#community_photo_main_image', settings: '#community_settings_image' }

export function setCommunityPhoto(page: keyof typeof places, photo: string): void {
  find(places[page])?.setAttribute('src', photo)
}

const reportSave = () => PL.gaTrackEvent('community', 'image', 'save photo')

/** Saves what was chosen on the way into the community; who has chosen none goes on with the picture shown. */
export async function saveCommunityPhoto(): Promise<void> {
  const photo = find<HTMLImageElement>(places.initial)?.src
  if (!photo) {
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

/** Gives the participant their picture in the community. */
export function toCommunity(photo: string): () => Promise<Answer<PhotoReply>> {
  reportSave()
  const name = objectName()
  return inTurn('community photo', async () => {
    const published = await publish(name, photo)
    const image = published.reply?.data
    const answer = published.outcome === 'taken' ? await showToOthers(image) : published
    if (answer.outcome !== 'taken') return answer
    PL.keepCommunityPhoto(image)
    return published
  })
}

/** Who has yet to enter brings their picture along; a hidden one waits until its owner shows it again. */
async function showToOthers(image?: string): Promise<Answer<PhotoReply>> {
  const period = currentPeriod()
  const isInside = PL.streamChat && (await PL.initializeStreamChannel())
  const isHidden = await PL.isCommunityPhotoHidden()
  // Somebody else may be in the community by now.
  if (period.aborted) return { outcome: 'dropped' }
  if (isHidden === undefined) return { outcome: 'not sent' }
  if (!isInside || isHidden) return { outcome: 'taken' }
  const { id: user_id, name } = PL.streamChat?.user ?? {}
  const isTaken = (reply?: PhotoReply | null) => !isRefused(reply)
  return postPhoto('updateUserCommunityImage', {}, { user_id, name, image }, isTaken)()
}

/** Stores a picture where everybody can open it, once the platform has found nothing wrong with it. */
export async function publish(image_name: string, photo: string): Promise<Answer<PhotoReply>> {
  const stored = await store('community', image_name, photo)
  if (stored.outcome !== 'taken') return stored
  const isHarmless = (reply?: PhotoReply | null) =>
    succeeded(reply) && (reply?.flagged === false || reply?.flagged === 0)
  const judge = postPhoto('communityImageFilter', { image_name }, undefined, isHarmless)
  const { outcome, reply } = await judge()
  // It counts as flagged unless the platform says that it is not.
  return outcome === 'taken' ? stored : { outcome, reply: reply && { ...reply, flagged: true } }
}
