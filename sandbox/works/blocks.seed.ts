import type { ArticleSeed } from './works.seed'
import { VIDEOS } from './works.seed'

// The texts of articles as the app's block editor writes them.

type Span = [from: number, to: number]

const GAP = 10
const rpx = (length: number) => `${length}rpx`

/** A place in a collage, by the parts of its width and height that it covers. */
function slot(height: number, [left, right]: Span, [top, bottom]: Span) {
  const place = (side: number, from: number, to: number) => [rpx((side + GAP) * from), rpx((side + GAP) * (to - from) - GAP)]
  const [x, width] = place(750, left, right)
  const [y, tall] = place(height, top, bottom)
  return { mode: 'aspectFill', style: { width, height: tall, position: 'absolute', left: x, top: y } }
}

const HALVES: Span[] = [[0, 0.5], [0.5, 1]]

/** One picture as it is, or two and four in squares. */
function collage(urls: string[]) {
  if (urls.length === 1)
    return { urls, parentStyle: { position: 'relative', width: '750rpx' }, styles: [{ mode: 'widthFix', style: { width: '750rpx' } }] }
  const height = urls.length > 2 ? 750 : 538
  const rows: Span[] = urls.length > 2 ? HALVES : [[0, 1]]
  return {
    urls,
    parentStyle: { position: 'relative', width: '750rpx', height: rpx(height) },
    styles: rows.flatMap(row => HALVES.map(column => slot(height, column, row))),
  }
}

const NAMES = { title: '标题', text: '文本', crossline: '分割线', video: '视频', image: '拼图', audio: '语音', goods: '商品' }
const TEXT = { fontSize: '30rpx', color: '#333333', fontWeight: 'normal', textAlign: 'justify', textAlignLast: 'left', letterSpacing: '1rpx' }
const QUOTE = { ...TEXT, color: '#999999', fontStyle: 'italic' }
const LINE = { borderTopStyle: 'dashed', borderTopColor: '#dddddd', borderTopWidth: '2rpx' }
/** A few articles read something out, or show a film. */
const SPOKEN = [7101, 7103]

type Unnumbered = { type: keyof typeof NAMES } & Record<string, unknown>

function numbered(id: number, blocks: Unnumbered[]) {
  return blocks.map((block, index) => ({ id: `${block.type}-${index}-${1_000_000_000 + id * 100 + index}`, name: NAMES[block.type], ...block }))
}

export function articleBlocks({ id, userId, title, describeText, posterImg, text, goodsIds, specIds }: Omit<ArticleSeed, 'categoryId' | 'collectCount' | 'days'> & { specIds: number[] }) {
  const [opening, ...rest] = text.map(text => ({ type: 'text' as const, text, style: TEXT }))
  const film = VIDEOS.find(video => video.userId === userId)
  const blocks: Unnumbered[] = [
    { type: 'title', title, style: { ...TEXT, fontSize: '36rpx', color: '#000000', fontWeight: 'bold' } },
    { type: 'text', text: `“${describeText}”`, style: QUOTE },
    { type: 'image', ...collage([posterImg]) },
    opening,
    ...SPOKEN.includes(id) ? [{ type: 'audio' as const, url: '/static/audio/callout.mp3' }] : [],
    ...goodsIds.length ? [{ type: 'image' as const, ...collage(goodsIds.flatMap(goods => [`/media/goods/${goods}.webp`, `/media/goods/${goods}-2.webp`])) }] : [],
    ...rest,
    ...film ? [{ type: 'video' as const, url: film.video }] : [],
    { type: 'crossline', style: LINE },
    ...specIds.length ? [{ type: 'goods' as const, goodsIds: specIds, goodsList: [] }] : [],
  ]
  return numbered(id, blocks)
}

export function noticeBlocks(id: number, img: string, texts: string[]) {
  const [opening, ...rest] = texts.map(text => ({ type: 'text' as const, text, style: TEXT }))
  return numbered(id, [opening, { type: 'image', ...collage([img]) }, ...rest])
}
