/*
 * Lets the seller's current shop read, add and update its pick-up rule and its delivery rule. A
 * shop has at most one of each, kept in the entry from `storeRulesOf`; reading wraps it in an
 * array, which is empty if there is none.
 */
import type { Call } from '../route'
import type { DeliveryRule, PickUpRule } from './convenience'
import { get, post, refuse } from '../route'
import { requireShopAccess } from '../selling/subjects'
import { storeRulesOf } from './convenience'

function saveRule(kind: 'pickUp' | 'delivery', isNew: boolean) {
  // `moveShopId` is taken out so that it isn't stored with the rule; the shop comes from `seller`.
  return ({ world, user, seller: { shop }, input: { moveShopId: _, id, ...rule } }: Call) => {
    requireShopAccess(world, user, shop, 'shop:self:add')
    const rules = storeRulesOf(world, shop.id)
    if (!isNew && `${rules[kind]?.id}` !== `${id}`)
      refuse('规则不存在')
    // Replaces the whole rule, so a field missing from the form is gone afterwards. The other kind
    // stays untouched.
    Object.assign(rules, { [kind]: { ...rule, id: isNew ? world.nextId() : Number(id) } as PickUpRule & DeliveryRule })
  }
}

const PICK_UP = '/app/store/shopSelfPickupAddress'
const DELIVERY = '/app/store/shopStoreDistributeRules'

export default [
  get(`${PICK_UP}/getSelfPickupAddress`, ({ world, seller: { shop } }) => [storeRulesOf(world, shop.id).pickUp].filter(Boolean)),
  post(`${PICK_UP}/addSelfPickupAddress`, saveRule('pickUp', true)),
  post(`${PICK_UP}/updateSelfPickupAddress`, saveRule('pickUp', false)),
  get(`${DELIVERY}/getShopStoreDistributeRules`, ({ world, seller: { shop } }) => [storeRulesOf(world, shop.id).delivery].filter(Boolean)),
  post(`${DELIVERY}/addShopStoreDistributeRules`, saveRule('delivery', true)),
  post(`${DELIVERY}/updateShopStoreDistributeRules`, saveRule('delivery', false)),
]
