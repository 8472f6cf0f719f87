// Draws the app's own pictures and tones into public/. Run by `npm run art`; see README.md.
import { Buffer } from 'node:buffer'
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import sharp from 'sharp'
import { encodeBells } from './bells.mjs'

const PUBLIC = new URL('../public/', import.meta.url)
const TABLES = new URL('tables/', import.meta.url)

/**
 * Chosen by the ending of a path: "a/b.png" gives `png`. Each encoder takes a table's drawing and
 * yields a Buffer, which `writeIfChanged` needs for its comparison.
 */
const encode = {
  png: ({ svg, soft }) => sharp(Buffer.from(svg))
    .png(soft ? { adaptiveFiltering: true, compressionLevel: 9 } : { palette: true, effort: 10, compressionLevel: 9 })
    .toBuffer(),
  jpg: ({ svg }) => sharp(Buffer.from(svg)).flatten().jpeg({ quality: 82, mozjpeg: true }).toBuffer(),
  gif: ({ frames, delay }) => sharp(frames.map(frame => Buffer.from(frame.svg)), { join: { animated: true } })
    .gif({ delay: frames.map(() => delay), effort: 10 })
    .toBuffer(),
  mp3: encodeBells,
  svg: ({ svg }) => Buffer.from(`${svg}\n`),
}

async function writeIfChanged(path, data) {
  const file = new URL(path, PUBLIC)
  // A file that can't be read counts as absent: `old` is then undefined, the comparison doesn't
  // hold and the data is written.
  const old = await readFile(file).catch(() => undefined)
  if (old?.equals(data))
    return
  await mkdir(new URL('.', file), { recursive: true })
  await writeFile(file, data)
  console.info(`${path} (${data.length} bytes)`)
}

async function drawAll() {
  for (const name of await readdir(TABLES)) {
    const { default: table } = await import(new URL(name, TABLES))
    // The drawings of one table are encoded at the same time, but all must be written before the
    // next table is imported.
    await Promise.all(Object.entries(table).map(async ([path, drawing]) =>
      writeIfChanged(path, await encode[path.split('.').pop()](drawing))))
  }
}

drawAll()
