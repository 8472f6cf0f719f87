import { getCurrentInstance, onErrorCaptured } from 'vue'

/** Vue's names for errors in setup and rendering. Production builds use the numbers. */
const RENDER_ERRORS = /^(?:setup function|render function|component update)$|#runtime-(?:0|1|15)$/

/** Calls `run` if this component or a component in it can't be rendered. Errors in event handlers don't count. */
export function onRenderError(run: () => void) {
  const { config } = getCurrentInstance()!.appContext
  onErrorCaptured((error, instance, info) => {
    if (!RENDER_ERRORS.test(info))
      return
    config.errorHandler?.(error, instance, info)
    run()
    return false
  })
}
