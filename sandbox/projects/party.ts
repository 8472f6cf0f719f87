import type { Order } from '../orders/orders'
import type { Call } from '../route'
import type { World } from '../world'
import { find, refuse } from '../route'
import { accessibleShops, requireShopAccess } from '../selling/subjects'
import { DAY } from '../time'
import { PARTIES } from './projects.seed'

/** Finds the project party that the user works for. Refuses users without the permission `code`. */
export function partyOf({ world, user }: Pick<Call, 'world' | 'user'>, code?: string) {
  const [party] = accessibleShops(world, user, 5)
  return requireShopAccess(world, user, party ?? refuse('您还不是项目方'), code)
}

/** The party's company, which holds its account and staff. */
export function companyOf(call: Pick<Call, 'world' | 'user'>, code?: string) {
  return find(call.world.subjects, partyOf(call, code).businessId, '企业')
}

/** The cash received so far, which may be only the deposit. */
export function receivedCash({ payTime, status, deposit, bill }: Order) {
  return payTime ? status === 60 ? bill.cash : deposit || bill.cash : 0
}

interface News { id: number, shopId: number, title: string, content: string, time: number }

export function seedPartyNews(now: number): News[] {
  const messages: [title: string, content: string, days: number][] = [
    ['结算周期说明', '订单完成后，供应结算价计入可提现余额，每日可提现一次。', 2],
    ['欢迎入驻', '请先在营业管理里填好营业时段、体验地址和运费模板，再新增项目。', 90],
  ]
  return PARTIES.flatMap(({ id: shopId }) => messages.map(([title, content, days], index) => ({ id: shopId * 10 + index, shopId, title, content, time: now - days * DAY })))
}

export function notifyParty(world: World, shopId: number, title: string, content: string) {
  world.partyNews.unshift({ id: world.nextId(), shopId, title, content, time: world.now() })
}
