import { type DialogButton, showModal } from '../core/dialogs/dialogs'
import { type Content, find, html } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import './photo-dialog.css'

/** The categories of analytics, by the purpose of the photo; `state.ts` explains the purposes. */
const categories: Partial<Record<typeof PL.uploadPhotoPage, string>> = {
  personalPhoto: 'edit my photo',
  personalPhotoProgress: 'edit my photo',
  teamPhoto: 'edit team photo',
  companyPhoto: 'edit company photo',
  'team-companyPhoto': 'edit company photo',
}

export function reportPhotoStep(step: string): void {
  const category = categories[PL.uploadPhotoPage]
  if (category) PL.gaTrackEvent(category, 'lightbox', step)
}

type PhotoDialog = {
  title?: Content
  message: Content
  /** Stands above the text while there is no photo yet. */
  image?: Content
  photo_url?: string
  buttons: DialogButton[]
}

/** Opens the dialog that asks for a photo, and later shows the edited one. */
export function displayPhotoDialog(options: PhotoDialog): void {
  const { title, message, image, photo_url, buttons } = options
  const cancel = {
    id: 'modal_cancel_link_close',
    text: text('cancel_text'),
    onclick: () => reportPhotoStep('cancel photo'),
  }
  showModal({
    className: 'photo-dialog',
    title,
    image,
    message: html`${message}${picture(photo_url)}`,
    buttons: [...buttons.map((button, at) => ({ id: `buttonprompt${at}`, ...button })), cancel],
    close: () => reportPhotoStep('close photo'),
  })
  // The ids of this dialog's buttons stay, because an app's own script can use them.
  find('.photo-dialog .modal__close')?.setAttribute('id', 'update_photo_close')
}
