import type { Ref } from 'vue'
import type { Paging } from '@/records/common'
import { readonly, ref } from 'vue'
import { isNewSearch } from './usePagedList'

/**
 * What somebody has typed, as a list takes it: it counts as it stands when the list begins anew. The further pages
 * belong to that, and so does the same list loaded again, whatever is being typed by then. `text` is what the rows
 * shown were looked for.
 *
 *     const name = textOfFirstPage(searchVal)
 *     const goods = usePagedList(page => $API.eCommerce.mallPageGoods.http({ ...page, name: name(page) }))
 */
export function textOfFirstPage(typed: Ref<string>) {
  const text = ref(typed.value)
  function at(page: Paging) {
    if (isNewSearch(page))
      text.value = typed.value
    return text.value
  }
  return Object.assign(at, { text: readonly(text) })
}
