import { fixProtocol } from '../core/parts/picture'
import { PL } from '../core/pl'
import { loadQuietly } from '../core/server/load-record'

export type Sticker = { image: string; preview: string; name: string }

type StickerLists = { images?: string[]; preview_images?: string[]; names?: string[] }

export async function filtersLoad(): Promise<void> {
  if (PL.filters_enabled_info?.config?.trim() !== 'true') return
  await loadQuietly<StickerLists>('CustomFiltersList', (lists) => {
    // Those from before outlast a refusal.
    if (!lists.images) return
    PL.filtersImages = lists.images
    PL.filtersImagesPreview = lists.preview_images ?? []
    PL.filtersImagesNames = lists.names ?? []
  })
}

export const stickers = (): Sticker[] =>
  PL.filtersImages.map((image, at) => ({
    image: fixProtocol(image),
    preview: fixProtocol(PL.filtersImagesPreview[at] ?? image),
    name: PL.filtersImagesNames[at] ?? '',
  }))
