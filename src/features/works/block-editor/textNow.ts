import type { ImgTextBlock } from '@/records/blocks'
import { isSame } from '@/app/isSame'
import { asNow } from '@/kit/asNow'

/**
 * What is to be saved of a text that a colleague may have saved meanwhile: blocks that nobody has touched here are as
 * they are by now, or gone, and new ones stand below those that they stand below there.
 */
export function textNow<Draft extends { blocks: ImgTextBlock[] }>(mine: Draft, was: Draft, is: Draft): Draft {
  const draft = asNow(mine, was, is)
  if (isSame(mine.blocks, was.blocks))
    return draft
  const [before, now] = [was, is].map(({ blocks }) => new Map(blocks.map(block => [block.id, block])))
  const blocks = mine.blocks.flatMap(block => isSame(block, before.get(block.id)) ? now.get(block.id) ?? [] : block)
  is.blocks.forEach((block, place) => {
    if (before.has(block.id))
      return
    const above = is.blocks.slice(0, place).map(({ id }) => id)
    blocks.splice(blocks.findLastIndex(({ id }) => above.includes(id)) + 1, 0, block)
  })
  return { ...draft, blocks }
}
