import type { Slide } from './layout-block.vue'
import type { LayoutBlock } from '@/records/goods'

/** The blocks that the platform has laid out, without those that can't be read. */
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
