/*
 * Answers whether a user may enter two of the workbenches, judged by the shops that `ownShops`
 * returns. Type 5 leads to one fixed list of entries or a refusal, type 7 to a list of shops,
 * which may be empty.
 */
import { get, refuse } from '../route'
import { ownShops } from './subjects'

/**
 * Takes a file name without its extension: "goods" gives "/media/menu/goods.png". A tab joins two
 * such paths with a comma, the second ending in "-on", so names must not contain commas.
 */
const icon = (name: string) => `/media/menu/${name}.png`

/** What a project party's workbench is made of. Entries without a picture only carry permissions. */
const PROJECT_WORKBENCH = [
  ...[['work', '工作台'], ['message', '消息'], ['mine', '我的']].map(([code, name]) => ({ tag: 'tabbar', code: `tabbar:${code}`, name, icon: `${icon(`tab-${code}`)},${icon(`tab-${code}-on`)}`, url: '' })),
  ...([
    ['项目管理', 'goods', 'goods/list'],
    ['订单核销', 'code', 'verification/lists'],
    ['补款确认', 'money', 'supplement/index'],
    ['营业管理', 'delivery', 'delivery/index'],
    ['员工管理', 'staff', 'staff/index'],
    ['结算管理', 'account', 'account/index'],
  ] as const).map(([name, file, route]) => ({ tag: 'work', code: '', name, icon: icon(file), url: `/pages/project/manage/${route}` })),
  { tag: 'message', code: 'order,tabbar:code,tabbar:data', name: '', icon: '', url: '' },
  { tag: 'mine', code: 'proinfo:edit,proinfo:info', name: '', icon: '', url: '' },
]

/** Who may enter which of the other workbenches. */
export default [
  get('/app/project/projectIndex', ({ world, user }) => ownShops(world, user, 5).length ? { icos: PROJECT_WORKBENCH } : refuse('您还不是项目方')),
  get('/app/community/communityCoreGoodsGroup/selectCoreInfo', ({ world, user }) => ownShops(world, user, 7)
    .map(({ id, shopName, address, lon, lat }) => ({ id, projectCorp: shopName, projectAddr: address, geo: `${lon} ${lat}` }))),
]
