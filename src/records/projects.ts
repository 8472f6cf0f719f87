import type { Deduction, UsedMoney } from './checkout'
import type { BlocksText, Joined, MediaText, Named, Numeric } from './common'

export interface ProjectCategory { id: Numeric, name?: string, icon: string, darkIcon: string }

/** Pictures and videos of the project in use. */
export interface Scene { id?: Numeric, title?: string, link: MediaText }

export interface ProjectCard extends Named {
  labelNameS?: Joined
  projectInfo?: string
  loopImg: MediaText
  projectBusinessSchoolList?: Scene[]
}

interface ProjectSpec {
  id: Numeric
  name: string
  specsName?: string
  img: string
  price: Numeric
  linePrice?: Numeric
  incomePrice?: Numeric
  stockNumber: Numeric
  deductPrice?: Numeric
}

export interface Project {
  id: Numeric
  loopImg: MediaText
  projectInfoVoList: ProjectSpec[]
  projectDetails?: BlocksText
  labelName?: Joined
  projectInfo?: string
  vipCode?: string
  projectCategoryName?: string
  cancelCityName?: string
  saleNum?: Numeric
  jointNum?: Numeric
  projectBusinessLicense?: string
  projectBusinessSchoolList?: Scene[]
  projectSquareTep?: string
  projectSquareId: Numeric
  /** 1 shipped, 2 used at the venue. */
  distributeType: Joined
}

export interface ProjectBuyNow {
  /** The spec id. */
  projectId: Numeric
  projectSpecItem: string
  projectSquareId: Numeric
  number: Numeric
  /** 1 shipped, 2 used at the venue. */
  deliveryType: Numeric
  addressId: Numeric
  buyerMobile: string
  dePrices: Deduction[]
}

export interface ProjectPrice extends UsedMoney {
  /** The cash due now, or at the venue if a deposit is paid now. */
  practicalPrice: Numeric
  depositPrice?: Numeric
  /** Deduction money, which the server applies by itself. */
  useDeductPrice: Numeric
  projectPrice: Numeric
  freight: Numeric
  orderPrice: Numeric
  deTotalPrice: Numeric
  projectSquareName: string
  logo?: string
  projectSquareMobile?: string
  projectImg: string
  projectName: string
  projectSpecItem?: string
  number: Numeric
  projectUnitPrice: Numeric
  projectDeductPrice?: Numeric
  cancelProvinceName?: string
  cancelCityName?: string
  cancelDistrictName?: string
  cancelAddress?: string
  cancelStartTime?: string
  canceleNDTime?: string
}

/** The user's figures as a joint member. */
export interface JointHome {
  vipCode: string
  vip?: string
  userImg?: string
  userNickName?: string
  projectOffer?: Numeric
  /** 1 operations director, 2 member. */
  runer?: Numeric
  totalShare?: Numeric
  refJointNum?: Numeric
  refJointNeedNum?: Numeric
  buyJointNum?: Numeric
  buyJointNeedNum?: Numeric
  createCarrerNum?: Numeric
  joinCarrerNum?: Numeric
  alreadJointProNum?: Numeric
}

export interface Earned { money?: Numeric, use?: Numeric }

export interface ProfitRow extends Earned {
  id: Numeric
  time: Numeric
  state?: string
  /** Profits of kinds 1 to 4 belong to an order and have these fields. */
  proName?: string
  careerName?: string
  saleName?: string
  saleMobile?: string
  orderState?: string
  /** Profits of kinds 5 and 6 belong to a month and have these fields. */
  workProNum?: Numeric
  totalWorkPrice?: Numeric
}

export interface Wages {
  proGroupId: Numeric
  proName: string
  /** A list of levels as JSON text, each with `meritPrice` and `monthSum`. */
  meritPayInfo?: string
  users?: { time: Numeric, userName: string, userMobile?: string, price: Numeric }[]
}

export interface Dividend {
  moneyTotalPo?: Earned
  moneyTotal?: Numeric
  projectDiv?: { name: string, money: Numeric }[]
  userOffer?: Numeric
  totalOffer?: Numeric
  userOffers?: { time: Numeric, userMsg: string, beRefUname?: string, beRefUMobile?: string, val: Numeric }[]
}

export interface BusinessUnit {
  careerId: Numeric
  careerName: string
  /** 1 created by a member, 2 assigned by the system. */
  careerType: Numeric
  /** 1 founded by the user, 2 joined. */
  type: Numeric
  city?: string
  corpName?: string
  projectNum?: Numeric
  usersNum?: Numeric
  /** `role` is the seat, 1 to 4. */
  users: { id: Numeric, role: Numeric, img?: string, name?: string, vip?: string, vipCode?: string }[]
  projects?: { id: Numeric, name: string, saleAmount?: Numeric }[]
}

export interface UnitProject { id: Numeric, proName: string, totalMoney?: Numeric, totalUse?: Numeric, jointTime?: Numeric }

/** A member of a business unit in a seat. */
export interface SeatQuery { careerId: Numeric, userid: Numeric, role: Numeric, manageUserId: Numeric }
export interface UnitMember { img?: string, nickName: string, vipCode?: string, vip?: string, role: Numeric, joinTime?: Numeric }

export type RunFigures = Partial<Record<
  'refNum' | 'lookNum' | 'saleRealNum' | 'saleRealAmount' | 'manageAmount' | 'serAmount' | 'saleAmount' | 'runAmount' | 'meritsAmount' | 'monthAmount',
  Numeric
>>

export interface UnitFounder {
  img?: string
  realName?: string
  /** Empty without real-name verification. */
  card?: string
  /** 1 not signed, 2 signed. `deedUrl` is the picture of the signature. */
  isDeed: Numeric
  deedUrl?: string
}

/** Users can't create a business unit in a region without `corpName`. */
export interface UnitRegion extends Named { corpName?: string, sub?: UnitRegion[] }

export interface RunProject { name: string, totalMoney?: Numeric, totalUse?: Numeric, careerName?: string, joinTime?: Numeric, careerId: Numeric }

export interface MaterialQuery {
  proId: Numeric
  /** 2 official media, 3 shared material. */
  type: Numeric
  /** 1 picture, 2 text, 3 poster, 4 video, 5 audio, 6 link, 7 customer review. */
  contentType: Numeric
  /** The week, from 1; empty for the current one. */
  week: Numeric
}

export interface Materials {
  /** `link` is a media list; for materials of type 6, it is a web address. */
  datas?: { id: Numeric, title?: string, content?: string, link?: string }[]
  /** `selected` is 1 for the current week. */
  weeks?: { week: string, date?: string, selected?: Numeric }[]
}

/** The workbench of a project party. */
export interface WorkbenchHome {
  icos: {
    tag: 'tabbar' | 'work' | 'message' | 'mine'
    /** Permission codes. */
    code?: Joined
    name: string
    /** Items of the tab bar have two icons: normal and active. */
    icon: Joined
    url?: string
  }[]
}

export interface ProjectParty {
  info: { id: Numeric, name: string, logo?: string, businessName?: string, businessLicense?: string }
  accName?: string
  accMobile?: string
}

/** A message from the platform to a project party. */
export interface PartyMessage { id: Numeric, title: string, content?: string, time: Numeric }

export type ProjectFigures = Partial<Record<'lookNum' | 'jointNum' | 'saleNum' | 'salePrice' | 'realPrice' | 'refundPrice', Numeric>>

export interface ProjectSale {
  id: Numeric
  time: Numeric
  state?: string
  orderNo: string
  buyName?: string
  buyMobile?: string
  price: Numeric
  orderState?: string
}

export interface Settlement {
  accName?: string
  card?: string
  accountMoney?: Numeric
  alreadSetPrice?: Numeric
  waitSetPrice?: Numeric
  alreadTakePrice?: Numeric
}

/** `backName` is the bank, `preMobile` the phone number registered there. */
export interface ProjectAccount { accountName: string, backName: string, card: string, preMobile: string }

export interface SettlementRow {
  userName?: string
  userMobile?: string
  settlementMsg?: string
  proImg?: string
  proName: string
  proSpec?: string
  proNum?: Numeric
  totalPrice?: Numeric
  dePrice?: Numeric
  realPriec?: Numeric
  stateMsg?: string
  preInPrice?: Numeric
}

export interface Venue { runTims: { start: string, end: string }[], runAddr: string, runAddrLat: Numeric, runAddrLon: Numeric }

/** The ids of province, city and district, and the address. */
export interface SendPlace { cityid1: Numeric, cityid2: Numeric, cityid3: Numeric, addr: string }
export interface SendPlaceNames { cityid1Text?: string, cityid2Text?: string, cityid3Text?: string }

export interface ProjectStaff { id: Numeric, name: string, mobile: string, menus?: Numeric[] }
export interface ProjectPermission extends Named { sub?: Named[] }

export interface ListingCard extends Named {
  img: MediaText
  info?: string
  lable?: Joined
  lookNum?: Numeric
  knowNum?: Numeric
  jointNum?: Numeric
  settleMoney?: Numeric
  specs: (Named & { stock: Numeric, saleNum?: Numeric, price: Numeric, income?: Numeric })[]
}

/** The shares of a sale, in percent. */
export type Shares = Record<
  'sys' | 'hatch' | 'career' | 'runer' | 'careerCorp' | 'regVip' | 'welfareVip' | 'developVip' | 'jointVip' | 'channel',
  Numeric | null
>

export interface ListingSpec extends Shares {
  id?: Numeric
  purchasePrice: Numeric | null
  price: Numeric | null
  stock: Numeric | null
  depositPrice?: Numeric | null
  img: string
  /** The names of the properties, their values, and pairs of both. */
  name: Joined
  val: Joined
  properties: Joined
}

export interface ListingForm {
  id?: Numeric
  imgs: MediaText
  code: string
  name: string
  categoryId: Numeric
  lableIds: Joined
  info: string
  /** 1 shipped, 2 used at the venue. */
  distributeType: Joined
  /** The period and the place of use. */
  cancelStartDate?: string
  cancelEndDate?: string
  cancelCity1?: Numeric
  cancelCity2?: Numeric
  cancelCity3?: Numeric
  cancelAddr?: string
  /** The id of the freight template. */
  distributeId?: Numeric
  specs: ListingSpec[]
  /** 2 allowed, 1 not. */
  deduct: Numeric
  refund: Numeric
  details: BlocksText
}

export interface Listing extends ListingForm {
  id: Numeric
  category?: string
  lables?: Joined
  cancelCity1Str?: string
  cancelCity2Str?: string
  cancelCity3Str?: string
  distribute?: string
  specsList?: { specName: string, child: { specItem: string }[] }[]
}

export interface Redeemed { id: Numeric, goodsName: string, goodsNum: Numeric, orderPrice: Numeric }
