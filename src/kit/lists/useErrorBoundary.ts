import type { FunctionalComponent } from 'vue'
import { onRenderError } from '@/shell/onRenderError'

/**
 * For views of many things: `<ErrorBoundary>` around each of them. One that can't be drawn is missing then, and doesn't take
 * the others with it, nor the screen.
 */
export function useErrorBoundary(): FunctionalComponent {
  onRenderError(() => {})
  return (_, { slots }) => slots.default?.()
}
