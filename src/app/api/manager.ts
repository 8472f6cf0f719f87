import { del, get, post } from './endpoint'

/** The platform manager's tools. */
export const manager = {
  limitList: get('/app/data/appDataRoleMenu/selectRoleMenu', '管理者权限')(),
  tepQueryUser: get('/app/data/appDataApproval/queryByTepUser', '手机查询用户')(),
  sysPay: post('/app/data/appDataRecharge/submit', '系统充值')(),
  channelAdd: post('/app/data/appDataRoleUser/addRoleUser', '添加渠道')(),
  channelEdit: post('/app/data/appDataRoleUser/editRoleUser', '编辑渠道')(),
  channelList: get('/app/data/appDataRoleUser/roleUserPage', '渠道列表')(),
  loginRestrictSubmit: post('/app/user/cancel/submit', '注销限控 提交')(),
  loginRestrictList: get('/app/data/appDataApproval/queryHistoryRecord', '注销限控 列表')(),
  insteadPayVipList: get('/app/data/appDataVip/buyVips', '业务确权 会员列表')(),
  insteadPayChannelName: get('/app/data/appDataRoleUser/getUserRoleName', '业务确权 查询渠道名称')(),
  insteadPaySubmit: post('/app/data/appDataVip/submit', '业务确权 提交')(),
  insteadPayList: get('/app/data/appDataApproval/queryHistoryRecord', '业务确权 列表')(),
  businessApprovalList: get('/app/data/appDataApproval/queryToAuditData', '业务审批 列表')(),
  businessApprovalPassReject: post('/app/data/appDataApproval/operate', '业务审批 通过/驳回')(),
  businessApprovalHistory: get('/app/data/appDataApproval/queryHistoryRecord', '业务审批 历史记录')(),
  withdrawApprovalList: get('/app/data/appDataApproval/queryToAuditData', '渠道结算审批 列表')(),
  withdrawApprovalPassReject: post('/app/data/appDataApproval/operate', '渠道结算审批 通过/驳回')(),
  withdrawApprovalHistory: get('/app/data/appDataApproval/queryHistoryRecord', '渠道结算审批 历史记录')(),
  sysApprovalList: get('/app/data/appDataApproval/queryToAuditData', '系统结算审批 列表')(),
  sysApprovalPassReject: post('/app/data/appDataApproval/operate', '系统结算审批 通过/驳回')(),
  sysApprovalHistory: get('/app/data/appDataApproval/queryHistoryRecord', '系统结算审批 历史记录')(),
  xcxTokerTool: {
    list: get('/app/toker/appToker/selectList')(),
    add: post('/app/toker/appToker/add')(),
    detail: get('/app/toker/appToker/getById')(),
    edit: post('/app/toker/appToker/edit')(),
    del: del('/app/toker/appToker/delete')(),
  },
}
