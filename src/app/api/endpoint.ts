import { $CONFIG } from '@/app/config'
import { request } from './http'

/** One server operation. Hovering its name in the catalog shows all that is known of it. */
export interface Endpoint<_Method, _Path, Label, Params, Reply> {
  /** For the reader; nothing shows or sends it. */
  name: Label
  http: (params?: Params) => Promise<Reply>
}

/** The address is put together at the call, since a tester may switch servers while the app runs. */
export function call<Reply>(method: string, path: string, params: unknown) {
  return request<Reply>($CONFIG.API_URL + path, method, params)
}

/**
 * What an operation wants and what it answers come in brackets of their own, so that address and label
 * stay literal and show when hovering: `post('/app/…', '加入购物车')<CartLine, Reply>()`.
 */
export function by<const Method extends string>(method: Method) {
  return <const Path extends string, const Label extends string | undefined = undefined>(path: Path, name?: Label) =>
    <Params = any, Reply = any>() => ({
      name,
      http: (params = {} as Params) => call<Reply>(method, path, params),
    }) as Endpoint<Method, Path, Label, Params, Reply>
}

/** Some GETs change something on the server: none is ever repeated or sent ahead of time. */
export const get = by('GET')
export const post = by('POST')
export const del = by('DELETE')

/**
 * The scanned text is the address itself. The session goes with it, so it is asked only when all of it up
 * to its query is what the server prints into these codes; without a path, none is.
 */
export function scanned<const Label extends string>(path: string, name: Label) {
  const accepts = (address: string) => path !== '' && address.split('?')[0] === $CONFIG.API_URL + path
  return {
    name,
    accepts,
    http: <Reply = any>(address: string, params = {}): Promise<Reply> =>
      accepts(address) ? request(address, 'GET', params) : Promise.reject(),
  }
}
