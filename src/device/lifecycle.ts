import { App } from '@capacitor/app'
import { Capacitor } from '@capacitor/core'
import { ScreenReader } from '@capacitor/screen-reader'
import { SplashScreen } from '@capacitor/splash-screen'
import { emit } from './events'

/** Emits the device's events about the app as a whole. */
export function listenToDevice(): void {
  App.addListener('pause', () => emit('pause', undefined))
  App.addListener('resume', () => emit('resume', undefined))
  App.addListener('backButton', () => emit('back', undefined))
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
