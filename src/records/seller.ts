import type { BlocksText, Joined, MediaText, Named, Numeric } from './common'
import type { Spec } from './goods'

/** A company that the user works for. */
export interface Subject {
  id: Numeric
  staffId: Numeric
  /** 0 the user is the owner, 1 the user is on the staff. */
  userType: Numeric
  type?: Numeric
  logo?: string
  businessName: string
  address?: string
  persionName?: string
  vipName?: string
}

export interface BankAccount { bankAccName: string, bankName: string, bankCard: string, bankMobile: string }

export interface SubjectInfo extends Partial<BankAccount> {
  id: Numeric
  businessName: string
  address?: string
  headMobile?: string
  businessLicense?: string
  persionName?: string
  persionIdcard?: string
}

/** Balance, settled, waiting for settlement, and withdrawn, in this order. */
export interface SubjectMoney {
  accMoney?: Numeric
  alreadMoney?: Numeric
  waitMoney?: Numeric
  takeMoney?: Numeric
  bankAccName?: string
  bankCard?: string
}

/** The available amount and the bank account. */
export interface WithdrawalInfo {
  accMoney?: Numeric
  accName?: string
  card?: string
  /** The amount of withdrawals in progress. */
  takIngNum?: Numeric
  backUserName?: string
  backName?: string
}

export interface WithdrawalReceipt { applyTime: Numeric, money: Numeric, orderNo: string }
export interface WithdrawalRow { time: Numeric, stateMsg?: string, orderNo: string, accName?: string, card?: string, money: Numeric }

/** A shop with its tools. The `childMenu` of a tool lists the user's permissions. */
export interface SubjectMenu {
  shopId: Numeric
  /** 1 e-commerce, 2 catering, 3 services, 4 convenience store. */
  type: Numeric
  menuName: string
  menuIcon?: string
  /** 1 means open. */
  userUseStatus?: Numeric
  childMenu?: { id: Numeric, menuName: string, menuIcon?: string, jumpUrl?: string, childMenu?: { code: string }[] }[]
}

/** Three levels: kinds of shops, their tools, and the permissions of each tool. */
export interface Permission { id: Numeric, menuName?: string, childMenu?: Permission[] }

export interface Staff { id: Numeric, staffName: string, staffMobile: string, moveMenuUserList?: { menuId: Numeric }[] }
/** `menuS` are the ids of the granted permissions. */
export interface StaffForm { staffName: string, staffMobile: string, menuS: Joined }

export interface ShopForm { businessId: Numeric, type: Numeric, id: Numeric, logo: string, shopName: string, businessInfo: string }
export interface ShopPlace { shopAddress: string, lon: Numeric, lat: Numeric }

export type ShopFigures = Partial<Record<
  'storeTurnover' | 'practicePrice' | 'customerUnitPrice' | 'buyUserCount' | 'orderCount' | 'orderGoodsNumber' | 'cancelOrder' | 'cancelOrderPrice',
  Numeric
>>

/** `type`: 1 sender address, 2 return address. */
export interface ShopAddress {
  id?: Numeric
  type: Numeric
  moveShopId?: Numeric
  provinceId: Numeric
  cityId: Numeric
  districtId: Numeric
  address: string
  addressDetail: string
}

export interface FreightForm {
  name: string
  type: Numeric
  /** 1 free shipping from a certain number or amount, 0 no free shipping. */
  isFreeShipp: Numeric
  /** 0 by number of pieces, 2 by amount. */
  calculateWay: Numeric
  /** The numbers of the freight rule, joined by "-". */
  defaultFreight: string
  /** The ids of cities without delivery. */
  rationSalesArea: Joined
}

export interface Freight extends FreightForm { id: Numeric, area?: string, freight?: string, specifyArea?: string, specifyFreight?: string }

/** A category of the shop, in one of two levels. */
export interface GoodsCategory extends Named { parentId: Numeric, contentDescribe?: string, child?: GoodsCategory[] }
/** `parentId` is 0 for the first level. */
export interface CategoryForm { name: string, contentDescribe: string, parentId: Numeric }

/** A category of the platform, in one of three levels. */
export interface SystemCategory extends Named { shopCategoryDOS?: SystemCategory[] }

/** `goodsStatus`: 0 on sale, 1 sold out, 2 off sale. */
export interface ShelfQuery { moveShopId: Numeric, storeCategoryId: Numeric, goodsStatus: Numeric, name: string }

export interface ShelfRow extends Named {
  loopImg: MediaText
  saleNum?: Numeric
  hasLocal?: Numeric
  price?: Numeric
  shopGoodsVOList?: Pick<Spec, 'price'>[]
  stockNumber?: Numeric
}

/** Amounts can be text from an input field. */
export interface SellerSpec {
  id?: Numeric
  goodsCode?: string
  /** The amount that the shop receives. */
  purchasePrice: Numeric
  price: Numeric
  linePrice: Numeric
  luckyPrice?: Numeric
  stockNumber: Numeric
  /** 1 creators can promote it, 2 they can't. */
  hasPub: Numeric
  pubHirePrice?: Numeric
  img: string
  /** "颜色:红,尺寸:大". */
  properties?: string
}

/** `stockNumber` is added to the stock. */
export interface Restock { id: Numeric, stockNumber: Numeric }
export interface BatchRestock { idList: Numeric[], stockNumber: Numeric }

interface GoodsBase {
  loopImg: MediaText
  goodsGroupCode: string
  name: string
  /** The ids of platform categories. */
  shopCategoryId: Joined
  shopStoreCategoryId: Numeric
  /** The ids of tags. */
  labelId: Joined
  goodsInfo: BlocksText
}

export interface SpecItem { specName: string, specItem: string }

interface EcommerceBase extends GoodsBase {
  distributeTep: Joined
  goodsLink: string
  shopTep: string
  /** 1 a specialty of `regionCity`, 2 not. */
  hasLocal: Numeric
  regionCity: Numeric
  shopSpecItemList: SpecItem[]
  /** 1 each channel has its own price, 2 one price for all. */
  isChannel: Numeric
  channelIds: Joined
}

export interface GoodsForm extends EcommerceBase {
  id?: Numeric
  moveShopId: Numeric
  shopGoodsVoList: SellerSpec[]
  /** `goodsSpecValue` has the format of a spec's `properties`. */
  shopChannelGoodsGroupGoodsList?: { channelId: Numeric, goodsSpecValue: string, price: Numeric, linePrice: Numeric }[]
  distributeType: Numeric
  /** The id of the freight template. */
  distributeId: Numeric
}

interface EditedNames { shopCategoryName?: Joined, shopStoreCategoryName?: string, tag?: Joined }

export interface EditedGoods extends EcommerceBase, EditedNames {
  shopGoods: SellerSpec[]
  regionCityName?: string
  shopSpecItemVoList?: { specName: string, child: { specItem: string }[] }[]
  /** `goodsId` is the spec id. */
  shopChannelGoodsGroupGoodsList?: { goodsId: Numeric, channelId: Numeric, price: Numeric, linePrice: Numeric }[]
  shopDistributeRules?: Named
}

interface StoreGoodsBase extends GoodsBase {
  /** Dates, or empty. */
  goodsCreateTime: string
  goodsExpireTime: string
  /** 2 picked up, 3 delivered by the shop, 4 by a rider. */
  distributeType: Joined
}

export interface StoreGoodsForm extends StoreGoodsBase {
  id?: Numeric
  moveShopId: Numeric
  shopGoodsVoList: SellerSpec[]
  /** The id of the shop's delivery rule. */
  distributeId: Numeric
}

export interface EditedStoreGoods extends StoreGoodsBase, EditedNames { shopGoods: SellerSpec[] }

export interface PickUpRule {
  id?: Numeric
  /** 2 on, 1 off. */
  isSelfPickup: Numeric
  /** "08:00-12:00", joined by ",". */
  runTime: string
  startPrice: Numeric
  lon: Numeric
  lat: Numeric
  address: string
}

export interface DeliveryRule {
  id?: Numeric
  /** 2 on, 1 off. */
  isSellDelivery: Numeric
  /** "08:00-12:00", joined by ",". */
  runTime: string
  startPrice: Numeric
  /** Distances are in kilometres. */
  basicDistance: Numeric
  basicDeliveryFee: Numeric
  perKilometerPrice: Numeric
  longestDeliveryDistance: Numeric
  /** "0-3-5,3-6-8" adds 5 yuan from 0 to 3 o'clock and 8 yuan from 3 to 6 o'clock. */
  extraPrice: string
}

export interface ServiceShop extends Partial<ShopPlace> { id: Numeric, logo?: string, shopName: string, businessInfo?: string }

/** The server reads `shopName`, `logo` and `businessInfo` under the names `name`, `img` and `info`. */
export interface ServiceShopForm extends ShopPlace { id: Numeric, name: string, img: string, info: string }

/** `price` is the price of an hour. `buckleProfit` is in percent. */
export interface ServiceType { id?: Numeric, name: string, price: Numeric, buckleProfit: Numeric }

interface ServiceBase {
  loopImg: MediaText
  code: string
  name: string
  categoryId: Numeric
  tags: Joined
  types: ServiceType[]
  info: BlocksText
}

export interface ServiceForm extends ServiceBase {
  id?: Numeric
  shopId: Numeric
  /** The ids of the communities where it is offered. */
  communityInfoId: Joined
}

export interface EditedService extends ServiceBase { communityInfoList?: { id: Numeric, communityName: string, fullName: string }[] }

export interface ServiceShelfRow extends Named {
  loopImg: MediaText
  serCategoryStr?: string
  serTags?: Joined
  sererNum?: Numeric
  serPrice?: Numeric
  typs?: (Named & { price: Numeric, sererNum?: Numeric, serPrice?: Numeric })[]
}

/** An order in the service shop. Its fields depend on its kind. */
export interface ServiceShopOrder {
  id: Numeric
  serInfo?: string
  serSound?: string
  serInfoName?: string
  serInfoLoopImg?: MediaText
  /** The booked kind of work. */
  serCategory?: string
  serRemark?: string
  userName?: string
  userMobile?: string
  wordAddr?: string
  preTime?: Numeric
  wordDuration?: Numeric
  price?: Numeric
  serPrice?: Numeric
  shopPrice?: Numeric
}
