import { getCurrentInstance, onErrorCaptured } from 'vue'

/** What Vue calls the moments in which a view is made or drawn; in a build it tells their numbers. */
const DRAWING = /^(?:setup function|render function|component update)$|#runtime-(?:0|1|15)$/

/** Told when something in this component can't be drawn. What fails otherwise, as after a tap, leaves the view as it was. */
export function onRenderError(run: () => void) {
  const { config } = getCurrentInstance()!.appContext
  onErrorCaptured((error, instance, moment) => {
    if (!DRAWING.test(moment))
      return
    config.errorHandler?.(error, instance, moment)
    run()
    return false
  })
}
