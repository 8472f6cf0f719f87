import type { Outcome, Outcomes } from './outside/deviceServices'
import type { Phone } from './outside/phones'
import type { Numeric } from './route'
import { seedSignUps } from './community/signUps.seed'
import { createDatabase } from './database'
import { processDeadlines } from './deadlines'
import { seedTickets } from './films/tickets.seed'
import { seedOrders } from './orders/orders.seed'
import { decideRefund } from './orders/refunds'
import { advanceOrder } from './orders/shipping'
import { sameOutcomeForAll } from './outside/deviceServices'
import { listenForPushes, pushToUser } from './outside/phones'
import { seedMarks } from './people/marks'
import { addUser, openSession } from './people/users'
import { find } from './route'
import { createRequestHandler } from './server'
import { seedServiceOrders } from './services/serviceOrders.seed'
import { advanceService } from './services/services'
import { seedEarnings } from './wallet/earnings.seed'

// A small server that stands in for the real one on a developer's machine and in tests.
//
// There is a folder for each subject, named as the app's features are. In it,
//
// - `….answers.ts` gives the answers under /app/. An endpoint is one entry:
//   `get('/app/…', ({ user, world, input, page }) => data)`. Naming `user` turns strangers away; `refuse('…')` fails
//   the request with a message. A change answers nothing, unless the app reads its reply. A new file of this name is found by itself.
// - `….records.ts` says how things look to the app.
// - `….seed.ts` is what a new world begins with; `media/` holds its pictures.
// - the other files keep the books: what the server remembers, all of it listed in `books.ts`, and the rules by which
//   it changes. Money, stock and order states move only through functions there.
//
// `outside/` plays everybody else: map, files, web pages, payment app, carrier, chat app.

/** How a matching request goes otherwise. With `delay` alone it gets its real answer, late. */
export interface Fault {
  /** A success with this payload. */
  data?: unknown
  /** HTTP status of a reply whose text is `body`. */
  status?: number
  body?: string
  /** A failure of the server's own, in the usual envelope. */
  code?: number
  msg?: string
  /** The connection breaks: no reply at all. */
  lost?: boolean
  /** The request is carried out all the same; only its reply goes wrong. */
  carriedOut?: boolean
  /** Milliseconds, or a promise to wait for. */
  delay?: number | Promise<unknown>
}

/** What the server was asked, in the order of arrival. */
export interface RecordedRequest {
  method: string
  path: string
  input: any
  headers: Record<string, string>
  time: number
}

interface Options {
  /** What the other party of a device service does: in a test it agrees, a developer is asked. */
  outcome?: Outcome | 'ask'
  /** Where messages to the developer go, such as codes sent by SMS. */
  tell?: (message: string) => void
  /** An earlier world whose people stay signed in. */
  previous?: World
}

/** A server with books of its own. A test may look into them and change them; worlds share nothing. */
export function createWorld({ outcome = 'success', tell = () => {}, previous: after }: Options = {}) {
  let ahead = 0
  const now = () => Date.now() + ahead
  const faults: { matches: (path: string) => boolean, fault: Fault, times: number }[] = []
  let answer: ReturnType<typeof createRequestHandler> | undefined

  const world: World = {
    ...createDatabase(now),
    outcomes: sameOutcomeForAll(outcome),
    requests: [],
    log: tell,
    now,
    advanceClock(ms) {
      ahead += ms
      processDeadlines(world)
    },
    fetch: request => (answer ??= createRequestHandler(world))(request),
    signIn(mobile) {
      const user = mobile ? world.users.find(user => user.mobile === mobile) ?? addUser(world, { mobile }) : world.users[0]
      return openSession(world, user)
    },
    fault(path, fault, times = 1) {
      const matches = (asked: string) => typeof path === 'string' ? asked === path : path.test(asked)
      const entry = { matches, fault, times }
      faults.unshift(entry)
      return () => void (entry.times = 0)
    },
    holdReply(path) {
      let letGo = () => {}
      world.fault(path, { delay: new Promise<void>(resolve => letGo = resolve) })
      return () => letGo()
    },
    requestInputs: path => world.requests.filter(request => request.path === path).map(({ input }) => input),
    takeFault(path) {
      const entry = faults.find(entry => entry.times > 0 && entry.matches(path))
      if (entry)
        entry.times--
      return entry?.fault
    },
    merchant: {
      advanceOrder(orderId) {
        const service = world.serviceOrders.find(({ id }) => `${id}` === `${orderId}`)
        if (service)
          return advanceService(world, service)
        advanceOrder(world, find(world.orders, orderId, '订单'))
      },
      decideRefund: (refundId, agree) => decideRefund(world, find(world.refunds, refundId, '退款单'), agree),
    },
    phones: [],
    pushMessage: (userId, payload) => pushToUser(world, userId, payload),
    onPush: (clientId, hear) => listenForPushes(world, clientId, hear),
  }
  seedOrders(world)
  seedTickets(world)
  seedSignUps(world)
  seedServiceOrders(world)
  seedEarnings(world)
  seedMarks(world)
  if (after) {
    world.phones = after.phones
    world.sessions = after.sessions
    world.users.push(...after.users.filter(user => !world.users.some(({ id }) => id === user.id)))
    world.nextId = after.nextId
  }
  return world
}

export interface World extends ReturnType<typeof createDatabase> {
  outcomes: Outcomes
  requests: RecordedRequest[]
  fetch: (request: Request) => Promise<Response>
  /** Signs a person in as the login endpoints do: the first seeded one, or whoever has this number. */
  signIn: (mobile?: string) => ReturnType<typeof openSession>
  /** Makes the next requests to a path fail; the result takes the fault back. */
  fault: (path: string | RegExp, fault: Fault, times?: number) => () => void
  /** Keeps the next answer to a path back until the result is called. */
  holdReply: (path: string | RegExp) => () => void
  /** What came with each request to a path. */
  requestInputs: (path: string) => any[]
  takeFault: (path: string) => Fault | undefined
  /** The seller's side, until somebody signs in as one. */
  merchant: {
    /** Ships an order, or brings it one step nearer to the buyer; takes a call, makes an offer, has served. */
    advanceOrder: (orderId: Numeric) => void
    /** What is agreed gets paid back a minute later. */
    decideRefund: (refundId: Numeric, agree: boolean) => void
  }
  phones: Phone[]
  /** Reaches every phone that this person used last. */
  pushMessage: (userId: number, payload: unknown) => void
  /** What a phone hears, by the id that it sends with its requests. */
  onPush: (clientId: string, hear: (payload: unknown) => void) => () => void
  /** The server's own clock; deadlines are played by setting it ahead. */
  now: () => number
  advanceClock: (ms: number) => void
  log: (message: string) => void
}
