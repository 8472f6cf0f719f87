import type { FunctionalComponent } from 'vue'
import { onBroken } from '@/shell/onBroken'

/**
 * For views of many things: `<Apart>` around each of them. One that can't be drawn is missing then, and doesn't take
 * the others with it, nor the screen.
 */
export function useApart(): FunctionalComponent {
  onBroken(() => {})
  return (_, { slots }) => slots.default?.()
}
