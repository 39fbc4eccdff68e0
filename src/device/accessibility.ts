import { Capacitor } from '@capacitor/core'
import { ScreenReader } from '@capacitor/screen-reader'
import { TextZoom } from '@capacitor/text-zoom'
import { emit } from './events'

/** Emits the events "textZoom" and "screenReader" with the system's current settings. */
export async function readAccessibility(): Promise<void> {
  if (!Capacitor.isNativePlatform()) return
  const [zoom, reader] = await Promise.all([
    TextZoom.getPreferred().catch(() => undefined),
    ScreenReader.isEnabled().catch(() => undefined),
  ])
  if (zoom) emit('textZoom', Math.round(zoom.value * 100))
  if (reader) emit('screenReader', reader.value)
}

export function setTextZoom(percent: number): void {
  // Switches off Android's own zoom: it enlarges letters, but no lengths, so names would run into each other.
  if (Capacitor.getPlatform() === 'android') TextZoom.set({ value: 1 }).catch(() => {})
  document.documentElement.style.fontSize = `${percent}%`
}
