import type { Reply } from './network'
import { fetchFromServer, hasInPageServer, parse, readReply, REQUEST_TIMEOUT } from './network'

/** Aborts a transfer that makes no progress for a minute, or when the caller aborts it. */
function createStallTimeout(callerSignal?: AbortSignal) {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const noteProgress = () => {
    clearTimeout(timer)
    timer = setTimeout(() => controller.abort(new DOMException('No progress for a minute', 'TimeoutError')), REQUEST_TIMEOUT)
  }
  const abort = () => controller.abort(callerSignal!.reason)
  if (callerSignal?.aborted)
    abort()
  callerSignal?.addEventListener('abort', abort, { once: true })
  noteProgress()
  return { signal: controller.signal, noteProgress, end: () => clearTimeout(timer) }
}

interface Upload {
  url: string
  headers?: Record<string, string>
  file: Blob
  fields?: Record<string, string | number>
  /** Receives the number of bytes that have been sent. */
  onProgress?: (sent: number) => void
  signal?: AbortSignal
}

/** Uses XMLHttpRequest, because `fetch` doesn't report the progress of an upload. */
function transmit(url: string, headers: Record<string, string>, form: FormData, signal: AbortSignal, onProgress: (sent: number) => void) {
  return new Promise<Reply>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('POST', url)
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value))
    request.upload.onprogress = ({ loaded }) => onProgress(loaded)
    request.onload = () => {
      // XMLHttpRequest can't refuse a redirect, so its reply is rejected.
      if (request.responseURL !== new URL(url, location.href).href)
        return reject(new DOMException('The server sent the file elsewhere', 'SecurityError'))
      resolve({
        status: request.status,
        headers: Object.fromEntries(request.getAllResponseHeaders().trim().split('\r\n').map((line) => {
          const [name, ...value] = line.split(': ')
          return [name.toLowerCase(), value.join(': ')]
        })),
        data: parse(request.responseText),
      })
    }
    request.onerror = () => reject(new DOMException('The connection broke off', 'NetworkError'))
    request.onabort = () => reject(signal.reason)
    signal.addEventListener('abort', () => request.abort(), { once: true })
    request.send(form)
  })
}

/**
 * Sends a file as the form field "file". Rejects with a NetworkError if the connection breaks, a TimeoutError
 * without progress, and an AbortError if the caller aborts.
 */
export async function upload({ url, headers = {}, file, fields = {}, onProgress, signal: callerSignal }: Upload): Promise<Reply> {
  const form = new FormData()
  Object.entries(fields).forEach(([name, value]) => form.append(name, `${value}`))
  form.append('file', file)
  // The browser sets the content type with the boundary of the form.
  const formHeaders = Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'))

  const { signal, noteProgress, end } = createStallTimeout(callerSignal)
  const progress = (sent: number) => {
    noteProgress()
    onProgress?.(Math.min(sent, file.size))
  }
  try {
    signal.throwIfAborted()
    if (!hasInPageServer())
      return await transmit(url, formHeaders, form, signal, progress)
    const response = await fetchFromServer(new Request(url, { method: 'POST', headers: formHeaders, body: form, signal }))
      .catch(() => Promise.reject(new DOMException('The connection broke off', 'NetworkError')))
    signal.throwIfAborted()
    progress(file.size)
    return await readReply(response)
  }
  finally {
    end()
  }
}

interface Download {
  url: string
  /** `total` is 0 if the server doesn't report it. */
  onProgress?: (received: number, total: number) => void
  signal?: AbortSignal
}

export async function download({ url, onProgress, signal: callerSignal }: Download) {
  const { signal, noteProgress, end } = createStallTimeout(callerSignal)
  try {
    const response = await fetchFromServer(new Request(url, { signal }))
    const total = Number(response.headers.get('content-length')) || 0
    const chunks: BlobPart[] = []
    let received = 0
    onProgress?.(received, total)
    const reader = response.body?.getReader()
    for (let part = await reader?.read(); part?.value; part = await reader!.read()) {
      chunks.push(part.value)
      received += part.value.length
      noteProgress()
      onProgress?.(received, total)
    }
    return { status: response.status, file: new Blob(chunks, { type: response.headers.get('content-type') ?? '' }) }
  }
  finally {
    end()
  }
}
