import { Capacitor, registerPlugin } from '@capacitor/core'
import { Geolocation, type PermissionStatus } from '@capacitor/geolocation'
import type { BackgroundGeolocationPlugin } from '@capacitor-community/background-geolocation'
import { keyValueStore } from './key-value-store'
import { notifications } from './notifications'

export type Position = {
  latitude: number
  longitude: number
  /** The accuracy in metres. */
  accuracy?: number
}

export type LocationAccess = {
  /** "off" means that the location is switched off for all apps. */
  permission: 'granted' | 'denied' | 'notAsked' | 'off'
  /** Whether the app gets the exact position, not just the area. */
  isPrecise: boolean
}

export const metresPerMile = 1609.344

/** An iPhone marks an invalid position by a negative accuracy. */
const isValid = ({ accuracy = 0 }: Position) => accuracy >= 0

const background = registerPlugin<BackgroundGeolocationPlugin>('BackgroundGeolocation')

/** The key under which the ids of the background watches are stored, separated by spaces. */
const watches = 'watches'

export const position = {
  /** Returns the current position; `undefined` if it is unknown or not permitted. */
  async current(options: { highAccuracy: boolean }): Promise<Position | undefined> {
    const fix = await Geolocation.getCurrentPosition({
      enableHighAccuracy: options.highAccuracy,
      // An iPhone gives up after 5 s otherwise.
      timeout: 15_000,
    }).catch(() => undefined)
    if (fix && isValid(fix.coords)) return fix.coords
  },
  /** Reports each new position; returns the function that ends this. */
  watch(onFix: (here: Position) => void): () => void {
    let isWatching = true
    const watch = Geolocation.watchPosition({ enableHighAccuracy: true }, (fix) => {
      if (fix && isWatching && isValid(fix.coords)) onFix(fix.coords)
    })
    watch.catch(() => {})
    return () => {
      isWatching = false
      watch.then((id) => Geolocation.clearWatch({ id })).catch(() => {})
    }
  },
  /**
   * Works like `watch`, even while the app is in the background; Android shows `notice` meanwhile. An iPhone
   * calls `onLoss` when the location is switched off, Android doesn't. While people don't move, an iPhone
   * suspends the app, unless `staysAwake` is set.
   */
  watchInBackground(
    notice: { title: string; text: string },
    onFix: (here: Position) => void,
    { onLoss = () => {}, staysAwake = false } = {},
  ): () => void {
    if (!Capacitor.isNativePlatform()) return position.watch(onFix)
    let isWatching = true
    const watch = background.addWatcher(
      {
        backgroundTitle: notice.title,
        backgroundMessage: notice.text,
        // In metres. Without a filter an iPhone reports each second, which keeps the app awake.
        distanceFilter: staysAwake && Capacitor.getPlatform() === 'ios' ? 0 : 1,
        // Only an iPhone needs a permission of its own for the background: on Android the notice is enough.
        requestPermissions: Capacitor.getPlatform() === 'ios',
      },
      (fix, error) => {
        if (fix && isWatching && isValid(fix)) onFix(fix)
        if (error && isWatching) onLoss()
      },
    )
    watch
      .then((id) => keyValueStore.set(watches, `${keyValueStore.get(watches) ?? ''} ${id}`))
      .catch(() => {})
    return () => {
      isWatching = false
      watch.then((id) => background.removeWatcher({ id })).catch(() => {})
    }
  },
  /** Ends the watches of the former page: they run on if iOS has ended only the page, not the app. */
  endFormerWatches(): void {
    const ids = keyValueStore.get(watches)?.trim().split(' ') ?? []
    keyValueStore.remove(watches)
    // On Android they end with the page, and the plugin may not be ready yet.
    if (Capacitor.getPlatform() !== 'ios') return
    for (const id of ids) background.removeWatcher({ id }).catch(() => {})
  },
  async access(): Promise<LocationAccess> {
    // Browsers ask people for permission by themselves, when the position is first read.
    if (!Capacitor.isNativePlatform()) return { permission: 'granted', isPrecise: true }
    // The plugin refuses to answer while the location is switched off.
    return Geolocation.checkPermissions().then(asAccess, () => ({
      permission: 'off',
      isPrecise: false,
    }))
  },
  async askForAccess(): Promise<LocationAccess> {
    await Geolocation.requestPermissions().catch(() => {})
    // Asked together, because the app reports by notifications while the phone is in a pocket.
    await notifications.mayShow().catch(() => {})
    return position.access()
  },
}

function asAccess({ location, coarseLocation }: PermissionStatus): LocationAccess {
  const isPrecise = location === 'granted'
  if (isPrecise || coarseLocation === 'granted') return { permission: 'granted', isPrecise }
  // Includes "prompt-with-rationale": after one refusal Android lets the app ask again.
  return { permission: location.startsWith('prompt') ? 'notAsked' : 'denied', isPrecise }
}
