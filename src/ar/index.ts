import { arCameraPictureAuthorization, requestCameraOpenAr } from './engine'
import { arState } from './state'

/** Scenes in augmented reality. */
export const ar = {
  state: arState,
  operations: { arCameraPictureAuthorization, requestCameraOpenAr },
}
