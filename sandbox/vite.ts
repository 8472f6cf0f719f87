import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Connect, Plugin } from 'vite'
import type { World } from './world'
import { createReadStream, existsSync, statSync } from 'node:fs'
import { extname, join, normalize } from 'node:path'
import process from 'node:process'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import { fileURLToPath } from 'node:url'
import { runnerImport } from 'vite'

const MEDIA = fileURLToPath(new URL('./media', import.meta.url))
const WORLD = fileURLToPath(new URL('./world.ts', import.meta.url))

const SERVED = /^\/(?:app|file|v3\/geocode|media|notice|h5|meet|tiles|chat|sandbox)(?:[/?]|$)/
/** Tests create their own servers. The dev server only answers requests that the browser itself makes, such as for pictures. */
const SERVED_IN_TESTS = /^\/(?:media|notice|h5|tiles)\//

const TYPES: Record<string, string> = { '.jpg': 'image/jpeg', '.png': 'image/png', '.webp': 'image/webp', '.svg': 'image/svg+xml', '.mp4': 'video/mp4', '.webm': 'video/webm', '.mp3': 'audio/mpeg' }

/** Returns the path of a seeded picture or video, or of a video's preview picture. */
function mediaFile(url: URL) {
  const path = normalize(decodeURIComponent(url.pathname)).replace(/^\/media\//, '')
  const isStill = url.searchParams.get('x-oss-process')?.startsWith('video/snapshot')
  const file = join(MEDIA, isStill ? path.replace(/\.\w+$/, '.webp') : path)
  return file.startsWith(MEDIA) && existsSync(file) && statSync(file).isFile() ? file : undefined
}

/** Supports range requests, because browsers load videos in parts. */
async function sendFile(file: string, request: IncomingMessage, response: ServerResponse) {
  const { size } = statSync(file)
  const [, from, to] = /^bytes=(\d+)-(\d*)/.exec(request.headers.range ?? '') ?? []
  const start = Math.min(Number(from ?? 0), size - 1)
  const end = Math.min(Number(to || size - 1), size - 1)
  response.writeHead(from ? 206 : 200, {
    'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
    'Content-Length': end - start + 1,
    'Accept-Ranges': 'bytes',
    'Access-Control-Allow-Origin': '*',
    ...from && { 'Content-Range': `bytes ${start}-${end}/${size}` },
  })
  await pipeline(createReadStream(file, { start, end }), response)
}

async function sendReply(world: World, url: URL, request: IncomingMessage, response: ServerResponse) {
  const disconnected = new AbortController()
  response.on('close', () => disconnected.abort())
  const hasBody = request.method !== 'GET' && request.method !== 'HEAD'
  const reply = await world.fetch(new Request(url, {
    method: request.method,
    headers: request.headers as Record<string, string>,
    signal: disconnected.signal,
    ...hasBody && { body: Readable.toWeb(request), duplex: 'half' },
  } as RequestInit))
  response.writeHead(reply.status, Object.fromEntries(reply.headers))
  if (reply.body)
    await pipeline(Readable.fromWeb(reply.body as Parameters<typeof Readable.fromWeb>[0]), response)
  else
    response.end()
}

function middleware(currentWorld: () => Promise<World>): Connect.NextHandleFunction {
  const servedPaths = process.env.VITEST ? SERVED_IN_TESTS : SERVED
  return async (request, response, next) => {
    if (!servedPaths.test(request.url!))
      return next()
    try {
      const url = new URL(request.url!, `http://${request.headers.host}`)
      const file = url.pathname.startsWith('/media/') && mediaFile(url)
      if (file)
        await sendFile(file, request, response)
      else
        await sendReply(await currentWorld(), url, request, response)
    }
    catch (error) {
      // The client has left, or the test asked for a broken connection.
      if (!response.headersSent)
        console.warn(`[sandbox] ${request.method} ${request.url}: ${error}`)
      response.destroy()
    }
  }
}

const worldOptions = { outcome: 'ask', log: (message: string) => console.info(`\n  ✉  ${message}\n`) } as const

/** Processes deadlines every second, because a home service must accept a waiting order even without a new request. */
function scheduleDeadlines(world: () => World | undefined) {
  setInterval(() => {
    try {
      world()?.advanceClock(0)
    }
    catch (error) {
      // Keep the server running, because its code may be in the middle of an edit.
      console.error('[sandbox] Processing deadlines failed:', error)
    }
  }, 1000).unref()
}

const firstSteps = `
  The app is made for phones: turn on the browser's device toolbar, 375 × 812.
  Any phone number signs in; the SMS code is printed here.
    13800000001 has a shop of every kind.
    13800000015 is a joint member and makes offers in the quote hall.
  Codes, orders, pushed messages, and who runs which company:`

/** Adds the sandbox server to Vite's development and preview servers. */
export function sandbox(): Plugin {
  return {
    name: 'sandbox',

    configureServer(server) {
      const { printUrls } = server
      server.printUrls = () => {
        printUrls()
        const { local, network } = server.resolvedUrls!
        server.config.logger.info(`${firstSteps} ${[...local, ...network][0]}sandbox\n`)
      }

      let world: World | undefined
      let lastCreateWorld: unknown
      scheduleDeadlines(() => world)
      server.middlewares.use(middleware(async () => {
        // An edit under sandbox/ loads a new module. The new server keeps the sessions of the previous one.
        const { createWorld } = await server.ssrLoadModule(WORLD) as typeof import('./world')
        if (createWorld !== lastCreateWorld) {
          if (world)
            console.info('\n  Files under sandbox/ have changed, so the sandbox server has started again with its original data. Users stay signed in.\n')
          world = createWorld({ ...worldOptions, previous: world })
        }
        lastCreateWorld = createWorld
        return world!
      }))
    },

    configurePreviewServer(server) {
      const world = runnerImport<typeof import('./world')>(WORLD).then(({ module }) => module.createWorld(worldOptions))
      void world.then(world => scheduleDeadlines(() => world))
      server.middlewares.use(middleware(() => world))
    },
  }
}
