import type { CSSProperties } from 'vue'

/** A style from the server, whose lengths count 750 to the screen's width, as the browser takes it. */
export function scaleLengths(style: CSSProperties = {}): CSSProperties {
  return Object.fromEntries(Object.entries(style).map(([name, value]) =>
    [name, typeof value === 'string' ? value.replace(/(-?[\d.]+)rpx/g, 'calc($1 * var(--spacing))') : value]))
}
