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
/** What to do with a new picture, by the control that asked for it. */
const afterCamera = {
  ...editing,
  communityCamera: editFor('initial', 'filtersCamera'),
  communityCameraSettings: editFor('settings', 'filtersCamera'),
  linkChoices: () => sharePhotoWithLogo('camera'),
  mosaicPhoto: () => setUploadMosaicPhoto('camera'),
}
/** What to do with a picture from the device's library, by the control that asked for it. */
const afterLibrary = {
  ...editing,
  communityCameraRoll: editFor('initial', 'filtersCameraRoll'),
  communityCameraRollSettings: editFor('settings', 'filtersCameraRoll'),
  communityTopic: attachTo('topic'),
  communityResponse: attachTo('response'),
  communityPrivate: attachTo('private'),
  communityPrivateNew: attachTo('privateNew'),
  linkChoices: () => sharePhotoWithLogo('cameraRoll'),
  mosaicPhoto: () => setUploadMosaicPhoto('cameraRoll'),
}

/** Asks for permission to use the camera, then takes a picture. */
export async function cameraPictureAuthorization(source: keyof typeof afterCamera): Promise<void> {
  if (!(await mayUse('camera'))) return
  // On iOS the photo editor also needs the permission for the library, where it saves the result.
  if (source in editing && appCfg.mobileOS === 'ios' && !(await mayUse('photos'))) return
  await afterCamera[source]?.()
}

/** Asks for permission to use the library, then lets people choose a picture. */
export async function cameraRollAuthorization(source: keyof typeof afterLibrary): Promise<void> {
  if (await mayUse('photos')) await afterLibrary[source]?.()
}
