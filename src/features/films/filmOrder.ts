/*
 * Describes cinema ticket orders to the shared order screens. Each numeric order state maps to its
 * wording and the buttons that it offers, and `read` looks up that table to turn an order into a
 * list card. Only an unpaid order can be paid or cancelled, so the actions and the payment
 * deadline all hang on state 10.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderState } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { FilmOrder } from '@/records/films'
import { commaList } from '@/app/api/readers'
import { priceTag } from '@/app/money'
import { formatTime } from '@/app/time'
import { paymentDeadline } from '@/features/checkout/paymentDeadline'
import { openOrder } from '@/features/orders/kinds/goodsOrders'

const cancelOrder: OrderAction<FilmOrder> = {
  name: '取消订单',
  // The request calls the order `orderid`, in lower case, while the record calls it `id`.
  change: ({ id: orderid }) => $API.movie.filmOrderCancel.http({ orderid }),
  done: '订单已取消',
}
const surePay: OrderAction<FilmOrder> = {
  name: '确认支付',
  // Sends nothing itself. It only names the API, the keys and the amount for the payment.
  pay: ({ id: orderid, payPrice }) => ({ price: payPrice, orderApi: 'movie.filmPay', payWayKeyName: 'payWay', payParamsKeyName: 'payInfo', orderParams: { orderid } }),
}

interface FilmState extends OrderState<FilmOrder> { listWord?: string }
/**
 * States without `list` and `detail` offer no buttons. The spread in state 10 renames the pay
 * button on the detail screen alone.
 */
export const filmStates: Record<number, FilmState> = {
  10: { word: '待支付', listWord: '待付款', amountName: '应付现金', list: [cancelOrder, surePay], detail: [cancelOrder, { ...surePay, name: '去支付' }] },
  11: { word: '出票中', amountName: '实付现金' },
  12: { word: '出票失败', amountName: '实付现金' },
  13: { word: '已取消', amountName: '应付现金' },
  20: { word: '未放映', amountName: '实付现金' },
  21: { word: '已放映', amountName: '实付现金' },
}

export const ticketCount = ({ seat }: FilmOrder) => commaList(seat).length

export const showCinema = ({ cinemaLatitude, cinemaLongitude, cinemaAddress }: FilmOrder) => $openNavigationApp(cinemaLatitude, cinemaLongitude, cinemaAddress)

export const filmOrders: OrderKind<FilmOrder> = {
  tabs: [{ name: '电影票', load: page => $API.movie.filmOrderPage.http(page) }],
  read(order) {
    // An unknown state yields an empty object, so the card has no wording and no buttons instead
    // of failing. State 11 has no `listWord` and shows 出票中.
    const { word, listWord = word, amountName, list = [] } = filmStates[Number(order.orderState)] ?? {}
    return {
      logo: $store.dataConfig.getStoreDefaultIcon,
      heading: order.cinemaName,
      headingAction: { icon: 'location-o', run: () => showCinema(order) },
      state: listWord,
      lines: [{
        id: order.id,
        img: order.filmPic,
        isPoster: true,
        name: order.filmName,
        tag: $arrEmptyFilter([order.planType, order.language]).join(' '),
        spec: [formatTime(order.showTime), order.hallName ?? '', order.seat].filter(Boolean),
      }],
      note: `共${ticketCount(order)}张，`,
      amountName,
      amount: priceTag(order.payPrice),
      actions: list,
    }
  },
  open: order => openOrder(order, '/pages/mine/order/movie/detail'),
  paymentDeadline: order => Number(order.orderState) === 10 ? paymentDeadline(order.createTime) : undefined,
  cancel: cancelOrder,
}
