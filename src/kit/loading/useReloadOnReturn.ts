/**
 * Reloads data when the user returns from a screen that may have changed it. Call the returned function just before you
 * open that screen. It passes its arguments to `load`. With `untilDone`, a failed load is repeated at the next return.
 *
 *     const reloadOnReturn = useReloadOnReturn(orders.refresh)
 *     reloadOnReturn()
 *     $navigateToPage('/pages/…')
 */
export function useReloadOnReturn<Args extends unknown[]>(load: (...args: Args) => unknown, untilDone = false) {
  let pending: Args | undefined
  onShow(async () => {
    const args = pending
    pending = undefined
    try {
      if (args)
        await load(...args)
    }
    catch (reason) {
      if (untilDone)
        pending ??= args
      throw reason
    }
  })
  return (...args: Args) => void (pending = args)
}

/** Reloads data each time the user returns to this screen. */
export function onReturn(load: () => unknown) {
  const reloadOnReturn = useReloadOnReturn(load)
  onHide(() => reloadOnReturn())
}
