import { App } from '@capacitor/app'
import { Capacitor } from '@capacitor/core'
import { ScreenReader } from '@capacitor/screen-reader'
import { SplashScreen } from '@capacitor/splash-screen'
import { camera } from './camera'
import { emit, on } from './events'

let isPaused = false
on('pause', () => {
  isPaused = true
})
on('resume', () => {
  isPaused = false
})

/**
 * Whether people are elsewhere. `document.hidden` doesn't tell, because on Android the page counts as visible
 * while the position is watched (`PocketWebView.java`).
 */
export const isBehindOthers = (): boolean => isPaused

/** Passes on what the device tells the app as a whole. */
export function listenToDevice(): void {
  // An iPhone may begin the page anew behind other apps.
  isPaused = document.hidden
  App.addListener('pause', () => emit('pause', undefined))
  App.addListener('resume', () => emit('resume', undefined))
  App.addListener('backButton', () => emit('back', undefined))
  App.addListener('appRestoredResult', ({ pluginId, data }) => {
    if (pluginId === 'Camera') camera.restored = data?.dataUrl ?? ''
  })
  App.addListener('appUrlOpen', ({ url }) => emit('address', url))
  ScreenReader.addListener('stateChange', ({ value }) => emit('screenReader', value))
}

export function exitApp(): void {
  if (Capacitor.isNativePlatform()) App.exitApp()
}

/** Lets the app go on behind the others. */
export function minimizeApp(): void {
  if (Capacitor.isNativePlatform()) App.minimizeApp()
}

export function hideStartPicture(): void {
  if (Capacitor.isNativePlatform()) SplashScreen.hide()
}
