/*
 * Builds the block lists that serve as the contents of articles and notices. `articleBlocks` and
 * `noticeBlocks` put plain blocks in reading order, then pass them to `withIds`, which adds ids
 * and display names. Pictures go through `collage`, which computes the absolute position of each
 * cell in `rpx` with `collageCell`. Both builders need at least one text, because the first one
 * always gets a block of its own.
 */
import type { ArticleSeed } from './works.seed'
import { VIDEOS } from './works.seed'

// Builds article contents in the format of the app's block editor.

type Span = [from: number, to: number]

const GAP = 10
const rpx = (length: number) => `${length}rpx`

/** The position of a picture in a collage; spans are fractions of its width and height. */
function collageCell(height: number, [left, right]: Span, [top, bottom]: Span) {
  // Extends the side by one gap, takes the fraction, then subtracts the gap again, so the last
  // cell ends exactly at the edge. With side 750, the halves start at 0 and 380 and are 370 wide,
  // and 380 + 370 = 750.
  const positionAndSize = (side: number, from: number, to: number) => [rpx((side + GAP) * from), rpx((side + GAP) * (to - from) - GAP)]
  const [x, width] = positionAndSize(750, left, right)
  const [y, cellHeight] = positionAndSize(height, top, bottom)
  return { mode: 'aspectFill', style: { width, height: cellHeight, position: 'absolute', left: x, top: y } }
}

const HALVES: Span[] = [[0, 0.5], [0.5, 1]]

/** Shows one picture in full, and two or four as a grid. */
function collage(urls: string[]) {
  if (urls.length === 1)
    return { urls, parentStyle: { position: 'relative', width: '750rpx' }, styles: [{ mode: 'widthFix', style: { width: '750rpx' } }] }
  // Two pictures share one row of 370 × 538 cells; four fill two rows of 370 × 370 cells. The
  // styles come from the grid and not from `urls`, so the grid has either two or four cells.
  const height = urls.length > 2 ? 750 : 538
  const rows: Span[] = urls.length > 2 ? HALVES : [[0, 1]]
  return {
    urls,
    parentStyle: { position: 'relative', width: '750rpx', height: rpx(height) },
    styles: rows.flatMap(row => HALVES.map(column => collageCell(height, column, row))),
  }
}

const NAMES = { title: '标题', text: '文本', crossline: '分割线', video: '视频', image: '拼图', audio: '语音', goods: '商品' }
const TEXT = { fontSize: '30rpx', color: '#333333', fontWeight: 'normal', textAlign: 'justify', textAlignLast: 'left', letterSpacing: '1rpx' }
const QUOTE = { ...TEXT, color: '#999999', fontStyle: 'italic' }
const LINE = { borderTopStyle: 'dashed', borderTopColor: '#dddddd', borderTopWidth: '2rpx' }
/** The ids of articles with an audio block. */
const WITH_AUDIO = [7101, 7103]

type BlockWithoutId = { type: keyof typeof NAMES } & Record<string, unknown>

function withIds(id: number, blocks: BlockWithoutId[]) {
  // The index is part of the number, so blocks of one article never share an id. The first block
  // of article 7101 gets `title-0-1000710100`.
  return blocks.map((block, index) => ({ id: `${block.type}-${index}-${1_000_000_000 + id * 100 + index}`, name: NAMES[block.type], ...block }))
}

export function articleBlocks({ id, userId, title, describeText, posterImg, text, goodsIds, specIds }: Omit<ArticleSeed, 'categoryId' | 'collectCount' | 'days'> & { specIds: number[] }) {
  // The first text is split off so that audio and goods pictures can stand between it and the
  // rest.
  const [firstText, ...otherTexts] = text.map(text => ({ type: 'text' as const, text, style: TEXT }))
  const film = VIDEOS.find(video => video.userId === userId)
  // Optional blocks are spread from arrays that may be empty, so a missing one leaves no hole and
  // the indexes in the ids stay consecutive. Each goods adds two pictures: one goods fills the row
  // of two, two goods fill the grid of four. The goods block stores spec ids under `goodsIds`,
  // while the pictures use the real goods ids.
  const blocks: BlockWithoutId[] = [
    { type: 'title', title, style: { ...TEXT, fontSize: '36rpx', color: '#000000', fontWeight: 'bold' } },
    { type: 'text', text: `“${describeText}”`, style: QUOTE },
    { type: 'image', ...collage([posterImg]) },
    firstText,
    ...WITH_AUDIO.includes(id) ? [{ type: 'audio' as const, url: '/static/audio/callout.mp3' }] : [],
    ...goodsIds.length ? [{ type: 'image' as const, ...collage(goodsIds.flatMap(goods => [`/media/goods/${goods}.webp`, `/media/goods/${goods}-2.webp`])) }] : [],
    ...otherTexts,
    ...film ? [{ type: 'video' as const, url: film.video }] : [],
    { type: 'crossline', style: LINE },
    ...specIds.length ? [{ type: 'goods' as const, goodsIds: specIds, goodsList: [] }] : [],
  ]
  return withIds(id, blocks)
}

export function noticeBlocks(id: number, img: string, texts: string[]) {
  const [firstText, ...otherTexts] = texts.map(text => ({ type: 'text' as const, text, style: TEXT }))
  return withIds(id, [firstText, { type: 'image', ...collage([img]) }, ...otherTexts])
}
