import type { Batch } from './batches'
import type { GoodsOffice } from '@/features/selling/goodsOffice'
import type { PagedList } from '@/kit/usePagedList'
import type { ShelfRow } from '@/records/seller'
import { computed, ref } from 'vue'
import { askBeforeAgain } from '@/kit/askBeforeAgain'
import { oneAtATime } from '@/kit/oneAtATime'
import { useBackGuard } from '@/kit/useBackGuard'
import { useChoice } from '@/kit/useChoice'
import { say, toast } from '@/platform/feedback'
import { askRestock } from './askStock'
import { BATCHES } from './batches'

/** One action for many goods of a list: they are chosen first, also under several categories, and loaded anew afterwards. */
export function useBatch(goods: GoodsOffice['goods'], { list, refresh }: PagedList<ShelfRow>) {
  const batch = ref<Batch>()
  const { chosen, isChosen, choose, toggle } = useChoice<ShelfRow>()
  const isAll = computed(() => list.value.length > 0 && list.value.every(isChosen))

  /** Back to looking through them. */
  function browse() {
    batch.value = undefined
    chosen.value = []
  }
  useBackGuard(() => batch.value, browse)

  const add = askBeforeAgain('batchAddNumber')
  const act = oneAtATime(async () => {
    const ids = chosen.value.map(({ id }) => id)
    if (!ids.length)
      return toast('请选择商品')
    const { question, run, done } = BATCHES[batch.value!]
    if (question)
      await $toolTipBox(question)
    const count = question ? 0 : await askRestock('批量补库存')
    if (count === undefined)
      return
    const send = async () => run(goods, ids, count)
    const sent = question ? send().then(() => true) : add(ids, send)
    if (!await sent.finally(() => void refresh()))
      return
    say(done)
    chosen.value = []
  })

  return { batch, chosen, isChosen, toggle, isAll, toggleAll: () => choose(list.value, !isAll.value), browse, act }
}
