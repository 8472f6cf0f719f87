import type { Deduction, OrderTotals, UsedMoney } from './checkout'
import type { BlocksText, ContentText, Joined, MediaText, Numeric } from './common'
import type { OrderLine } from './orders'
import type { CategoryForm, GoodsCategory } from './seller'

export interface Place { latitude?: Numeric, longitude?: Numeric }

export interface Community extends Place {
  id: Numeric
  communityName: string
  /** The address. */
  fullName: string
  cityId?: Numeric
  /** 1 if the user has joined. */
  isAddCommunity?: Numeric
  /** The provider and the stewards of the community. */
  communityRoleVos?: { id: Numeric, img?: string, userName?: string }[]
}

/** A community in the workbench of its provider. */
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

export type CommunityCategory = GoodsCategory
export interface CommunityCategoryForm extends CategoryForm { cityId: Numeric }

export interface CommunityGoods {
  id: Numeric
  name: string
  img: string
  price: Numeric
  linePrice?: Numeric
  /** The part of the price that deduction money can cover. */
  dePrice?: Numeric
  saleNum?: Numeric
  stockNumber: Numeric
  number?: Numeric
}

export interface CommunityGoodsDetail extends CommunityGoods {
  code?: string
  maxDePrice?: Numeric
  /** Prices by membership level, from the lowest. */
  goodsVipDeVoList?: { price: Numeric, vipPrice: Numeric }[]
  loopImg?: MediaText
  goodsInfo?: BlocksText
  communityShop?: CommunityShop
  shopMobile?: string
}

/** `id` is the id of the line in the bag, `communityGoodsId` that of the goods. */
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

/** A group purchase (接龙). */
export interface ChainCard {
  id: Numeric
  img: MediaText
  name: string
  /** 1 not started, 2 running, 3 ended, 4 hidden. */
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
    /** The number of ordered pieces. */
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
  /** 1 matchmaking, 2 leisure. */
  activityType: Numeric
  /** 0 not started, 1 running, 2 ended, 3 hidden. */
  activityStatus?: Numeric
  lable?: Joined
  /** The number of participants. */
  enrollment?: Numeric
  communityInfo?: { communityName: string, fullName?: string }
  startTime: string
}

export interface Activity extends ActivityCard {
  content?: ContentText
  endTime: string
  address: string
  price: Numeric
  /** The provider and the stewards of the community. */
  communityRoleVoList?: { img?: string, userName?: string }[]
}

/** `type` is the type of the activity. */
export interface ActivityOrder { activityId: Numeric, type: Numeric, dePrices: Deduction[] }
export interface ContactOrder { communitySingleId: Numeric, dePrices: Deduction[] }

export interface ActivityPrice extends UsedMoney {
  orderPrice: Numeric
  deToPrice: Numeric
  /** The cash still due. */
  practicalPrice: Numeric
}

/** `orderId` is the order number. */
export interface ActivityPayment { orderId: Numeric, payType: Numeric }

export interface SignedUp { img?: string, userName: string, vipCode?: string, createTime: string }

export interface SignUpDays { redNum?: Numeric, playNum?: Numeric, activityDayList?: Numeric[] }

export interface SignUpRow extends Omit<ActivityCard, 'loopImg' | 'enrollment'> {
  address: string
  /** The days until the start. */
  distanceStartDay?: Numeric
  /** The check-in time, despite its name. */
  cancelTime?: string
  /** The paid price. */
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

/** A dating profile. */
export interface Profile {
  id: Numeric
  name: string
  /** Picture addresses, joined by ",". */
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

/** A profile with a list of pictures. */
export type Person = Omit<Profile, 'img'> & { img: string[] }

/** `payType`: 1 contact included, 2 payment needed, 3 quota used up. `vipValue` is the quota by membership level. */
export interface Contact { payType: Numeric, wechat?: string, tep?: string, vipValue?: Record<string, Numeric> }

export interface AgentCard {
  id: Numeric
  /** The address of one picture. */
  loopImg: string
  content: string
  img?: string
  userName?: string
  vipName?: string
  /** 1 if the user has asked for a call, 2 if not. */
  isConsult?: Numeric
}

/** `type`: 1 description of the community, 2 notice. */
export interface Notice { id: Numeric, type: Numeric, title?: string, img?: string, createTime?: string, content?: ContentText, status?: Numeric }

/** A resident who signed up for an activity or asked for a service. */
export interface Resident { id: Numeric, img?: string, userName: string, vipName?: string, tep?: string, createTime: string }

/** The shop and the community of a provider's workbench. */
export interface Desk { shopId: Numeric, communityInfoId: Numeric }
/** All lists of the workbench use one query, which has the tab's state in each of the three fields. */
export type DeskState = Record<'orderStatus' | 'activityStatus' | 'status', Numeric>

/** An activity with its income. */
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
  /** Times in milliseconds since 1970. */
  startTime: Numeric
  endTime: Numeric
  address: string
  price: Numeric
  /** In percent; can be empty. */
  buckleProfit: Numeric
}

/** `status`: 1 published, 2 hidden. */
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

/** A regional company. Its `id` is the `cityId` in requests. */
export interface RegionalCompany {
  id: Numeric
  projectCorp: string
  projectAddr?: string
  /** Longitude and latitude, separated by a space. */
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
  /** Only in lists. */
  shopGoodsVoList?: RegionalSpec[]
  /** Only in the detail. */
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
    /** The id of the first spec. */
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
  /** The time when the company supplied the goods; empty before that. */
  mateTime?: Numeric | null
  shopPredictPrice?: Numeric
}
