/*
 * Builds one SVG map tile from a zoom level, a column and a row. Positions are projected into one
 * world-wide plane, and `drawTile` scales and shifts them into the pixels of its tile. Streets,
 * parks and houses come from a hash of their grid indexes, while place names come from the
 * district table. The only state that changes is the label cache, which holds one list per zoom
 * level.
 */
import { points } from '../places/points'
import { regionsOfDistrict } from '../places/regions'

// Draws map tiles. Everything is computed from coordinates, so that neighbouring tiles match. The unit is the width
// of a tile at zoom 17.

type Point = [x: number, y: number]

const SIZE = 256
const WORLD = 2 ** 17
export const STREETS = ['人民路', '文化路', '解放路', '中山路', '新华街', '建设路', '和平街', '学院路', '滨河路', '公园路']

/**
 * Web Mercator projection. Longitude 0 and latitude 0 land in the middle, at [65536, 65536], and y
 * grows towards the south as tile rows do.
 */
function project([lon, lat]: Point): Point {
  const sine = Math.sin(lat * Math.PI / 180)
  return [WORLD * (lon / 360 + 0.5), WORLD * (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI))]
}

const districts = [...points].map(([code, point]) => ({ at: project(point), names: regionsOfDistrict(code)!.map(({ name }) => name) }))
/**
 * Names that start with 内 or 黑 need three characters (内蒙古, 黑龙江); two are enough for the others, as
 * in 北京.
 */
const shorten = (province: string) => province.slice(0, /^[内黑]/.test(province) ? 3 : 2)

interface Label { at: Point, name: string }
/**
 * Labels are chosen for the whole map and not per tile. Otherwise two neighbouring tiles could
 * pick different labels and cut one at their border.
 */
const labels = new Map<number, Label[]>()

/** The labels that fit at a zoom level. At low zoom, one label covers a whole city or province. */
function labelsAt(zoom: number) {
  const cached = labels.get(zoom)
  if (cached)
    return cached
  // Zoom 10 and up names districts, 7 to 9 cities, and lower levels provinces.
  const level = zoom > 9 ? 2 : zoom > 6 ? 1 : 0
  // The size of a screen pixel in world units: 1 at zoom 9, 0.5 at zoom 10. It turns the 50 by 18
  // pixel spacing below into map distances.
  const pixel = 2 ** (9 - zoom)
  const chosen: (Label & { region: string })[] = []
  for (const { at: [x, y], names } of districts) {
    const region = names.slice(0, level + 1).join()
    const collides = (label: typeof chosen[0]) => label.region === region || (Math.abs(label.at[0] - x) < 50 * pixel && Math.abs(label.at[1] - y) < 18 * pixel)
    // The first district of a region that finds room provides the label and its position, so the
    // order of `points` decides which names win.
    if (!chosen.some(collides))
      chosen.push({ at: [x, y], region, name: level ? names[level] : shorten(names[0]) })
  }
  labels.set(zoom, chosen)
  return chosen
}

/** Hashes numbers to a value from 0 to 1. */
function hashToUnit(...numbers: number[]) {
  // The factor grows with the position of the number, so (x, y) and (y, x) give different values.
  // The same input gives the same result, which keeps tiles consistent.
  const sine = Math.sin(numbers.reduce((sum, number, index) => sum + number * (12.9898 + index * 65.233), 4.1)) * 43758.5453
  return sine - Math.floor(sine)
}

/** The position of a street, slightly irregular. */
const street = (index: number) => index + (hashToUnit(index) - 0.5) * 0.4
const isMain = (index: number) => index % 4 === 0

const text = ([x, y]: Point, size: number, fill: string, words: string) => `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}">${words}</text>`

/** A block between four streets: a park, a lake or houses. */
function block(x: number, y: number, [left, top]: Point, [right, bottom]: Point, hasHouses: boolean) {
  // Below 0.03 the block is a lake, from there to 0.16 a park, and otherwise it has houses or
  // stays empty.
  const kind = hashToUnit(x, y)
  if (kind < 0.16)
    return `<path d="M${left} ${top}H${right}V${bottom}H${left}z" fill="${kind < 0.03 ? '#b5d9ee' : '#cfe6c4'}"/>`
  const [width, height] = [right - left, bottom - top]
  // `east` and `south` are fractions of the block. A house is 0.15 to 0.27 wide, so one that
  // starts at 0.2 ends before the next at 0.6.
  const house = (east: number, south: number) => `M${left + width * east} ${top + height * south}h${width * (0.15 + 0.12 * hashToUnit(x, y, east))}v${height * (0.12 + 0.14 * hashToUnit(y, x, south))}H${left + width * east}z`
  return hasHouses ? `<path d="${house(0.2, 0.2)}${house(0.6, 0.2)}${house(0.2, 0.6)}${house(0.6, 0.6)}" fill="#e4e0d8"/>` : ''
}

export function drawTile(zoom: number, column: number, row: number) {
  // Pixels per world unit: 256 at zoom 17, 64 at zoom 15.
  const scale = SIZE * 2 ** zoom / WORLD
  const px = ([x, y]: Point) => [Math.round(x * scale - column * SIZE), Math.round(y * scale - row * SIZE)] as Point
  // The margin keeps items whose centre lies outside the tile but which reach into it.
  const isNear = ([x, y]: Point, margin: number) => Math.min(x, y) > -margin && Math.max(x, y) < SIZE + margin

  // Draws every street from zoom 15, every 4th at 13 and 14, and every 32nd below that, which
  // keeps the number of lines small.
  const step = zoom > 14 ? 1 : zoom > 12 ? 4 : 32
  const indexes = (tile: number) => {
    // Starts one step before the tile, since shifted streets and blocks can reach in from outside.
    // At zoom 16, column 100 begins at 200 units, and the indexes run from 199 to 203.
    const first = Math.floor(tile * SIZE / scale / step) - 1
    return Array.from({ length: Math.ceil(SIZE / scale / step) + 3 }, (_, index) => (first + index) * step)
  }
  const [columns, rows] = zoom > 9 ? [indexes(column), indexes(row)] : [[], []]

  const lines = (isWanted: (index: number) => boolean) => [
    ...columns.filter(isWanted).map(x => `M${px([street(x), 0])[0]} 0v${SIZE}`),
    ...rows.filter(isWanted).map(y => `M0 ${px([0, street(y)])[1]}h${SIZE}`),
  ].join('')
  const width = Math.max(2, (zoom - 12) * 3)

  // SVG paints in document order, so streets cover block edges and labels lie on top. Main streets
  // are drawn twice, and the wider first stroke leaves a one-pixel border on both sides.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${SIZE}" height="${SIZE}">
<rect width="100%" height="100%" fill="${zoom > 9 ? '#f3f1ec' : '#cfe3ee'}"/>
${
  // At low zoom, a circle around each district forms the land.
  zoom > 9 ? '' : districts.map(({ at }) => px(at)).filter(at => isNear(at, SIZE)).map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${640 * scale}" fill="#f3f1ec"/>`).join('')}
${step > 4 ? '' : columns.flatMap(x => rows.map(y => block(x, y, px([street(x), street(y)]), px([street(x + step), street(y + step)]), zoom > 15))).join('')}
<path d="${lines(index => !isMain(index))}" stroke="#fff" stroke-width="${width}"/>
<path d="${lines(isMain)}" stroke="#f0c069" stroke-width="${width + 4}"/>
<path d="${lines(isMain)}" stroke="#ffe3a3" stroke-width="${width + 2}"/>
<g font-family="sans-serif" text-anchor="middle">
${zoom > 14 ? columns.filter(x => x % 4 === 2).flatMap(x => rows.map(y => text(px([street(x) + 0.5, street(y) + 4 / scale]), 11, '#8a7a5c', STREETS[Math.floor(hashToUnit(y, 1) * STREETS.length)]))).join('') : ''}
${labelsAt(zoom).filter(({ at }) => isNear(px(at), 80)).map(({ at, name }) => text(px(at), 14, '#5d6470', name)).join('')}
</g></svg>`
}
