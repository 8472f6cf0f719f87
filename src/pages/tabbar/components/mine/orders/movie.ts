/*
 * Describes film tickets to the order list, which has a single tab for them. `read` maps a ticket
 * to a card with one line for the film and a button that shows the cinema. State 10 alone can be
 * paid or cancelled, and only it has a time limit.
 */
import type { OrderKind } from '@/features/orders/order-list/kind'
import type { FilmOrder } from '@/records/films'
import { priceTag } from '@/app/money'
import { timeText } from '@/app/time'
import { cancelOrder, showCinema, surePay, ticketCount } from '@/features/films/filmOrder'
import { openOrder } from '@/features/orders/order-list/goodsOrders'
import { payUntil } from '@/kit/useCountdown'

const STATES: Record<number, { state: string, amountName: string, actions: (typeof cancelOrder)[] }> = {
  10: { state: '待付款', amountName: '应付现金', actions: [cancelOrder, surePay] },
  11: { state: '出票中', amountName: '实付现金', actions: [] },
  12: { state: '出票失败', amountName: '实付现金', actions: [] },
  13: { state: '已取消', amountName: '应付现金', actions: [] },
  20: { state: '未放映', amountName: '实付现金', actions: [] },
  21: { state: '已放映', amountName: '实付现金', actions: [] },
}

export const movie: OrderKind<FilmOrder> = {
  tabs: [{ name: '电影票', load: page => $API.movie.filmOrderPage.http(page) }],
  // Empty parts of `spec`, such as a missing hall, are dropped. The note ends with a comma because
  // the amount follows it: 共2张，应付现金：¥80.
  read: order => ({
    heading: order.cinemaName,
    reach: { icon: 'location-o', run: () => showCinema(order) },
    lines: [{
      id: order.id,
      img: order.filmPic,
      isPoster: true,
      name: order.filmName,
      tag: $arrEmptyFilter([order.planType, order.language]).join(' '),
      spec: [timeText(order.showTime), order.hallName ?? '', order.seat].filter(Boolean),
    }],
    note: `共${ticketCount(order)}张，`,
    amount: priceTag(order.payPrice),
    ...STATES[Number(order.orderState)] ?? { actions: [] },
  }),
  open: order => openOrder(order, '/pages/mine/order/movie/detail'),
  // Without a result there is no countdown, as in any state but 10.
  payUntil: order => Number(order.orderState) === 10 ? payUntil(order.createTime) : undefined,
  cancel: cancelOrder,
}
