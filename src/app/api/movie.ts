import type { CreatedOrder, PaymentInfo } from '@/records/checkout'
import type { Numeric, Page, Paging } from '@/records/common'
import type { Cinema, Film, FilmCinemas, FilmOrder, FilmOrderDetail, NearMe, Seat, ShowDay, TicketOrder, TicketPrice, TicketQuestion } from '@/records/films'
import { get, post, quote } from './endpoint'

/** Film tickets. */
export const movie = {
  nearbyCinema: get('/app/film/nearbyCinema', '附近影院')<Paging & NearMe, Page<Cinema>>(),
  /** Returns all films at once and ignores the page number. */
  hotFilmList: get('/app/film/hotList', '热门电影')<Paging & NearMe, Film[]>(),
  cinemaMessage: get('/app/film/cinemaInfo', '影院信息')<{ cinemaId: Numeric }, { info: Cinema, films: Film[] }>(),
  cinemaSeat: get('/app/film/showSeat', '电影座位')<{ showId: Numeric }, { seats: Seat[] }>(),
  /** `city` is the province, `area` the district. */
  filmCinemaList: get('/app/film/filmCinemaList')<Paging & { filmid: Numeric, city?: string, area?: string, longitude?: Numeric, latitude?: Numeric }, FilmCinemas>(),
  getcinemaSchedule: get('/app/film/cinemaSchedule', '根据某个电影查看排期')<{ cinemaId: Numeric, filmId: Numeric }, ShowDay[]>(),
  cinemaId: quote('/app/film/payinfo?cinemaId', '支付详情')<TicketQuestion, TicketPrice>(),
  createfilmOrder: post('/app/film/createfilmOrder', '下单')<TicketOrder, CreatedOrder>(),
  filmOrderPage: get('/app/film/filmOrderPage', '电影订单列表')<Paging, Page<FilmOrder>>(),
  filmOrderCancel: post('/app/film/filmOrderCancel', '电影取消订单')<{ orderid: Numeric }>(),
  filmOrderInfo: get('/app/film/filmOrderInfo', '电影订单详情')<{ orderid: Numeric }, FilmOrderDetail>(),
  filmPay: post('/app/film/filmPay', '支付')<{ orderid: Numeric, payWay: Numeric }, PaymentInfo>(),
}
