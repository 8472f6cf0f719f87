import type { ConnectionStatus } from '@capacitor/network'
import { Network } from '@capacitor/network'
import { createUnsubscribe } from './createUnsubscribe'
// Loads the browser part with the app, because the first screen waits for it.
import '@capacitor/network/dist/esm/web'

/** The longest time without any data from the server, in milliseconds. */
export const REQUEST_TIMEOUT = 60_000

export interface Reply<Data = any> {
  status: number
  /** The names are in lower case. */
  headers: Record<string, string>
  /** The parsed JSON, or the text if it isn't JSON. */
  data: Data
}

type Server = (request: Request) => Promise<Response>
let inPage: Server | undefined

/** Sends all requests to a server inside the page, for tests. Pictures and videos still load from the network. */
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
  /** Null and undefined are left out. */
  query?: object
  timeout?: number
}

/** Resolves with any reply, also an error status. Rejects only if no reply arrives. */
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
    // A redirect would send the session to another address.
    redirect: 'error',
  })
  return readReply(await fetchFromServer(request))
}

/** Sends a JSON body and yields the text of the reply piece by piece. */
export async function* streamText(url: string, body: unknown, signal: AbortSignal) {
  const request = new Request(new URL(url, location.href), { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body), credentials: 'omit', signal })
  const response = await fetchFromServer(request)
  if (!response.ok)
    throw new Error(`The server replied with status ${response.status}`)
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

/** The app shows this text to the user: 已切换到4g网络. */
function networkTypeOf({ connected, connectionType }: ConnectionStatus) {
  if (!connected)
    return 'none'
  if (connectionType !== 'cellular')
    return 'wifi'
  return (navigator as { connection?: { effectiveType?: string } }).connection?.effectiveType ?? '移动'
}

export const networkType = async () => networkTypeOf(await Network.getStatus())
export const onNetworkChange = (listener: (type: string) => void) => createUnsubscribe(Network.addListener('networkStatusChange', status => listener(networkTypeOf(status))))
