import type { MallOrder, OrderLine, SentParcel } from '@/records/orders'
import { computed, shallowRef, watch } from 'vue'
import { commaList, sameId } from '@/app/api/readers'
import { sellerStatus } from '@/features/orders/kinds/eCommerce'
import { hasPendingRefund } from '@/features/orders/lineTexts'
import { useSelection } from '@/kit/lists/useSelection'
import { latest } from '@/kit/loading/latest'

/** Loads the order lines that aren't sent yet, and holds the selection for the next parcel. */
export function useUnsentLines(initialOrder?: MallOrder) {
  const order = shallowRef(initialOrder)
  /** Parcels sent from this screen. The server's list may not say which lines a parcel contains. */
  const sentParcels = shallowRef<SentParcel[]>([])
  const isClosed = computed(() => ![20, 21].includes(Number(order.value?.orderStatus)))
  const sentIds = computed(() => [...sentParcels.value, ...order.value?.appRegionDispatchBillList ?? []].flatMap(({ orderGoodsIds }) => commaList(orderGoodsIds)))
  const lines = computed(() => isClosed.value ? [] : order.value!.shopMallOrderGoodsList?.filter(({ id }) => !sentIds.value.includes(`${id}`)) ?? [])

  const choice = useSelection<OrderLine>()
  // Deselects lines that were sent or got a refund request meanwhile.
  watch(lines, current => choice.chosen.value = choice.chosen.value.filter(row => current.some(line => sameId(line.id, row.id) && hasPendingRefund(line) === hasPendingRefund(row))))

  const read = latest((id: MallOrder['id']) => $API.eCommerce.getOrderById.http({ id }))
  const reload = async () => void (order.value = await read(order.value!.id) ?? order.value)
  onShow(() => order.value && reload())

  return {
    ...choice,
    order,
    lines,
    /** Set once nothing can be sent any more. */
    closedStatus: computed(() => isClosed.value ? sellerStatus(order.value) : undefined),
    reload,
    addSentParcel: (parcel: SentParcel) => void (sentParcels.value = [...sentParcels.value, parcel]),
  }
}
