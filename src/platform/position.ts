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
}
