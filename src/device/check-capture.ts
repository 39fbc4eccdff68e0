import { Capacitor, registerPlugin } from '@capacitor/core'
import { inBase64 } from './base64'
import { camera, longestSide } from './camera'

type CheckSide = 'CheckFront' | 'CheckBack'
type CheckCapturePlugin = {
  capture(options: { side: CheckSide }): Promise<{ EncodedImage?: string; Base64?: string }>
}

const plugin = registerPlugin<CheckCapturePlugin>('CheckCapture')

export const checkCapture = {
  /** A JPEG of one side as base64 text; nothing when the participant gives up. */
  async capture(side: CheckSide): Promise<string | undefined> {
    if (!Capacitor.isPluginAvailable('CheckCapture')) return photograph().catch(() => undefined)
    const picture = await plugin.capture({ side }).catch(() => undefined)
    return picture?.EncodedImage || picture?.Base64 || undefined
  },
}

/** Large enough to read the bank's small print, and some hundred kilobytes to send. */
const check = { quality: 70, longestSide }

/** The device's own camera does until the vendor's capture is there. */
async function photograph(): Promise<string | undefined> {
  const picture = await camera.takePicture(check)
  return picture && inBase64(await (await fetch(picture.address)).blob())
}
