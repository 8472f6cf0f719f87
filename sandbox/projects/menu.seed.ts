/**
 * Lists the permissions of a project party and turns them into two shapes. `PARTY_MENU` numbers
 * them as a tree of groups, which the staff endpoints offer for assignment. `workbenchFor`
 * flattens that tree again and builds from it the tabs, the tools and the bare codes that one user
 * gets.
 */
type Permission = [name: string, code: string, icon?: string, screen?: string]

const PERMISSIONS: [string, Permission[]][] = [
  ['项目', [['项目管理', 'goods', 'goods', 'goods/list'], ['经营数据', 'tabbar:data']]],
  ['订单', [['订单与售后', 'order'], ['订单核销', 'tabbar:code', 'code', 'verification/lists'], ['补款确认', 'supplement', 'money', 'supplement/index']]],
  ['管理', [['营业管理', 'delivery', 'delivery', 'delivery/index'], ['员工管理', 'staff', 'staff', 'staff/index'], ['结算管理', 'account', 'account', 'account/index']]],
  ['项目方', [['系统消息', 'tabbar:message'], ['编辑项目方信息', 'proinfo:edit'], ['查看企业信息', 'proinfo:info']]],
]

/** The permissions in a project party's workbench. Those with a screen are shown as tools. */
export const PARTY_MENU = {
  type: 5,
  id: 91_500,
  tools: PERMISSIONS.map(([name, permissions], index) => {
    // The groups get 91_510, 91_520 and so on, and the first group's permissions 91_511 and
    // 91_512. Ids follow from positions, so inserting an entry renumbers those after it. A tenth
    // permission in a group would take the next group's id.
    const id = 91_500 + (index + 1) * 10
    return { id, name, permissions: permissions.map(([name, code, icon, screen], index) => ({ id: id + index + 1, name, code, icon, screen })) }
  }),
}

const iconPath = (name: string) => `/media/menu/${name}.png`
const TABS = [['work', '工作台'], ['message', '消息'], ['mine', '我的']]

/** The workbench menu for the given permissions. */
export function workbenchFor(hasPermission: (code: string) => boolean) {
  const granted = PARTY_MENU.tools.flatMap(({ permissions }) => permissions).filter(({ code }) => hasPermission(code))
  // Codes without a screen have no tool, so the last entry carries them joined by commas. It is
  // there even if there are none.
  return [
    ...TABS.filter(([code]) => code !== 'message' || hasPermission('tabbar:message'))
      .map(([code, name]) => ({ tag: 'tabbar', code: `tabbar:${code}`, name, icon: `${iconPath(`tab-${code}`)},${iconPath(`tab-${code}-on`)}`, url: '' })),
    ...granted.filter(({ screen }) => screen).map(({ name, code, icon, screen }) => ({ tag: 'work', code, name, icon: iconPath(icon!), url: `/pages/project/manage/${screen}` })),
    { tag: 'mine', code: granted.filter(({ screen }) => !screen).map(({ code }) => code).join(), name: '', icon: '', url: '' },
  ]
}
