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
/** A test has worlds of its own; only what the browser loads by address comes from here. */
const SERVED_IN_TESTS = /^\/(?:media|notice|h5|tiles)\//

const TYPES: Record<string, string> = { '.jpg': 'image/jpeg', '.png': 'image/png', '.webp': 'image/webp', '.svg': 'image/svg+xml', '.mp4': 'video/mp4', '.webm': 'video/webm', '.mp3': 'audio/mpeg' }

/** The seeded picture or film at an address, or a film's still. */
function mediaFile(url: URL) {
  const path = normalize(decodeURIComponent(url.pathname)).replace(/^\/media\//, '')
  const isStill = url.searchParams.get('x-oss-process')?.startsWith('video/snapshot')
  const file = join(MEDIA, isStill ? path.replace(/\.\w+$/, '.webp') : path)
  return file.startsWith(MEDIA) && existsSync(file) && statSync(file).isFile() ? file : undefined
}

/** Browsers ask for films in ranges. */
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

async function answer(world: World, url: URL, request: IncomingMessage, response: ServerResponse) {
  const left = new AbortController()
  response.on('close', () => left.abort())
  const hasBody = request.method !== 'GET' && request.method !== 'HEAD'
  const reply = await world.fetch(new Request(url, {
    method: request.method,
    headers: request.headers as Record<string, string>,
    signal: left.signal,
    ...hasBody && { body: Readable.toWeb(request), duplex: 'half' },
  } as RequestInit))
  response.writeHead(reply.status, Object.fromEntries(reply.headers))
  if (reply.body)
    await pipeline(Readable.fromWeb(reply.body as Parameters<typeof Readable.fromWeb>[0]), response)
  else
    response.end()
}

function middleware(currentWorld: () => Promise<World>): Connect.NextHandleFunction {
  const served = process.env.VITEST ? SERVED_IN_TESTS : SERVED
  return async (request, response, next) => {
    if (!served.test(request.url!))
      return next()
    try {
      const url = new URL(request.url!, `http://${request.headers.host}`)
      const file = url.pathname.startsWith('/media/') && mediaFile(url)
      if (file)
        await sendFile(file, request, response)
      else
        await answer(await currentWorld(), url, request, response)
    }
    catch (error) {
      // Gone away, or meant to see a broken connection.
      if (!response.headersSent)
        console.warn(`[sandbox] ${request.method} ${request.url}: ${error}`)
      response.destroy()
    }
  }
}

const options = { outcome: 'ask', tell: (message: string) => console.info(`\n  ✉  ${message}\n`) } as const

/** What is due happens in time, also while nobody asks for anything: a call is matched while its caller waits. */
function keepTime(world: () => World | undefined) {
  setInterval(() => {
    try {
      world()?.advanceClock(0)
    }
    catch (error) {
      // The app is served on: whoever edits the sandbox server mends it meanwhile.
      console.error('[sandbox] What was due has failed:', error)
    }
  }, 1000).unref()
}

const firstSteps = `
  The app is made for phones: turn on the browser's device toolbar, 375 × 812.
  Any phone number signs in; the SMS code is printed here.
    13800000001 has a shop of every kind.
    13800000015 is a joint member and makes offers in the quote hall.
  Codes, orders, pushed messages, and who runs which company:`

/** Serves a sandbox world beside the app, in development and in front of a built app. */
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
      let made: unknown
      keepTime(() => world)
      server.middlewares.use(middleware(async () => {
        // An edit under sandbox/ gives a new module, and so a new world in which people stay signed in.
        const { createWorld } = await server.ssrLoadModule(WORLD) as typeof import('./world')
        if (createWorld !== made)
          world = createWorld({ ...options, previous: world })
        made = createWorld
        return world!
      }))
    },

    configurePreviewServer(server) {
      const world = runnerImport<typeof import('./world')>(WORLD).then(({ module }) => module.createWorld(options))
      void world.then(world => keepTime(() => world))
      server.middlewares.use(middleware(() => world))
    },
  }
}
