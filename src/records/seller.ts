import type { BlocksText, Joined, MediaText, Named } from './common'
import type { Spec } from './goods'
import type { Numeric } from './user'

/** A merchant subject that the person works for. */
export interface Subject {
  id: Numeric
  staffId: Numeric
  /** 0 own, 1 managed for another. */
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

/** Balance, settled, awaiting settlement, withdrawn. */
export interface SubjectMoney {
  accMoney?: Numeric
  alreadMoney?: Numeric
  waitMoney?: Numeric
  takeMoney?: Numeric
  bankAccName?: string
  bankCard?: string
}

/** What can be withdrawn, and where it goes. */
export interface WithdrawalInfo {
  accMoney?: Numeric
  accName?: string
  card?: string
  /** Withdrawals on their way. */
  takIngNum?: Numeric
  backUserName?: string
  backName?: string
}

export interface WithdrawalReceipt { applyTime: Numeric, money: Numeric, orderNo: string }
export interface WithdrawalRow { time: Numeric, stateMsg?: string, orderNo: string, accName?: string, card?: string, money: Numeric }

/** A shop of the subject with its tools; a tool's own `childMenu` are the permissions for it. */
export interface SubjectMenu {
  shopId: Numeric
  /** 1 e-commerce, 2 catering, 3 services, 4 convenience store. */
  type: Numeric
  menuName: string
  menuIcon?: string
  /** 1 open. */
  userUseStatus?: Numeric
  childMenu?: { id: Numeric, menuName: string, menuIcon?: string, jumpUrl?: string, childMenu?: { code: string }[] }[]
}

/** Shop kinds, their tools, and the permissions for each. */
export interface Permission { id: Numeric, menuName?: string, childMenu?: Permission[] }

export interface Staff { id: Numeric, staffName: string, staffMobile: string, moveMenuUserList?: { menuId: Numeric }[] }
/** `menuS`: the permissions granted. */
export interface StaffForm { staffName: string, staffMobile: string, menuS: Joined }

export interface ShopForm { businessId: Numeric, type: Numeric, id: Numeric, logo: string, shopName: string, businessInfo: string }
export interface ShopPlace { shopAddress: string, lon: Numeric, lat: Numeric }

export type ShopFigures = Partial<Record<
  'storeTurnover' | 'practicePrice' | 'customerUnitPrice' | 'buyUserCount' | 'orderCount' | 'orderGoodsNumber' | 'cancelOrder' | 'cancelOrderPrice',
  Numeric
>>

/** `type` 1: goods leave from here; 2: they come back here. */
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
  /** 1 free from some number or amount on, 0 charged. */
  isFreeShipp: Numeric
  /** 0 by pieces, 2 by amount. */
  calculateWay: Numeric
  /** The numbers of the rule, joined by "-". */
  defaultFreight: string
  /** Ids of the cities that aren't served. */
  rationSalesArea: Joined
}

export interface Freight extends FreightForm { id: Numeric, area?: string, freight?: string, specifyArea?: string, specifyFreight?: string }

/** The shop's own categories, in two levels. */
export interface GoodsCategory extends Named { parentId: Numeric, contentDescribe?: string, child?: GoodsCategory[] }
/** `parentId` 0 for the first level. */
export interface CategoryForm { name: string, contentDescribe: string, parentId: Numeric }

/** The platform's categories, in three levels. */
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

/** Amounts may be texts as typed. */
export interface SellerSpec {
  id?: Numeric
  goodsCode?: string
  /** What the shop is paid. */
  purchasePrice: Numeric
  price: Numeric
  linePrice: Numeric
  luckyPrice?: Numeric
  stockNumber: Numeric
  /** Creators may sell it: 1 yes, 2 no. */
  hasPub: Numeric
  pubHirePrice?: Numeric
  img: string
  /** "颜色:红,尺寸:大". */
  properties?: string
}

/** `stockNumber` is what comes in. */
export interface Restock { id: Numeric, stockNumber: Numeric }
export interface BatchRestock { idList: Numeric[], stockNumber: Numeric }

interface GoodsBase {
  loopImg: MediaText
  goodsGroupCode: string
  name: string
  /** Platform categories. */
  shopCategoryId: Joined
  shopStoreCategoryId: Numeric
  /** Goods tags. */
  labelId: Joined
  goodsInfo: BlocksText
}

export interface SpecItem { specName: string, specItem: string }

interface EcommerceBase extends GoodsBase {
  distributeTep: Joined
  goodsLink: string
  shopTep: string
  /** A local specialty of `regionCity`: 1 yes, 2 no. */
  hasLocal: Numeric
  regionCity: Numeric
  shopSpecItemList: SpecItem[]
  /** Channels have prices of their own: 1 yes, 2 no. */
  isChannel: Numeric
  channelIds: Joined
}

export interface GoodsForm extends EcommerceBase {
  id?: Numeric
  moveShopId: Numeric
  shopGoodsVoList: SellerSpec[]
  /** `goodsSpecValue` is the `properties` of the spec. */
  shopChannelGoodsGroupGoodsList?: { channelId: Numeric, goodsSpecValue: string, price: Numeric, linePrice: Numeric }[]
  distributeType: Numeric
  /** The freight template. */
  distributeId: Numeric
}

interface EditedNames { shopCategoryName?: Joined, shopStoreCategoryName?: string, tag?: Joined }

export interface EditedGoods extends EcommerceBase, EditedNames {
  shopGoods: SellerSpec[]
  regionCityName?: string
  shopSpecItemVoList?: { specName: string, child: { specItem: string }[] }[]
  /** `goodsId` is the spec. */
  shopChannelGoodsGroupGoodsList?: { goodsId: Numeric, channelId: Numeric, price: Numeric, linePrice: Numeric }[]
  shopDistributeRules?: Named
}

interface StoreGoodsBase extends GoodsBase {
  /** Days, or empty. */
  goodsCreateTime: string
  goodsExpireTime: string
  /** 2 picked up, 3 delivered by the shop, 4 by a rider. */
  distributeType: Joined
}

export interface StoreGoodsForm extends StoreGoodsBase {
  id?: Numeric
  moveShopId: Numeric
  shopGoodsVoList: SellerSpec[]
  /** The shop's delivery rule. */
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
  /** Kilometres. */
  basicDistance: Numeric
  basicDeliveryFee: Numeric
  perKilometerPrice: Numeric
  longestDeliveryDistance: Numeric
  /** "0-3-5,3-6-8": 5 yuan more between 0 and 3 o'clock, 8 between 3 and 6. */
  extraPrice: string
}

export interface ServiceShop extends Partial<ShopPlace> { id: Numeric, logo?: string, shopName: string, businessInfo?: string }

/** What `ServiceShop` calls `shopName`, `logo` and `businessInfo` is saved as `name`, `img` and `info`. */
export interface ServiceShopForm extends ShopPlace { id: Numeric, name: string, img: string, info: string }

/** `price` is for an hour, `buckleProfit` per cent. */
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
  /** Communities it is offered to. */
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

/** An order at the service shop; which fields it has depends on its kind. */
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
