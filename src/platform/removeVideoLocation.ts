interface Box {
  type: string
  /** The type as a number. In "ilst", it is the number of the key. */
  key: number
  /** The positions of the box, its content and the next box in the file. */
  start: number
  content: number
  end: number
}

/** Overwrites bytes, so the length of the file stays the same. */
interface Patch { at: number, text: string }

const toText = (bytes: ArrayBuffer) => new TextDecoder('latin1').decode(bytes)
const read = async (file: Blob, from: number, to: number) => toText(await file.slice(from, to).arrayBuffer())

/** Yields the boxes of an MP4 or QuickTime file between two positions. Reads only their headers. */
async function* boxes(file: Blob, start: number, limit: number): AsyncGenerator<Box> {
  while (start + 8 <= limit) {
    const head = new DataView(await file.slice(start, start + 16).arrayBuffer())
    const short = head.getUint32(0)
    const isLong = short === 1 && start + 16 <= limit
    // A length of 0 means that the box ends with the file.
    const end = start + (isLong ? Number(head.getBigUint64(8)) : short || limit - start)
    const content = start + (isLong ? 16 : 8)
    if (end < content || end > limit)
      return
    yield { type: toText(head.buffer.slice(4, 8)), key: head.getUint32(4), start, content, end }
    start = end
  }
}

/** An iPhone stores the names of its metadata in "keys" and the values in "ilst". */
async function patchNotes(file: Blob, meta: Box) {
  const patches: Patch[] = []
  // In MP4 files, four extra bytes come first.
  const start = await read(file, meta.content + 4, meta.content + 8) === 'hdlr' ? meta.content : meta.content + 4
  const parts: Record<string, Box> = {}
  for await (const box of boxes(file, start, meta.end))
    parts[box.type] = box
  const { keys, ilst } = parts
  if (!keys || !ilst)
    return patches

  const places = new Set<number>()
  let key = 0
  for await (const { content, end } of boxes(file, keys.content + 8, keys.end)) {
    key++
    if ((await read(file, content, end)).includes('location'))
      places.add(key)
  }
  for await (const note of boxes(file, ilst.content, ilst.end)) {
    if (!places.has(note.key))
      continue
    for await (const { content, end } of boxes(file, note.content, note.end))
      patches.push({ at: content + 8, text: ' '.repeat(Math.max(end - content - 8, 0)) })
  }
  return patches
}

async function patchPlaces(file: Blob, start: number, end: number) {
  const patches: Patch[] = []
  for await (const box of boxes(file, start, end)) {
    if (['moov', 'trak', 'udta'].includes(box.type))
      patches.push(...await patchPlaces(file, box.content, box.end))
    else if (box.type === 'meta')
      patches.push(...await patchNotes(file, box))
    else if (['©xyz', 'loci'].includes(box.type))
      patches.push({ at: box.start + 4, text: 'free' }, { at: box.content, text: '\0'.repeat(box.end - box.content) })
    if (box.type === 'moov')
      break
  }
  return patches
}

/** Removes the place where a video was filmed. */
export async function removeVideoLocation(video: File) {
  const patches = await patchPlaces(video, 0, video.size)
  if (!patches.length)
    return video
  const parts: BlobPart[] = []
  let copiedTo = 0
  for (const { at, text } of patches) {
    parts.push(video.slice(copiedTo, at), text)
    copiedTo = at + text.length
  }
  return new File([...parts, video.slice(copiedTo)], video.name, { type: video.type })
}
