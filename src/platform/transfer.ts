import type { Reply } from './network'
import { fetchFromServer, hasInPageServer, parse, readReply, REQUEST_TIMEOUT } from './network'

/** A large transfer may take its time, as long as something moves. */
function patiently(given?: AbortSignal) {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const moved = () => {
    clearTimeout(timer)
    timer = setTimeout(() => controller.abort(new DOMException('Nothing has moved for a minute', 'TimeoutError')), REQUEST_TIMEOUT)
  }
  const giveUp = () => controller.abort(given!.reason)
  if (given?.aborted)
    giveUp()
  given?.addEventListener('abort', giveUp, { once: true })
  moved()
  return { signal: controller.signal, moved, end: () => clearTimeout(timer) }
}

interface Upload {
  url: string
  headers?: Record<string, string>
  file: Blob
  fields?: Record<string, string | number>
  /** Told the bytes of the file that have been sent. */
  onProgress?: (sent: number) => void
  signal?: AbortSignal
}

/** The only way that reports progress while sending. */
function transmit(url: string, headers: Record<string, string>, form: FormData, signal: AbortSignal, onProgress: (sent: number) => void) {
  return new Promise<Reply>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('POST', url)
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value))
    request.upload.onprogress = ({ loaded }) => onProgress(loaded)
    request.onload = () => {
      // This way of sending can't refuse to be led elsewhere, but nothing that was said there counts.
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
 * Sends a file as the form field "file". Rejects with a DOMException whose name tells a broken connection
 * (NetworkError) from a standstill (TimeoutError) and from the caller's own signal (AbortError).
 */
export async function upload({ url, headers = {}, file, fields = {}, onProgress, signal: given }: Upload): Promise<Reply> {
  const form = new FormData()
  Object.entries(fields).forEach(([name, value]) => form.append(name, `${value}`))
  form.append('file', file)
  // The form names its own content type, with the boundary between its parts.
  const own = Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'))

  const { signal, moved, end } = patiently(given)
  const progress = (sent: number) => {
    moved()
    onProgress?.(Math.min(sent, file.size))
  }
  try {
    signal.throwIfAborted()
    if (!hasInPageServer())
      return await transmit(url, own, form, signal, progress)
    const response = await fetchFromServer(new Request(url, { method: 'POST', headers: own, body: form, signal }))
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
  /** The total is 0 where the server doesn't tell it. */
  onProgress?: (received: number, total: number) => void
  signal?: AbortSignal
}

export async function download({ url, onProgress, signal: given }: Download) {
  const { signal, moved, end } = patiently(given)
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
      moved()
      onProgress?.(received, total)
    }
    return { status: response.status, file: new Blob(chunks, { type: response.headers.get('content-type') ?? '' }) }
  }
  finally {
    end()
  }
}
