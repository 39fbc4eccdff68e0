import { registerPlugin } from '@capacitor/core'
import { handOver } from './hand-over'

export type SnapPreview = {
  /** Where the picture or video lies on the device. */
  media: string
  caption: string
  URL: string
  sticker: string
  contentType: 'photo' | 'video'
}

const plugin = registerPlugin<{ preview(request: SnapPreview): Promise<void> }>('Snapchat')

export const snapchat = {
  /** Opens Snapchat's preview; fails with the text of Snapchat's side. */
  preview: (request: SnapPreview): Promise<void> =>
    handOver('snapchat', request, () => plugin.preview(request)),
}
