/*
 * Runs a tabbed goods list in which the landforms arrive first and the choice of one triggers the
 * request for its goods. The watcher on `tabsList` passes a landform to `landformChange`, which
 * sets `currTab` before it asks for page one.
 */
import type { Ref } from 'vue'
import type { Landform } from '@/records/places'
import { ref, watch } from 'vue'
import { sameId } from '@/app/api/readers'
import { textOfFirstPage } from '@/kit/lists/textOfFirstPage'
import { usePagedList } from '@/kit/lists/usePagedList'
import { useRecord } from '@/kit/loading/useRecord'

/** Lists the county specialties of the current landform, filtered by name. */
export function useCountyGoods(searchVal?: Ref<string>) {
  const landforms = useRecord(async () => await $API.city.getLandform.http() ?? [])
  const { record: tabsList } = landforms
  const currTab = ref<Landform>()
  const name = searchVal && textOfFirstPage(searchVal)
  // The request reads `currTab.value!.id`, so a landform must be chosen before a page is loaded.
  const goods = usePagedList(
    page => $API.eCommerce.getCountyGoods.http({ current: page.page, size: page.pageSize, cityId: currTab.value!.id, name: name?.(page) }),
    { rows: reply => reply?.records },
  )

  function landformChange(plate?: Landform) {
    // Must come before the load, whose request takes its `cityId` from here.
    currTab.value = plate
    if (plate)
      void goods.loadFirstPage()
  }
  // Keeps the current landform after a reload.
  watch(tabsList, (list = []) => landformChange(list.some(({ id }) => sameId(id, currTab.value?.id)) ? currTab.value : list[0]))

  return { landforms, tabsList, currTab, goods, landformChange }
}
