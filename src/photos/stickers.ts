import { isOn } from '../core/edition/settings'
import { fixProtocol } from '../core/parts/picture'
import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'

export type Sticker = { image: string; preview: string; name: string }

type StickerLists = { images?: string[]; preview_images?: string[]; names?: string[] }

/** Loads the event's stickers for the photo editor; the platform calls them filters. */
export async function filtersLoad(): Promise<void> {
  if (!isOn(PL.filters_enabled_info)) return
  const { reply } = await fetchReply<StickerLists>(address('CustomFiltersList'), { silent: true })
  // After a failure the stickers of the last load stay.
  if (!reply?.images) return
  PL.filtersImages = reply.images
  PL.filtersImagesPreview = reply.preview_images ?? []
  PL.filtersImagesNames = reply.names ?? []
}

export const stickers = (): Sticker[] =>
  PL.filtersImages.map((image, at) => ({
    image: fixProtocol(image),
    preview: fixProtocol(PL.filtersImagesPreview[at] ?? image),
    name: PL.filtersImagesNames[at] ?? '',
  }))
