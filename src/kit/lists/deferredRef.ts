import { ref, watch } from 'vue'

/** Follows a value one frame later. Use it for slow updates, so that scrolling and animations stay smooth. */
export function deferredRef<Value>(read: () => Value) {
  const deferred = ref(read())
  watch(read, value => requestAnimationFrame(() => setTimeout(() => deferred.value = value as typeof deferred.value)))
  return deferred
}
