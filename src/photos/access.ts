import { appCfg } from '../core/config'
import { mayUse } from '../core/dialogs/permission'
import { PL } from '../core/pl'
import { setCommunityUploadPhoto } from './community-media'
import { sharePhotoWithLogo } from './logo-photo'
import { setUploadMosaicPhoto } from './mosaic'
import { openFiltersSetCameraSource } from './photo-editing'
import type { PictureSource } from './picture'
import type { MessageArea, PhotoDestination } from './state'

/** Edits the participant's picture for the community: "initial" before their first visit, "settings" later. */
const editFor = (destination: PhotoDestination, source: PictureSource) => () => {
  PL.uploadPhotoPage = destination
  return openFiltersSetCameraSource(source)
}
const attachTo = (communityType: MessageArea) => () => setCommunityUploadPhoto(communityType)

/**
 * Opens the photo editor; the open page has set `PL.uploadPhotoPage` to what the picture is for.
 * Odd, but kept: both functions below accept both names, whichever permission they ask for.
 */
const editing = {
  filtersCamera: () => openFiltersSetCameraSource('camera'),
  filtersCameraRoll: () => openFiltersSetCameraSource('cameraRoll'),
}
/** Actions that take a new picture and use it, by the control that was tapped. */
const cameraActions = {
  ...editing,
  communityCamera: editFor('initial', 'camera'),
  communityCameraSettings: editFor('settings', 'camera'),
  // "linkChoices" is the dialog that asks for a picture to share.
  linkChoices: () => sharePhotoWithLogo('camera'),
  mosaicPhoto: () => setUploadMosaicPhoto('camera'),
}
/** Actions that use a picture from the device's library, by the control that was tapped. */
const libraryActions = {
  ...editing,
  communityCameraRoll: editFor('initial', 'cameraRoll'),
  communityCameraRollSettings: editFor('settings', 'cameraRoll'),
  communityTopic: attachTo('topic'),
  communityResponse: attachTo('response'),
  communityPrivate: attachTo('private'),
  communityPrivateNew: attachTo('privateNew'),
  filtersPost: () => PL.filtersPostFacebookPickPicture(),
  linkChoices: () => sharePhotoWithLogo('cameraRoll'),
  mosaicPhoto: () => setUploadMosaicPhoto('cameraRoll'),
}

/** Asks for permission to use the camera, then takes a picture. */
export async function cameraPictureAuthorization(
  source: keyof typeof cameraActions,
): Promise<void> {
  if (!(await mayUse('camera'))) return
  // On iOS the photo editor also needs the permission for the library, where it saves the result. Odd, but kept:
  // for a picture in the community the app doesn't ask for that here.
  if (source in editing && appCfg.mobileOS === 'ios' && !(await mayUse('photos'))) return
  await cameraActions[source]?.()
}

/** Asks for permission to use the library, then lets people choose a picture. */
export async function cameraRollAuthorization(source: keyof typeof libraryActions): Promise<void> {
  if (await mayUse('photos')) await libraryActions[source]?.()
}
