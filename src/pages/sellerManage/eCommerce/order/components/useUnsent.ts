import type { MallOrder, OrderLine, SentParcel } from '@/records/orders'
import { computed, shallowRef, watch } from 'vue'
import { commaList, sameId } from '@/app/api/readers'
import { sellerStatus } from '@/features/orders/kinds/eCommerce'
import { hasPendingRefund } from '@/features/orders/lineTexts'
import { useSelection } from '@/kit/lists/useSelection'
import { latest } from '@/kit/loading/latest'

/**
 * What an order still holds for further parcels, and what of it is chosen for the next one. Its buyer and whoever else
 * serves the shop may change it meanwhile: it is read anew each time the screen comes into sight.
 */
export function useUnsent(handed?: MallOrder) {
  const order = shallowRef(handed)
  /** Sent from here: what the server tells of its parcels may not say what is in them. */
  const sent = shallowRef<SentParcel[]>([])
  const isOver = computed(() => ![20, 21].includes(Number(order.value?.orderStatus)))
  const sentIds = computed(() => [...sent.value, ...order.value?.appRegionDispatchBillList ?? []].flatMap(({ orderGoodsIds }) => commaList(orderGoodsIds)))
  const lines = computed(() => isOver.value ? [] : order.value!.shopMallOrderGoodsList?.filter(({ id }) => !sentIds.value.includes(`${id}`)) ?? [])

  const choice = useSelection<OrderLine>()
  // Whatever has been sent or asked back since it was chosen isn't sent with the rest.
  watch(lines, now => choice.chosen.value = choice.chosen.value.filter(row => now.some(line => sameId(line.id, row.id) && hasPendingRefund(line) === hasPendingRefund(row))))

  const read = latest((id: MallOrder['id']) => $API.eCommerce.getOrderById.http({ id }))
  const renew = async () => void (order.value = await read(order.value!.id) ?? order.value)
  onShow(() => order.value && renew())

  return {
    ...choice,
    order,
    lines,
    /** Why nothing can be sent any more. */
    over: computed(() => isOver.value ? sellerStatus(order.value) : undefined),
    renew,
    noteSent: (parcel: SentParcel) => void (sent.value = [...sent.value, parcel]),
  }
}
