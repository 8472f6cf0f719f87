import type { PosterData } from './sharePoster'
import type { PosterElement, ShareParams } from '@/app/share'

interface Content {
  /** The title of the share screen. */
  title: string
  name: string
  /** Elements drawn on the picture, which has this height. */
  cover?: (height: number) => PosterElement[]
}

/** The poster of a shop or a work: a title, a picture and a QR code. */
export function contentPoster({ title, name, cover = () => [] }: Content, { link, picture, ratio }: PosterData): ShareParams {
  const h = 662 * ratio
  const share = { type: 0, title: name || title, href: link, imageUrl: picture }
  return {
    page: { title },
    canvas: { width: 710, height: 92 + h + 238 },
    qrCode: { x: 520, y: 92 + h + 30, size: 160, qrCodeText: link },
    wx: share,
    pyq: share,
    poster: [
      { type: 'fill', x: 0, y: 0, width: 710, height: 92 + h + 238, radius: 20, color: '#fff' },
      { type: 'text', content: name, x: 24, y: 24, width: 662, height: 44, size: 32, color: '#333', align: 'left', lineHeight: 44, bold: true, ellipsis: true },
      { type: 'image', label: '封面', url: picture, x: 24, y: 92, width: 662, height: h, radius: 20 },
      ...cover(h),
      { type: 'image', url: '/static/commonUse/share/projectData-icon1.png', x: 24, y: 92 + h + 30, width: 468, height: 156, radius: 20 },
    ],
  }
}
