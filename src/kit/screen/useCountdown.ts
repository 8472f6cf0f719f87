import { onScopeDispose, ref, watch } from 'vue'
import { serverNow } from '@/app/clock'

/**
 * The whole seconds left until a deadline, 0 once it is over. They are always reckoned from the deadline
 * itself: a phone that sleeps counts no ticks.
 */
export function useCountdown(deadline: () => number | undefined) {
  const left = ref<number>()
  let timer: ReturnType<typeof setTimeout> | undefined

  function tick() {
    const until = deadline()
    const rest = until === undefined ? undefined : Math.max(until - serverNow(), 0)
    left.value = rest && Math.ceil(rest / 1000)
    if (rest)
      timer = setTimeout(tick, rest % 1000 || 1000)
  }
  const stop = () => clearTimeout(timer)
  watch(deadline, () => {
    stop()
    tick()
  }, { immediate: true })
  onScopeDispose(stop)

  return left
}
