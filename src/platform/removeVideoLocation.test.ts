/*
 * Builds tiny video files as strings, one character per byte, and runs `removeVideoLocation` on
 * them. Where a place is stored, the file must keep its size, name and type, and the place may
 * remain only in the film data. Where there is nothing to remove, the very same `File` object must
 * come back.
 */
import { expect, it } from 'vitest'
import { removeVideoLocation } from './removeVideoLocation'

const PLACE = '+30.2741+120.1551/'

const bytes = (text: string) => Uint8Array.from(text, letter => letter.charCodeAt(0))
/**
 * Four bytes, the highest first: 258 becomes 0, 0, 1, 2.
 */
const number = (value: number) => String.fromCharCode(value >>> 24, value >> 16 & 255, value >> 8 & 255, value & 255)
/**
 * The length counts its own 8 bytes of header, so an empty box has length 8.
 */
const box = (type: string, ...content: string[]) => number(content.join('').length + 8) + type + content.join('')
/**
 * A length of 1 means that the real one follows the type in 64 bits, which makes the header 16
 * bytes long.
 */
const longBox = (type: string, content: string) => number(1) + type + number(0) + number(content.length + 16) + content

const handler = box('hdlr', 'mdta')
const keys = (...names: string[]) => box('keys', number(0), number(names.length), ...names.map(name => box('mdta', name)))
/**
 * A note has the number of its key as its type, counted from 1, so the second text belongs to the
 * second name in `keys`. The two numbers before the text are the 8 bytes that `patchNotes` leaves
 * alone.
 */
const notes = (...texts: string[]) => box('ilst', ...texts.map((text, index) => box(number(index + 1), box('data', number(1), number(0), text))))
const iphone = [handler, keys('com.apple.quicktime.make', 'com.apple.quicktime.location.ISO6709'), notes('Maker', PLACE)]

const film = box('mdat', `film ${PLACE}`)
const track = box('trak', 'track')

it.each([
  ['Android', box('ftyp', 'isom') + box('moov', track, box('udta', box('©xyz', '\0\x12\x15\xC7', PLACE))) + film],
  ['3GPP, with the film first', box('ftyp', '3gp4') + longBox('mdat', `film ${PLACE}`) + box('moov', track, box('udta', box('loci', number(0), PLACE), number(0)))],
  ['iPhone', box('ftyp', 'qt  ') + box('wide') + film + box('moov', track, box('meta', ...iphone))],
  ['MP4 with the notes of an iPhone', box('ftyp', 'mp42') + film + box('moov', box('trak', 'track', box('udta')), box('udta', box('meta', number(0), ...iphone)))],
])('removes the place from a video (%s)', async (_, original) => {
  const file = new File([bytes(original)], 'film.mp4', { type: 'video/mp4' })
  const cleaned = await removeVideoLocation(file)
  const text = new TextDecoder('latin1').decode(await cleaned.arrayBuffer())
  expect([cleaned.size, cleaned.name, cleaned.type]).toEqual([file.size, 'film.mp4', 'video/mp4'])
  // The same text inside the video data stays.
  expect(text.split(PLACE)).toHaveLength(2)
  expect(text).toContain(`film ${PLACE}`)
  expect(text).toContain('track')
  expect(text.includes('Maker')).toBe(original.includes('Maker'))
})

// Four bytes are too few for a header, and a length of 3 is less than the header's own 8, so
// `boxes` stops at both.
it.each([
  ['no video', 'text'],
  ['a broken length', `${box('ftyp', 'isom')}\0\0\0\x03moov`],
  ['no place', box('ftyp', 'isom') + film + box('moov', track)],
])('keeps a file with %s', async (_, original) => {
  const file = new File([bytes(original)], 'film.mp4')
  expect(await removeVideoLocation(file)).toBe(file)
})
