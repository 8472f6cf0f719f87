import type { Numeric } from '@/records/user'

/** One thing drawn on a share poster. Lengths are layout units; later elements cover earlier ones. */
export type PosterElement
  = | { type: 'fill', x?: Numeric, y?: Numeric, width?: Numeric, height?: Numeric, radius?: Numeric, color?: string }
    | {
      type: 'image'
      url: string
      /** What it shows, for the message when it can't be had. */
      label?: string
      x?: Numeric
      y?: Numeric
      width?: Numeric
      height?: Numeric
      radius?: Numeric
    }
    | {
      type: 'text'
      content?: Numeric
      /** The anchor of every line: its left edge, centre or right edge, by `align`. */
      x?: Numeric
      y?: Numeric
      width?: Numeric
      height?: Numeric
      size?: Numeric
      lineHeight?: Numeric
      color?: string
      align?: 'left' | 'center' | 'right'
      bold?: boolean
      ellipsis?: boolean
    }

/** What goes to the chat app: 0 a link card, 2 a picture (the poster itself, where none is named). */
interface ShareRecord {
  type?: number
  title?: string
  summary?: string
  href?: string
  imageUrl?: string
  mediaUrl?: string
}

/** What a screen hands to the share screen. */
export interface ShareParams {
  page?: { title?: string }
  canvas?: { width?: Numeric, height?: Numeric }
  qrCode?: { x?: Numeric, y?: Numeric, size?: Numeric, qrCodeText?: string }
  poster?: PosterElement[]
  /** To a chat, and to the moments. */
  wx?: ShareRecord
  pyq?: ShareRecord
}
