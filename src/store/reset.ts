import { createPinia, setActivePinia } from 'pinia'

/** As after a new start: everything is read from the device's storage again. */
export function resetStore() {
  setActivePinia(createPinia())
}
