import { COMMUNITIES } from './communities.seed'

interface ActivitySeed {
  communityId: number
  /** 1 matchmaking, 2 leisure. */
  activityType: 1 | 2
  title: string
  lable: string
  /** The start and end in days from now. */
  from: number
  to: number
  address: string
  /** The price in cents. */
  price: number
  about: string[]
  /** The ids of users who have signed up. */
  guests: number[]
  /** How many of them, from the first one on, have checked in. */
  checkedIn?: number
}

const ROWS: ActivitySeed[] = [
  { communityId: 7801, activityType: 1, title: '周末咖啡局：八男八女', lable: '单身,咖啡', from: 3, to: 3.2, address: '文化路 22 号街角咖啡二楼', price: 3900, about: ['每桌四个人，二十分钟换一次座位。', '店主会烤一炉司康，不喝咖啡的人有热可可。'], guests: [1010, 1012, 1013, 1001, 1014] },
  { communityId: 7801, activityType: 2, title: '河边夜跑五公里', lable: '运动,夜跑', from: -0.1, to: 0.2, address: '拱宸桥东桥头集合', price: 0, about: ['配速六分半，跑不动的人可以骑车陪跑。'], guests: [1001, 1010, 1011, 1013], checkedIn: 1 },
  { communityId: 7802, activityType: 1, title: '桂花树下的相亲角', lable: '单身,户外', from: 5, to: 5.2, address: '小区中心花园桂花树下', price: 1900, about: ['自己来，不带父母。', '下雨就改到活动室。'], guests: [1010, 1012] },
  { communityId: 7802, activityType: 2, title: '旧书交换市集', lable: '读书,市集', from: -0.2, to: 0.4, address: '三号楼架空层', price: 500, about: ['带三本，换三本，剩下的捐给楼下的书架。'], guests: [1010, 1011, 1012, 1013, 1014], checkedIn: 2 },
  { communityId: 7802, activityType: 2, title: '邻居的露天电影', lable: '电影', from: -14, to: -13.9, address: '中心花园草坪', price: 0, about: ['自带椅子，爆米花管够。'], guests: [1010, 1013, 1014], checkedIn: 3 },
]

export const ACTIVITIES = ROWS.map((row, index) => ({ ...row, id: 7861 + index, img: COMMUNITIES.find(({ id }) => id === row.communityId)!.cover }))

interface AgentSeed { communityId: number, content: string, /** The ids of users who have asked for a call; the first `called` ones have had it. */ guests: number[], called?: number }

const SERVICES: AgentSeed[] = [
  { communityId: 7801, content: '代取快递，送到门口，大件加两元', guests: [1010, 1012], called: 1 },
  { communityId: 7802, content: '出门几天，帮您喂猫、浇花、开窗通风', guests: [1010, 1013, 1014], called: 1 },
  { communityId: 7802, content: '陪老人去社区医院量血压、取药', guests: [] },
]

export const AGENTS = SERVICES.map((row, index) => ({ ...row, id: 7881 + index, loopImg: COMMUNITIES.find(({ id }) => id === row.communityId)!.cover }))
