/*
 * Carries the selected ids through a batch action: `act` asks for a confirmation or a count,
 * sends, and refreshes the list. Only restocking goes through `confirmResend`, since repeating it
 * would add the pieces twice. The selection is cleared by success or by `endBatch`.
 */
import type { Batch } from './batches'
import type { GoodsApi } from '@/features/selling/sellerApi'
import type { PagedList } from '@/kit/lists/usePagedList'
import type { ShelfRow } from '@/records/seller'
import { computed, ref } from 'vue'
import { useSelection } from '@/kit/lists/useSelection'
import { confirmResend } from '@/kit/saving/confirmResend'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { closeOnBackPress } from '@/kit/screen/closeOnBackPress'
import { toast, toastBriefly } from '@/platform/feedback'
import { askRestock } from './askStock'
import { BATCH_ACTIONS } from './batches'

/** Runs one action on many goods. The selection can span several categories. */
export function useBatch(goods: GoodsApi['goods'], { list, refresh }: PagedList<ShelfRow>) {
  const batch = ref<Batch>()
  const { chosen, isChosen, choose, toggle } = useSelection<ShelfRow>()
  // `every` is true of an empty list, hence the check of the length.
  const isAll = computed(() => list.value.length > 0 && list.value.every(isChosen))

  function endBatch() {
    batch.value = undefined
    chosen.value = []
  }
  closeOnBackPress(() => batch.value, endBatch)

  const add = confirmResend('batchAddNumber')
  const act = oneAtATime(async () => {
    const ids = chosen.value.map(({ id }) => id)
    if (!ids.length)
      return toast('请选择商品')
    const { question, run, done } = BATCH_ACTIONS[batch.value!]
    if (question)
      await $toolTipBox(question)
    const count = question ? 0 : await askRestock('批量补库存')
    if (count === undefined)
      return
    // Being async, it returns a promise even where `run` gives undefined for an action the api
    // lacks.
    const send = async () => run(goods, ids, count)
    const sent = question ? send().then(() => true) : add(ids, send)
    // Refreshes after a failure, too, but then keeps the selection for another try.
    if (!await sent.finally(() => void refresh()))
      return
    toastBriefly(done)
    chosen.value = []
  })

  return { batch, chosen, isChosen, toggle, isAll, toggleAll: () => choose(list.value, !isAll.value), endBatch, act }
}
