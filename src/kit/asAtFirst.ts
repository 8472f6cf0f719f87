import type { Ref } from 'vue'

/**
 * What somebody has typed, as a list takes it: it counts as it stands when the first page is asked for, and the
 * further pages belong to that, whatever is being typed by then.
 *
 *     const name = asAtFirst(searchVal)
 *     const goods = usePagedList(page => $API.eCommerce.mallPageGoods.http({ ...page, name: name(page) }))
 */
export function asAtFirst(typed: Ref<string>) {
  let text = ''
  return ({ page }: { page: number }) => {
    if (page === 1)
      text = typed.value
    return text
  }
}
