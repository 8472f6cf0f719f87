import type { Slide } from './layout-block.vue'
import type { LayoutBlock } from '@/records/goods'

/** Parses the platform's layout blocks and skips invalid ones. */
export function readBlocks(blocks: LayoutBlock[]) {
  return blocks.flatMap(({ id, content }): { id: unknown, imgGroup: Slide[] }[] => {
    try {
      const { imgGroup } = JSON.parse(content)
      return imgGroup.length ? [{ id, imgGroup }] : []
    }
    catch {
      return []
    }
  })
}
