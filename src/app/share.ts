import type { Numeric } from '@/records/common'

/** An element of a share poster. Lengths are in layout units. Later elements cover earlier ones. */
export type PosterElement
  = | { type: 'fill', x?: Numeric, y?: Numeric, width?: Numeric, height?: Numeric, radius?: Numeric, color?: string }
    | {
      type: 'image'
      url: string
      /** The name of the picture in the message that it can't be loaded. */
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
      /** The left edge, centre or right edge of the text, depending on `align`. */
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

/** A message for the chat app. `type`: 0 a link, 2 a picture, by default the poster. */
interface ShareRecord {
  type?: number
  title?: string
  summary?: string
  href?: string
  imageUrl?: string
  mediaUrl?: string
}

/** The parameters of the share screen. */
export interface ShareParams {
  page?: { title?: string }
  canvas?: { width?: Numeric, height?: Numeric }
  qrCode?: { x?: Numeric, y?: Numeric, size?: Numeric, qrCodeText?: string }
  poster?: PosterElement[]
  /** The message for a chat. */
  wx?: ShareRecord
  /** The message for the moments. */
  pyq?: ShareRecord
}
