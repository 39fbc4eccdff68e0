/** Where something stands in the file. */
type Span = { content: number; end: number }
type Box = Span & { type: string; start: number }
type Change = { start: number; bytes: Uint8Array<ArrayBuffer> }

/** Where a film tells who made it, with what and at which place: nothing of it is seen or heard. */
const descriptions = ['udta', 'meta', 'uuid']

/**
 * The same film without the place where it was made. All else stays where it is, since a film finds
 * its pictures by their position in the file; large films are never read as a whole.
 */
export async function withoutDetails(film: Blob): Promise<Blob> {
  const changes = await findDetails(film, { content: 0, end: film.size })
  const parts: BlobPart[] = []
  let at = 0
  for (const { start, bytes } of changes.sort((one, other) => one.start - other.start)) {
    if (start < at) continue
    parts.push(film.slice(at, start), bytes)
    at = start + bytes.length
  }
  return new Blob([...parts, film.slice(at)], { type: film.type })
}

async function findDetails(film: Blob, within: Span): Promise<Change[]> {
  const boxes = await boxesOf(film, within)
  const changes = boxes.map(async (box) => {
    if (descriptions.includes(box.type)) return emptied(box)
    if (box.type === 'trak' && (await isNotes(film, box))) {
      return [...emptied(box), ...(await findNotes(film, box))]
    }
    return ['moov', 'trak'].includes(box.type) ? findDetails(film, box) : []
  })
  return (await Promise.all(changes)).flat()
}

/**
 * Cameras note where they are all along in a track beside those of sound and pictures: drones do so in
 * one of subtitles.
 */
async function isNotes(film: Blob, track: Span): Promise<boolean> {
  const handler = await contentOf(film, track, 'mdia', 'hdlr')
  return handler !== undefined && !['vide', 'soun', 'tmcd'].includes(typeAt(handler, 8))
}

/** What belongs to a track lies in chunks among that of the others. */
async function findNotes(film: Blob, track: Span): Promise<Change[]> {
  const [sizes, groups, starts, farStarts] = await Promise.all(
    ['stsz', 'stsc', 'stco', 'co64'].map((table) =>
      contentOf(film, track, 'mdia', 'minf', 'stbl', table),
    ),
  )
  const chunks = starts ?? farStarts
  if (!sizes || !groups || !chunks) return []

  const changes: Change[] = []
  let [sample, group, samplesInChunk] = [0, 0, 0]
  for (let chunk = 0; chunk < chunks.getUint32(4); chunk++) {
    // A group of chunks begins with the number of its first one, counted from 1.
    if (group < groups.getUint32(4) && groups.getUint32(8 + 12 * group) === chunk + 1) {
      samplesInChunk = groups.getUint32(12 + 12 * group++)
    }
    let length = 0
    for (const end = sample + samplesInChunk; sample < end; sample++) {
      length += sizes.getUint32(4) || sizes.getUint32(12 + 4 * sample)
    }
    const start = starts?.getUint32(8 + 4 * chunk) ?? Number(chunks.getBigUint64(8 + 8 * chunk))
    changes.push({ start, bytes: new Uint8Array(length) })
  }
  return changes
}

async function contentOf(
  film: Blob,
  within: Span,
  ...[type, ...inner]: string[]
): Promise<DataView | undefined> {
  const box = (await boxesOf(film, within)).find((one) => one.type === type)
  if (!box) return
  return inner.length > 0 ? contentOf(film, box, ...inner) : read(film, box.content, box.end)
}

/** A film is made of boxes, each with its size and type before its content. */
async function boxesOf(film: Blob, { content, end }: Span): Promise<Box[]> {
  const boxes: Box[] = []
  let start = content
  while (start + 8 <= end) {
    const header = await read(film, start, start + 16)
    const size = header.getUint32(0)
    const isLong = size === 1 && header.byteLength === 16
    // Without a size it reaches to the end.
    const length = isLong ? Number(header.getBigUint64(8)) : size || end - start
    if (length < 8) break
    const next = Math.min(start + length, end)
    boxes.push({ type: typeAt(header, 4), start, content: start + (isLong ? 16 : 8), end: next })
    start = next
  }
  return boxes
}

const read = async (film: Blob, start: number, end: number) =>
  new DataView(await film.slice(start, end).arrayBuffer())

const typeAt = (data: DataView, at: number) =>
  String.fromCharCode(...[0, 1, 2, 3].map((offset) => data.getUint8(at + offset)))

/** Players skip a box of this type. */
const emptied = ({ start, content, end }: Box): Change[] => [
  { start: start + 4, bytes: new TextEncoder().encode('free') },
  { start: content, bytes: new Uint8Array(Math.max(0, end - content)) },
]
