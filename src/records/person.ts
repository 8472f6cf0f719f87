import type { DeductPrice } from './checkout'
import type { Joined, Numeric } from './common'
import type { UserInfo } from './user'

/** The push client id. */
export interface Device { uniUserId: string }
export interface Login { user: UserInfo, token: string }

export interface AddressForm {
  name: string
  tep: string
  /** The region id or the map's district code. With a district code, province and city are missing. */
  districtId: Numeric
  provinceId?: Numeric
  cityId?: Numeric
  address: string
  addressDetail: string
  isDefault: Numeric
  type: Numeric
}

/** Send only changed fields. `birthday` is YYYY-MM-DD, `likeTag` holds joined tag ids. */
export type ProfileForm = Partial<Pick<UserInfo, 'icon' | 'backIcon' | 'nickName' | 'sex' | 'home' | 'personalitySign' | 'likeTag'> & { birthday: string }>

export interface SignInWeek {
  days: Numeric
  /** `isSign`: 1 signed in, 2 not. */
  signList: { isSign: Numeric, week: string }[]
}

export interface VipOffer {
  id: Numeric
  /** "vip1" to "vip4". */
  code: string
  name: string
  price: Numeric
  /** The next step of a joint member. */
  lv?: Numeric
}

export interface VipPrice {
  totalPrice: Numeric
  deductPrice: Numeric
  /** The cash still due. */
  payPrice: Numeric
  /** Consumption money and balance, in this order. */
  deductPrices: DeductPrice[]
}

export interface VipPurchase { vipCode: string, vipName: string, price: Numeric, vipLv?: Numeric, vipEndTime?: Numeric }

/** The parameters that start a face check. */
export interface FaceCheck {
  appId: string
  nonce: string
  userId: string
  sign: string
  orderNo: string
  licence: string
  faceId: string
}

export interface Company {
  businessName: string
  address?: string
  businessLicense?: string
  persionName?: string
}

/** The user who invited this one. */
export interface Referrer { ddNum?: Numeric, icon?: string, nickName: string, vip?: string, bindTime?: Numeric, mobile?: string }
export interface Invitee { img?: string, ddNum?: Numeric, inviteCount?: Numeric, nickName: string, vip?: string, bindTime?: Numeric, tep?: string }

export interface Friend {
  id: Numeric
  userId: Numeric
  icon?: string
  userName: string
  personalityTag?: string
  /** 1 followed, 2 following each other, 0 neither. */
  isFollow?: Numeric
}

/** `userName` filters the list. */
export interface PeopleQuery { userId: Numeric, userName?: string }

/** A missing count is 0. */
export type PersonCounts = Partial<Record<
  'likeCount' | 'commentCount' | 'quiltForwardCount' | 'friendsCount' | 'followCount' | 'fansCount' | 'releaseCount' | 'forwardCount' | 'fans' | 'client' | 'career',
  Numeric
>>

/** 1 article, 2 video, 4 area specialty, 5 mall goods, 6 shop, 7 convenience-store goods, 8 project. */
export interface Followed { type: Numeric, contentId: Numeric }

/**
 * 1 article, 2 video, 3 area specialty, 4 mall goods, 5 convenience-store goods, 6 shop, 7 project,
 * 8 a project's promotion material.
 */
export interface Forwarded { type: Numeric, contentId: Numeric }

/** Send the current state; the server toggles it. `coverId` is the owner, or the business unit for a project's material. */
export interface Toggle { status: Numeric, coverId?: Numeric }

/** A followed or forwarded item. Its fields depend on `type`. */
export interface Kept {
  id: Numeric
  type: Numeric
  contentId: Numeric
  img?: string
  isFollow?: Numeric
  channelName?: string
  goodsName?: string
  shopGoodsVOList?: { price: Numeric, linePrice?: Numeric, maxDePrice?: Numeric }[]
  projectInfoName?: string
  projectInfoGroupId?: Numeric
  typeName?: string
  businessId?: Numeric
  shopType?: Numeric
  logo?: string
  shopName?: string
  address?: string
  shopInfo?: string
  createTime?: string
}

/** The options that filter a wallet log, in two levels. */
export interface LogType { code: Numeric, lable: string, subs?: LogType[] }

export interface Wallet {
  money?: Numeric
  alreadClearMoney?: Numeric
  waitClearMoney?: Numeric
  alreadTakeMoney?: Numeric
  waitRepayMoney?: Numeric
  takingNum?: Numeric
  moneyLogTypes?: LogType[]
}

/** An empty text doesn't filter. */
export interface LogDay { year?: string, month?: string, day?: string }
export interface LogRow { id: Numeric, time: Numeric, type?: Numeric, codeText: string, price: Numeric }

export interface Withdrawal {
  id: Numeric
  orderNo: string
  bankCard: string
  /** 1 bank card, 2 WeChat, 3 Alipay. */
  type: Numeric
  money: Numeric
  time: Numeric
  /** 1 requested, 2 refused, 3 paid. */
  state: Numeric
}

/** For type 2, `backCard` is the WeChat openid. For type 3, it is the Alipay account, and `username` its owner. */
export interface WithdrawalAccount { type: Numeric, backCard: string, username?: string }
export interface BoundAccount extends WithdrawalAccount { id: Numeric }

export interface CreditLevel { vipCode: string, vipName?: string, money: Numeric }

export interface LibraryFile { id: Numeric, imgUrl: string }

/** `typeS` can hold several types. `userName` filters by user name. */
export interface KeptQuery { userId: Numeric, typeS: Joined, userName?: string }
