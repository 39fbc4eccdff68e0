import { appCfg } from '../core/config'
import { closeModal, showModal } from '../core/dialogs/dialogs'
import { isEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, succeeded } from '../core/server/request'
import { text } from '../core/texts/text'
import { type Answer, postPhoto, tellFailure, tellUploaded, twice } from './outcome'
import { getPhoto, type PictureSource } from './picture'
import { objectName, store } from './storage'

const report = (label: string) => PL.gaTrackEvent('home', 'Virtual mosaic', label)

export async function setUploadMosaicPhoto(source: PictureSource): Promise<void> {
  const photo = await getPhoto(source)
  if (!photo) return
  PL.filtersPath = photo
  showModal({
    title: text('confirm_text'),
    message: text('upload_confirm_text'),
    buttons: [
      {
        text: text('continue_text'),
        onclick() {
          report('Confirm - continue button')
          closeModal()
          setMosaicPhoto()
        },
      },
      {
        text: text('cancel_text'),
        onclick() {
          report('confirm - cancel button')
          closeModal()
        },
      },
    ],
    close: () => report('confirm - close button'),
  })
}

/** Adds the chosen picture to the mosaic, once the platform has found nothing wrong with it. */
async function setMosaicPhoto(): Promise<void> {
  const photo = PL.filtersPath
  const answer = await showLoaderUntil(twice(() => addPhoto(photo)))
  if (answer.reply && succeeded(answer.reply)) tellUploaded(report)
  else tellFailure(answer)
}

async function addPhoto(photo: string): Promise<Answer> {
  const name = objectName()
  const stored = await store('mosaic', `${appCfg.app_name}/${name}`, photo)
  if (!stored.url) return stored
  const endpoint = isEdition('kylmu') ? 'addMosaicImageOffline' : 'addMosaicImage'
  return postPhoto(address(endpoint, { image_name: name }))
}
