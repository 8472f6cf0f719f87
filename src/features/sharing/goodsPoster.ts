import type { PosterData } from './sharePoster'
import type { PosterElement, ShareParams } from '@/app/share'
import type { Numeric } from '@/records/common'
import type { UserInfo } from '@/records/user'

interface Goods {
  /** The title of the share screen. */
  title: string
  /** The name of the shop, on the red band. */
  heading?: string
  name: string
  /** Without a price, the name takes the whole line. */
  price?: Numeric
  linePrice?: Numeric
  /** Only the first three are drawn. */
  tags: string[]
  tagWidth?: number
  /** The name of the service, at the bottom. */
  sign: string
}

const RED = '#E22018'

function fill(x: number, y: number, width: number, height: number, color: string, radius: number): PosterElement {
  return { type: 'fill', x, y, width, height, color, radius }
}

type Text = Extract<PosterElement, { type: 'text' }>

function text(content: Numeric | undefined, x: number, y: number, width: number, height: number, size: number, style?: Partial<Text>): Text {
  return { type: 'text', content, x, y, width, height, lineHeight: height, size, color: RED, align: 'left', bold: true, ellipsis: true, ...style }
}

/** Uses a smaller font for a long price, because a price that is cut off looks like a lower one. */
const priceSize = (price: Numeric) => Math.min(64, Math.floor(260 / `${price}`.length))

function tag(content: string, index: number, top: number, width: number): PosterElement[] {
  const left = 40 + (width + 8) * index
  return [
    fill(left, top, width, 42, RED, 8),
    fill(left + 2, top + 2, width - 4, 38, '#fff', 6),
    text(content, left + width / 2, top, width, 34, 24, { align: 'center', bold: false }),
  ]
}

/** The poster of goods: the picture, a red band with name and price, and the user who recommends them. */
export function goodsPoster({ title, heading, name, price, linePrice, tags, tagWidth = 112, sign }: Goods, user: Pick<UserInfo, 'icon' | 'realName' | 'nickName'>, { link, picture, ratio }: PosterData): ShareParams {
  const h = 600 * ratio
  return {
    page: { title },
    canvas: { width: 600, height: h + 224 },
    qrCode: { x: 406, y: h + 20, size: 182, qrCodeText: link },
    wx: { type: 0, title: name || title, href: link, imageUrl: picture },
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
      { type: 'image', label: '头像', url: user.icon ?? '', x: 40, y: h + 72, width: 82, height: 82, radius: 42 },
      text(user.realName || user.nickName, 146, h + 96, 234, 34, 28, { color: '#333333' }),
      text(sign, 40, h + 164, 326, 34, 24, { color: '#333333' }),
    ],
  }
}
