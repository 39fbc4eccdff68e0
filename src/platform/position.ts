import { Capacitor, registerPlugin } from '@capacitor/core'
import { Geolocation } from '@capacitor/geolocation'
import type { BackgroundGeolocationPlugin } from '@capacitor-community/background-geolocation'

export type Position = { latitude: number; longitude: number }

export type LocationAccess = {
  /** "granted": the device doesn't tell whether also in the background. */
  when: 'always' | 'whileInUse' | 'granted' | 'denied' | 'notAsked'
  /** False where the participant lets the app know the neighbourhood only. */
  isPrecise: boolean
}

const background = registerPlugin<BackgroundGeolocationPlugin>('BackgroundGeolocation')

type LocationAccessPlugin = {
  read(): Promise<LocationAccess>
  /** Asks the participant, for "always" where the device has that. */
  ask(): Promise<void>
}
/** Knows "always" from "while in use", which the position's own plugin can't. */
const locationAccess = registerPlugin<LocationAccessPlugin>('LocationAccess')

export const position = {
  /** Where the device is now; nothing when it can't or may not tell. */
  async current(options: { highAccuracy: boolean }): Promise<Position | undefined> {
    const fix = await Geolocation.getCurrentPosition({
      enableHighAccuracy: options.highAccuracy,
    }).catch(() => undefined)
    return fix?.coords
  },
  /** Reports where the device goes until the answered function is called. */
  watch(onFix: (here: Position) => void): () => void {
    let isWatching = true
    const watch = Geolocation.watchPosition({ enableHighAccuracy: true }, (fix) => {
      if (fix && isWatching) onFix(fix.coords)
    })
    watch.catch(() => {})
    return () => {
      isWatching = false
      watch.then((id) => Geolocation.clearWatch({ id })).catch(() => {})
    }
  },
  /** The same, also while the app is out of sight; Android shows the notice as long as it lasts. */
  watchInBackground(
    notice: { title: string; text: string },
    onFix: (here: Position) => void,
  ): () => void {
    if (!Capacitor.isNativePlatform()) return position.watch(onFix)
    let isWatching = true
    const watch = background.addWatcher(
      { backgroundTitle: notice.title, backgroundMessage: notice.text, distanceFilter: 1 },
      (fix) => {
        if (fix && isWatching) onFix(fix)
      },
    )
    watch.catch(() => {})
    return () => {
      isWatching = false
      watch.then((id) => background.removeWatcher({ id })).catch(() => {})
    }
  },
  async access(): Promise<LocationAccess> {
    if (!Capacitor.isNativePlatform()) {
      return (await import('./browser-side')).standIn.locationAccess
    }
    return locationAccess.read().catch(readPermission)
  },
  async askForAccess(): Promise<LocationAccess> {
    await locationAccess.ask().catch(() => position.current({ highAccuracy: true }))
    return position.access()
  },
}

async function readPermission(): Promise<LocationAccess> {
  const state = await Geolocation.checkPermissions().catch(() => undefined)
  const isPrecise = state?.location === 'granted'
  if (isPrecise || state?.coarseLocation === 'granted') return { when: 'granted', isPrecise }
  return { when: state?.location.startsWith('prompt') ? 'notAsked' : 'denied', isPrecise }
}
