import type { CSSProperties } from 'vue'
import { scaleLengths } from '@/app/scaleLengths'

const WORDS = /^(?:font(?:Size|Weight|Style)|color|textAlign|textAlignLast|textDecoration|letterSpacing|borderTop(?:Style|Color|Width))$/
const SIZE = /^(?:width|height)$/
const PLACE = /^(?:width|height|left|right|top|bottom)$/

const only = (names: RegExp) => (style: CSSProperties = {}) => scaleLengths(Object.fromEntries(Object.entries(style).filter(([name]) => names.test(name))))

// Anybody may have written what is read: its styles shape a block, and can neither cover what lies around it nor load anything.

/** An address fills the line it begins in: the few words before it would be drawn apart over the whole width. */
export const wordBreakClass = (text = '') => /[\x21-\x7E]{25}/.test(text) && 'break-all'

/** Of a title, a text or a line. */
export const wordStyle = only(WORDS)
/** Of the box around a collage, out of which nothing shows. */
export const boxStyle = only(SIZE)
/** Of a picture in that box. */
export function pictureStyle(style: CSSProperties) {
  return { ...only(PLACE)(style), ...style.position === 'absolute' && { position: style.position } }
}
