// Photographs the goods, shops and people of the sandbox server into sandbox/media/. See README.md.
import { Buffer } from 'node:buffer'
import { mkdir } from 'node:fs/promises'
import { dirname } from 'node:path'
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
const target = options.find(option => option.startsWith('--to='))?.slice(5) ?? MEDIA
const wanted = options.filter(option => !option.startsWith('--'))

/** Opens the studio and takes what was asked for, one picture after the other. */
async function open(work) {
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
  // Without a graphics card: the browser's own renderer draws the same on every machine.
  const browser = await chromium.launch({ executablePath: browserPath(), args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'] })
  try {
    const page = await browser.newPage()
    page.on('pageerror', error => console.error(error))
    await page.goto(`${server.resolvedUrls.local[0]}art/photos/index.html`)
    await page.waitForFunction(() => globalThis.names)
    await work(page)
  }
  finally {
    await browser.close()
    await server.close()
  }
}

const decoded = picture => Buffer.from(picture.split(',')[1], 'base64')

async function photo(page, name) {
  const picture = await page.evaluate(([name, draft]) => globalThis.take(name, draft), [name, draft])
  const file = `${target}/${name}.webp`
  await mkdir(dirname(file), { recursive: true })
  await sharp(decoded(picture)).webp({ quality: 84, effort: 6, smartSubsample: true }).toFile(file)
}

open(async (page) => {
  const names = await page.evaluate(() => globalThis.names())
  for (const name of names.filter(name => !wanted.length || wanted.some(pattern => new RegExp(pattern).test(name))))
    await photo(page, name)
})
