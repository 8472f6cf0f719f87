/*
 * Lists what a user can open in the workbenches: the icons that the user's permission codes allow
 * for a party, and the shops of type 7 that the user owns or works for.
 */
import { workbenchFor } from '../projects/menu.seed'
import { partyOf } from '../projects/party'
import { get } from '../route'
import { accessibleShops, hasShopAccess } from './subjects'

/** Access to the workbenches of project parties and regional companies. */
export default [
  get('/app/project/projectIndex', ({ world, user }) => {
    const party = partyOf({ world, user })
    return { icos: workbenchFor(code => hasShopAccess(world, user, party, code)) }
  }),
  get('/app/community/communityCoreGoodsGroup/selectCoreInfo', ({ world, user }) => accessibleShops(world, user, 7)
    .map(({ id, shopName, address, lon, lat }) => ({ id, projectCorp: shopName, projectAddr: address, geo: `${lon} ${lat}` }))),
]
