// Renders the pictures of the sandbox server into sandbox/media/. See README.md.
import { Buffer } from 'node:buffer'
import { execFileSync } from 'node:child_process'
import { mkdir } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import process from 'node:process'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright'
import sharp from 'sharp'
import { createServer } from 'vite'
import { chromium as browserPath } from '../scripts/chromium.mjs'

const ROOT = fileURLToPath(new URL('..', import.meta.url))
const MEDIA = `${ROOT}sandbox/media/`

// node art/photos.mjs [--draft] [--to=FOLDER] [PATTERN ...]
const options = process.argv.slice(2)
const draft = options.includes('--draft')
/**
 * `--to=` has 5 characters, so "--to=out" gives "out", which counts from the working directory,
 * while `MEDIA` counts from the project.
 */
const target = options.find(option => option.startsWith('--to='))?.slice(5) ?? MEDIA
const patterns = options.filter(option => !option.startsWith('--'))

/** Opens the studio page in a browser and runs `work` with it. */
async function withStudio(work) {
  const server = await createServer({
    root: ROOT,
    configFile: false,
    cacheDir: 'node_modules/.vite-photos',
    logLevel: 'error',
    server: { port: 5990, watch: null, hmr: false },
    optimizeDeps: {
      noDiscovery: true,
      include: ['three', ...['geometries/RoundedBoxGeometry', 'loaders/SVGLoader', 'utils/BufferGeometryUtils'].map(name => `three/addons/${name}.js`)],
    },
  })
  await server.listen()
  // The software renderer draws the same on every machine.
  const browser = await chromium.launch({ executablePath: browserPath(), args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'] })
  try {
    const page = await browser.newPage()
    page.on('pageerror', error => console.error(error))
    await page.goto(`${server.resolvedUrls.local[0]}art/photos/index.html`)
    await page.waitForFunction(() => globalThis.list)
    await work(page)
  }
  finally {
    // Also runs when `work` throws; an open browser and a listening server would otherwise stay
    // behind.
    await browser.close()
    await server.close()
  }
}

/**
 * Expects base64 after the first comma, as in a data URL.
 */
const decoded = picture => Buffer.from(picture.split(',')[1], 'base64')

async function fileFor(name) {
  const file = join(target, name)
  await mkdir(dirname(file), { recursive: true })
  return file
}

const save = async (picture, name) => sharp(picture).webp({ quality: 84, effort: 6, smartSubsample: true }).toFile(await fileFor(`${name}.webp`))

/** Renders a video of goods that turn to and fro in a seamless loop. Needs ffmpeg. */
async function film(page, { name, goodsId }) {
  const frames = []
  // 25 frames of one swing: the turn is -0.55 at step 0, 0 at step 12 and 0.55 at step 24. The
  // cosine slows the motion towards both ends, where it reverses.
  for (let step = 0; step <= 24; step++) {
    const turn = -0.55 * Math.cos(step / 24 * Math.PI)
    // The function runs in the page and can't see this module's variables, so they are passed as
    // arguments.
    frames.push(decoded(await page.evaluate(([goodsId, turn]) => globalThis.takeTurned(goodsId, turn), [goodsId, turn])))
  }
  // The middle frame, with a turn of 0, is the still picture.
  await save(frames[12], name)
  const options = '-y -loglevel error -f image2pipe -framerate 12 -i - -c:v libx264 -pix_fmt yuv420p -crf 27 -preset slow -movflags +faststart'
  // Frames 23 to 1 follow backwards, which makes 48 frames or 4 seconds. The end frames aren't
  // repeated, as each would then stand still for two frames. `slice` copies, so `reverse` leaves
  // `frames` alone.
  execFileSync('ffmpeg', [...options.split(' '), await fileFor(`${name}.mp4`)], { input: Buffer.concat([...frames, ...frames.slice(1, -1).reverse()]) })
}

withStudio(async (page) => {
  const { pictures, films } = await page.evaluate(() => globalThis.list())
  // With several patterns, one match anywhere in the name is enough; films are chosen by the same
  // rule.
  const isWanted = name => !patterns.length || patterns.some(pattern => new RegExp(pattern).test(name))
  for (const name of pictures.filter(isWanted))
    await save(decoded(await page.evaluate(([name, draft]) => globalThis.take(name, draft), [name, draft])), name)
  for (const each of films.filter(({ name }) => isWanted(name)))
    await film(page, each)
})
