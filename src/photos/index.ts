import type { Room } from '../core/pl'
import { cameraPictureAuthorization, cameraRollAuthorization } from './access'
import { displayCommunityUploadedMedia } from './community-media'
import { saveCommunityPhoto } from './community-photo'
import { addPhotoToMosaic, filtersFunctionality } from './photo-choice'
import { getPhoto } from './picture'
import { photosState } from './state'
import { filtersLoad } from './stickers'

/** Pictures: where they come from, how they are decorated, and where they go. */
export const photos = {
  state: photosState,
  homeSteps: [{ prepare: filtersLoad }],
  operations: {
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
