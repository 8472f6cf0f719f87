import type { PosterElement, ShareParams } from '@/app/share'
import type { Numeric } from '@/records/common'
import type { PageCode } from '@/records/system'
import { openShare } from './openShare'

interface Invitation {
  /** The web page that the QR code opens, and its parameters. */
  page: PageCode
  query: Record<string, Numeric | undefined>
  /** Title and picture of the card in the chat app. */
  cardTitle: string
  thumbnail: string
  background: string
  name: string
  place: string
  /** The inviter's photo, which is drawn at the top and at `seat`. */
  photo: string
  seat: { x: number, y: number, size: number }
  /** The colours and sizes of the membership label below the name. */
  level: { color: string, ground: string, pill?: number, center?: number, width?: number, size?: number }
  counts: [count: Numeric | undefined, name: string][]
}

type Text = Extract<PosterElement, { type: 'text' }>

function text(content: Numeric | undefined, x: number, y: number, width: number, height: number, size: number, style: Partial<Text> = {}): Text {
  return { type: 'text', content, x, y, width, height, size, color: '#333', align: 'left', lineHeight: size, ellipsis: true, ...style }
}
const image = (url: string, x: number, y: number, size: number): PosterElement => ({ type: 'image', url, x, y, width: size, height: size, radius: size / 2 })

async function invitation({ page, query, cardTitle, thumbnail, background, name, place, photo, seat, level, counts }: Invitation): Promise<ShareParams> {
  const { nickName, vipName } = $store.user.getUserInfo
  const { color, ground, pill = 168, center = 250, width = 148, size = 32 } = level
  const address = await $API.sysConfig.shareUrl.http({ code: page })
  const href = $urlEncode(query, address)
  const card = { type: 0, title: cardTitle, href, imageUrl: thumbnail }
  return {
    page: { title: '成员邀请' },
    canvas: { width: 710, height: 1300 },
    qrCode: { x: 516, y: 972, size: 160, qrCodeText: href },
    poster: [
      { type: 'image', url: background, x: 0, y: 0, width: 710, height: 1300, radius: 20 },
      text(name, 24, 24, 662, 44, 32, { bold: true }),
      text(place, 24, 80, 662, 44, 28, { color: '#6f6f6f' }),
      image(photo, 24, 140, 120),
      text(nickName, 164, 148, 214, 44, 36),
      { type: 'fill', x: 164, y: 216, width: pill, height: 48, color: ground, radius: 24 },
      text(vipName, center, 228, width, 28, size, { color, align: 'center', lineHeight: 28 }),
      ...counts.toReversed().flatMap(([count, label], index) => [
        text(`${count || 0}`, 638 - 166 * index, 148, 106, 36, 36, { align: 'center' }),
        text(label, 638 - 166 * index, 230, 106, 24, 24, { color: '#6f6f6f', align: 'center' }),
      ]),
      image(photo, seat.x, seat.y, seat.size),
    ],
    wx: card,
    pyq: card,
  }
}

/** Opens an invitation to a community or a business unit. */
export const shareInvitation = (options: Invitation) => openShare(() => invitation(options))
