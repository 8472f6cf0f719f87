import { watch } from 'vue'

/**
 * Calls `onChoose` for each city that the user chooses while the form is open. Returns the function that opens the
 * city screen.
 */
export function useChosenCity(onChoose: (name: string) => void) {
  watch(() => $store.sysConfig.getCurrentCityData, ({ name }) => name && onChoose(name))
  return () => $navigateToPage('/pages/switchLocation/city')
}
