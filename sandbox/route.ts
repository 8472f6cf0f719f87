import type { User } from './people/users'
import type { Seller } from './selling/subjects'
import type { World } from './world'

/** The app sends ids, codes and amounts either as numbers or as text. */
export type Numeric = number | string

/** The argument of a request handler, with the request and the user who sent it. */
export interface Call<Input = Record<string, any>> {
  world: World
  /** The query of a GET request, or the JSON body of any other. */
  input: Input
  /** The signed-in user. Reading this property refuses the request if no user is signed in. */
  readonly user: User
  /** The signed-in user, or undefined. */
  readonly visitor: User | undefined
  /** The company and shop that the request names. Reading this property refuses the request if the user has no access to them. */
  readonly seller: Seller
  /** Returns the requested page of the rows, in the format that most lists use. */
  page: <Row>(rows: Row[]) => { datas: Row[], page: number, pageTotal: number, total: number }
}

export interface Route {
  method: 'GET' | 'POST' | 'DELETE'
  path: string
  /** Returns the `data` of a successful reply. Call `refuse` for a failure. */
  handle: (call: Call<any>) => unknown
}

function route(method: Route['method']) {
  return <Input = Record<string, any>>(path: string, answer: (call: Call<Input>) => unknown): Route => ({ method, path, handle: answer })
}

export const get = route('GET')
export const post = route('POST')
export const del = route('DELETE')

/** Becomes a normal reply with an error code and a message. */
export class Refusal extends Error {
  constructor(message: string, readonly code: number) {
    super(message)
  }
}

/** The app reacts to these codes in its own way. For any other code it shows the message. */
export const CODES = { failed: 500, missing: 404, signIn: 402, realName: 101001, member: 101002 }

export function refuse(message: string, code = CODES.failed): never {
  throw new Refusal(message, code)
}

/** Returns the row with this id, or refuses the request. */
export function find<Row extends { id: Numeric }>(rows: Row[], id: Numeric | undefined, recordName = '数据'): Row {
  return rows.find(row => `${row.id}` === `${id}`) ?? refuse(`${recordName}不存在或已删除`)
}

/** Some lists send `page` and `pageSize`, others `current` and `size`. */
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
