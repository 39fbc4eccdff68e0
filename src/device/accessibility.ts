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
  if (Capacitor.isNativePlatform()) TextZoom.set({ value: percent / 100 }).catch(() => {})
  else document.documentElement.style.fontSize = `${percent}%`
}
