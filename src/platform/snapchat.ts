import { registerPlugin } from '@capacitor/core'
import { handOver, handOverOrFail } from './hand-over'

export type SnapPreview = {
  /** Where the picture or video lies on the device. */
  media: string
  caption: string
  URL: string
  sticker: string
  contentType: 'photo' | 'video'
}

type SnapchatPlugin = {
  preview(request: SnapPreview): Promise<void>
  /** Writes the video anew as MPEG-4, with so many bits a second. */
  shrinkVideo(video: { path: string; bitRate: number }): Promise<{ path: string }>
}

const plugin = registerPlugin<SnapchatPlugin>('Snapchat')

export const snapchat = {
  /** Opens Snapchat's preview; fails with the text of Snapchat's side. */
  preview: (request: SnapPreview): Promise<void> =>
    handOverOrFail('snapchat', request, () => plugin.preview(request)),
  /** Answers where the smaller video lies, or nothing when there is none. */
  async shrinkVideo(path: string): Promise<string | undefined> {
    const video = { path, bitRate: 3_324_386 }
    let smaller = path
    const isDone = await handOver('smallerVideo', video, async () => {
      smaller = (await plugin.shrinkVideo(video)).path
    })
    return isDone ? smaller : undefined
  },
}
