import { Capacitor, registerPlugin } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { inBase64 } from './base64'
import { handOver } from './hand-over'

export type Share = {
  text?: string
  link?: string
  /** A picture's address: a web page's, a file's, or one that holds the data itself. */
  picture?: string
  /** The one app to share to; without it the participant chooses. */
  app?: 'instagram' | 'whatsapp'
}

type AppSharePlugin = { share(options: Share): Promise<void> }
/** The system's sheet can't be opened for a certain app. */
const appShare = registerPlugin<AppSharePlugin>('AppShare')

/** Opens the share sheet; answers whether something was shared. */
export const share = (content: Share): Promise<boolean> =>
  handOver('share', content, async () => {
    if (content.app) return appShare.share(content)
    const { Share } = await import('@capacitor/share')
    const { text, link, picture } = content
    await Share.share({ text, url: link, files: picture ? [await asFile(picture)] : undefined })
  })

/** The sheet takes files only. */
async function asFile(picture: string): Promise<string> {
  if (picture.startsWith('file:')) return picture
  const content = await (await fetch(Capacitor.convertFileSrc(picture))).blob()
  const path = `share.${content.type === 'image/png' ? 'png' : 'jpg'}`
  const { uri } = await Filesystem.writeFile({
    path,
    data: await inBase64(content),
    directory: Directory.Cache,
  })
  return uri
}
