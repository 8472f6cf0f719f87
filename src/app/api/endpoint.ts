import { $CONFIG } from '@/app/config'
import { request } from './http'

/** One server operation. `name` is a label for the reader; nothing shows or sends it. */
export interface Endpoint<Reply = any, Params = any> {
  name?: string
  http: (params?: Params) => Promise<Reply>
}

/** The address is put together at the call, since a tester may switch servers while the app runs. */
function endpoint(method: string) {
  return <Reply = any, Params = any>(path: string, name?: string): Endpoint<Reply, Params> => ({
    name,
    http: (params = {} as Params) => request<Reply>($CONFIG.API_URL + path, method, params),
  })
}

export const get = endpoint('GET')
export const post = endpoint('POST')
export const del = endpoint('DELETE')
