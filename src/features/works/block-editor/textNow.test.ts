/*
 * Checks the merging of two edited versions of a text, written as short strings of words whose
 * first letter is the block's id.
 */
import type { ImgTextBlock } from '@/records/blocks'
import { expect, it } from 'vitest'
import { textNow } from './textNow'

/** "a b2": a block called a, and another one called b with other words than at first. */
const text = (words: string) => ({ title: '', blocks: words.split(' ').filter(Boolean).map(word => ({ id: word[0], text: word }) as unknown as ImgTextBlock) })

// The columns are the rule, the text here, the text as saved by now, and the result. Both versions
// started from "a b c", so "a c" means that b was taken out.
it.each([
  ['what each has changed stays', 'a2 b c', 'a b c2', 'a2 b c2'],
  ['where both have changed a block, it is as here', 'a2 b c', 'a3 b c', 'a2 b c'],
  ['what a colleague has added stands where they put it', 'a b c x', 'n a b m c', 'n a b m c x'],
  ['what a colleague has added below a block that is gone here stays there', 'a c', 'a b x c', 'a x c'],
  ['what either has taken out is gone, unless it was changed here', 'b2 c', 'a', 'b2'],
  ['another order is kept, here as there', 'c a b', 'a b2 c', 'c a b2'],
  ['another order is kept, here as there', 'a b c', 'c a b', 'c a b'],
])('%s', (_, mine, is, expected) => {
  expect(textNow(text(mine), text('a b c'), text(is))).toEqual(text(expected))
})
