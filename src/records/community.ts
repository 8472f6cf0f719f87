import type { Deduction, OrderTotals, UsedMoney } from './checkout'
import type { BlocksText, ContentText, Joined, MediaText } from './common'
import type { OrderLine } from './orders'
import type { CategoryForm, GoodsCategory } from './seller'
import type { Numeric } from './user'

export interface Place { latitude?: Numeric, longitude?: Numeric }

export interface Community extends Place {
  id: Numeric
  communityName: string
  /** The address. */
  fullName: string
  cityId?: Numeric
  /** 1 joined. */
  isAddCommunity?: Numeric
  /** The people who serve it. */
  communityRoleVos?: { id: Numeric, img?: string, userName?: string }[]
}

/** A community as its service provider sees it. */
export interface OperatedCommunity extends Community { userRole?: Numeric, money?: Numeric, communityNum?: Numeric }

export interface CommunityShop {
  id: Numeric
  name: string
  logo?: string
  info?: string
  pickupAddress?: string
  runTime?: string
  lat?: Numeric
  lon?: Numeric
}

/** `id` is empty for a new shop. */
export interface CommunityShopForm extends CommunityShop { communityInfoId: Numeric }

/** Two levels. */
export type CommunityCategory = GoodsCategory
export interface CommunityCategoryForm extends CategoryForm { cityId: Numeric }

export interface CommunityGoods {
  id: Numeric
  name: string
  img: string
  price: Numeric
  linePrice?: Numeric
  /** What deductions cover. */
  dePrice?: Numeric
  saleNum?: Numeric
  stockNumber: Numeric
  number?: Numeric
}

export interface CommunityGoodsDetail extends CommunityGoods {
  code?: string
  maxDePrice?: Numeric
  /** By membership level, from the lowest. */
  goodsVipDeVoList?: { price: Numeric, vipPrice: Numeric }[]
  loopImg?: MediaText
  goodsInfo?: BlocksText
  communityShop?: CommunityShop
  shopMobile?: string
}

/** `id` tells the line, `communityGoodsId` the goods. */
export interface BagLine {
  id: Numeric
  communityGoodsId: Numeric
  goodsName: string
  img: string
  price: Numeric
  linePrice?: Numeric
  dePrice?: Numeric
  number: Numeric
  stockNumber: Numeric
}

export interface BagOrder { bagsId: Numeric[], buyerMobile: string, dePrices: Deduction[] }

/** `price` is the cash still due. */
export interface CommunityOrderCreated { orderNo: string, price: Numeric }

export interface CommunityOrderPrice extends OrderTotals {
  communityShop?: CommunityShop
  shopMobile?: string
  communityBagsVoList?: { img: string, goodsName: string, goodsSpecItem?: string, price: Numeric, number: Numeric }[]
  freight?: Numeric
  totalDePrice?: Numeric
}

/** A group-buy chain. */
export interface ChainCard {
  id: Numeric
  img: MediaText
  name: string
  /** 1 not started, 2 running, 3 ended, 4 offline. */
  status: Numeric
  startTime: string
  endTime: string
}

export interface Chain extends ChainCard {
  info?: string
  communitySolitaireGoodsVoList: {
    id: Numeric
    img: string
    name: string
    price: Numeric
    /** Ordered so far. */
    count?: Numeric
    stockNumber: Numeric
    userImgList?: string[]
  }[]
  communitySolitaireUserVoList?: {
    icon?: string
    userName: string
    vipCode?: string
    payPrice: Numeric
    goodsName?: string[]
    createTime: string
  }[]
}

export interface ChainOrder {
  solitaireGoodsFormList: { solitaireGoodsId: Numeric, number: Numeric }[]
  shopId: Numeric
  dePrices: Deduction[]
}

export interface ActivityCard {
  id: Numeric
  title: string
  loopImg: MediaText
  /** 1 matchmaking, 2 entertainment circle. */
  activityType: Numeric
  /** 0 not started, 1 running, 2 ended, 3 offline. */
  activityStatus?: Numeric
  lable?: Joined
  /** How many have signed up. */
  enrollment?: Numeric
  communityInfo?: { communityName: string, fullName?: string }
  startTime: string
}

export interface Activity extends ActivityCard {
  content?: ContentText
  endTime: string
  address: string
  price: Numeric
  /** The people who serve the community. */
  communityRoleVoList?: { img?: string, userName?: string }[]
}

/** `type` is the activity's. */
export interface ActivityOrder { activityId: Numeric, type: Numeric, dePrices: Deduction[] }
export interface ContactOrder { communitySingleId: Numeric, dePrices: Deduction[] }

export interface ActivityPrice extends UsedMoney {
  orderPrice: Numeric
  deToPrice: Numeric
  /** The cash still due. */
  practicalPrice: Numeric
}

/** The order's number. */
export interface ActivityPayment { orderId: Numeric, payType: Numeric }

export interface SignedUp { img?: string, userName: string, vipCode?: string, createTime: string }

export interface SignUpDays { redNum?: Numeric, playNum?: Numeric, activityDayList?: Numeric[] }

export interface SignUpRow extends Omit<ActivityCard, 'loopImg' | 'enrollment'> {
  address: string
  /** Whole days. */
  distanceStartDay?: Numeric
  /** Set once the person has been checked in. */
  cancelTime?: string
  /** What was paid. */
  price?: Numeric
  orderId: Numeric
}

export interface SignUp {
  title: string
  activityStatus: Numeric
  lable?: Joined
  startTime: string
  endTime: string
  address: string
  communityRoleVoList?: { img?: string, userName?: string }[]
  communityInfo?: { communityName: string }
  cancelTime?: string
  /** The picture of the check-in code. */
  qrCodeUrl?: string
}

export interface SignUpOrder { id: Numeric, orderPrice: Numeric, totalRealPrice: Numeric, deUsePrice?: Numeric, deAccPrice?: Numeric }

/** Somebody to get to know. */
export interface Profile {
  id: Numeric
  name: string
  /** Picture addresses. */
  img?: Joined
  sex: Numeric
  age?: Numeric
  constellation?: string
  area?: string
  info?: string
  vipName?: string
  vipValue?: Numeric
  phone?: string
  wx?: string
}

/** The same, with the pictures one by one. */
export type Person = Omit<Profile, 'img'> & { img: string[] }

/** 1 here it is, 2 to be paid for, 3 the membership's views are used up: `vipValue` has them by level. */
export interface Contact { payType: Numeric, wechat?: string, tep?: string, vipValue?: Record<string, Numeric> }

export interface AgentCard {
  id: Numeric
  /** One picture. */
  loopImg: string
  content: string
  img?: string
  userName?: string
  vipName?: string
  /** 1 asked already, 2 not. */
  isConsult?: Numeric
}

/** 1 regional style, 2 notice. */
export interface Notice { id: Numeric, type: Numeric, title?: string, img?: string, createTime?: string, content?: ContentText, status?: Numeric }

/** Somebody who signed up or asked. */
export interface Resident { id: Numeric, img?: string, userName: string, vipName?: string, tep?: string, createTime: string }

/** Whom a service provider's desk serves. */
export interface Desk { shopId: Numeric, communityInfoId: Numeric }
/** One question for all its lists: the tab's state goes under each of the three names. */
export type DeskState = Record<'orderStatus' | 'activityStatus' | 'status', Numeric>

/** An activity with what it brought. */
export interface OperatedActivity extends Activity {
  buckleProfit?: Numeric
  payNum?: Numeric
  payPrice?: Numeric
  activityPrice?: Numeric
  img?: string
  userName?: string
  createTime?: string
}

export interface ActivityForm {
  activityType: Numeric
  title: string
  loopImg: MediaText
  lable: Joined
  content: ContentText
  /** Epoch milliseconds. */
  startTime: Numeric
  endTime: Numeric
  address: string
  price: Numeric
  /** Per cent; may be empty. */
  buckleProfit: Numeric
}

/** 1 online, 2 offline. */
export interface OnlineSwitch { id: Numeric, status: Numeric }

export interface AgentForm { loopImg: string, content: string }

export interface OperatedAgent extends AgentForm {
  id: Numeric
  status?: Numeric
  consultNum?: Numeric
  communityAgentConsultNotList?: Resident[]
  communityAgentConsultList?: Resident[]
  img?: string
  userName?: string
  createTime?: string
}

export interface NoticeForm { type: Numeric, img: string, title: string, content: ContentText }

export interface CommunityIncome {
  createTime: Numeric
  settlementText?: string
  orderNo: string
  username?: string
  buyerMobile?: string
  orderSource?: Numeric
  orderStatusText?: string
  price: Numeric
}

export interface PoolGoods { goodsId: Numeric, name: string, img: string, pubHirePrice: Numeric }
export interface ShopStock { id: Numeric, name: string, loopImg: MediaText, stockNumber: Numeric, price: Numeric }

/** A regional company; its `id` is the `cityId` of all its requests. */
export interface RegionalCompany {
  id: Numeric
  projectCorp: string
  projectAddr?: string
  /** Longitude, a blank, latitude. */
  geo?: string
}

export type RegionalFigures = Record<'goodsSaleNum' | 'projectSaleNum' | 'jointNum' | 'goodsSalePrice' | 'projectPrice' | 'totalPrice', Numeric>

interface RegionalSpec {
  id?: Numeric
  purchasePrice: Numeric
  price: Numeric
  linePrice: Numeric
  luckyPrice?: Numeric
  stockNumber: Numeric
  pubHirePrice: Numeric
  img: string
}

export interface RegionalGoodsForm {
  id?: Numeric
  cityId: Numeric
  loopImg: MediaText
  goodsGroupCode: string
  name: string
  coreCategoryId: Numeric
  goodsCreateTime: string
  goodsExpireTime: string
  shopGoodsVoList: RegionalSpec[]
  goodsInfo: BlocksText
}

export interface RegionalGoods extends Omit<RegionalGoodsForm, 'shopGoodsVoList'> {
  id: Numeric
  coreCategoryName: string
  saleNum?: Numeric
  /** In lists. */
  shopGoodsVoList?: RegionalSpec[]
  /** In the detail. */
  shopGoods?: RegionalSpec[]
}

export interface RegionalChainForm {
  id?: Numeric
  cityId: Numeric
  img: MediaText
  name: string
  startTime: string
  endTime: string
  num: Numeric
  info: string
  communityCoreSolitaireGoodsList: {
    /** The first spec of the regional goods. */
    goodsId: Numeric
    name: string
    img: string
    categoryName?: string
    goodsPrice: Numeric
    subTitle: string
    purchasePrice: Numeric
    price: Numeric
  }[]
}

export interface RegionalChain extends RegionalChainForm {
  id: Numeric
  payNum?: Numeric
  payPrice?: Numeric
  solitairePrice?: Numeric
  userImg?: string
  userName?: string
  createTime?: string
}

export interface RegionalOrder {
  id: Numeric
  buyerName: string
  shopTep?: string
  orderNoText?: string
  orderStatus: Numeric
  communityShopOrderGoods?: OrderLine[]
  /** Empty until the goods are allocated. */
  mateTime?: Numeric | null
  shopPredictPrice?: Numeric
}
