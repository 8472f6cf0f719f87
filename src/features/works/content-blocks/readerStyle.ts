import type { CSSProperties } from 'vue'
import { scaleLengths } from '@/app/scaleLengths'

const TEXT_PROPERTIES = /^(?:font(?:Size|Weight|Style)|color|textAlign|textAlignLast|textDecoration|letterSpacing|borderTop(?:Style|Color|Width))$/
const SIZE_PROPERTIES = /^(?:width|height)$/
const POSITION_PROPERTIES = /^(?:width|height|left|right|top|bottom)$/

const keepProperties = (names: RegExp) => (style: CSSProperties = {}) => scaleLengths(Object.fromEntries(Object.entries(style).filter(([name]) => names.test(name))))

// The styles come from other users, so only these properties are allowed: none can cover other content or load a file.

/** Breaks long addresses anywhere. Justified text before them would be stretched over the whole line. */
export const wordBreakClass = (text = '') => /[\x21-\x7E]{25}/.test(text) && 'break-all'

export const textStyle = keepProperties(TEXT_PROPERTIES)
export const boxStyle = keepProperties(SIZE_PROPERTIES)
export function pictureStyle(style: CSSProperties) {
  return { ...keepProperties(POSITION_PROPERTIES)(style), ...style.position === 'absolute' && { position: style.position } }
}
