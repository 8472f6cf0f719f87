/*
 * Builds the managers' menu once on loading and returns it to managers, while other users get an
 * empty list instead of a refusal.
 */
import { get } from '../route'

const icon = (name: string) => `/media/menu/${name}.png`

/**
 * Each row holds a name, an icon name and its tools. A tool's last value becomes its page path:
 * sysPay gives /pages/mine/manager/sysPay/index.
 */
const MANAGER_TOOLS = ([
  ['系统管理', 'system', [['系统充值', 'money', 'sysPay'], ['注销限控', 'lock', 'loginRestrict'], ['系统结算审批', 'approval', 'sysApproval']]],
  ['业务管理', 'business', [['业务确权', 'package', 'insteadPay'], ['业务审批', 'approval', 'businessApproval']]],
  ['渠道管理', 'channel', [['渠道管理', 'channel', 'channelManage'], ['渠道结算审批', 'approval', 'withdrawApproval']]],
  ['拓客工具', 'gift', [['礼品拓客', 'gift', 'xcxTokerManage']]],
] as const).map(([name, file, tools]) => ({
  name,
  icon: icon(file),
  url: '/pages/mine/manager/index',
  chileList: tools.map(([name, file, route]) => ({ name, icon: icon(file), url: `/pages/mine/manager/${route}/index` })),
}))

export default [
  get('/app/data/appDataRoleMenu/selectRoleMenu', ({ world, user }) => world.managers.includes(user.id) ? MANAGER_TOOLS : []),
]
