import type { ShowMessage } from './http'
import { $CONFIG } from '@/app/config'
import { toastBriefly } from '@/platform/feedback'
import { request } from './http'

/** One server operation. Your editor shows its method, path and label when you point at its name in the catalog. */
interface Endpoint<_Method, _Path, Label, Params, Reply> {
  /** The app neither shows nor sends it. */
  name: Label
  /** `showMessage` replaces the dialog with the server's message if the call is refused. */
  http: (params: Sent<Params>, showMessage?: ShowMessage) => Promise<Reply>
}

/** The caller must name every field. Fields with the value undefined aren't sent. */
type Sent<Params> = Params extends readonly (infer Row)[] ? Sent<Row>[] : { [Field in keyof Params]: Params[Field] | undefined }

async function call(method: string, path: string, params: unknown = {}, isRead?: boolean, showMessage?: ShowMessage) {
  // Testers can change `$CONFIG.API_URL` while the app runs.
  const reply = await request<any>($CONFIG.API_URL + path, method, params, isRead, showMessage)
  // Only price requests pass `isRead` as true, and a checkout needs the price.
  if (isRead && !reply) {
    toastBriefly('错误的数据内容')
    return Promise.reject()
  }
  return reply
}

/**
 * Declares a server operation: `post('/app/…', '加入购物车')<NewCartLine, Reply>()`.
 * The type arguments have their own call, so that TypeScript infers the literal path and label.
 */
export function endpoint<const Method extends string>(method: Method, isRead?: boolean) {
  return <const Path extends string, const Label extends string | undefined = undefined>(path: Path, name?: Label) =>
    <Params = void, Reply = unknown>() => ({
      name,
      http: (params, showMessage) => call(method, path, params, isRead, showMessage),
    }) as Endpoint<Method, Path, Label, Params, Reply>
}

export const get = endpoint('GET')
export const post = endpoint('POST')
export const del = endpoint('DELETE')
/** A GET that changes something on the server. */
export const getAction = endpoint('GET', false)
/** A POST that only asks for a price. */
export const quote = endpoint('POST', true)

interface Extensible<_Method, _Path, Label, Params, Reply> {
  name: Label
  http: (params: Sent<Params>, suffix?: string) => Promise<Reply>
}

/** Declares an operation whose callers may add a suffix to the path. */
export function endpointWithSuffix<const Method extends string, const Path extends string, const Label extends string>(method: Method, path: Path, name: Label, isRead?: boolean) {
  return <Params = void, Reply = unknown>() => ({
    name,
    http: (params, suffix = '') => call(method, path + suffix, params, isRead),
  }) as Extensible<Method, Path, Label, Params, Reply>
}

export interface Scanned<_Path, Label, Reply> {
  name: Label
  /** Tells whether the scanned text belongs to this operation. */
  accepts: (address: string) => boolean
  http: (address: string, params?: object) => Promise<Reply>
}

/**
 * Declares an operation whose address is the text of a scanned code. The request carries the user's token, so it is
 * only sent to the operation's own server and path.
 */
export function scannedEndpoint<const Path extends string, const Label extends string>(path: Path, name: Label) {
  const accepts = (address: string) => path !== '' && address.split('?')[0] === $CONFIG.API_URL + path
  return <Reply = unknown>(): Scanned<Path, Label, Reply> => ({
    name,
    accepts,
    http: (address, params = {}) => accepts(address) ? request(address, 'GET', params, false) : Promise.reject(),
  })
}
