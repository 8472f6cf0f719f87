import type { Numeric } from './user'

interface ManagerTool { name: string, icon?: string, url?: string }
export interface ManagerTools extends ManagerTool { chileList?: ManagerTool[] }

export interface FoundUser {
  id: Numeric
  name: string
  createTime?: Numeric
  refName?: string
  refCustomNum?: Numeric
  vipName?: string
  lvalue?: Numeric
  offValue?: Numeric
}

export interface ChannelForm { id: Numeric, mobile: string, userId: Numeric, userName: string, name: string }
export interface Channel { id: Numeric, userName?: string, tep?: string, name?: string }

/** 1001 cancelled accounts, 1002 business, 1003 settlements. */
export interface ApprovalQuery { type: Numeric }

export interface Approval {
  id: Numeric
  assignUserName?: string
  assignUserCreatTime?: Numeric
  assignUsertep?: string
  sysName?: string
  value?: Numeric
  vipName?: string
  refTep?: string
  /** Set where a channel started the settlement. */
  firstTime?: string
}

/** 2 pass, 3 reject. */
export interface Decision { id: Numeric, type: Numeric }

export interface PastApproval {
  assignUserName?: string
  assignUserCreatTime?: Numeric
  value?: Numeric
  /** Who did it, and who reviewed it. */
  userName?: string
  createTime?: string
  firstUserName?: string
  operateTime?: string
}

export interface GiftForm {
  id: Numeric
  shopName: string
  tep: string
  address: string
  musicImg: string
  /** The poster pictures as JSON text. */
  backImg: string
  userId: Numeric
}

export type Gift = Omit<GiftForm, 'userId'>
export interface GiftDetail extends GiftForm { userTep?: string, userName?: string }
