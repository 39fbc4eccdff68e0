/** The content of an atom. MP4 files are made of atoms, which begin with size and type and can hold others. */
type Span = { content: number; end: number }
type Atom = Span & { type: string; start: number }
type Change = { start: number; bytes: Uint8Array<ArrayBuffer> }

/** The types of the atoms with metadata, such as the place where the film was made. */
const metadataTypes = ['udta', 'meta', 'uuid']

/**
 * Returns a copy of an MP4 film without its metadata. The metadata is overwritten instead of cut out, because
 * films find their pictures by position in the file. Only the needed parts are read, so large films don't fill
 * the memory.
 */
export async function withoutMetadata(film: Blob): Promise<Blob> {
  const changes = await findMetadata(film, { content: 0, end: film.size })
  const parts: BlobPart[] = []
  let at = 0
  for (const { start, bytes } of changes.sort((one, other) => one.start - other.start)) {
    // Skips bytes that are already overwritten, in case two tracks share them.
    if (start < at) continue
    parts.push(film.slice(at, start), bytes)
    at = start + bytes.length
  }
  return new Blob([...parts, film.slice(at)], { type: film.type })
}

async function findMetadata(film: Blob, within: Span): Promise<Change[]> {
  const atoms = await atomsOf(film, within)
  const changes = atoms.map(async (atom) => {
    if (metadataTypes.includes(atom.type)) return emptied(atom)
    if (atom.type === 'trak' && (await isNotes(film, atom))) {
      return [...emptied(atom), ...(await findNotes(film, atom))]
    }
    return ['moov', 'trak'].includes(atom.type) ? findMetadata(film, atom) : []
  })
  return (await Promise.all(changes)).flat()
}

/**
 * Whether a track holds notes instead of pictures, sound or time codes: some cameras record their position in
 * such a track, and drones in one of subtitles.
 */
async function isNotes(film: Blob, track: Span): Promise<boolean> {
  const handler = await contentOf(film, track, 'mdia', 'hdlr')
  return handler !== undefined && !['vide', 'soun', 'tmcd'].includes(typeAt(handler, 8))
}

/** Finds the samples of a track, which lie in chunks between those of the other tracks. */
async function findNotes(film: Blob, track: Span): Promise<Change[]> {
  // `sizes` has the size of each sample, `groups` their number in each chunk, and `starts` or `farStarts` where
  // the chunks begin. All but `sizes` have the number of their rows at byte 4, and the rows from byte 8 on.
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
      // The common size of all samples; if that is 0, each sample has its own in the list behind.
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
  const atom = (await atomsOf(film, within)).find((one) => one.type === type)
  if (!atom) return
  return inner.length > 0 ? contentOf(film, atom, ...inner) : read(film, atom.content, atom.end)
}

/** Lists the atoms that follow each other within a range. */
async function atomsOf(film: Blob, { content, end }: Span): Promise<Atom[]> {
  const atoms: Atom[] = []
  let start = content
  while (start + 8 <= end) {
    const header = await read(film, start, start + 16)
    const size = header.getUint32(0)
    // The size 1 means that the real one follows the type, in eight bytes.
    const isLong = size === 1 && header.byteLength === 16
    // An atom with the size 0 reaches to the end of the file.
    const length = isLong ? Number(header.getBigUint64(8)) : size || end - start
    if (length < 8) break
    const next = Math.min(start + length, end)
    atoms.push({ type: typeAt(header, 4), start, content: start + (isLong ? 16 : 8), end: next })
    start = next
  }
  return atoms
}

const read = async (film: Blob, start: number, end: number) =>
  new DataView(await film.slice(start, end).arrayBuffer())

const typeAt = (data: DataView, at: number) =>
  String.fromCharCode(...[0, 1, 2, 3].map((offset) => data.getUint8(at + offset)))

/** Turns an atom into one of the type "free", which players skip, and fills it with zeros. */
const emptied = ({ start, content, end }: Atom): Change[] => [
  { start: start + 4, bytes: new TextEncoder().encode('free') },
  { start: content, bytes: new Uint8Array(Math.max(0, end - content)) },
]
