/*
 * Lists dating profiles, tells the app whether a contact can be seen and sells the contact. All
 * three endpoints decide by the user's paid unlocks and the quota of the membership level, so the
 * answer of `isCheck` agrees with what the purchase will accept for a profile with a fee.
 */
import type { Unlock } from './profiles'
import { singlePurchaseEndpoints } from '../checkout/single'
import { VIP_NAMES } from '../people/users'
import { find, get, refuse } from '../route'
import { canSeeContact, contactOf, isQuotaUsedUp, QUOTA_BY_LEVEL_NAME, quotaOf, unlocksOf } from './profiles'

// Endpoints for dating profiles and the purchase of their contact details.

const BASE = '/app/community/communitySingle'

export default [
  get(`${BASE}/selectList`, ({ world, user, input: { communityInfoId, type, sex, name = '' }, page }) => {
    // Filtering comes before `page`, and only the rows of the requested page are turned into
    // records. `rest` carries the other fields that `page` returns.
    const { datas, ...rest } = page(world.profiles
      .map(profile => ({ profile, person: find(world.users, profile.userId, '用户') }))
      .filter(({ profile, person }) => `${profile.communityId}` === communityInfoId && `${profile.type}` === type
        && (!sex || `${person.sex}` === sex) && [person.nickName, profile.info].some(text => text.includes(name))))
    return {
      ...rest,
      datas: datas.map(({ profile, person: { nickName, sex } }) => {
        const { id, img, age, constellation, area, info } = profile
        // `vipName` and `vipValue` describe the viewer, not the person in the profile. An
        // unlimited quota of 0 shows as ''. Spreading `false` adds nothing, so phone and `wx` stay
        // out of a locked record.
        return {
          id,
          name: nickName,
          sex,
          img,
          age,
          constellation,
          area,
          info,
          vipName: VIP_NAMES[user.vipCode],
          vipValue: quotaOf(user) || '',
          ...canSeeContact(world, user, profile) && contactOf(world, profile),
        }
      }),
    }
  }),
  /** `payType`: 1 contact included, 2 payment needed, 3 quota of the membership used up. */
  get(`${BASE}/isCheck`, ({ world, user, input }) => {
    const profile = find(world.profiles, input.id, '档案')
    if (!profile.fee || canSeeContact(world, user, profile)) {
      const { phone: tep, wx: wechat } = contactOf(world, profile)
      return { payType: 1, tep, wechat }
    }
    return isQuotaUsedUp(world, user) ? { payType: 3, vipValue: QUOTA_BY_LEVEL_NAME } : { payType: 2 }
  }),

  ...singlePurchaseEndpoints<Unlock>(`${BASE}Order`, world => world.unlocks, ({ world, user, input }) => {
    const { id: profileId, fee: cents } = find(world.profiles, input.communitySingleId, '档案')
    const previousOrders = unlocksOf(world, user, profileId)
    // A user whose quota is used up may still pass for a contact already paid for, and then
    // `alreadyPaidMessage` can apply instead of the quota message.
    if (isQuotaUsedUp(world, user) && !previousOrders.some(({ state }) => state === 'paid'))
      refuse('当前会员等级的查看次数已用完')
    return { subject: '获取联系方式', cents, orderFields: { profileId }, previousOrders, alreadyPaidMessage: '您已获取该联系方式' }
  }),
]
