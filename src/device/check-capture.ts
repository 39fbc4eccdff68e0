import { Capacitor, registerPlugin } from '@capacitor/core'
import { inBase64 } from './base64'
import { camera, longestSide } from './camera'

type CheckSide = 'CheckFront' | 'CheckBack'
/** The check vendor's plugin, which returns the picture in either of two fields. */
type CheckCapturePlugin = {
  capture(options: { side: CheckSide }): Promise<{ EncodedImage?: string; Base64?: string }>
}

const plugin = registerPlugin<CheckCapturePlugin>('CheckCapture')

export const checkCapture = {
  /** Photographs one side of a check; returns a JPEG in base64, or `undefined` if people cancel. */
  async capture(side: CheckSide): Promise<string | undefined> {
    if (!Capacitor.isPluginAvailable('CheckCapture')) return photograph().catch(() => undefined)
    const picture = await plugin.capture({ side }).catch(() => undefined)
    return picture?.EncodedImage || picture?.Base64 || undefined
  },
}

/** The photo's quality: small print is readable, and the file has a few hundred kilobytes. */
const readable = { quality: 70, longestSide }

/** Photographs with the device's camera, in apps without the vendor's plugin. */
async function photograph(): Promise<string | undefined> {
  const picture = await camera.takePicture(readable)
  return picture && inBase64(await (await fetch(picture.address)).blob())
}
