import { cameraPictureAuthorization, cameraRollAuthorization } from './access'
import {
  displayCommunityUploadedMedia,
  displayCommunityUploadedPhoto,
  setCommunityUploadPhoto,
} from './community-media'
import { saveCommunityPhoto, setCommunityPhoto } from './community-photo'
import { setMosaicPhoto, setUploadMosaicPhoto } from './mosaic'
import { setCompanyPagePhoto, setPersonalPagePhoto, setTeamPagePhoto } from './page-photo'
import { addPhotoToMosaic, filtersFunctionality } from './photo-choice'
import { openFilters, openFiltersSetCameraSource, setFiltersUploadPhoto } from './photo-editing'
import { getPhoto } from './picture'
import { photosState } from './state'
import { filtersLoad } from './stickers'
import { PostS3CommunityImage, PostS3CommunityVideo, PostS3Image } from './storage'

/** Pictures: where they come from, how they are decorated, and where they go. */
export const photos = {
  state: photosState,
  cards: { stickers: { prepare: filtersLoad } },
  operations: {
    PostS3CommunityImage,
    PostS3CommunityVideo,
    PostS3Image,
    addPhotoToMosaic,
    cameraPictureAuthorization,
    cameraRollAuthorization,
    displayCommunityUploadedMedia,
    displayCommunityUploadedPhoto,
    filtersFunctionality,
    filtersLoad,
    getPhoto,
    openFilters,
    openFiltersSetCameraSource,
    saveCommunityPhoto,
    setCommunityPhoto,
    setCommunityUploadPhoto,
    setCompanyPagePhoto,
    setFiltersUploadPhoto,
    setMosaicPhoto,
    setPersonalPagePhoto,
    setTeamPagePhoto,
    setUploadMosaicPhoto,
  },
  actions: { addPhotoToMosaic },
}
