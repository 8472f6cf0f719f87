import { getCurrentScope, onScopeDispose } from 'vue'

const listeners = new Map<string, Set<(payload: any) => void>>()

/** Sends an event to all listeners in the app. */
export function sendEvent(name: string, payload?: unknown) {
  listeners.get(name)?.forEach(listener => listener(payload))
}

/** Listens until the component is unmounted or the returned function is called. */
export function onEvent<Payload = void>(name: string, listener: (payload: Payload) => void) {
  const sameEvent = listeners.get(name) ?? listeners.set(name, new Set()).get(name)!
  sameEvent.add(listener)
  const stop = () => void sameEvent.delete(listener)
  if (getCurrentScope())
    onScopeDispose(stop)
  return stop
}
