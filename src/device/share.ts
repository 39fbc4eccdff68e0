import { Capacitor } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { inBase64 } from './base64'
import { handOver } from './hand-over'
import { download } from './http'
import { words } from './words'

export type Share = {
  text?: string
  link?: string
  /** The URL of a picture on the web or the device, or its data URL; or the URL of a video on the device. */
  media?: string
}

/** Opens the share sheet. Returns true even if people then cancel, and false if it can't open. */
export const share = (content: Share): Promise<boolean> =>
  handOver('share', content, () => openShareSheet(content))

/** Opens the share sheet; returns the chosen app, or `undefined` if people cancel. */
export async function openShareSheet({ text, link, media }: Share): Promise<string | undefined> {
  const { Share } = await import('@capacitor/share')
  const files = media ? [await asFile(media)] : undefined
  try {
    return (
      (await Share.share({ text, url: link, files, dialogTitle: words.share() })).activityType ?? ''
    )
  } catch (error) {
    if ((error as Error).message !== 'Share canceled') throw error
  }
}

/** Returns the address of the media as a file, because the share sheet takes only files. */
async function asFile(media: string): Promise<string> {
  if (media.startsWith('file:')) return media
  const isOnline = /^https?:/.test(media)
  // `convertFileSrc` makes Android's "content:" addresses readable, and leaves data URLs as they are.
  const content = isOnline
    ? await download(media)
    : await (await fetch(Capacitor.convertFileSrc(media))).blob()
  // Videos have a "file:" URL, so this is a picture.
  const path = `share.${content.type === 'image/png' ? 'png' : 'jpg'}`
  const { uri } = await Filesystem.writeFile({
    path,
    data: await inBase64(content),
    directory: Directory.Cache,
  })
  return uri
}
