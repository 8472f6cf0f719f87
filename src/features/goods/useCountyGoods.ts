import type { Ref } from 'vue'
import type { Landform } from '@/records/places'
import { ref } from 'vue'
import { usePagedList } from '@/kit/usePagedList'

/** County specialties of one landform at a time, and of those the ones whose name has the text that is searched for. */
export function useCountyGoods(searchVal?: Ref<string>) {
  const currTab = ref<Landform>()
  /** Further pages belong to the first one, whatever is being typed meanwhile. */
  let name: string | undefined

  const goods = usePagedList(({ page, pageSize }) => {
    if (page === 1)
      name = searchVal?.value
    return $API.eCommerce.getCountyGoods.http({ current: page, size: pageSize, cityId: currTab.value!.id, name })
  }, { rows: reply => reply?.records })

  /** None, where there are no landforms. */
  function landformChange(plate?: Landform) {
    currTab.value = plate
    if (plate)
      void goods.first()
  }

  return { currTab, goods, landformChange }
}
