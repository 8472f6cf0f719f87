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

// The sandbox server replaces the real server during development and in tests.
//
// A test creates its server with `createWorld()`. `visit(url, { world })` in `tests/app.ts` opens the app with that
// server. The test can read and change the server's data in `world`, such as `world.orders`.
//
// Each subject has a folder:
//
// - `*.routes.ts` holds the routes under /app/, such as `get('/app/…', ({ user, world, input, page }) => data)`.
//   Reading `user` requires a signed-in user, and `refuse('…')` makes the request fail with a message. New files are
//   found automatically.
// - `*.records.ts` converts stored data to the records that the app receives.
// - `*.seed.ts` holds the data of a new server. Its pictures and videos are in `media/`.
// - The other files hold the rules. Only their functions change money, stock and order states.
//
// `database.ts` lists all stored data. `outside/` imitates other services: map, files, web pages, payment, chat app.

/** Replaces the reply to a request. With only `delay`, the normal reply arrives late. */
export interface Fault {
  /** The `data` of a successful reply. */
  data?: unknown
  /** The HTTP status of a reply with the text `body`. */
  status?: number
  body?: string
  /** The error code and message of a normal reply. */
  code?: number
  msg?: string
  /** The connection breaks without a reply. */
  lost?: boolean
  /** The server processes the request before the reply is replaced. */
  carriedOut?: boolean
  /** Milliseconds, or a promise to wait for. */
  delay?: number | Promise<unknown>
}

export interface RecordedRequest {
  method: string
  path: string
  input: any
  headers: Record<string, string>
  time: number
}

interface Options {
  /** The result of payments, face checks and other external services. With 'ask', the developer chooses it in the browser. */
  outcome?: Outcome | 'ask'
  /** Receives messages for the developer, such as SMS codes. */
  log?: (message: string) => void
  /** The server that this one replaces. Its users stay signed in. */
  previous?: World
}

/** Creates a sandbox server. Servers share no data. */
export function createWorld({ outcome = 'success', log = () => {}, previous }: Options = {}) {
  let clockOffset = 0
  /** The clock stands still until all data exists. Otherwise, orders of the same time would change places by chance. */
  let startTime: number | undefined = Date.now()
  const now = () => (startTime ?? Date.now()) + clockOffset
  const faults: { matches: (path: string) => boolean, fault: Fault, times: number }[] = []
  let handleRequest: ReturnType<typeof createRequestHandler> | undefined

  const world: World = {
    ...createDatabase(now),
    outcomes: sameOutcomeForAll(outcome),
    requests: [],
    log,
    now,
    advanceClock(ms) {
      clockOffset += ms
      processDeadlines(world)
    },
    fetch: request => (handleRequest ??= createRequestHandler(world))(request),
    signIn(mobile) {
      const user = mobile ? world.users.find(user => user.mobile === mobile) ?? addUser(world, { mobile }) : world.users[0]
      return openSession(world, user)
    },
    fault(path, fault, times = 1) {
      const matches = (requestedPath: string) => typeof path === 'string' ? requestedPath === path : path.test(requestedPath)
      const entry = { matches, fault, times }
      faults.unshift(entry)
      return () => void (entry.times = 0)
    },
    holdReply(path) {
      let release = () => {}
      world.fault(path, { delay: new Promise<void>(resolve => release = resolve) })
      return () => release()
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
    onPush: (clientId, listener) => listenForPushes(world, clientId, listener),
  }
  seedOrders(world)
  seedTickets(world)
  seedSignUps(world)
  seedServiceOrders(world)
  seedEarnings(world)
  seedMarks(world)
  startTime = undefined
  if (previous) {
    world.phones = previous.phones
    world.sessions = previous.sessions
    world.users.push(...previous.users.filter(user => !world.users.some(({ id }) => id === user.id)))
    world.nextId = previous.nextId
  }
  return world
}

export interface World extends ReturnType<typeof createDatabase> {
  outcomes: Outcomes
  requests: RecordedRequest[]
  fetch: (request: Request) => Promise<Response>
  /** Signs in the user with this phone number, or the first seeded user. */
  signIn: (mobile?: string) => ReturnType<typeof openSession>
  /** Replaces the replies to the next requests to a path. Call the result to stop that. */
  fault: (path: string | RegExp, fault: Fault, times?: number) => () => void
  /** Delays the next reply from a path until the returned function is called. */
  holdReply: (path: string | RegExp) => () => void
  /** Returns the query or body of every request to a path. */
  requestInputs: (path: string) => any[]
  takeFault: (path: string) => Fault | undefined
  /** Acts as the seller, without signing in. */
  merchant: {
    /** Does the seller's next step for an order, such as accepting or shipping it. */
    advanceOrder: (orderId: Numeric) => void
    /** The money of an accepted refund arrives a minute later. */
    decideRefund: (refundId: Numeric, agree: boolean) => void
  }
  phones: Phone[]
  /** Sends a message to every phone where this user is signed in. */
  pushMessage: (userId: number, payload: unknown) => void
  /** Listens to the messages for a phone. Call the result to stop. */
  onPush: (clientId: string, listener: (payload: unknown) => void) => () => void
  /** The server's time in milliseconds. Tests move it forward with `advanceClock`. */
  now: () => number
  advanceClock: (ms: number) => void
  log: (message: string) => void
}
