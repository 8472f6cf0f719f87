import type { PosterFacts } from './sharePoster'
import type { PosterElement, ShareParams } from '@/app/share'
import type { Numeric, UserInfo } from '@/records/user'

interface Goods {
  /** Of the share screen. */
  title: string
  /** On the red band over the picture: the shop. */
  heading?: string
  name: string
  /** Without one, the name has the whole line. */
  price?: Numeric
  linePrice?: Numeric
  /** The first three are drawn. */
  tags: string[]
  tagWidth?: number
  /** At the foot: whose service this is. */
  sign: string
}

const RED = '#E22018'

function fill(x: number, y: number, width: number, height: number, color: string, radius: number): PosterElement {
  return { type: 'fill', x, y, width, height, color, radius }
}

type Text = Extract<PosterElement, { type: 'text' }>

function text(content: Numeric | undefined, x: number, y: number, width: number, height: number, size: number, look?: Partial<Text>): Text {
  return { type: 'text', content, x, y, width, height, lineHeight: height, size, color: RED, align: 'left', bold: true, ellipsis: true, ...look }
}

/** A long price in smaller figures: cut off, it would be another price. */
const priceSize = (price: Numeric) => Math.min(64, Math.floor(260 / `${price}`.length))

function tag(content: string, index: number, top: number, width: number): PosterElement[] {
  const left = 40 + (width + 8) * index
  return [
    fill(left, top, width, 42, RED, 8),
    fill(left + 2, top + 2, width - 4, 38, '#fff', 6),
    text(content, left + width / 2, top, width, 34, 24, { align: 'center', bold: false }),
  ]
}

/** The picture over all its width, name and price on a red band, and below it who recommends the goods. */
export function goodsPoster({ title, heading, name, price, linePrice, tags, tagWidth = 112, sign }: Goods, person: Pick<UserInfo, 'icon' | 'realName' | 'nickName'>, { link, picture, ratio }: PosterFacts): ShareParams {
  const h = 600 * ratio
  return {
    page: { title },
    canvas: { width: 600, height: h + 224 },
    qrCode: { x: 406, y: h + 20, size: 182, qrCodeText: link },
    wx: { type: 0, title: name, href: link, imageUrl: picture },
    pyq: { type: 2 },
    poster: [
      fill(0, 0, 600, h + 224, '#ffffff', 2),
      { type: 'image', label: '商品图片', url: picture, x: 0, y: 0, width: 600, height: h, radius: 2 },
      fill(0, h - 148, 600, 182, RED, 32),
      fill(20, h - 102, 562, 136, '#ffffff', 32),
      text(heading, 40, h - 138, 520, 28, 24, { color: '#ffffff' }),
      text(name, 40, h - 68, price === undefined ? 522 : 324, 40, 32),
      ...price === undefined
        ? []
        : [
            text(price, 526, h - 106, 154, 90, priceSize(price), { align: 'right' }),
            text('元', 564, h - 60, 40, 34, 28, { align: 'right' }),
          ],
      fill(0, h, 600, 224, '#ffffff', 2),
      ...linePrice ? [text(`原价：${linePrice} 元`, 564, h - 16, 400, 22, 18, { align: 'right' })] : [],
      ...tags.slice(0, 3).flatMap((content, index) => tag(content, index, h + 10, tagWidth)),
      { type: 'image', label: '头像', url: person.icon ?? '', x: 40, y: h + 72, width: 82, height: 82, radius: 42 },
      text(person.realName || person.nickName, 146, h + 96, 234, 34, 28, { color: '#333333' }),
      text(sign, 40, h + 164, 326, 34, 24, { color: '#333333' }),
    ],
  }
}
