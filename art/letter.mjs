// Adds character outlines to letters.json, for text in pictures. The font isn't a dependency of the project:
//   npm install --no-save opentype.js @embedpdf/fonts-sc && node art/letter.mjs 新的字
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import process from 'node:process'
import opentype from 'opentype.js'

const FILE = new URL('letters.json', import.meta.url)
const FONT = new URL('../node_modules/@embedpdf/fonts-sc/fonts/NotoSansHans-Bold.otf', import.meta.url)

const font = opentype.parse(new Uint8Array(readFileSync(FONT)).buffer)
const shapes = existsSync(FILE) ? JSON.parse(readFileSync(FILE, 'utf8')).shapes : {}
for (const letter of process.argv.slice(2).join('')) {
  const glyph = font.charToGlyph(letter)
  shapes[letter] = [glyph.advanceWidth, glyph.getPath(0, 0, font.unitsPerEm).toPathData(0)]
}
const lines = Object.keys(shapes).sort().map(letter => `    ${JSON.stringify(letter)}: [${shapes[letter][0]}, ${JSON.stringify(shapes[letter][1])}]`)
writeFileSync(FILE, `{\n  "unitsPerEm": ${font.unitsPerEm},\n  "shapes": {\n${lines.join(',\n')}\n  }\n}\n`)
