import type { Numeric } from './common'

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

/** 1001 account deletions, 1002 business, 1003 settlements. */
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
  /** Only set if a channel started the settlement. */
  firstTime?: string
}

/** `type`: 2 approve, 3 reject. */
export interface Decision { id: Numeric, type: Numeric }

export interface PastApproval {
  assignUserName?: string
  assignUserCreatTime?: Numeric
  value?: Numeric
  /** The user who made the request, and the one who reviewed it. */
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
