import type { OrderAction } from '@/features/orders/useOrderActions'
import type { FilmOrder } from '@/records/films'
import { commaList } from '@/app/api/readers'

// What a buyer can do with film tickets that aren't paid yet, in the list and on the order's own screen.

export const cancelOrder: OrderAction<FilmOrder> = {
  name: '取消订单',
  change: ({ id: orderid }) => $API.movie.filmOrderCancel.http({ orderid }),
  done: '订单已取消',
}

export const surePay: OrderAction<FilmOrder> = {
  name: '确认支付',
  pay: ({ id: orderid, payPrice }) => ({ price: payPrice, orderApi: 'movie.filmPay', payWayKeyName: 'payWay', payParamsKeyName: 'payInfo', orderParams: { orderid } }),
}

export const ticketCount = ({ seat }: FilmOrder) => commaList(seat).length

export const showCinema = ({ cinemaLatitude, cinemaLongitude, cinemaAddress }: FilmOrder) => $openNavigationApp(cinemaLatitude!, cinemaLongitude!, cinemaAddress)
