import type { ConnectionStatus } from '@capacitor/network'
import { Network } from '@capacitor/network'
import { ending } from './listening'
// A browser's half comes with the app: no screen is drawn before it has answered.
import '@capacitor/network/dist/esm/web'

const PATIENCE = 60_000

export interface Reply<Data = any> {
  status: number
  /** By lower-case name. */
  headers: Record<string, string>
  /** JSON parsed, any other text as it came. */
  data: Data
}

type Server = (request: Request) => Promise<Response>
let inPage: Server | undefined

/** Hands every request to a server inside the page, as a test has one. Pictures and videos keep their addresses. */
export function useServer(server?: Server) {
  inPage = server
}
export const hasServer = () => !!inPage

const exchange = (request: Request) => (inPage ?? fetch)(request)

function parse(text: string) {
  try {
    return JSON.parse(text)
  }
  catch {
    return text
  }
}

async function replyOf(response: Response): Promise<Reply> {
  return { status: response.status, headers: Object.fromEntries(response.headers), data: parse(await response.text()) }
}

interface Message {
  url: string
  method?: string
  headers?: Record<string, string>
  /** Sent as JSON. */
  body?: unknown
  /** What is missing is left out; an empty text isn't. */
  query?: object
  timeout?: number
}

/** Resolves with whatever the server answers; rejects only when no answer arrives. */
export async function send({ url, method = 'GET', headers, body, query, timeout = PATIENCE }: Message): Promise<Reply> {
  const address = new URL(url, location.href)
  for (const [key, value] of Object.entries(query ?? {})) {
    if (value !== undefined && value !== null)
      address.searchParams.append(key, `${value}`)
  }
  const request = new Request(address, {
    method: method.toUpperCase(),
    headers,
    body: body === undefined ? undefined : JSON.stringify(body),
    signal: AbortSignal.timeout(timeout),
    // Wherever one leads, the session would go along.
    redirect: 'error',
  })
  return replyOf(await exchange(request))
}

/** Sends a JSON body and gives the answer's text piece by piece as it comes. */
export async function* stream(url: string, body: unknown, signal: AbortSignal) {
  const request = new Request(new URL(url, location.href), { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body), credentials: 'omit', signal })
  const response = await exchange(request)
  if (!response.ok)
    throw new Error(`The answer is ${response.status}`)
  const reader = response.body!.getReader()
  const decoder = new TextDecoder()
  try {
    for (let part = await reader.read(); !part.done; part = await reader.read())
      yield decoder.decode(part.value, { stream: true })
  }
  finally {
    reader.cancel().catch(() => {})
  }
}

/** A large transfer may take its time, as long as something moves. */
function patiently(given?: AbortSignal) {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const moved = () => {
    clearTimeout(timer)
    timer = setTimeout(() => controller.abort(new DOMException('Nothing has moved for a minute', 'TimeoutError')), PATIENCE)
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
    if (!inPage)
      return await transmit(url, own, form, signal, progress)
    const response = await inPage(new Request(url, { method: 'POST', headers: own, body: form, signal }))
      .catch(() => Promise.reject(new DOMException('The connection broke off', 'NetworkError')))
    signal.throwIfAborted()
    progress(file.size)
    return await replyOf(response)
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
    const response = await exchange(new Request(url, { signal }))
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

/** "wifi", "4g", "none" … as a person would read it: 已切换到4g网络. */
function typeOf({ connected, connectionType }: ConnectionStatus) {
  if (!connected)
    return 'none'
  if (connectionType !== 'cellular')
    return 'wifi'
  return (navigator as { connection?: { effectiveType?: string } }).connection?.effectiveType ?? '移动'
}

export const networkType = async () => typeOf(await Network.getStatus())
export const onNetworkChange = (told: (type: string) => void) => ending(Network.addListener('networkStatusChange', status => told(typeOf(status))))
