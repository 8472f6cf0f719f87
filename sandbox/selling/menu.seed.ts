/**
 * Builds the workbench menu of four shop types from short tuples. `MENU` turns each tuple into an
 * object with full icon and page paths, and derives its id from the shop type and its position in
 * the list. The order is therefore part of the data: inserting or moving an entry changes the ids
 * of those after it.
 */
type Permission = [name: string, code: string]
type Tool = [name: string, icon: string, route: string, permissions?: Permission[]]

const E_COMMERCE: Tool[] = [
  ['订单管理', 'orders', 'eCommerce/order/index'],
  ['商品管理', 'goods', 'eCommerce/goods/list'],
  ['分类管理', 'categories', 'eCommerce/type/index', [['新增分类', 'category:add'], ['修改分类', 'category:update'], ['删除分类', 'category:delete']]],
  ['配送管理', 'delivery', 'eCommerce/delivery/index', [['新增模板', 'freight:add'], ['修改模板', 'freight:update'], ['删除模板', 'freight:delete']]],
  ['地址管理', 'address', 'eCommerce/address/index', [['编辑地址', 'address:add']]],
  ['店铺信息', 'store', 'eCommerce/store/index', [['编辑店铺', 'store:add']]],
  ['经营分析', 'figures', 'eCommerce/earn/index'],
]

const SERVICES: Tool[] = [
  ['订单管理', 'orders', 'serve/order/index'],
  ['抢单大厅', 'hall', 'serve/robOrderHall/index'],
  ['服务管理', 'services', 'serve/goods/list'],
  ['店铺信息', 'store', 'serve/store/index', [['编辑店铺', 'store:add']]],
  ['经营分析', 'figures', 'serve/earn/index'],
]

const CONVENIENCE: Tool[] = [
  ['订单管理', 'orders', 'supermarket/orderlist/list'],
  ['扫码核销', 'code', 'supermarket/verification/index'],
  ['商品管理', 'goods', 'supermarket/goods/list'],
  ['分类管理', 'categories', 'supermarket/type/index', [['新增分类', 'shop:category:add'], ['修改分类', 'shop:category:update'], ['删除分类', 'shop:category:delete']]],
  ['配送管理', 'delivery', 'supermarket/delivery/index', [['编辑自提与配送', 'shop:self:add']]],
  ['店铺信息', 'store', 'supermarket/store/index', [['编辑店铺', 'shop:store:add']]],
  ['经营分析', 'figures', 'supermarket/earn/index'],
]

/** The workbench tools of each shop type, with their permissions for staff. */
export const MENU = ([['电商', E_COMMERCE], ['餐饮', []], ['服务', SERVICES], ['便利店', CONVENIENCE]] as const).map(([name, tools], index) => {
  // The position sets the type, from 1 to 4. The empty list for 餐饮 holds type 2, so that 服务 stays
  // type 3. The icon names below follow the same order.
  const type = index + 1
  // Type 1 gets 91100 and type 4 gets 91400. A tenth tool would take the root id of the next type.
  const root = 91_000 + type * 100
  return {
    id: root,
    type,
    name,
    icon: `/media/menu/${['eCommerce', 'catering', 'serve', 'supermarket'][index]}.png`,
    tools: tools.map(([name, icon, route, permissions = []], index) => {
      // The third tool of type 1 gets 91130, and its three permissions 91131 to 91133. Steps of
      // ten leave room for nine permissions.
      const id = root + (index + 1) * 10
      return {
        id,
        name,
        icon: `/media/menu/${icon}.png`,
        route: `/pages/sellerManage/${route}`,
        permissions: permissions.map(([name, code], index) => ({ id: id + index + 1, name, code })),
      }
    }),
  }
})
