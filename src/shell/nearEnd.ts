const NEAR = 50

/** For a scroller's events: tells when its end comes near, once until that has been left again. */
export function nearEnd(reached: () => void) {
  let isThere = false
  return ({ scrollTop, scrollHeight, clientHeight }: Element) => {
    const isNear = scrollHeight - scrollTop - clientHeight < NEAR
    if (isNear && !isThere)
      reached()
    isThere = isNear
  }
}
