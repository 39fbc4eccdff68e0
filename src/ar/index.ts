import type { Room } from '../core/pl'
import { arCameraPictureAuthorization } from './destinations'
import { openFaceFilters, openScanner, requestCameraOpenAr, tryAugmentedReality } from './engine'
import { uMessageReceivedFromUnity } from './engine-messages'
import { scanColoringSheet } from './experiences'
import { editYourFlower, flowerForm, leaveFlowerForm, plantFlower } from './flower-form'
import { openDeleteFlowerModal, saveFlower } from './flower-saving'
import { gallery, leaveGallery } from './gallery'
import {
  backtoBaseGames,
  gamesPage,
  gamesTaps,
  howDoesArcadeWork,
  offerGames,
  showColorAR,
  startPhotoFilter,
} from './games'
import { flowerList, garden, viewTellgrove } from './garden'
import { arState } from './state'

/** Scenes in augmented reality, the games around them, and the flower garden. */
export const ar = {
  state: arState,
  pages: [gamesPage, gallery, garden, flowerList, flowerForm],
  // Other rooms call these through `PL`, and the markup names the `actions`. Two functions are both.
  operations: {
    howDoesArcadeWork,
    arCameraPictureAuthorization,
    offerGames,
    requestCameraOpenAr,
    uMessageReceivedFromUnity,
  },
  actions: {
    howDoesArcadeWork,
    ...gamesTaps,
    arCameraPictureAuthorization,
    backtoBaseGames,
    editYourFlower,
    leaveFlowerForm,
    leaveGallery,
    openDeleteFlowerModal,
    openFaceFilters,
    openScanner,
    plantFlower,
    saveFlower,
    scanColoringSheet,
    showColorAR,
    startPhotoFilter,
    tryAugmentedReality,
    viewTellgrove,
  },
} satisfies Room
