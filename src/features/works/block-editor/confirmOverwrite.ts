import type { ImgTextBlock } from '@/records/blocks'
import { isEqual } from '@/app/isEqual'

interface Text { blocks: ImgTextBlock[] }

/** Asks before the user's text replaces one that somebody else has saved meanwhile. */
export async function confirmOverwrite(mine: Text, was: Text, is: Text) {
  const isConflict = ![[mine, was], [is, was], [mine, is]].some(([one, other]) => isEqual(one.blocks, other.blocks))
  if (isConflict)
    await $toolTipBox({ content: '内容刚被其他人修改过，是否用您的内容覆盖？', confirmVal: '覆盖' })
}
