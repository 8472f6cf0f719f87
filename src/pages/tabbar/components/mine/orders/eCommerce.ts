import type { MallOrder } from '@/app/api/types/orders'
import type { OrderKind } from '@/components/order-list/kind'
import type { OrderAction } from '@/composables/useOrderActions'
import { priceTag } from '@/app/money'
import { applyRefund, cancelOrder, delOrder, lookLogistics, putIntoCart, surePay, sureReceipt, updateAddress } from '@/composables/mallOrder'
import { payUntil } from '@/composables/useCountdown'

interface State { amountName: string, actions: OrderAction<MallOrder>[] }

const state = (amountName: string, ...actions: OrderAction<MallOrder>[]): State => ({ amountName, actions })

const againBuy: OrderAction<MallOrder> = { name: '再次购买', open: order => putIntoCart(order, order.shopMallOrderGoodsList) }

const REFUNDS: Record<number, State> = {
  90: state('待还现金'),
  91: state('待还现金'),
  92: state('拒还现金'),
  93: state('返还现金'),
}

const STATES: Record<number, State> = {
  ...REFUNDS,
  10: state('应付现金', cancelOrder, surePay),
  20: state('实付现金', applyRefund, updateAddress),
  21: state('实付现金', lookLogistics, sureReceipt),
  30: state('实付现金', lookLogistics, sureReceipt),
  50: state('实付现金', delOrder, againBuy),
  40: state('应付现金', delOrder, againBuy),
  41: state('实付现金', delOrder),
  100: state('返还现金'),
}

/** What was paid in coupons can't be changed, asked back or bought again from here. */
const WELFARE_STATES: Record<number, State> = {
  ...STATES,
  20: state('实付现金'),
  50: state('实付现金', delOrder),
  40: state('应付现金', delOrder),
}

const isWelfare = ({ goodsSource }: MallOrder) => Number(goodsSource) === 3

function tab(name: string, orderStatus: string, api: 'getorderBuyList' | 'refundOrderList' = 'getorderBuyList') {
  return { name, load: (page: { page: number, pageSize: number }) => $API.eCommerce[api].http({ ...page, orderStatus }) }
}

export const eCommerce: OrderKind<MallOrder> = {
  tabs: [
    tab('全部订单', ''),
    tab('待付款', '10'),
    tab('待发货', '20'),
    tab('待收货', '21,30'),
    tab('退换/售后', '90,91,92,93', 'refundOrderList'),
    tab('已完成', '50'),
    tab('已取消', '40'),
    tab('已关闭', '41'),
  ],

  read(order) {
    const welfare = isWelfare(order)
    const status = Number(order.orderStatus)
    const { amountName, actions } = (welfare ? WELFARE_STATES : STATES)[status] ?? state('')
    return {
      heading: order.shopName,
      state: order.orderNoText,
      lines: order.shopMallOrderGoodsList.map(line => ({
        id: line.id,
        img: line.goodsImg,
        name: line.goodsName,
        spec: line.goodsSpecItem,
        price: welfare ? priceTag(line.giftPrice, '福利卷') : priceTag(line.goodsPrice),
        count: `x${line.goodsNum}`,
      })),
      note: welfare ? `福利卷：${order.giftPrice || 0}，运费：${priceTag(order.fastTotalPrice)}，` : undefined,
      amountName,
      amount: priceTag(order.totalRealPrice),
      actions,
    }
  },

  open(order) {
    if (isWelfare(order))
      return
    const isRefund = Number(order.orderStatus) in REFUNDS
    $navigateToPage($urlEncode({ id: order.id }, isRefund ? '/pages/mine/order/shop/Refund/lists' : '/pages/mine/order/shop/detail'))
  },

  payUntil: order => Number(order.orderStatus) === 10 ? payUntil(order.createTime) : undefined,
  cancel: cancelOrder,
}
