import type { Reply } from '@/platform/network'
import { sessionHeaders } from '@/app/api/http'
import { sendRequest } from '@/platform/network'
import { upload } from '@/platform/transfer'

/** Larger files are sent in parts of this size. */
const oneSliceSize = 5_242_880
/** Milliseconds to wait after each failed attempt to send a part. The last failure ends the upload. */
const RETRY_DELAYS = [500, 2000, 5000, 0]

interface Transfer {
  signal: AbortSignal
  /** Receives the number of bytes that have been sent. */
  onProgress: (sent: number) => void
}

const address = (operation: string) => `${$CONFIG.API_URL}/file/file/${operation}`

/** The server replied but refused the file. */
export class FileRefusedError extends Error {}

function dataIfAccepted({ data: reply }: Reply) {
  const { code, status, data } = new Object(reply) as Record<string, any>
  if (`${code}` !== '200' || `${status}` === '400')
    throw new FileRefusedError('The server refused the file')
  return data
}

async function postFile(operation: string, message: Omit<Parameters<typeof upload>[0], 'url' | 'headers'>) {
  return dataIfAccepted(await upload({ url: address(operation), headers: sessionHeaders(), ...message }))
}

/** Reads one slice at a time, because a video may exceed the phone's memory. */
async function fileMD5(slices: Blob[], signal: AbortSignal) {
  const { createMD5 } = await import('hash-wasm')
  const hash = await createMD5()
  for (const slice of slices) {
    signal.throwIfAborted()
    hash.update(new Uint8Array(await slice.arrayBuffer()))
  }
  return hash.digest()
}

/** Resolves after `delay` milliseconds and rejects when the upload is aborted. Without `delay`, it only waits for the abort. */
function waitUnlessAborted(signal: AbortSignal, delay?: number) {
  return new Promise<void>((resolve, reject) => {
    signal.throwIfAborted()
    signal.addEventListener('abort', () => reject(signal.reason))
    if (delay !== undefined)
      setTimeout(resolve, delay)
  })
}

async function withRetries<Result>(transfer: () => Promise<Result>, signal: AbortSignal) {
  for (const delay of RETRY_DELAYS) {
    try {
      return await transfer()
    }
    catch (error) {
      if ((error as Error).name !== 'NetworkError')
        throw error
    }
    await waitUnlessAborted(signal, delay)
    // When the network returns, `useUpload` restarts the batch and aborts this attempt.
    if ($store.sysConfig.getNetworkType === 'none')
      await waitUnlessAborted(signal)
  }
  throw new Error('The upload failed after several attempts')
}

async function uploadFile(file: Blob, fileName: string, { signal, onProgress }: Transfer) {
  const slices = Array.from({ length: Math.ceil(file.size / oneSliceSize) }, (_, index) =>
    file.slice(index * oneSliceSize, (index + 1) * oneSliceSize))
  const query = { md5: await fileMD5(slices, signal), fileNum: slices.length, fileSize: file.size, fileName }
  const { paths, uploadId } = dataIfAccepted(await sendRequest({ url: address('getUploadId'), headers: sessionHeaders(), query })) ?? {}
  if (paths)
    return paths

  for (const [index, slice] of slices.entries()) {
    signal.throwIfAborted()
    const fields = { uploadId, partNumber: index + 1, partSize: slice.size, md5: await fileMD5([slice], signal) }
    const onPartProgress = (sent: number) => onProgress(index * oneSliceSize + sent)
    const reply = await withRetries(() => postFile('partUpload', { file: slice, fields, signal, onProgress: onPartProgress }), signal)
    if (reply?.url)
      return reply.url
  }
}

/** Uploads a file and returns its address on the server. */
export async function storeFile(file: Blob, fileName: string, transfer: Transfer): Promise<string> {
  const url = file.size > oneSliceSize ? await uploadFile(file, fileName, transfer) : await postFile('upload', { file, ...transfer })
  if (typeof url !== 'string')
    throw new Error('The reply contains no file address')
  return url
}
