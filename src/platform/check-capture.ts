import { registerPlugin } from '@capacitor/core'

export type CheckSide = 'CheckFront' | 'CheckBack'
export type CheckCapturePlugin = {
  capture(options: { side: CheckSide }): Promise<{ EncodedImage?: string; Base64?: string }>
}

const plugin = registerPlugin<CheckCapturePlugin>('CheckCapture', {
  web: () => import('./browser-side').then((side) => side.checkCapture),
})

export const checkCapture = {
  /** A JPEG of one side as base64 text; nothing when the participant gives up. */
  async capture(side: CheckSide): Promise<string | undefined> {
    const picture = await plugin.capture({ side }).catch(() => undefined)
    return picture?.EncodedImage || picture?.Base64 || undefined
  },
}
