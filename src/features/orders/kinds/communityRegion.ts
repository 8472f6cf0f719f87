/*
 * Turns a city's community orders into a list kind: the tabs load the pages, and read makes each
 * order a card with a call button and, while supply is due, an action to confirm it.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { RegionalOrder } from '@/records/community'
import { priceTag } from '@/app/money'
import { goodsLine } from '@/features/orders/lineTexts'
import { stateTabs } from '@/kit/lists/stateTabs'
import { createScreenCheck } from '@/shell/stack'
import { showSuccess } from './actions'

const supplyOrder: OrderAction<RegionalOrder> = {
  name: '已配货',
  // The screen check is made before the request, so it belongs to the screen where the action
  // began; if the user has left by the time the server answers, no success message appears.
  async change({ id }) {
    const isStillHere = createScreenCheck()
    await $API.community.manage.mateOrder.http({ id })
    if (isStillHere())
      void showSuccess()
  },
}

/** The orders of a city, for the regional company that supplies its stores. */
export function communityRegion(cityId: Numeric): OrderKind<RegionalOrder> {
  return {
    isDesk: true,
    tabs: stateTabs(
      [['全部', ''], ['待配货', '10'], ['配货中', '20'], ['待自提', '31'], ['已核销', '50']],
      (page, orderStatus) => $API.community.manage.orderList.http({ ...page, orderStatus, cityId }),
    ),
    read({ buyerName, shopTep, orderNoText, orderStatus, mateTime, shopPredictPrice, communityShopOrderGoods = [] }) {
      // Status 30 with an empty mateTime counts as awaiting supply, whether the code arrives as 30
      // or '30'. Once mateTime is set, the income and the button both disappear.
      const needsSupply = Number(orderStatus) === 30 && !mateTime
      return {
        heading: buyerName,
        headingAction: { icon: 'phone-o', name: '联系他', isApart: true, run: () => $phone(shopTep) },
        state: orderNoText,
        lines: communityShopOrderGoods.map(line => ({ ...goodsLine(line), isWhole: true, price: undefined, count: priceTag(line.goodsNum, 'X') })),
        ...needsSupply && { incomeName: '预估收益：', income: priceTag(shopPredictPrice) },
        actions: needsSupply ? [supplyOrder] : [],
      }
    },
  }
}
