import { createPinia, setActivePinia } from 'pinia'

/** Reads the state from the phone's storage again, as after a restart of the app. */
export function resetStore() {
  setActivePinia(createPinia())
}
