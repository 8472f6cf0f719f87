import type { Numeric } from '@/records/common'
import type { NearMe } from '@/records/films'
import { computed, watch } from 'vue'
import { toastBriefly } from '@/platform/feedback'

/** Shown instead of nearby content while the position is unknown. */
export const LOCATION_UNKNOWN = '请开启定位或等待定位结束'

/** Loads nearby content when the position becomes known, and again when it changes. */
export function useNearMe(load: () => unknown) {
  const position = computed(() => $store.sysConfig.getCurrentPosition)
  const hasPosition = computed(() => Object.keys(position.value).length > 0)
  const refresh = () => hasPosition.value ? load() : toastBriefly(LOCATION_UNKNOWN)
  watch(position, () => hasPosition.value && load(), { immediate: true })
  return { hasPosition, refresh }
}

export const formatDistance = (metres?: Numeric) => `${metres ?? ''}` && `${(Number(metres) / 1000).toFixed(2)}km`

export function createNearMe(): NearMe {
  const { lat, log, cityName } = $store.sysConfig.getCurrentPosition
  return { latitude: lat, longitude: log, cityName }
}
