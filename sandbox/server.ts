/*
 * Turns a World into a request handler on Hono. A request passes the middleware that sets the
 * clock header, then the one that records it and applies a planned fault, and then its route's
 * handler, which reads the session, builds a Call and wraps the answer in a JSON envelope.
 * Refusals thrown on the way become envelopes too, with HTTP status 200 and their own code, while
 * unexpected errors answer 500 with the stack.
 */
import type { Context } from 'hono'
import type { Call, Route } from './route'
import type { Fault, World } from './world'
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { appRoutes } from './appRoutes'
import { processDeadlines } from './deadlines'
import { addAssistantRoutes } from './outside/assistant'
import { addDeskRoutes } from './outside/desk'
import { files } from './outside/files'
import { addMapRoutes } from './outside/map'
import { addPageRoutes } from './outside/pages'
import { registerPhone } from './outside/phones'
import { addPictureRoutes } from './outside/pictures'
import { readSession } from './people/users'
import { CODES, pageOf, Refusal, refuse } from './route'
import { findSeller } from './selling/subjects'

class LostConnection extends Error {}

/**
 * A delay that is not a number goes to await as it is: a promise holds the reply until it settles,
 * and undefined adds no wait.
 */
const wait = (delay: Fault['delay']) => typeof delay === 'number' ? new Promise(done => setTimeout(done, delay)) : delay

/**
 * Runs twice for app requests, in the recording middleware and in the handler. That works because
 * Hono keeps a body it has read.
 */
async function inputOf({ req }: Context) {
  if (req.method === 'GET')
    return req.query()
  if (req.header('content-type')?.includes('multipart'))
    return req.parseBody()
  // Stored media addresses have no origin, because phones reach this server under different ones.
  const text = (await req.text()).replaceAll(`${new URL(req.url).origin}/media/`, '/media/')
  try {
    return text ? JSON.parse(text) : {}
  }
  catch {
    return refuse('请求参数格式错误', 400)
  }
}

/** Adds the server's origin to stored addresses, because the app needs absolute ones. */
const toAbsoluteUrls = (json: string, origin: string) => json.replace(/(["',])\/(media|h5|notice)\//g, `$1${origin}/$2/`)

/**
 * `data` falls back to null, so an answer of undefined keeps the field, which JSON.stringify would
 * otherwise drop.
 */
function envelope(c: Context, code: number, msg: string, data: unknown = null) {
  const json = JSON.stringify({ code, msg, data })
  return c.body(toAbsoluteUrls(json, new URL(c.req.url).origin), 200, { 'Content-Type': 'application/json; charset=utf-8' })
}

function faultReply(c: Context, { status, body, code, msg, data }: Fault) {
  // The comparison is with undefined, so a fault with null as data still gives a success reply.
  if (data !== undefined)
    return envelope(c, 200, '操作成功', data)
  return code !== undefined || msg !== undefined
    ? envelope(c, code ?? CODES.failed, msg ?? '操作失败')
    : new Response(body ?? '', { status: status ?? 200 })
}

export function createRequestHandler(world: World) {
  const app = new Hono()
  app.use(cors({ origin: '*', exposeHeaders: ['Authorization', 'Date'] }))
  app.use(async (c, next) => {
    await next()
    // Set after next(), so that replies replaced by a fault carry the world's time too.
    c.header('Date', new Date(world.now()).toUTCString())
  })

  app.use(async (c, next) => {
    const { path, method } = c.req
    if (/^\/(?:app|file|v3)\//.test(path)) {
      const input = await inputOf(c)
      // A recorded request keeps only the size of a file.
      const recordedInput = input.file instanceof Blob ? { ...input, file: input.file.size } : input
      world.requests.push({ method, path, input: recordedInput, headers: c.req.header(), time: world.now() })
      if (world.requests.length > 1000)
        world.requests.shift()
    }
    const fault = world.takeFault(path)
    if (!fault)
      return next()

    const { carriedOut, delay, ...reply } = fault
    const isReplaced = Object.keys(reply).length > 0
    // A fault with only a delay lets the request run. One with a reply skips it, unless
    // `carriedOut` asks for the request to take effect while the app sees the other reply.
    if (carriedOut || !isReplaced)
      await next()
    await wait(delay)
    if (reply.lost)
      throw new LostConnection('The connection breaks, as the test requested')
    if (isReplaced)
      c.res = faultReply(c, reply)
  })

  const createHandler = ({ handle: answer }: Route) => async (c: Context) => {
    processDeadlines(world)
    const { user, renewed } = readSession(world, c.req.header('authorization'))
    registerPhone(world, c.req.header('pushclientid'), user?.id)
    const input = await inputOf(c)
    const call: Call = {
      world,
      input,
      visitor: user,
      // The getters refuse only when a handler reads them, so a route open to guests can use
      // `visitor` without a session.
      get user() {
        return user ?? refuse('登录已失效，请重新登录', CODES.signIn)
      },
      get seller() {
        return findSeller(world, call.user, input)
      },
      page: rows => pageOf(rows, input),
    }
    const data = await answer(call)
    if (renewed)
      c.header('Authorization', renewed)
    return envelope(c, 200, '操作成功', data)
  }
  for (const route of [...appRoutes, ...files])
    app.on(route.method, route.path, createHandler(route))

  addMapRoutes(app)
  addAssistantRoutes(app)
  addPageRoutes(app, world)
  addPictureRoutes(app, world)
  addDeskRoutes(app, world)

  app.notFound((c) => {
    const route = `${c.req.method} ${c.req.path}`
    console.warn(`[sandbox] No route for ${route}`)
    return envelope(c, CODES.missing, `接口尚未实现：${route}`)
  })
  app.onError((error, c) => {
    // Rethrown so that the caller's promise rejects, as with a broken connection, instead of
    // giving a reply.
    if (error instanceof LostConnection)
      throw error
    if (error instanceof Refusal)
      return envelope(c, error.code, error.message)
    console.error(`[sandbox] ${c.req.method} ${c.req.path} failed:`, error)
    return c.text(error.stack ?? error.message, 500)
  })
  return async (request: Request) => app.fetch(request)
}
