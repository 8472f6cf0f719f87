import type { NearMe } from '@/records/films'
import type { Numeric } from '@/records/user'
import { computed, watch } from 'vue'
import { toastBriefly } from '@/platform/feedback'

/** In place of what depends on where the person is, as long as that isn't known. */
export const LOCATION_UNKNOWN = '请开启定位或等待定位结束'

/** For what depends on where the person is: loads it as soon as that is known, and anew whenever it changes. */
export function useNearMe(load: () => unknown) {
  const position = computed(() => $store.sysConfig.getCurrentPosition)
  const isPlaced = computed(() => Object.keys(position.value).length > 0)
  const refresh = () => isPlaced.value ? load() : toastBriefly(LOCATION_UNKNOWN)
  watch(position, () => isPlaced.value && load(), { immediate: true })
  return { isPlaced, refresh }
}

/** How far something is, from its distance in metres. */
export const formatDistance = (metres?: Numeric) => `${metres ?? ''}` && `${(Number(metres) / 1000).toFixed(2)}km`

export function createNearMe(): NearMe {
  const { lat, log, cityName } = $store.sysConfig.getCurrentPosition
  return { latitude: lat, longitude: log, cityName }
}
