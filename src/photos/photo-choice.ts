import { createOLMbox } from '../core/dialogs/dialogs'
import { type Content, html } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { cameraPictureAuthorization, cameraRollAuthorization } from './access'
import { displayPhotoDialog, reportPhotoStep } from './photo-dialog'

/** Lets people take or choose a photo for the page that `uploadPhotoPage` names, and then edit it. */
export function filtersFunctionality(): void {
  if (PL.uploadPhotoPage === 'filterPhoto') return askForPicture()
  const choice = (icon: string, label: TextKey) => html`<i class=${icon}></i>${text(label)}`
  displayPhotoDialog({
    image: emptyFrame(),
    title: text('update_photo_title'),
    message: text('update_photo_description'),
    buttons: [
      {
        text: choice('icon-camera', 'update_photo_take_photo'),
        onclick: () => {
          reportPhotoStep('take photo')
          // Asks for the permission, and then takes a picture to edit.
          cameraPictureAuthorization('filtersCamera')
        },
      },
      {
        text: choice('icon-image', 'update_photo_choose_photo'),
        onclick: () => {
          reportPhotoStep('upload photo')
          cameraRollAuthorization('filtersCameraRoll')
        },
      },
    ],
  })
}

/** The empty frame of a photo, labelled in the language of screen readers: the device's, not the app's. */
function emptyFrame(): Content {
  const words: Record<string, string> = { fr: 'ajouter une photo', es: 'sube una foto' }
  const label = words[navigator.language.slice(0, 2)] ?? 'add photo'
  return html`<div class="photo" role="img" aria-label=${label}><i class="icon-user"></i></div>`
}

/** Asks for a picture to edit and keep on the device. */
const askForPicture = () =>
  askForSource({
    reportAs: ['mobile pages', 'photo filter'],
    take: ['take a photo button', () => cameraPictureAuthorization('filtersCamera')],
    choose: ['select from camera button', () => cameraRollAuthorization('filtersCameraRoll')],
  })

/** Asks for a picture to add to the event's mosaic of everybody's photos. */
export const addPhotoToMosaic = (): void =>
  askForSource({
    reportAs: ['home', 'Virtual mosaic'],
    take: ['Take a picture button', () => cameraPictureAuthorization('mosaicPhoto')],
    choose: ['Select from Camera roll button', () => cameraRollAuthorization('mosaicPhoto')],
    // Analytics reports go by this spelling.
    closeLabel: 'pic a pic close button',
  })

/** What a button of the dialog does, after its label in analytics. */
type Choice = [label: string, act: () => unknown]

type SourceDialog = {
  /** The category and action in analytics. */
  reportAs: [category: string, action: string]
  take: Choice
  choose: Choice
  closeLabel?: string
}

function askForSource({ reportAs, take, choose, closeLabel }: SourceDialog): void {
  const [category, action] = reportAs
  const report = (label?: string) => label && PL.gaTrackEvent(category, action, label)
  const button = (name: TextKey, [label, act]: Choice) => ({
    text: text(name),
    onclick() {
      report(label)
      act()
    },
  })
  createOLMbox({
    title: text('mobile_share_options_title'),
    message: text('mobile_share_options_message'),
    buttons: [
      button('mobile_share_options_picture', take),
      button('mobile_share_options_cameraroll', choose),
    ],
    close: () => report(closeLabel),
  })
}
