import type { Numeric } from './common'

/** The signed-in user. Amounts are in yuan. */
export interface UserInfo {
  id: Numeric
  nickName?: string
  icon?: string
  backIcon?: string
  /** Missing until a user who signed in with the chat app binds a number. */
  mobile?: string
  realName?: string
  idcard?: string
  /** 1 male, 2 female. */
  sex?: Numeric
  birthdayTime?: Numeric
  home?: string
  /** Ids and names of the interest tags, each joined by ",". */
  likeTag?: string
  likeTagName?: string
  personalitySign?: string
  ddNum?: Numeric
  /** "vip1" to "vip4". */
  vipCode?: string
  vipName?: string
  vipLevel?: Numeric
  vipEndTime?: Numeric
  vipOffer?: Numeric
  joinNum?: Numeric
  /** Balance, consumption money and deduction money. */
  money?: Numeric
  use?: Numeric
  offset?: Numeric
  lValue?: Numeric
  projectPrice?: Numeric
  communityPrice?: Numeric
  shopCommercePrice?: Numeric
  posterPrice?: Numeric
  commercePrice?: Numeric
  cover?: Numeric
  gift?: Numeric
  wagesPrice?: Numeric
  creditMax?: Numeric
  credit?: Numeric
  levelValue?: Numeric
}

/** The user's position in GCJ-02. An empty record means that it isn't known yet. */
export interface Position {
  log: number
  lat: number
  province: string
  /** Without the trailing "市" that `city` has. */
  cityName: string
  city: string
  district: string
  street: string
  address: string
  cityCode: string
  districtCode: string
  /** A short label of the place. */
  aois: string
}

/** An address in the user's address book. */
export interface ReceiveAddress {
  id: Numeric
  name: string
  tep: string
  address: string
  addressDetail: string
  provinceId?: Numeric
  cityId?: Numeric
  districtId?: Numeric
  isDefault?: Numeric
  /** A tag such as 家 or 公司. */
  type?: Numeric
}
