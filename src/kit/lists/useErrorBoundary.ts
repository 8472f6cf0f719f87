import type { FunctionalComponent } from 'vue'
import { onRenderError } from '@/shell/onRenderError'

/**
 * Wrap each row in the returned component. A row that fails to render is left out, and the rest of the screen stays.
 *
 *     const ErrorBoundary = useErrorBoundary()
 *     <ErrorBoundary><slot :row="row" /></ErrorBoundary>
 */
export function useErrorBoundary(): FunctionalComponent {
  onRenderError(() => {})
  return (_, { slots }) => slots.default?.()
}
