import { getCurrentScope, onScopeDispose } from 'vue'

const listeners = new Map<string, Set<(payload: any) => void>>()

/** App-wide events: a name and one payload. */
export function sendEvent(name: string, payload?: unknown) {
  listeners.get(name)?.forEach(listener => listener(payload))
}

/** Ends with the component that listens. */
export function onEvent<Payload = void>(name: string, listener: (payload: Payload) => void) {
  const heard = listeners.get(name) ?? listeners.set(name, new Set()).get(name)!
  heard.add(listener)
  const stop = () => void heard.delete(listener)
  if (getCurrentScope())
    onScopeDispose(stop)
  return stop
}
