import type { MallOrder, OrderLine } from '@/records/orders'
import { computed, shallowRef } from 'vue'
import { commaList, sameId } from '@/app/api/readers'
import { soldState } from '@/features/orders/kinds/eCommerce'
import { askedBack } from '@/features/orders/lineTexts'
import { latest } from '@/kit/latest'
import { useChoice } from '@/kit/useChoice'

/**
 * What an order still holds for further parcels, and what of it is chosen for the next one. Its buyer and whoever else
 * serves the shop may change it meanwhile: it is read anew each time the screen comes into sight.
 */
export function useUnsent(handed?: MallOrder) {
  const order = shallowRef(handed)
  /** Sent from here: what the server tells of its parcels may not say what is in them. */
  const gone = shallowRef<string[]>([])
  const sent = computed(() => [...gone.value, ...order.value?.appRegionDispatchBillList?.flatMap(({ orderGoodsIds }) => commaList(orderGoodsIds)) ?? []])
  const isSent = ({ id }: OrderLine) => sent.value.includes(`${id}`)
  const isOver = computed(() => ![20, 21].includes(Number(order.value?.orderStatus)))
  const lines = computed(() => isOver.value ? [] : order.value!.shopMallOrderGoodsList?.filter(line => !isSent(line)) ?? [])
  const choice = useChoice<OrderLine>()

  /** Whatever has been sent or asked back since it was chosen isn't sent with the rest. */
  function checkChosen() {
    choice.chosen.value = choice.chosen.value.filter(row => lines.value.some(line => sameId(line.id, row.id) && askedBack(line) === askedBack(row)))
  }
  const read = latest((id: MallOrder['id']) => $API.eCommerce.getOrderById.http({ id }))
  async function renew() {
    const now = await read(order.value!.id)
    if (now)
      order.value = now
    checkChosen()
  }
  onShow(() => order.value && renew())

  return {
    ...choice,
    order,
    lines,
    /** Why nothing can be sent any more. */
    over: computed(() => isOver.value ? soldState(order.value) : undefined),
    renew,
    areSent: (rows: OrderLine[]) => rows.every(isSent),
    leave(rows: OrderLine[]) {
      gone.value = [...gone.value, ...rows.map(({ id }) => `${id}`)]
      checkChosen()
    },
  }
}
