/*
 * Lists the articles and videos that belong to the first entry of `PEOPLE`. Together they cover
 * drafts, public works and works with limited visibility. Each row spreads small shared parts and
 * then adds its own fields. When the works are seeded, the explicit `privacyType` and `status`
 * replace the defaults of a public work.
 */
import type { ArticleSeed, VideoSeed } from './works.seed'
import { PEOPLE } from '../people/people.seed'

// Works of the first user, with drafts and private ones.

interface Visibility { privacyType: number, status: number }

const byFirstUser = { userId: PEOPLE[0].id }
/**
 * The cover is the picture of the goods that the article recommends, so one id sets both.
 */
const coverOf = (goodsId: number) => ({ posterImg: `/media/goods/${goodsId}.webp`, goodsIds: [goodsId], city: '杭州市' })
const published = { privacyType: 0, status: 1 }
/**
 * A draft has the privacy of a public work; `status` 0 alone hides it from other users.
 */
const draft = { privacyType: 0, status: 0 }

/**
 * `days` is the age of the work, and `collectCount` also determines the seeded views, likes and
 * forwards: 10_240 gives 143_360 views and 20_480 likes.
 */
export const OWN_ARTICLES: (ArticleSeed & Visibility)[] = [
  { id: 7151, ...byFirstUser, ...coverOf(6304), ...draft, title: '在家喝茶的第一年', describeText: '写到一半。', categoryId: 7003, text: ['水要滚，杯要烫，人要坐下来。'], collectCount: 0, days: 0 },
  { id: 7152, ...byFirstUser, ...coverOf(6305), privacyType: 1, status: 1, title: '妈妈寄来的箱子里，永远有一样我没要的东西', describeText: '今年是月饼。', categoryId: 7003, text: ['打开的时候，纸箱上还有她写的字：趁新鲜。'], collectCount: 36, days: 4 },
  { id: 7153, ...byFirstUser, ...coverOf(6307), ...published, title: '每个星期一，给自己买一束花', describeText: '坚持了五十二周。', categoryId: 7003, text: ['第一周是洋甘菊，最后一周还是洋甘菊。'], collectCount: 10_240, days: 9 },
  { id: 7154, ...byFirstUser, ...coverOf(6302), privacyType: 2, status: 1, title: '睡不着的晚上记下的事', describeText: '只给自己看。', categoryId: 7003, text: ['两点一刻，楼下的猫也没有睡。'], collectCount: 0, days: 30 },
]

/**
 * The id names the media files and not the work, so these videos reuse existing files: work 7251
 * plays `7210.mp4`.
 */
const videoFiles = (id: number) => ({ video: `/media/videos/${id}.mp4`, coverImg: `/media/videos/${id}.webp`, area: '杭州市' })

export const OWN_VIDEOS: (VideoSeed & Visibility)[] = [
  { id: 7251, ...byFirstUser, ...videoFiles(7210), ...draft, title: '这周的花', describeText: '', goodsIds: [6307], collectCount: 0, days: 0 },
  { id: 7252, ...byFirstUser, ...videoFiles(7202), ...published, title: '一杯茶的时间', describeText: '三分钟，什么也不做。', goodsIds: [6001], collectCount: 862, days: 3 },
  { id: 7253, ...byFirstUser, ...videoFiles(7209), ...published, title: '中秋前一天', describeText: '全家一起包。', goodsIds: [6305], collectCount: 12_345, days: 20 },
  { id: 7254, ...byFirstUser, ...videoFiles(7204), privacyType: 1, status: 1, title: '减肥第一天', describeText: '明天再说。', goodsIds: [6234], collectCount: 75, days: 41 },
]
