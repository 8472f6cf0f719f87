/*
 * Lists the home services around a community for one chosen category. A new community id reloads
 * the list, or first loads the categories and picks one. Each page request reads the category and
 * community at that moment.
 */
import type { Community } from '@/records/community'
import type { ServiceCategory } from '@/records/services'
import { ref, shallowRef, watch } from 'vue'
import { usePagedList } from '@/kit/lists/usePagedList'

/** The home services near a community, by category. */
export function useHomeServices(community: () => Community | undefined) {
  const callOutTypeList = shallowRef<ServiceCategory[]>([])
  const currCallOutType = ref<ServiceCategory>()

  const serve = usePagedList((page) => {
    const { lat, log: lon } = $store.sysConfig.getCurrentPosition
    return $API.serve.serveList.http({ ...page, lat, lon, categoryId: currCallOutType.value!.id, communityInfoId: community()!.id })
  })

  function choose(type: ServiceCategory) {
    // Must come before the load, whose request reads the category's id.
    currCallOutType.value = type
    void serve.loadFirstPage()
  }

  /** Loads the categories and chooses the first one whose services show in a list (type 2). */
  async function callOutType() {
    // Categories are kept once loaded; an empty list is requested again.
    if (!callOutTypeList.value.length)
      callOutTypeList.value = await $API.merchant.serve.serveType.http() ?? []
    const firstListed = callOutTypeList.value.find(({ type }) => Number(type) === 2)
    // The community may have gone while the categories were loading.
    if (firstListed && community())
      choose(firstListed)
  }

  watch(() => community()?.id, (id) => {
    if (id)
      void (currCallOutType.value ? serve.loadFirstPage() : callOutType())
  })

  // After `reset`, the next community id starts again with the first listed category.
  return { callOutTypeList, currCallOutType, serve, choose, reset: () => currCallOutType.value = undefined }
}
