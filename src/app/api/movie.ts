import { get, post } from './endpoint'

/** Film tickets. */
export const movie = {
  nearbyCinema: get('/app/film/nearbyCinema', '附近影院')(),
  hotFilmList: get('/app/film/hotList', '热门电影')(),
  cinemaMessage: get('/app/film/cinemaInfo', '影院信息')(),
  cinemaSeat: get('/app/film/showSeat', '电影座位')(),
  filmCinemaList: get('/app/film/filmCinemaList')(),
  getcinemaSchedule: get('/app/film/cinemaSchedule', '根据某个电影查看排期')(),
  cinemaId: post('/app/film/payinfo?cinemaId', '支付详情')(),
  createfilmOrder: post('/app/film/createfilmOrder', '下单')(),
  filmOrderPage: get('/app/film/filmOrderPage', '电影订单列表')(),
  filmOrderCancel: post('/app/film/filmOrderCancel', '电影取消订单')(),
  filmOrderInfo: get('/app/film/filmOrderInfo', '电影订单详情')(),
  filmPay: post('/app/film/filmPay', '支付')(),
}
