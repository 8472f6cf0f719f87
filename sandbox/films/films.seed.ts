/**
 * Supplies the films and cinemas from which shows, seat plans and prices are computed. Compact
 * rows are mapped to FilmSeed and CinemaSeed objects, whose ids come from the row's position: the
 * first film gets 8001, the first cinema 8101. Cinemas refer to films by these ids, so moving a
 * film row means adjusting filmIds as well.
 */
export interface FilmSeed {
  id: number
  name: string
  pic: string
  /** Versions, separated by blanks. */
  versionTypes: string
  grade: string
  director: string
  cast: string
  /** The length in minutes. */
  duration: number
  /** Genres, separated by commas. */
  filmTypes: string
  language: string
  publishDate: string
  /** The number of users who want to see it. */
  like: number
}

export interface CinemaSeed {
  id: number
  name: string
  cover: string
  address: string
  /**
   * Must match the area sent by the app exactly, or the cinema drops out of the filtered list.
   */
  district: string
  lon: number
  lat: number
  /**
   * Names matter: seatPlanOf picks the room size and the couple rows by words such as 巨幕, 儿童 and
   * 情侣. The position matters, too, as it shifts the starting times and is part of each show's id.
   */
  halls: string[]
  /** The films it plays, the most popular first. */
  filmIds: number[]
}

type FilmRow = [name: string, versionTypes: string, grade: string, director: string, cast: string, duration: number, filmTypes: string, publishDate: string, like: number]

/**
 * The first version in a row is the one that showsOn plays and prices, so it must be a key of
 * PRICES. "2D 杜比" is shown as 2D for 4250 cents.
 */
const FILM_ROWS: FilmRow[] = [
  ['星海拾荒人', 'IMAX 3D', '9.2', '沈知野', '陆屿舟 / 温以南 / 高朗 / 白小荷', 138, '科幻,冒险', '2026-12-12', 382_450],
  ['外婆的面馆', '2D', '9.4', '宋青梅', '方秀英 / 江予安 / 罗大宝', 104, '家庭,喜剧', '2026-12-05', 215_302],
  ['猫咪侦探社', '3D 2D', '8.9', '胡一米', '配音：林夏 / 贺年 / 糖糖', 92, '动画,喜剧,悬疑', '2026-12-18', 176_880],
  ['最后一班渡轮', '2D', '8.7', '顾明川', '程澈 / 苏晚 / 老魏', 116, '爱情,剧情', '2026-11-28', 98_716],
  ['雪落无人村', '2D 杜比', '8.5', '韩错', '钟离 / 许渡 / 阿茶', 121, '悬疑,犯罪', '2026-12-11', 143_029],
  ['逆风骑士', 'IMAX', '9.0', '马跃', '石磊 / 金朵 / 扎西多吉', 109, '运动,励志', '2026-12-04', 87_631],
  ['深海回声', 'IMAX 3D', '8.3', '严潜', '周牧 / 林子衿 / 程北', 127, '灾难,科幻', '2026-12-19', 265_114],
  ['月亮邮差', '3D', '9.1', '白昼', '配音：安安 / 老船长', 88, '动画,奇幻,家庭', '2026-12-20', 154_207],
  ['灶王爷上天', '2D', '8.1', '吴满仓', '牛大力 / 花小椒 / 钱多多', 99, '喜剧,奇幻', '2026-12-21', 61_540],
  ['第七盏灯', '2D', '7.9', '夜行', '秦默 / 叶知秋', 103, '惊悚,悬疑', '2026-11-21', 44_093],
]

export const FILMS = FILM_ROWS.map(([name, versionTypes, grade, director, cast, duration, filmTypes, publishDate, like], index): FilmSeed => ({
  id: 8001 + index,
  name,
  pic: `/media/films/${8001 + index}.webp`,
  versionTypes,
  grade,
  director,
  cast,
  duration,
  filmTypes,
  language: '国语',
  publishDate,
  like,
}))

type CinemaRow = [name: string, address: string, district: string, at: [lon: number, lat: number], halls: string[], filmIds: number[]]

/**
 * Coordinates are written longitude first. Append new cinemas at the end, because seedTickets
 * picks cinemas by position and existing ids would shift otherwise.
 */
const CINEMA_ROWS: CinemaRow[] = [
  ['星幕影城 文化路店', '西湖区文化路 200 号三楼', '西湖区', [120.1335, 30.2729], ['1 号巨幕厅', '2 号激光厅', '3 号厅', '5 号情侣厅'], [8001, 8002, 8003, 8005, 8006, 8007, 8008]],
  ['胶片时光影院 翠苑店', '西湖区文三路 477 号', '西湖区', [120.1189, 30.2805], ['1 号厅', '2 号厅', '3 号厅'], [8002, 8004, 8003, 8009, 8010]],
  ['大眼睛巨幕影城', '拱墅区莫干山路 1188 号四楼', '拱墅区', [120.1226, 30.3158], ['巨幕厅', '2 号激光厅', '4 号杜比厅'], [8001, 8007, 8006, 8008, 8003]],
  ['湖畔露天影院', '上城区湖滨路 18 号', '上城区', [120.1598, 30.2541], ['草坪场', '露台场'], [8004, 8002, 8008]],
  ['小团圆影城 滨江店', '滨江区江南大道 228 号五楼', '滨江区', [120.2107, 30.2093], ['1 号激光厅', '2 号厅', '6 号儿童厅'], [8003, 8008, 8002, 8009, 8001, 8005]],
  ['末班车影院 城西店', '余杭区文一西路 998 号', '余杭区', [120.0157, 30.2862], ['1 号厅', '2 号厅'], [8010, 8005, 8004, 8001]],
]

export const CINEMAS = CINEMA_ROWS.map(([name, address, district, [lon, lat], halls, filmIds], index): CinemaSeed => ({
  id: 8101 + index,
  name,
  cover: `/media/cinemas/${8101 + index}.webp`,
  address,
  district,
  lon,
  lat,
  halls,
  filmIds,
}))
