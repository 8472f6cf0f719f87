/**
 * Loads again what somebody comes back to: `reloadOnReturn()` just before opening the screen that may change it. What it
 * is given is handed to `load`. With `untilDone`, a load that fails is tried again at the next return.
 */
export function useReloadOnReturn<Args extends unknown[]>(load: (...args: Args) => unknown, untilDone = false) {
  let left: Args | undefined
  onShow(async () => {
    const args = left
    left = undefined
    try {
      if (args)
        await load(...args)
    }
    catch (reason) {
      if (untilDone)
        left ??= args
      throw reason
    }
  })
  return (...args: Args) => void (left = args)
}

/** Loads it again whenever somebody comes back to the screen, from whatever was opened there. */
export function onReturn(load: () => unknown) {
  const reloadOnReturn = useReloadOnReturn(load)
  onHide(() => reloadOnReturn())
}
