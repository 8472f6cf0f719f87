import type { ImgTextBlock } from '@/records/blocks'

/** The pictures of a text that `<content-blocks>` shows in their own proportions: single pictures and videos. */
export function blockPictures(blocks: ImgTextBlock[]) {
  return blocks.flatMap((block) => {
    if (block.type === 'video' && block.url)
      return [block.url + $videoPoster()]
    return block.type === 'image' && block.urls?.length === 1 ? block.urls : []
  })
}
