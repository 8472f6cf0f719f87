// Drawing functions for the picture tables. Lengths are layout units; the screen is 750 wide.
import { readFileSync } from 'node:fs'

const read = path => JSON.parse(readFileSync(new URL(path, import.meta.url), 'utf8'))
const { icons } = read('../node_modules/@iconify-json/ph/icons.json')
const letters = read('letters.json')

export const RED = '#E22018'
/** For chosen tabs and for text on videos. */
export const BRIGHT_RED = '#FF5151'
export const INK = '#333333'
export const GREY = '#999999'

/** Gradients of badges and tiles, from light to dark. */
export const TONES = {
  red: ['#FF8577', '#F5383A'],
  orange: ['#FFB566', '#FF7A24'],
  yellow: ['#FFD268', '#FFA21A'],
  green: ['#5FD9A2', '#19B374'],
  teal: ['#5DD6DC', '#159FBB'],
  blue: ['#74AEFF', '#2E6CF6'],
  purple: ['#B997FF', '#7A4CEB'],
  pink: ['#FF94B5', '#F0437C'],
}

const blends = new Map()

/**
 * A gradient for `fill`: `fill="${blend(['#fff', '#f00'])}"`. A stop is a colour or [colour, opacity, offset]; the
 * angle is that of CSS. `round` makes a radial gradient with centre and radius { x, y, r } as fractions of the
 * shape's box.
 */
export function blend(stops, { angle = 135, round } = {}) {
  const marks = stops.map((stop, index) => {
    const [color, opacity = 1, place = index / (stops.length - 1)] = [stop].flat()
    return `<stop offset="${place}" stop-color="${color}" stop-opacity="${opacity}"/>`
  }).join('')
  const turn = (angle - 90) * Math.PI / 180
  const [x, y] = [Math.cos(turn) / 2, Math.sin(turn) / 2].map(part => Number(part.toFixed(4)))
  const id = `blend${blends.size}`
  blends.set(id, round
    ? `<radialGradient id="${id}" cx="${round.x}" cy="${round.y}" r="${round.r}">${marks}</radialGradient>`
    : `<linearGradient id="${id}" x1="${0.5 - x}" y1="${0.5 - y}" x2="${0.5 + x}" y2="${0.5 + y}">${marks}</linearGradient>`)
  return `url(#${id})`
}

/**
 * A table entry with SVG elements in `marks`. `scale` is the number of pixels per unit. `soft` keeps all colours
 * for large gradients and uses fewer pixels. `url(#blurN)` in the marks is a blur with radius N.
 */
export function picture(width, height, marks, { soft = false, scale = soft ? 1 : 1.5 } = {}) {
  const body = [marks].flat(9).join('')
  const used = new Set(Array.from(body.matchAll(/url\(#(\w+)\)/g), match => match[1]))
  const defs = Array.from(used, id => blends.get(id) ?? id.replace(/^blur(\d+)$/, (_, radius) =>
    `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${radius}"/></filter>`))
    .filter(def => def.startsWith('<'))
    .join('')
  return {
    soft,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width * scale)}" height="${Math.round(height * scale)}" `
      + `viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${body}</svg>`,
  }
}

/** A Phosphor icon such as "heart-fill". `under` colours the lower layer of a duotone icon. */
export function glyph(name, { x = 0, y = 0, size, color = INK, under }) {
  if (!icons[name])
    throw new Error(`There is no icon "${name}"`)
  const body = icons[name].body
    .replace('opacity=".2"', under ? `fill="${under}"` : 'opacity=".2"')
    .replaceAll('currentColor', color)
  return `<g transform="translate(${x} ${y}) scale(${size / 256})">${body}</g>`
}

export function icon(name, size, color, under) {
  return picture(size, size, glyph(name, { size, color, under }))
}

/** Text as outlines, so that no font is needed. `x` is the centre, or the left edge if `from` is "left". */
export function words(text, { x, y, size, color = INK, from = 'middle' }) {
  const scale = size / letters.unitsPerEm
  const shapes = Array.from(text, (letter) => {
    if (!letters.shapes[letter])
      throw new Error(`No outline for "${letter}" yet: see README.md, "Words in pictures"`)
    return letters.shapes[letter]
  })
  const width = shapes.reduce((sum, [advance]) => sum + advance, 0)
  let pen = from === 'left' ? 0 : -width / 2
  const marks = shapes.map(([advance, outline]) => {
    const mark = `<path transform="translate(${pen} 0)" d="${outline}"/>`
    pen += advance
    return mark
  })
  return `<g fill="${color}" transform="translate(${x} ${y}) scale(${scale})">${marks.join('')}</g>`
}

/** A white icon on a disc, or on a tile with `corner` as its radius. `tone` is a key of `TONES`. */
export function badge(name, size, tone, { corner = size / 2 } = {}) {
  const inner = size * 0.6
  const white = blend(['#fff', ['#fff', 0.78]], { angle: 160 })
  return picture(size, size, [
    `<rect width="${size}" height="${size}" rx="${corner}" fill="${blend(TONES[tone], { angle: 150 })}"/>`,
    glyph(name, { x: (size - inner) / 2, y: (size - inner) / 2, size: inner, color: white }),
  ])
}

export const tile = (name, tone) => badge(name, 88, tone, { corner: 28 })
