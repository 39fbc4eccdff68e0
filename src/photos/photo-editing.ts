import { takeUp, whileAway } from '../core/begun'
import { closeModal, closing, displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { currentPage, openPage, whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { album } from '../device/album'
import type { TextKey } from '../strings'
import { setCommunityPhoto } from './community-photo'
import { setCompanyPagePhoto, setPersonalPagePhoto, setTeamPagePhoto } from './page-photo'
import { displayPhotoDialog } from './photo-dialog'
import { getPicture, type PictureSource, readPicture } from './picture'
import type { PhotoDestination } from './state'
import { stickers } from './stickers'

export const openFiltersSetCameraSource = (source: string): Promise<void> =>
  openFilters(source === 'filtersCamera' ? 'camera' : 'cameraRoll')

/** Lets the participant decorate a picture, and keeps the result among the device's photos. */
export async function openFilters(source: PictureSource): Promise<void> {
  PL.filtersPath = ''
  const isStillHere = whileOpen()
  const begun = { uploadPhotoPage: PL.uploadPhotoPage, page: currentPage() }
  const photo = await whileAway('photo', begun, () => getPicture(source))
  // Whoever has gone elsewhere meanwhile is left there.
  if (photo && isStillHere()) await decorate(photo)
}

/** Goes on with a picture that was taken while the app was ended. */
export async function takeUpPhoto(): Promise<void> {
  const begun = await takeUp<{ uploadPhotoPage: PhotoDestination; page: string }>('photo')
  const photo = begun && (await readPicture({ address: begun.picture }))
  if (!photo) return
  openPage(begun.state.page)
  PL.uploadPhotoPage = begun.state.uploadPhotoPage
  await decorate(photo)
}

async function decorate(photo: HTMLCanvasElement): Promise<void> {
  const { openPhotoEditor } = await import('./photo-editor')
  openPhotoEditor(photo, stickers(), async (picture) => {
    closeModal()
    PL.filtersPath = picture
    const isInAlbum = await album.save(picture)
    PL.gaTrackEvent('mobile pages', 'photo filter', 'filter successfully saved')
    if (PL.uploadPhotoPage === 'filterPhoto') tellSaved(isInAlbum)
    else setFiltersUploadPhoto(isInAlbum)
  })
}

function tellSaved(isInAlbum: boolean): void {
  if (isInAlbum) displayMsg(text('mobile_filters_image_saved'), '\u00a0', text('ok_text'))
  else tellProblem('error_desc_text')
}

type Upload = {
  button: TextKey
  /** What it does with the picture; when that fails, the participant is asked again. */
  send(askAgain: () => void): unknown
  report?: [category: string, label: string]
}

const myPage: Upload = {
  button: 'update_photo_download_personal_page',
  send: setPersonalPagePhoto,
  report: ['edit my photo', 'upload to personal page'],
}
const companyPage: Upload = {
  button: 'update_photo_download_company_page',
  send: setCompanyPagePhoto,
  report: ['edit company photo', 'upload to company page'],
}
const uploads: Partial<Record<PhotoDestination | '', Upload>> = {
  personalPhoto: myPage,
  personalPhotoProgress: myPage,
  teamPhoto: {
    button: 'update_photo_download_team_page',
    send: setTeamPagePhoto,
    report: ['edit team photo', 'upload to team page'],
  },
  companyPhoto: companyPage,
  'team-companyPhoto': companyPage,
  settings: {
    button: 'update_photo_download_community_page',
    send: (askAgain) => setCommunityPhoto('settings', askAgain),
    report: ['edit community photo', 'upload to community page'],
  },
}

/** Offers to send the finished picture where it was meant to go. */
function setFiltersUploadPhoto(isInAlbum = false): void {
  if (PL.uploadPhotoPage === 'initial') return setCommunityPhoto('initial')
  const { button, send, report } = uploads[PL.uploadPhotoPage] ?? { ...myPage, report: undefined }
  displayPhotoDialog({
    message: isInAlbum ? text('update_photo_download_success') : '',
    photo_url: PL.filtersPath,
    buttons: [
      closing(text(button), () => {
        if (report) PL.gaTrackEvent(report[0], 'lightbox', report[1])
        send(() => setFiltersUploadPhoto())
      }),
    ],
  })
}
