import { Geolocation } from '@capacitor/geolocation'

export type Position = { latitude: number; longitude: number }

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
}
