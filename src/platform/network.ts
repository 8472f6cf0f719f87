import type { ConnectionStatus } from '@capacitor/network'
import { Network } from '@capacitor/network'
import { createUnsubscribe } from './createUnsubscribe'
// A browser's half comes with the app: no screen is drawn before it has answered.
import '@capacitor/network/dist/esm/web'

/** How long nothing may be heard of a server, in ms. */
export const REQUEST_TIMEOUT = 60_000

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
export function useInPageServer(server?: Server) {
  inPage = server
}
export const hasInPageServer = () => !!inPage

export const fetchFromServer = (request: Request) => (inPage ?? fetch)(request)

export function parse(text: string) {
  try {
    return JSON.parse(text)
  }
  catch {
    return text
  }
}

export async function readReply(response: Response): Promise<Reply> {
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
export async function sendRequest({ url, method = 'GET', headers, body, query, timeout = REQUEST_TIMEOUT }: Message): Promise<Reply> {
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
  return readReply(await fetchFromServer(request))
}

/** Sends a JSON body and gives the answer's text piece by piece as it comes. */
export async function* streamText(url: string, body: unknown, signal: AbortSignal) {
  const request = new Request(new URL(url, location.href), { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body), credentials: 'omit', signal })
  const response = await fetchFromServer(request)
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

/** "wifi", "4g", "none" … as a person would read it: 已切换到4g网络. */
function typeOf({ connected, connectionType }: ConnectionStatus) {
  if (!connected)
    return 'none'
  if (connectionType !== 'cellular')
    return 'wifi'
  return (navigator as { connection?: { effectiveType?: string } }).connection?.effectiveType ?? '移动'
}

export const networkType = async () => typeOf(await Network.getStatus())
export const onNetworkChange = (told: (type: string) => void) => createUnsubscribe(Network.addListener('networkStatusChange', status => told(typeOf(status))))
