/** Ids, codes and amounts come from the server as numbers or as numeric text. */
export type Numeric = number | string

/** The signed-in person, as the server sends the record. Amounts are yuan. */
export interface UserInfo {
  id: Numeric
  nickName?: string
  icon?: string
  backIcon?: string
  /** Missing after a chat-app sign-in that hasn't bound a number yet. */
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

/** Where the person is; coordinates are GCJ-02. An empty record: not known yet. */
export interface Position {
  log: number
  lat: number
  province: string
  /** Without a trailing "市"; `city` keeps it. */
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

/** An entry of the address book. */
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
  /** The tag: 家, 公司 … */
  type?: Numeric
}
