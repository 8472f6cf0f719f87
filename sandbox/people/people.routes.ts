import type { World } from '../world'
import type { Mark } from './marks'
import type { User } from './users'
import { openUnitsOf } from '../joint/units'
import { del, find, get, post, refuse } from '../route'
import { timeText } from '../time'
import { worksOf } from '../works/works'
import { addMark, CODES, countMarks, follows, followState, marksOn, toggleMark } from './marks'
import { thingRecord } from './marks.records'
import { memberLevel, VIP_NAMES } from './users'

function personRow(world: World, user: User | undefined, { id, icon, nickName, personalitySign }: User) {
  return { id, userId: id, icon, userName: nickName, personalityTag: personalitySign, isFollow: followState(world, user, id) }
}

/** The people who stand in a relation to the one whose list is shown, found by name. */
function circle(path: string, related: (world: World, owner: number, other: number) => boolean) {
  return get(path, ({ world, user, input: { userId, userName = '' }, page }) => page(world.users
    .filter(({ id, nickName }) => nickName.includes(userName) && related(world, Number(userId), id))
    .map(person => personRow(world, user, person))))
}

/** People brought in by a person: those who have bought a membership are customers, the others fans. */
function invited(world: World, user: User, type: number) {
  return world.users.filter(other => other.referrerId === user.id && (memberLevel(other) > 1 ? 2 : 1) === type)
}

function invitee(world: World, user: User) {
  return {
    img: user.icon,
    icon: user.icon,
    ddNum: user.ddNum,
    nickName: user.nickName,
    vip: VIP_NAMES[user.vipCode],
    bindTime: user.referredTime,
    tep: user.mobile,
    mobile: user.mobile,
    inviteCount: world.users.filter(({ referrerId }) => referrerId === user.id).length,
  }
}

/** Things that a person follows, likes or has forwarded, as far as they still exist. */
function marked(path: string, how: 'collect' | 'like' | 'forward') {
  return get(path, ({ world, user, input, page }) => {
    const types = `${input.typeS ?? input.type ?? ''}`.split(',').map(Number)
    const rows = world.marks
      .filter(mark => mark.how === how && `${mark.userId}` === `${input.userId}` && types.some(type => CODES[how][type] === mark.what))
      .toReversed()
      .sort((one, other) => other.time - one.time)
      .flatMap((mark) => {
        const thing = thingRecord(world, mark, user)
        const type = types.find(type => CODES[how][type] === mark.what)
        return thing ? [{ ...thing, id: mark.id, type, contentId: mark.contentId, isFollow: 1, createTime: timeText(mark.time) }] : []
      })
    return page(rows)
  })
}

export default [
  get('/app/space/appUserSpace/getCount', ({ world, user, input }) => {
    const id = Number(input.userId)
    const count = (how: string) => world.marks.filter(mark => mark.how === how && mark.userId === id).length
    const works = worksOf(world, id)
    const ofWorks = (how: Mark['how']) => works.reduce((sum, work) => sum + countMarks(world, how, { type: 'posterImg' in work ? 1 : 2, contentId: work.id }), 0)
    const own = user.id === id && { fans: invited(world, user, 1).length, client: invited(world, user, 2).length, career: openUnitsOf(world, user).length }
    return {
      likeCount: ofWorks('like'),
      commentCount: world.comments.filter(({ contentId }) => works.some(work => work.id === contentId)).length,
      quiltForwardCount: ofWorks('forward'),
      releaseCount: works.length,
      forwardCount: count('forward'),
      followCount: count('collect') + world.follows.filter(({ userId }) => userId === id).length,
      fansCount: world.follows.filter(({ followedId }) => followedId === id).length,
      friendsCount: world.follows.filter(({ userId, followedId }) => userId === id && follows(world, followedId, id)).length,
      ...own,
    }
  }),
  circle('/app/space/appUserSpace/getFriendList', (world, owner, other) => follows(world, owner, other) && follows(world, other, owner)),
  circle('/app/space/appUserSpace/getFollowList', follows),
  circle('/app/space/appUserSpace/getFansList', (world, owner, other) => follows(world, other, owner)),
  get('/app/space/appUserSpace/getFollow', ({ world, user, input }) => followState(world, user, Number(input.userId))),
  post('/app/user/follow/addUserFollow', ({ world, user, input }) => {
    const { id } = find(world.users, input.quiltUserId, '用户')
    if (id === user.id)
      refuse('不能关注自己')
    if (follows(world, user.id, id))
      world.follows = world.follows.filter(({ userId, followedId }) => userId !== user.id || followedId !== id)
    else
      world.follows.push({ userId: user.id, followedId: id })
  }),

  post('/app/space/appUserCollect/addUserCollect', ({ world, user, input }) => toggleMark(world, user, 'collect', input as never)),
  get('/app/space/appUserCollect/getCollectYn', ({ world, visitor, input }) => marksOn(world, 'collect', input as never).some(({ userId }) => userId === visitor?.id) ? 1 : 0),
  get('/app/space/appUserCollect/getCollectCount', ({ world, input }) => countMarks(world, 'collect', input as never)),
  marked('/app/space/appUserCollect/pageUserList', 'collect'),
  marked('/app/space/appUserLike/pageUserList', 'like'),
  post('/app/space/appUserForward/addUserForward', ({ world, user, input }) => addMark(world, user, 'forward', input as never)),
  get('/app/space/appUserForward/geForwardYn', ({ world, visitor, input }) => marksOn(world, 'forward', input as never).some(({ userId }) => userId === visitor?.id) ? 1 : 0),
  get('/app/space/appUserForward/getForwardCount', ({ world, input }) => countMarks(world, 'forward', input as never)),
  marked('/app/space/appUserForward/pageUserList', 'forward'),

  get('/app/userRef/userRefInfo', ({ world, user }) => {
    const referrer = world.users.find(({ id }) => id === user.referrerId)
    return referrer && { ...invitee(world, referrer), bindTime: user.referredTime }
  }),
  get('/app/userRef/userSubrefPage', ({ world, user, input, page }) => page(invited(world, user, Number(input.type)).map(person => invitee(world, person)))),
  get('/app/userRef/userByMobile', ({ world, user: _, input }) => {
    const found = world.users.find(({ mobile }) => mobile === input.mobile)
    return found && { id: found.id, nickName: found.nickName }
  }),
  post('/app/userRef/userRefBind', ({ world, user, input }) => {
    const { id } = find(world.users, input.id, '用户')
    if (id === user.id)
      refuse('不能绑定自己')
    if (user.referrerId)
      refuse('您已绑定推荐人')
    Object.assign(user, { referrerId: id, referredTime: world.now() })
  }),
  get('/app/userRef/userRefUnbind', ({ user }) => void Object.assign(user, { referrerId: undefined, referredTime: undefined })),

  // The creator's own pictures and videos, to be used again.
  post<{ type: string, imgUrl: string }[]>('/app/head/headToolImgDO/addHeadToolImg', ({ world, user, input }) => {
    const added = input.map(({ type, imgUrl }) => ({ id: world.nextId(), userId: user.id, type, imgUrl }))
    world.library.unshift(...added)
    return added
  }),
  get('/app/head/headToolImgDO/pageHeadToolImg', ({ world, user, input, page }) => page(world.library.filter(({ userId, type }) => userId === user.id && type === input.type))),
  del<number[]>('/app/head/headToolImgDO/deleteHeadToolImg', ({ world, user, input }) => {
    world.library = world.library.filter(({ userId, id }) => userId !== user.id || !input.map(Number).includes(id))
  }),
]
