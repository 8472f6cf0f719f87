/*
 * Lets users browse, join and leave communities and read their notices. Membership is a row in
 * `world.residents` that links a user, a community and a role, and joining or leaving adds or
 * removes such rows. Both community lists share one sorting by distance and differ in whether they
 * mark or filter the user's own communities.
 */
import type { World } from '../world'
import { distance } from '../places/distance'
import { find, get, post, refuse } from '../route'
import { timeText } from '../time'
import { yuan } from '../wallet/money'
import { providerOf } from './activities'
import { communityRecord, isResident } from './communities'

function communitiesByDistance(world: World, { latitude, longitude }: Record<string, any>) {
  // Query values arrive as text, so they are converted before the distance is computed.
  const here = { lat: Number(latitude), lon: Number(longitude) }
  // Sorts a copy, because `sort` works in place and would reorder the world's own list for
  // everyone.
  return [...world.communities].sort((one, other) => distance(here, one) - distance(here, other))
}

export default [
  get('/app/community/communityInfo/communityInfoList', ({ world, user, input, page }) =>
    page(communitiesByDistance(world, input).map(community => ({ ...communityRecord(world, community), isAddCommunity: isResident(world, user, community.id) ? 1 : 0 })))),
  get('/app/community/communityJoin/selectCommunityUserList', ({ world, user, input, page }) =>
    page(communitiesByDistance(world, input).filter(({ id }) => isResident(world, user, id)).map(community => communityRecord(world, community)))),
  // The communities that the user serves as provider or steward.
  get('/app/community/communityInfo/communityOperate', ({ world, user }) => world.residents
    .filter(({ userId, role }) => userId === user.id && role < 3)
    .map(({ communityId, role }) => ({
      ...communityRecord(world, find(world.communities, communityId, '社区')),
      userRole: role,
      money: yuan(providerOf(world, communityId)?.wallet.communityPrice ?? 0),
      communityNum: world.residents.filter(resident => resident.communityId === communityId).length,
    }))),
  post('/app/community/communityRole/add', ({ world, user, input }) => {
    // Finding the community first means that the stored row gets its real numeric id and not the
    // text from the request.
    const { id } = find(world.communities, input.communityInfoId, '社区')
    // Keeps one row per user and community, which the lookups of a single membership rely on.
    if (isResident(world, user, id))
      refuse('您已在该社区')
    // Joining gives the plain resident role. The roles of provider and steward can't be obtained
    // here.
    world.residents.push({ communityId: id, userId: user.id, role: 3 })
  }),
  get('/app/community/communityRole/exitCommunity', ({ world, user, input }) => {
    // A row stays if either the user or the community differs. Leaving works for every role, and
    // leaving a community twice changes nothing.
    world.residents = world.residents.filter(({ userId, communityId }) => userId !== user.id || `${communityId}` !== input.communityInfoId)
  }),

  get('/app/community/communityNotice/pageCommunityNotice', ({ world, input, page }) => {
    // The list omits `content`, which `getById` includes. A missing or empty `status` selects
    // notices of every status.
    const notices = world.notices.filter(({ communityId, status }) => `${communityId}` === input.communityInfoId && (!input.status || `${status}` === input.status)).map(({ content: _, time, ...notice }) => ({ ...notice, createTime: timeText(time) }))
    // The answer's shape depends on the request: a page if `page` is given, otherwise the plain
    // array.
    return input.page ? page(notices) : notices
  }),
  get('/app/community/communityNotice/getById', ({ world, input }) => {
    const { time, ...notice } = find(world.notices, input.id, '公告')
    return { ...notice, createTime: timeText(time) }
  }),
]
