import { displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { html } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { currentPage, openPage } from '../core/pages'
import { whilePeriod } from '../core/period'
import { takeRestoredPicture, takeWithPurpose } from '../core/picture-purpose'
import { PL } from '../core/pl'
import { inTurn } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import { album } from '../device/album'
import { setCommunityPhoto, toCommunity } from './community-photo'
import { displayPhotoDialog } from './photo-dialog'
import { getPicture, type PictureSource, readPicture } from './picture'
import { postPhoto, sendPicture, withRepeat } from './picture-sending'
import type { PhotoDestination } from './state'
import { stickers } from './stickers'

/** The purpose of the picture. If no screen has set one, the participant's page gets the picture. */
type Destination = PhotoDestination | ''

/** Opens the editor with a picture; the result is also saved among the device's photos. */
export async function openFiltersSetCameraSource(source: PictureSource): Promise<void> {
  PL.filtersPath = ''
  const purpose = { uploadPhotoPage: PL.uploadPhotoPage, page: currentPage() }
  const photo = await takeWithPurpose(purpose, () => getPicture(source))
  // The editor opens even if the page has changed behind the camera, because people didn't change it themselves.
  if (photo) await edit(photo, purpose.uploadPhotoPage)
}

/** Continues with a picture after Android had ended the app behind the camera. */
export async function takeUpPhoto(): Promise<void> {
  type Purpose = { uploadPhotoPage: PhotoDestination; page: PageName }
  const taken = await whilePeriod(takeRestoredPicture<Purpose>())
  const photo = taken && (await whilePeriod(readPicture({ address: taken.picture })))
  if (!photo) return
  openPage(taken.purpose.page)
  PL.uploadPhotoPage = taken.purpose.uploadPhotoPage
  await edit(photo, taken.purpose.uploadPhotoPage)
}

async function edit(photo: HTMLCanvasElement, destination: Destination): Promise<void> {
  const editor = await whilePeriod(import('./photo-editor'))
  editor?.openPhotoEditor(photo, stickers(), async (picture) => {
    // An app's own script can find the picture there.
    PL.filtersPath = picture
    // The community's first photo shows at once, because the button of its page sends what shows, and people may tap
    // that before the album has answered.
    if (destination === 'initial') setCommunityPhoto('initial', picture)
    const isInAlbum = await whilePeriod(album.save(picture))
    if (isInAlbum === undefined) return
    PL.gaTrackEvent('mobile pages', 'photo filter', 'filter successfully saved')
    // A `filterPhoto` is only for the album.
    if (destination === 'filterPhoto') tellSaved(isInAlbum)
    else if (destination !== 'initial') offerToSend(picture, destination, isInAlbum)
  })
}

function tellSaved(isInAlbum: boolean): void {
  // The title is a blank, because an empty one would become "Notice".
  if (isInAlbum) displayMsg(text('mobile_filters_image_saved'), '\u00a0', text('ok_text'))
  else tellProblem('photo_not_kept')
}

type Place = 'personal' | 'team' | 'company' | 'community'
/** What gets a picture, by its purpose; by default the participant's page. `settings` are the community's. */
const places: Partial<Record<Destination, Place>> = {
  teamPhoto: 'team',
  companyPhoto: 'company',
  // The company's photo, too, but chosen on the team's page
  'team-companyPhoto': 'company',
  settings: 'community',
}

/** Shows the finished picture, with a button that uploads it to the page for which it was taken. */
function offerToSend(photo: string, to: Destination, isInAlbum = false): void {
  const place = places[to] ?? 'personal'
  const label = `update_photo_download_${place}_page` as const
  const send = async (dialog: HTMLDialogElement) => {
    const subject = `edit ${place === 'personal' ? 'my' : place} photo`
    // Analytics only counts pictures for which a screen has set the purpose.
    if (to) PL.gaTrackEvent(subject, 'lightbox', `upload to ${place} page`)
    const outcome = await sendPicture(dialog, {
      name: plain(label),
      send: place === 'community' ? toCommunity(photo) : toPage(place, photo),
      // The second time the dialog doesn't say again that the picture is in the album.
      offer: () => offerToSend(photo, to),
    })
    // Without an answer only the platform knows whether the photo has changed.
    if (outcome === 'unanswered' && place !== 'community') PL.loadPagePhoto(place)
    if (outcome !== 'taken') return
    if (place === 'community') setCommunityPhoto('settings', photo)
    else PL.showPagePhoto(place, photo)
    // Odd, but kept: after a new photo the text of the participant's page loads again, too.
    if (place === 'personal') await PL.getPersonalPage()
  }
  displayPhotoDialog({
    title: html`<span class="visually-hidden">${text('update_photo_title')}</span>`,
    message: isInAlbum ? text('update_photo_download_success') : '',
    photo_url: photo,
    buttons: [{ text: text(label), act: send }],
  })
}

const endpoints = {
  personal: 'setPersonalPagePhoto',
  team: 'updateTeamPhoto',
  company: 'updateCompanyPhoto',
}

const toPage = (owner: keyof typeof endpoints, imageData: string) =>
  // Each try has a turn of its own, so that a newer photo doesn't wait for the second one.
  withRepeat(
    inTurn(`${owner} photo`, postPhoto(endpoints[owner], { data: { imageData, ajax: 1 } })),
  )
