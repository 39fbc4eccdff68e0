import { appCfg } from '../core/config'
import { showModal } from '../core/dialogs/dialogs'
import { isEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import type { Answer } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import { getPhoto, type PictureSource } from './picture'
import { type PhotoReply, postPhoto, sendPicture, withRepeat } from './picture-sending'
import { objectName, store } from './storage'

/** Reports a tap. Labels keep their spelling, "Confirm" or "confirm", because analytics reports go by it. */
const report = (label: string) => PL.gaTrackEvent('home', 'Virtual mosaic', label)

export async function setUploadMosaicPhoto(source: PictureSource): Promise<void> {
  const photo = await getPhoto(source, { quality: 100, longestSide: 1024 })
  if (photo) confirmPhoto(photo, objectName())
}

/** Asks for a confirmation, then adds the chosen picture to the mosaic. */
function confirmPhoto(photo: string, name: string): void {
  const send = (dialog: HTMLDialogElement) => {
    report('Confirm - continue button')
    return sendPicture(dialog, {
      name: plain('home_virtual_mosaic_heading'),
      send: () => addPhoto(photo, name),
      // Opens this dialog again if the picture is refused after people have closed it.
      offer: () => confirmPhoto(photo, name),
      report,
    })
  }
  showModal({
    title: text('confirm_text'),
    message: text('upload_confirm_text'),
    buttons: [
      { text: text('continue_text'), act: send },
      { text: text('cancel_text'), onclick: () => report('confirm - cancel button') },
    ],
    close: () => report('confirm - close button'),
  })
}

/** Uploads the picture. A second try uses the same name, so that the mosaic doesn't get the picture twice. */
async function addPhoto(photo: string, image_name: string): Promise<Answer<PhotoReply>> {
  const stored = await store('mosaic', `${appCfg.app_name}/${image_name}`, photo)
  if (stored.outcome !== 'taken') return stored
  // In this edition people have no accounts.
  const endpoint = isEdition('kylmu') ? 'addMosaicImageOffline' : 'addMosaicImage'
  // `postPhoto` only prepares the request.
  const send = withRepeat(postPhoto(endpoint, { query: { image_name } }))
  return send()
}
