import type { Numeric, Page, Paging } from '@/records/common'
import type { Approval, ApprovalQuery, Channel, ChannelForm, Decision, FoundUser, Gift, GiftDetail, GiftForm, ManagerTools, PastApproval } from '@/records/manager'
import { del, get, post } from './endpoint'

/** The platform manager's tools. */
export const manager = {
  limitList: get('/app/data/appDataRoleMenu/selectRoleMenu', '管理者权限')<void, ManagerTools[] | null>(),
  tepQueryUser: get('/app/data/appDataApproval/queryByTepUser', '手机查询用户')<{ tep: string }, FoundUser | null>(),
  sysPay: post('/app/data/appDataRecharge/submit', '系统充值')<{ userId: Numeric, mobile: string, userName: string, price: Numeric }>(),
  channelAdd: post('/app/data/appDataRoleUser/addRoleUser', '添加渠道')<ChannelForm>(),
  channelEdit: post('/app/data/appDataRoleUser/editRoleUser', '编辑渠道')<ChannelForm>(),
  channelList: get('/app/data/appDataRoleUser/roleUserPage', '渠道列表')<Paging, Page<Channel>>(),
  loginRestrictSubmit: post('/app/user/cancel/submit', '注销限控 提交')<{ userId: Numeric }>(),
  loginRestrictList: get('/app/data/appDataApproval/queryHistoryRecord', '注销限控 列表')<Paging & ApprovalQuery, Page<PastApproval>>(),
  insteadPayVipList: get('/app/data/appDataVip/buyVips', '业务确权 会员列表')<{ userId: Numeric }, { name: string, price: Numeric }[]>(),
  insteadPayChannelName: get('/app/data/appDataRoleUser/getUserRoleName', '业务确权 查询渠道名称')<void, string>(),
  insteadPaySubmit: post('/app/data/appDataVip/submit', '业务确权 提交')<{ userId: Numeric, careerId: Numeric, price: Numeric }>(),
  insteadPayList: get('/app/data/appDataApproval/queryHistoryRecord', '业务确权 列表')<Paging & ApprovalQuery, Page<PastApproval>>(),
  businessApprovalList: get('/app/data/appDataApproval/queryToAuditData', '业务审批 列表')<Paging & ApprovalQuery, Page<Approval>>(),
  businessApprovalPassReject: post('/app/data/appDataApproval/operate', '业务审批 通过/驳回')<Decision[]>(),
  businessApprovalHistory: get('/app/data/appDataApproval/queryHistoryRecord', '业务审批 历史记录')<Paging & ApprovalQuery, Page<PastApproval>>(),
  withdrawApprovalList: get('/app/data/appDataApproval/queryToAuditData', '渠道结算审批 列表')<Paging & ApprovalQuery, Page<Approval>>(),
  withdrawApprovalPassReject: post('/app/data/appDataApproval/operate', '渠道结算审批 通过/驳回')<Decision[]>(),
  withdrawApprovalHistory: get('/app/data/appDataApproval/queryHistoryRecord', '渠道结算审批 历史记录')<Paging & ApprovalQuery, Page<PastApproval>>(),
  sysApprovalList: get('/app/data/appDataApproval/queryToAuditData', '系统结算审批 列表')<Paging & ApprovalQuery, Page<Approval>>(),
  sysApprovalPassReject: post('/app/data/appDataApproval/operate', '系统结算审批 通过/驳回')<Decision[]>(),
  sysApprovalHistory: get('/app/data/appDataApproval/queryHistoryRecord', '系统结算审批 历史记录')<Paging & ApprovalQuery, Page<PastApproval>>(),

  xcxTokerTool: {
    name: '小程序(Parvelle) 礼品拓客工具 管理',
    list: get('/app/toker/appToker/selectList')<Paging, Page<Gift>>(),
    add: post('/app/toker/appToker/add')<GiftForm>(),
    detail: get('/app/toker/appToker/getById')<{ id: Numeric }, GiftDetail>(),
    edit: post('/app/toker/appToker/edit')<GiftForm>(),
    del: del('/app/toker/appToker/delete')<Numeric[]>(),
  },
}
