import type { Reply } from '@/platform/network'
import { sessionHeaders } from '@/app/api/http'
import { sendRequest } from '@/platform/network'
import { upload } from '@/platform/transfer'

/** Files up to this size go whole, larger ones in parts of it. */
const oneSliceSize = 5_242_880
/** After each interruption of a part. It isn't sent again after the last one. */
const PAUSES = [500, 2000, 5000, 0]

interface Transfer {
  signal: AbortSignal
  /** Told the bytes of the file that have been sent. */
  onProgress: (sent: number) => void
}

const address = (operation: string) => `${$CONFIG.API_URL}/file/file/${operation}`

/** The server answers, and takes nothing. */
export class RefusedFile extends Error {}

function accepted({ data: reply }: Reply) {
  const { code, status, data } = new Object(reply) as Record<string, any>
  if (`${code}` !== '200' || `${status}` === '400')
    throw new RefusedFile('The server refuses the file')
  return data
}

async function put(operation: string, message: Omit<Parameters<typeof upload>[0], 'url' | 'headers'>) {
  return accepted(await upload({ url: address(operation), headers: sessionHeaders(), ...message }))
}

/** Slice by slice: a film may be larger than the memory that a phone gives us. */
async function fileMD5(slices: Blob[], signal: AbortSignal) {
  const { createMD5 } = await import('hash-wasm')
  const hash = await createMD5()
  for (const slice of slices) {
    signal.throwIfAborted()
    hash.update(new Uint8Array(await slice.arrayBuffer()))
  }
  return hash.digest()
}

/** Ends after the pause, if one is given, or rejects as soon as the attempt is given up. */
function pause(signal: AbortSignal, time?: number) {
  return new Promise<void>((resolve, reject) => {
    signal.throwIfAborted()
    signal.addEventListener('abort', () => reject(signal.reason))
    if (time !== undefined)
      setTimeout(resolve, time)
  })
}

async function persistently<Result>(transfer: () => Promise<Result>, signal: AbortSignal) {
  for (const time of PAUSES) {
    try {
      return await transfer()
    }
    catch (error) {
      if ((error as Error).name !== 'NetworkError')
        throw error
    }
    await pause(signal, time)
    // The batch starts anew when the network is back, and gives this attempt up.
    if ($store.sysConfig.getNetworkType === 'none')
      await pause(signal)
  }
  throw new Error('The connection keeps breaking off')
}

async function uploadFile(file: Blob, fileName: string, { signal, onProgress }: Transfer) {
  const slices = Array.from({ length: Math.ceil(file.size / oneSliceSize) }, (_, index) =>
    file.slice(index * oneSliceSize, (index + 1) * oneSliceSize))
  const query = { md5: await fileMD5(slices, signal), fileNum: slices.length, fileSize: file.size, fileName }
  const { paths, uploadId } = accepted(await sendRequest({ url: address('getUploadId'), headers: sessionHeaders(), query })) ?? {}
  if (paths)
    return paths

  for (const [index, slice] of slices.entries()) {
    signal.throwIfAborted()
    const fields = { uploadId, partNumber: index + 1, partSize: slice.size, md5: await fileMD5([slice], signal) }
    const progress = (sent: number) => onProgress(index * oneSliceSize + sent)
    const reply = await persistently(() => put('partUpload', { file: slice, fields, signal, onProgress: progress }), signal)
    if (reply?.url)
      return reply.url
  }
}

/** Puts a file on the server and tells the address that it has there. */
export async function storeFile(file: Blob, fileName: string, transfer: Transfer): Promise<string> {
  const url = file.size > oneSliceSize ? await uploadFile(file, fileName, transfer) : await put('upload', { file, ...transfer })
  if (typeof url !== 'string')
    throw new Error('The server has the file and gives it no address')
  return url
}
