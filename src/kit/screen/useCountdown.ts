import { onScopeDispose, ref, watch } from 'vue'
import { serverNow } from '@/app/clock'

/**
 * Counts the seconds until a deadline (in ms), by the server's clock. It ends with 0. Each tick reads the clock again,
 * because timers stop while the phone sleeps.
 */
export function useCountdown(deadline: () => number | undefined) {
  const seconds = ref<number>()
  let timer: ReturnType<typeof setTimeout> | undefined

  function tick() {
    const end = deadline()
    const remaining = end === undefined ? undefined : Math.max(end - serverNow(), 0)
    seconds.value = remaining && Math.ceil(remaining / 1000)
    if (remaining)
      timer = setTimeout(tick, remaining % 1000 || 1000)
  }
  const stop = () => clearTimeout(timer)
  watch(deadline, () => {
    stop()
    tick()
  }, { immediate: true })
  onScopeDispose(stop)

  return seconds
}
