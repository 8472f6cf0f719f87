/*
 * Describes three approval queues as plain data, so that one screen can serve them all. Each
 * record pairs its texts with the calls that list pending rows, list past ones and send decisions.
 */
import type { Page, Paging } from '@/records/common'
import type { Approval, ApprovalQuery, Decision, PastApproval } from '@/records/manager'

/**
 * Matches an API entry by its shape; the query joins paging and filters in one object.
 */
interface List<Row> { http: (query: Paging & ApprovalQuery) => Promise<Page<Row>> }

export interface ApprovalKind {
  title: string
  tabs: [pending: string, history: string]
  type: number
  pending: List<Approval>
  history: List<PastApproval>
  /**
   * Takes an array, so one call can carry several decisions.
   */
  decide: { http: (decisions: Decision[]) => Promise<unknown> }
  /** Shows the account manager of the customer. */
  showsManager?: boolean
  /** Shows whether a channel or the platform started the settlement. */
  showsOrigin?: boolean
}

/**
 * Read when the module loads, so `$API` must exist before the first import.
 */
const { manager } = $API

export const businessApproval: ApprovalKind = {
  title: '业务审批',
  tabs: ['业务审核列表', '历史审核列表'],
  type: 1002,
  pending: manager.businessApprovalList,
  history: manager.businessApprovalHistory,
  decide: manager.businessApprovalPassReject,
  showsManager: true,
}

export const sysApproval: ApprovalKind = {
  title: '系统结算审批',
  tabs: ['结算审核列表', '历史审核列表'],
  type: 1003,
  pending: manager.sysApprovalList,
  history: manager.sysApprovalHistory,
  decide: manager.sysApprovalPassReject,
  showsOrigin: true,
}

/**
 * Shares type 1003 with `sysApproval`, so the number alone doesn't tell them apart.
 */
export const withdrawApproval: ApprovalKind = {
  title: '渠道结算审批',
  tabs: ['结算审批列表', '历史审批列表'],
  type: 1003,
  pending: manager.withdrawApprovalList,
  history: manager.withdrawApprovalHistory,
  decide: manager.withdrawApprovalPassReject,
}
