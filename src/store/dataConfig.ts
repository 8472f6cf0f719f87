function skin(name: string, colour: 'blue' | 'red', bgColor: string) {
  return {
    name,
    tabbarLocal: { topImg: `/static/tabbar/local/top-bg-${colour}.png`, bgImg: `/static/tabbar/local/bg-${colour}.png`, bgColor },
    tabbarHigo: { topImg1: `/static/tabbar/higo/top-bg1-${colour}.png`, topImg2: `/static/tabbar/higo/top-bg2-${colour}.png` },
    tabbarHiplay: { topImg: `/static/tabbar/hiplay/top-bg-${colour}.png` },
    tabbarMine: { vipBgImg: `/static/tabbar/mine/index/vip-bj-${colour}.png` },
  }
}

function vip(vipCode: string, name: string) {
  return { vipCode, name, icon: `/static/vipIcon/${vipCode}.png`, frame: `/static/mine/vip/photo/${vipCode}.png` }
}

const CROWD = '/static/community/client/crowd'

function crowd(sex: 1 | 2, name: string, color: string, lightColor: string) {
  return {
    name,
    color,
    lightColor,
    phoneIcon: `${CROWD}/sex${sex}-phone.png`,
    wxIcon: `${CROWD}/sex${sex}-wx.png`,
    arrowLeftIcon: `${CROWD}/sex${sex}-arrow-left.png`,
    arrowRightIcon: `${CROWD}/sex${sex}-arrow-right.png`,
  }
}

/** Constant tables. */
export const dataConfig = {
  /** Don't change the names: the app finds the user's stored skin by its name. */
  getSkinConfig: [skin('科技蓝', 'blue', '#0A3DDD'), skin('中国红', 'red', '#D2150E')],
  /** For a shop without a logo. */
  getStoreDefaultIcon: '/static/commonIcon/store-icon.png',
  /** Membership badges and avatar frames, by membership code. */
  getVipConfig: {
    vip1: vip('vip1', '注册会员'),
    vip2: vip('vip2', '福利会员'),
    vip3: vip('vip3', '发展会员'),
    vip4: vip('vip4', '联营会员'),
  } as Record<string, ReturnType<typeof vip> | undefined>,
  /** By activity type, from 1. */
  getCommunityActivityType: ['', '红娘鹊桥', '娱乐圈圈'],
  getCommunityActivityTypeCrowd: ['', '单身档案', '活动人群'],
  /** By activity state; `bg` and `color` are style classes of the badge. */
  getCommunityActivityState: [
    { name: '未开始', bg: 'bgE22018', color: 'colorE22018' },
    { name: '进行中', bg: 'bg01C756', color: 'color01C756' },
    { name: '已结束', bg: 'bg999', color: 'color999' },
  ],
  /** By sex: 1 male, 2 female. Entry 0 contains the icons for choosing one. */
  getCommunityCrowdType: {
    0: {
      sex1Icon: `${CROWD}/sex1.png`,
      sex1ActiveIcon: `${CROWD}/sex1-active.png`,
      sex2Icon: `${CROWD}/sex2.png`,
      sex2ActiveIcon: `${CROWD}/sex2-active.png`,
    },
    1: crowd(1, '男', '#358DF4', '#C2DAFF'),
    2: crowd(2, '女', '#F43D35', '#FFCBCB'),
  },
}
