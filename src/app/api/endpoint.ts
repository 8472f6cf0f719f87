import { $CONFIG } from '@/app/config'
import { toastBriefly } from '@/platform/feedback'
import { request } from './http'

/** One server operation. Hovering its name in the catalog shows all that is known of it. */
interface Endpoint<_Method, _Path, Label, Params, Reply> {
  /** For the reader; nothing shows or sends it. */
  name: Label
  http: (params: Sent<Params>) => Promise<Reply>
}

/** No field can be forgotten, but its value may be missing, as when no address is chosen: it isn't sent then. */
type Sent<Params> = Params extends readonly (infer Row)[] ? Sent<Row>[] : { [Field in keyof Params]: Params[Field] | undefined }

/** The address is put together at the call, since a tester may switch servers while the app runs. */
async function call(method: string, path: string, params: unknown = {}, isRead?: boolean) {
  const reply = await request<any>($CONFIG.API_URL + path, method, params, isRead)
  // Said only of a POST that asks for a price: nobody can go on without one.
  if (isRead && !reply) {
    toastBriefly('错误的数据内容')
    return Promise.reject()
  }
  return reply
}

/**
 * What an operation takes and what it answers come in brackets of their own, so that address and label
 * stay literal and show when hovering: `post('/app/…', '加入购物车')<NewCartLine, Reply>()`.
 */
export function endpoint<const Method extends string>(method: Method, isRead?: boolean) {
  return <const Path extends string, const Label extends string | undefined = undefined>(path: Path, name?: Label) =>
    <Params = void, Reply = unknown>() => ({
      name,
      http: params => call(method, path, params, isRead),
    }) as Endpoint<Method, Path, Label, Params, Reply>
}

export const get = endpoint('GET')
export const post = endpoint('POST')
export const del = endpoint('DELETE')
/** A GET that changes something on the server. */
export const getAction = endpoint('GET', false)
/** A POST that only asks what something would cost. */
export const quote = endpoint('POST', true)

interface Extensible<_Method, _Path, Label, Params, Reply> {
  name: Label
  http: (params: Sent<Params>, suffix?: string) => Promise<Reply>
}

/** The caller may add to the path. */
export function endpointWithSuffix<const Method extends string, const Path extends string, const Label extends string>(method: Method, path: Path, name: Label, isRead?: boolean) {
  return <Params = void, Reply = unknown>() => ({
    name,
    http: (params, suffix = '') => call(method, path + suffix, params, isRead),
  }) as Extensible<Method, Path, Label, Params, Reply>
}

export interface Scanned<_Path, Label, Reply> {
  name: Label
  /** For a screen that has something to say about any other code. */
  accepts: (address: string) => boolean
  http: (address: string, params?: object) => Promise<Reply>
}

/**
 * The scanned text is the address itself. The session goes with it, so it is asked only when all of it up
 * to its query is what the server prints into these codes; without a path, none is.
 */
export function scannedEndpoint<const Path extends string, const Label extends string>(path: Path, name: Label) {
  const accepts = (address: string) => path !== '' && address.split('?')[0] === $CONFIG.API_URL + path
  return <Reply = unknown>(): Scanned<Path, Label, Reply> => ({
    name,
    accepts,
    http: (address, params = {}) => accepts(address) ? request(address, 'GET', params, false) : Promise.reject(),
  })
}
