import type { PosterElement } from '@/app/share'
import { expect, it } from 'vitest'
import { drawPoster, wrapLines } from './poster'

/** Each letter is 10 wide, each dot 2.5. */
const measure = (text: string) => [...text].reduce((width, letter) => width + (letter === '.' ? 2.5 : 10), 0)
/**
 * Makes "..." 30 wide, more than the text size of 10, so wrapLines removes two letters instead of
 * one.
 */
const wideDots = (text: string) => [...text].length * 10

it.each([
  ['fills the box exactly', { content: '一二三四五六', height: 24 }, ['一二三', '四五六']],
  ['needs one line more', { content: '一二三四五六七', height: 24 }, ['一二三', '四五...']],
  ['has wide dots', { content: '一二三四五六七', height: 24 }, ['一二三', '四...'], wideDots],
  ['has emoji of two code units', { content: '一二😀😀', height: 12 }, ['一二...']],
  ['is a letter wider than the box', { content: '一二', width: 5, height: 24 }, ['一', '二']],
  ['has no room for a line', { content: '一', height: 11 }, []],
  ['is 0', { content: 0, height: 12 }, ['0']],
  ['is missing', { content: undefined, height: 12 }, ['···']],
  ['has lengths with a fraction', { content: '一二三', width: '30.9', height: '12.9' }, ['一二三']],
])('wraps a text that %s', (_, text, lines, by = measure) => {
  expect(wrapLines({ type: 'text', width: 30, size: 10, lineHeight: 12, ...text }, by)).toEqual(lines)
})

it('draws elements in order with round corners and skips unknown types', () => {
  const context = document.createElement('canvas').getContext('2d')!
  // The first box covers x 10 to 33, since "24.9" counts as 24. Its round corner leaves (10, 10)
  // empty, and the blue box drawn later covers it at (21, 11).
  drawPoster(context, [
    { type: 'fill', x: 10, y: 10, width: '24.9', height: 20, radius: 8, color: '#f00' },
    { type: 'video', url: '/1.mp4', x: 0, y: 0, width: 99, height: 99 } as unknown as PosterElement,
    { type: 'image', url: '/gone.png', x: 10, y: 10 },
    { type: 'fill', x: 20, y: 10, width: 4, height: 20, color: '#00f' },
  ], new Map())
  const colorAt = (x: number, y: number) => [...context.getImageData(x, y, 1, 1).data]
  const [RED, BLUE, NOTHING] = [[255, 0, 0, 255], [0, 0, 255, 255], [0, 0, 0, 0]]
  expect([colorAt(10, 10), colorAt(12, 20), colorAt(21, 11), colorAt(33, 20), colorAt(34, 20)]).toEqual([NOTHING, RED, BLUE, RED, NOTHING])
})
