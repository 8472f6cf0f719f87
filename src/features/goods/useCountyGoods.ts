import type { Ref } from 'vue'
import type { Landform } from '@/records/places'
import { ref } from 'vue'
import { asAtFirst } from '@/kit/asAtFirst'
import { usePagedList } from '@/kit/usePagedList'

/** County specialties of one landform at a time, and of those the ones whose name has the text that is searched for. */
export function useCountyGoods(searchVal?: Ref<string>) {
  const currTab = ref<Landform>()
  const name = searchVal && asAtFirst(searchVal)
  const goods = usePagedList(
    page => $API.eCommerce.getCountyGoods.http({ current: page.page, size: page.pageSize, cityId: currTab.value!.id, name: name?.(page) }),
    { rows: reply => reply?.records },
  )

  /** None, where there are no landforms. */
  function landformChange(plate?: Landform) {
    currTab.value = plate
    if (plate)
      void goods.first()
  }

  return { currTab, goods, landformChange }
}
