import type { ImgTextBlock } from '@/records/blocks'
import { isEqual } from '@/app/isEqual'

interface Text { blocks: ImgTextBlock[] }

/** Asks before the user's text overwrites a text that another user has saved since. */
export async function confirmOverwrite(edited: Text, base: Text, current: Text) {
  const isConflict = ![[edited, base], [current, base], [edited, current]].some(([one, other]) => isEqual(one.blocks, other.blocks))
  if (isConflict)
    await $toolTipBox({ content: '内容刚被其他人修改过，是否用您的内容覆盖？', confirmVal: '覆盖' })
}
