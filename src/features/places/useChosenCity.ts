import { watch } from 'vue'

/** For a form that asks for a city: told each city that is chosen on its screen while the form is open. */
export function useChosenCity(chosen: (name: string) => void) {
  watch(() => $store.sysConfig.getCurrentCityData, ({ name }) => name && chosen(name))
  return () => $navigateToPage('/pages/switchLocation/city')
}
