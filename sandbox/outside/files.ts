/*
 * Stores uploaded files, whole or in parts, and identifies them by the MD5 of their content. For a
 * large file, the app first asks for an upload id. If the content is already stored, it gets the
 * path at once, otherwise it sends the numbered parts, and the last to arrive completes the file.
 */
import type { World } from '../world'
import { md5 } from 'hash-wasm'
import { get, post, refuse } from '../route'

export interface StoredFile {
  path: string
  md5: string
  blob: Blob
}

/** A large file that is uploaded in parts. */
export interface Upload {
  id: string
  md5: string
  size: number
  name: string
  /**
   * An entry stays undefined until its part arrives.
   */
  parts: (Blob | undefined)[]
}

const digest = async (blob: Blob) => md5(new Uint8Array(await blob.arrayBuffer()))

const TYPES: Record<string, string> = { jpg: 'image/jpeg', png: 'image/png', gif: 'image/gif', webp: 'image/webp', mp4: 'video/mp4', mov: 'video/quicktime', mp3: 'audio/mpeg', wav: 'audio/wav', webm: 'video/webm' }

function storeFile(world: World, blob: Blob, hash: string, name: string) {
  // Equal content is stored once, so a second upload under another name gets the first path.
  const existing = world.files.find(file => file.md5 === hash)
  if (existing)
    return existing.path
  // "photo.JPG" gives jpg. Without a usable ending, the blob's type decides, then "bin".
  const extension = /\.(\w{2,4})$/.exec(name)?.[1].toLowerCase()
    ?? Object.keys(TYPES).find(key => TYPES[key] === blob.type)
    ?? 'bin'
  const path = `/media/upload/${hash}.${extension}`
  world.files.push({ path, md5: hash, blob: new Blob([blob], { type: TYPES[extension] ?? blob.type }) })
  return path
}

export const files = [
  post<{ file?: File }>('/file/file/upload', async ({ world, user: _, input: { file } }) => {
    if (!(file instanceof Blob))
      refuse('没有收到文件')
    return storeFile(world, file, await digest(file), file.name)
  }),

  get('/file/file/getUploadId', ({ world, user: _, input }) => {
    const hash = `${input.md5}`.toLowerCase()
    const existing = world.files.find(file => file.md5 === hash)
    if (existing)
      return { paths: existing.path }
    const count = Number(input.fileNum)
    // The negated range also rejects NaN, which a plain `count <= 0` would let through.
    if (!/^[\da-f]{32}$/.test(hash) || !(count > 0 && count <= 10_000))
      refuse('文件信息不完整')
    const id = `U${world.nextId()}`
    // `Array.from` creates real undefined entries. In an array with holes, the test `index in
    // upload.parts` would fail for every part.
    world.uploads.push({ id, md5: hash, size: Number(input.fileSize), name: `${input.fileName}`, parts: Array.from({ length: count }) })
    return { uploadId: id }
  }),

  post<{ file?: File, uploadId: string, partNumber: string, partSize: string, md5: string }>('/file/file/partUpload', async ({ world, user: _, input }) => {
    const upload = world.uploads.find(({ id }) => id === input.uploadId) ?? refuse('上传任务不存在')
    const { file } = input
    // Part numbers start at 1.
    const index = Number(input.partNumber) - 1
    if (!(file instanceof Blob) || !(index in upload.parts))
      refuse('分片信息不完整')
    if (file.size !== Number(input.partSize) || await digest(file) !== input.md5.toLowerCase())
      refuse('分片校验失败')
    upload.parts[index] = file
    const parts = upload.parts.filter(part => part !== undefined)
    if (parts.length < upload.parts.length)
      return {}

    // The upload is removed before the final check, so after a mismatch the app must ask for a new
    // id.
    world.uploads.splice(world.uploads.indexOf(upload), 1)
    const whole = new Blob(parts)
    if (whole.size !== upload.size || await digest(whole) !== upload.md5)
      refuse('文件校验失败')
    return { url: storeFile(world, whole, upload.md5, upload.name) }
  }),
]
