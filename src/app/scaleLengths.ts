import type { CSSProperties } from 'vue'

/** Converts a style from the server, with lengths in rpx (750 to the screen's width), into CSS. */
export function scaleLengths(style: CSSProperties = {}): CSSProperties {
  return Object.fromEntries(Object.entries(style).map(([name, value]) =>
    [name, typeof value === 'string' ? value.replace(/(-?[\d.]+)rpx/g, 'calc($1 * var(--spacing))') : value]))
}
