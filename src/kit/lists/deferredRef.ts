import { ref, watch } from 'vue'

/** The value, a frame late: work that nobody waits for leaves a moving screen its time. */
export function deferredRef<Value>(read: () => Value) {
  const late = ref(read())
  watch(read, value => requestAnimationFrame(() => setTimeout(() => late.value = value as typeof late.value)))
  return late
}
