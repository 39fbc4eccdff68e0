import { appCfg } from '../core/config'
import { mayUse } from '../core/dialogs/permission'
import { PL } from '../core/pl'
import { setCommunityUploadPhoto } from './community-media'
import { sharePhotoWithLogo } from './logo-photo'
import { setUploadMosaicPhoto } from './mosaic'
import { openFiltersSetCameraSource } from './photo-editing'
import type { MessageArea, PhotoDestination } from './state'

const editFor = (destination: PhotoDestination, source: string) => () => {
  PL.uploadPhotoPage = destination
  return openFiltersSetCameraSource(source)
}
const attachTo = (communityType: MessageArea) => () => setCommunityUploadPhoto(communityType)

const editing = {
  filtersCamera: () => openFiltersSetCameraSource('filtersCamera'),
  filtersCameraRoll: () => openFiltersSetCameraSource('filtersCameraRoll'),
}
/** What follows once the camera may be used, by what the picture is for. */
const afterCamera = {
  ...editing,
  communityCamera: editFor('initial', 'filtersCamera'),
  communityCameraSettings: editFor('settings', 'filtersCamera'),
  linkChoices: () => sharePhotoWithLogo('camera'),
  mosaicPhoto: () => setUploadMosaicPhoto('camera'),
}
/** What follows once the photos of the device may be used. */
const afterLibrary = {
  ...editing,
  communityCameraRoll: editFor('initial', 'filtersCameraRoll'),
  communityCameraRollSettings: editFor('settings', 'filtersCameraRoll'),
  communityTopic: attachTo('topic'),
  communityResponse: attachTo('response'),
  communityPrivate: attachTo('private'),
  communityPrivateNew: attachTo('privateNew'),
  filtersPost: () => PL.filtersPostFacebookPickPicture(),
  linkChoices: () => sharePhotoWithLogo('cameraRoll'),
  mosaicPhoto: () => setUploadMosaicPhoto('cameraRoll'),
}

/** Takes a new picture for one of these purposes, once the camera may be used. */
export async function cameraPictureAuthorization(source: keyof typeof afterCamera): Promise<void> {
  if (!(await mayUse('camera'))) return
  // On iOS the editor also reads and saves photos.
  if (source in editing && appCfg.mobileOS === 'ios' && !(await mayUse('photos'))) return
  await afterCamera[source]?.()
}

/** Lets the participant choose one of the device's pictures for it. */
export async function cameraRollAuthorization(source: keyof typeof afterLibrary): Promise<void> {
  if (await mayUse('photos')) await afterLibrary[source]?.()
}
