import type { User } from './people/users'
import type { Seller } from './selling/subjects'
import type { World } from './world'

/** Ids, codes and amounts arrive as numbers or as numeric text, since the app hands back what it got. */
export type Numeric = number | string

/** What a request handler gets to know. */
export interface Call<Input = Record<string, any>> {
  world: World
  /** The query of a GET, the JSON body of every other request. */
  input: Input
  /** Who asks. A handler that names it turns away everybody who isn't signed in. */
  readonly user: User
  /** Who asks, where strangers are answered too. */
  readonly visitor: User | undefined
  /** The seller whom the request names. A handler that names it turns away everybody who doesn't work there. */
  readonly seller: Seller
  /** The rows of the page asked for, in the shape most lists answer in. */
  page: <Row>(rows: Row[]) => { datas: Row[], page: number, pageTotal: number, total: number }
}

export interface Route {
  method: 'GET' | 'POST' | 'DELETE'
  path: string
  /** Its result is the `data` of a successful reply; `refuse` makes it a failure. */
  handle: (call: Call<any>) => unknown
}

function route(method: Route['method']) {
  return <Input = Record<string, any>>(path: string, answer: (call: Call<Input>) => unknown): Route => ({ method, path, handle: answer })
}

export const get = route('GET')
export const post = route('POST')
export const del = route('DELETE')

/** A request that the server understands and doesn't grant. */
export class Refusal extends Error {
  constructor(message: string, readonly code: number) {
    super(message)
  }
}

/** Codes that the app knows how to act on; any other shows the message. */
export const CODES = { failed: 500, missing: 404, signIn: 402, realName: 101001, member: 101002 }

export function refuse(message: string, code = CODES.failed): never {
  throw new Refusal(message, code)
}

/** The row with this id, or a refusal that names what is missing. */
export function find<Row extends { id: Numeric }>(rows: Row[], id: Numeric | undefined, what = '数据'): Row {
  return rows.find(row => `${row.id}` === `${id}`) ?? refuse(`${what}不存在或已删除`)
}

/** Cuts the page out of the rows: `page` and `pageSize`, or `current` and `size`. */
export function pageOf<Row>(rows: Row[], { page, pageSize, current, size }: Record<string, any>) {
  const number = Math.max(1, Math.trunc(page ?? current) || 1)
  const length = Math.min(100, Math.max(1, Math.trunc(pageSize ?? size) || 10))
  return {
    datas: rows.slice((number - 1) * length, number * length),
    page: number,
    pageTotal: Math.ceil(rows.length / length),
    total: rows.length,
  }
}
