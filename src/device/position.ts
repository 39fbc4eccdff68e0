import { Capacitor, registerPlugin } from '@capacitor/core'
import { Geolocation, type PermissionStatus } from '@capacitor/geolocation'
import type { BackgroundGeolocationPlugin } from '@capacitor-community/background-geolocation'
import { keyValueStore } from './key-value-store'
import { notifications } from './notifications'

export type Position = {
  latitude: number
  longitude: number
  /** The device is within so many metres of it. */
  accuracy?: number
}

export type LocationAccess = {
  /** "off": the device tells no app where it is. */
  when: 'granted' | 'denied' | 'notAsked' | 'off'
  /** False where the participant lets the app know the neighbourhood only. */
  isPrecise: boolean
}

export const metresPerMile = 1609.344

const background = registerPlugin<BackgroundGeolocationPlugin>('BackgroundGeolocation')

/** The ids of all that was watched in the background since the page began. */
const watches = 'watches'

export const position = {
  /** Where the device is now; nothing when it can't or may not tell. */
  async current(options: { highAccuracy: boolean }): Promise<Position | undefined> {
    const fix = await Geolocation.getCurrentPosition({
      enableHighAccuracy: options.highAccuracy,
      // An iPhone gives up after 5 s otherwise.
      timeout: 15_000,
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
  /**
   * Like `watch`, also while the app is out of sight; Android shows the notice as long as it lasts. Only an
   * iPhone tells when the position is switched off meanwhile, by `onLoss`, and then reports nothing more.
   * While its owner rests an iPhone lets the app sleep, unless `staysAwake` is set.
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
        // Only iOS has more to ask then: whether the app may do so at all times.
        requestPermissions: Capacitor.getPlatform() === 'ios',
      },
      (fix, error) => {
        if (fix && isWatching) onFix(fix)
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
  /** iOS may end the page behind the app and load it anew: it goes on watching for the former one. */
  endFormerWatches(): void {
    const ids = keyValueStore.get(watches)?.trim().split(' ') ?? []
    keyValueStore.remove(watches)
    // Android's ends with its page, and may not be ready for this yet.
    if (Capacitor.getPlatform() !== 'ios') return
    for (const id of ids) background.removeWatcher({ id }).catch(() => {})
  },
  async access(): Promise<LocationAccess> {
    // A browser asks by itself, once somebody wants to know.
    if (!Capacitor.isNativePlatform()) return { when: 'granted', isPrecise: true }
    return Geolocation.checkPermissions().then(asAccess, () => ({ when: 'off', isPrecise: false }))
  },
  async askForAccess(): Promise<LocationAccess> {
    await Geolocation.requestPermissions().catch(() => {})
    // Who carries the phone in a pocket learns by notices what the position brings.
    await notifications.mayShow().catch(() => {})
    return position.access()
  },
}

function asAccess({ location, coarseLocation }: PermissionStatus): LocationAccess {
  const isPrecise = location === 'granted'
  if (isPrecise || coarseLocation === 'granted') return { when: 'granted', isPrecise }
  // After one refusal Android lets the app ask again, "with-rationale".
  return { when: location.startsWith('prompt') ? 'notAsked' : 'denied', isPrecise }
}
