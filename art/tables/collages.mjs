// Thumbnails of the collage layouts in the editor.
import { readFileSync } from 'node:fs'
import { picture } from '../kit.mjs'

const layouts = JSON.parse(readFileSync(new URL('../../src/features/works/picture-collage/layouts.json', import.meta.url), 'utf8'))

const BOX = 80
const GAP = 5

/** Each letter is a picture: "aab aac" is one large and two small ones. */
function thumbnail({ height, grid }) {
  // Rows are parted by spaces, and the first one sets the column count, so all rows need the same
  // length. Each letter must fill a rectangle, because only its first row is measured for width.
  const rows = grid.split(' ')
  const [columns, lines] = [rows[0].length, rows.length]
  const shape = { 538: 0.76, 1048: 1.32 }[height] ?? 1
  // The longer side stays 80: a shape of 1.32 gives about 60.6 by 80, and 0.76 gives 80 by 60.8.
  const [width, tall] = shape > 1 ? [BOX / shape, BOX] : [BOX, BOX * shape]
  const cells = Array.from(new Set(grid.replaceAll(' ', '')), (letter) => {
    const top = rows.findIndex(row => row.includes(letter))
    const left = rows[top].indexOf(letter)
    const across = rows[top].lastIndexOf(letter) - left + 1
    const down = rows.filter(row => row.includes(letter)).length
    // One gap is added before dividing and taken off each cell, so the last cell ends flush. In
    // "aab aac" at width 80 a step is 28.33: "a" is 51.67 wide, and "b" runs from 56.67 to 80.
    const place = (at, parts, length) => at * (length + GAP) / parts
    return `<rect x="${place(left, columns, width)}" y="${place(top, lines, tall)}" width="${place(across, columns, width) - GAP}" height="${place(down, lines, tall) - GAP}" rx="3" fill="#B9BFCC"/>`
  })
  return picture(BOX, BOX, `<g transform="translate(${(BOX - width) / 2} ${(BOX - tall) / 2})">${cells.join('')}</g>`)
}

export default Object.fromEntries(Object.entries(layouts).map(([name, layout]) =>
  [`static/puzzleScheme/type/${name}.png`, thumbnail(layout)]))
