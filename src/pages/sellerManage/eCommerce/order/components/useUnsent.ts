import type { MallOrder, OrderLine } from '@/records/orders'
import { computed, shallowRef } from 'vue'
import { commaList, sameId } from '@/app/api/readers'
import { soldState } from '@/features/orders/kinds/eCommerce'
import { askedBack } from '@/features/orders/orderLine'
import { latest } from '@/kit/latest'
import { useChoice } from '@/kit/useChoice'

function isSent({ appRegionDispatchBillList = [] }: MallOrder, { id }: OrderLine) {
  return appRegionDispatchBillList.some(({ orderGoodsIds }) => commaList(orderGoodsIds).includes(`${id}`))
}

/**
 * What an order still holds for further parcels, and what of it is chosen for the next one. Its buyer and whoever else
 * serves the shop may change it meanwhile: it is read anew each time the screen comes into sight.
 */
export function useUnsent(handed?: MallOrder) {
  const order = shallowRef(handed)
  const isOver = computed(() => ![20, 21].includes(Number(order.value?.orderStatus)))
  const lines = computed(() => isOver.value ? [] : order.value!.shopMallOrderGoodsList?.filter(line => !isSent(order.value!, line)) ?? [])
  const choice = useChoice<OrderLine>()

  function show(now: MallOrder) {
    order.value = now
    // Whatever has been sent or asked back since it was chosen isn't sent with the rest.
    choice.chosen.value = choice.chosen.value.filter(row => lines.value.some(line => sameId(line.id, row.id) && askedBack(line) === askedBack(row)))
  }
  const read = latest((id: MallOrder['id']) => $API.eCommerce.getOrderById.http({ id }))
  async function renew() {
    const now = await read(order.value!.id)
    if (now)
      show(now)
  }
  onShow(() => order.value && renew())

  return {
    ...choice,
    order,
    lines,
    /** Why nothing can be sent any more. */
    over: computed(() => isOver.value ? soldState(order.value) : undefined),
    renew,
    areSent: (rows: OrderLine[]) => rows.every(row => isSent(order.value!, row)),
    /** They have just left; whoever has asked before that doesn't know it yet. */
    leave(orderGoodsIds: string) {
      read.drop()
      show({ ...order.value!, appRegionDispatchBillList: [...order.value!.appRegionDispatchBillList ?? [], { orderGoodsIds }] })
    },
  }
}
