import type { Room } from '../core/pl'
import { cameraPictureAuthorization, cameraRollAuthorization } from './access'
import { displayCommunityUploadedMedia } from './community-media'
import { saveCommunityPhoto } from './community-photo'
import { addPhotoToMosaic, filtersFunctionality } from './photo-choice'
import { takeUpPhoto } from './photo-editing'
import { getPhoto } from './picture'
import { photosState } from './state'
import { filtersLoad } from './stickers'
import { PostS3Image } from './storage'

/** Takes, edits and uploads pictures. */
export const photos = {
  state: photosState,
  homeSteps: [
    // Loads the stickers for the photo editor.
    { prepare: filtersLoad },
    // Continues with a photo if the phone has ended the app behind the camera.
    { prepare: takeUpPhoto, needsParticipant: true },
  ],
  operations: {
    PostS3Image,
    cameraPictureAuthorization,
    cameraRollAuthorization,
    displayCommunityUploadedMedia,
    filtersFunctionality,
    filtersLoad,
    getPhoto,
    saveCommunityPhoto,
  },
  actions: { addPhotoToMosaic },
} satisfies Room
