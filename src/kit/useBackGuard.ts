/**
 * Which open thing a back press closes before the screen itself: the first of the list that is open.
 * `useBackGuard([[() => editor.value?.params.state, () => editor.value?.close()], …])`
 */
export function useBackGuard(guards: [isOpen: () => unknown, close: () => void][]) {
  onBackPress(() => {
    const open = guards.find(([isOpen]) => isOpen())
    open?.[1]()
    return !!open
  })
}
