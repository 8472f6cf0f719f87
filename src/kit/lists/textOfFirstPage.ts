import type { Ref } from 'vue'
import type { Paging } from '@/records/common'
import { readonly, ref } from 'vue'
import { isNewSearch } from './usePagedList'

/**
 * The search text of page 1. Further pages use the same text, even if the user types on meanwhile.
 * `text` is the text that the rows shown belong to.
 *
 *     const name = textOfFirstPage(searchVal)
 *     const goods = usePagedList(page => $API.eCommerce.mallPageGoods.http({ ...page, name: name(page) }))
 */
export function textOfFirstPage(typed: Ref<string>) {
  const text = ref(typed.value)
  function textFor(page: Paging) {
    if (isNewSearch(page))
      text.value = typed.value
    return text.value
  }
  return Object.assign(textFor, { text: readonly(text) })
}
