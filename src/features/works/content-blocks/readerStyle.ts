import type { CSSProperties } from 'vue'
import { inUnits } from '@/app/inUnits'

const SHAPES = /^(?:fontSize|fontWeight|fontStyle|color|textAlign|textAlignLast|textDecoration|letterSpacing|borderTop(?:Style|Color|Width)|width|height|left|right|top|bottom)$/

/** Anybody may have written what is read: its styles shape a block, and can neither cover the screen nor load anything. */
export function readerStyle(style?: CSSProperties) {
  return inUnits(Object.fromEntries(Object.entries(style ?? {}).filter(([name, value]) => SHAPES.test(name) || (name === 'position' && value === 'absolute'))))
}
