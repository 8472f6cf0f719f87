/*
 * Covers the social side of the app: profile counts, follows, marks, referrals and a picture
 * library. Two helper functions build the list routes, which differ only in their relation or
 * action. `visitor` may be absent and serves routes that also work without a login, while `user`
 * is the person asking. The person whose page is shown comes from the input instead, so check
 * which of the two a handler means.
 */
import type { World } from '../world'
import type { Mark } from './marks'
import type { User } from './users'
import { openUnitsOf } from '../joint/units'
import { del, find, get, post, refuse } from '../route'
import { timeText } from '../time'
import { worksOf } from '../works/works'
import { addMark, CONTENT_KINDS, countMarks, followState, isFollowing, marksOn, toggleMark } from './marks'
import { markedItemRecord } from './marks.records'
import { memberLevel, VIP_NAMES } from './users'

/**
 * The follow state is seen from `user`, the viewer, and not from the person whose list is shown.
 */
function personRow(world: World, user: User | undefined, { id, icon, nickName, personalitySign }: User) {
  return { id, userId: id, icon, userName: nickName, personalityTag: personalitySign, isFollow: followState(world, user, id) }
}

/** Lists the users who have a relation to the user in the query. */
function relatedUsersEndpoint(path: string, isRelated: (world: World, owner: number, other: number) => boolean) {
  // `owner` is the id in the query, so a list can belong to somebody else. The name filter is
  // optional, since every name includes the empty string.
  return get(path, ({ world, user, input: { userId, userName = '' }, page }) => page(world.users
    .filter(({ id, nickName }) => nickName.includes(userName) && isRelated(world, Number(userId), id))
    .map(person => personRow(world, user, person))))
}

/** The users that a user invited. Type 1 are fans, type 2 are customers, who have bought a membership. */
function invitedUsers(world: World, user: User, type: number) {
  // Level 1 counts as a fan and levels from 2 as customers, so each invited user is in exactly one
  // group and changes it with the first upgrade.
  return world.users.filter(other => other.referrerId === user.id && (memberLevel(other) > 1 ? 2 : 1) === type)
}

function referralRecord(world: World, user: User) {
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

/** Lists items that a user collected, liked or forwarded, without deleted ones. */
function markedItemsEndpoint(path: string, action: 'collect' | 'like' | 'forward') {
  return get(path, ({ world, user, input, page }) => {
    // `typeS` can hold several types: `1,2` becomes [1, 2]. If both fields are missing, the result
    // is [0], which stands for no kind, so the list is empty.
    const types = `${input.typeS ?? input.type ?? ''}`.split(',').map(Number)
    // Sorts the newest first. The sort is stable, so reversing beforehand puts the mark added last
    // in front when two have the same time.
    const rows = world.marks
      .filter(mark => mark.action === action && `${mark.userId}` === `${input.userId}` && types.some(type => CONTENT_KINDS[action][type] === mark.contentKind))
      .toReversed()
      .sort((one, other) => other.time - one.time)
      .flatMap((mark) => {
        const item = markedItemRecord(world, mark, user)
        // Gives back the number that the app uses for this kind under this action, since the mark
        // stores only the kind.
        const type = types.find(type => CONTENT_KINDS[action][type] === mark.contentKind)
        return item ? [{ ...item, id: mark.id, type, contentId: mark.contentId, isFollow: 1, createTime: timeText(mark.time) }] : []
      })
    // Pages are cut after deleted and hidden items have dropped out, so these leave no gaps in a
    // page.
    return page(rows)
  })
}

export default [
  get('/app/space/appUserSpace/getCount', ({ world, user, input }) => {
    const id = Number(input.userId)
    // Counts what this person marked; `ofWorks` below counts what others and the seed gave to this
    // person's works.
    const count = (action: string) => world.marks.filter(mark => mark.action === action && mark.userId === id).length
    const works = worksOf(world, id)
    const ofWorks = (action: Mark['action']) => works.reduce((sum, work) => sum + countMarks(world, action, { type: 'posterImg' in work ? 1 : 2, contentId: work.id }), 0)
    // Somebody else's profile gives `false`, and spreading that adds no fields, so these three
    // counts appear only on one's own page.
    const ownCounts = user.id === id && { fans: invitedUsers(world, user, 1).length, client: invitedUsers(world, user, 2).length, career: openUnitsOf(world, user).length }
    return {
      likeCount: ofWorks('like'),
      commentCount: world.comments.filter(({ contentId }) => works.some(work => work.id === contentId)).length,
      quiltForwardCount: ofWorks('forward'),
      releaseCount: works.length,
      forwardCount: count('forward'),
      followCount: count('collect') + world.follows.filter(({ userId }) => userId === id).length,
      fansCount: world.follows.filter(({ followedId }) => followedId === id).length,
      friendsCount: world.follows.filter(({ userId, followedId }) => userId === id && isFollowing(world, followedId, id)).length,
      ...ownCounts,
    }
  }),
  relatedUsersEndpoint('/app/space/appUserSpace/getFriendList', (world, owner, other) => isFollowing(world, owner, other) && isFollowing(world, other, owner)),
  relatedUsersEndpoint('/app/space/appUserSpace/getFollowList', isFollowing),
  relatedUsersEndpoint('/app/space/appUserSpace/getFansList', (world, owner, other) => isFollowing(world, other, owner)),
  get('/app/space/appUserSpace/getFollow', ({ world, user, input }) => followState(world, user, Number(input.userId))),
  post('/app/user/follow/addUserFollow', ({ world, user, input }) => {
    const { id } = find(world.users, input.quiltUserId, '用户')
    // Following oneself would make the user their own friend in the lists above.
    if (id === user.id)
      refuse('不能关注自己')
    // One route both follows and unfollows, so sending the request twice restores the first state.
    if (isFollowing(world, user.id, id))
      world.follows = world.follows.filter(({ userId, followedId }) => userId !== user.id || followedId !== id)
    else
      world.follows.push({ userId: user.id, followedId: id })
  }),

  post('/app/space/appUserCollect/addUserCollect', ({ world, user, input }) => toggleMark(world, user, 'collect', input as never)),
  get('/app/space/appUserCollect/getCollectYn', ({ world, visitor, input }) => marksOn(world, 'collect', input as never).some(({ userId }) => userId === visitor?.id) ? 1 : 0),
  get('/app/space/appUserCollect/getCollectCount', ({ world, input }) => countMarks(world, 'collect', input as never)),
  markedItemsEndpoint('/app/space/appUserCollect/pageUserList', 'collect'),
  markedItemsEndpoint('/app/space/appUserLike/pageUserList', 'like'),
  post('/app/space/appUserForward/addUserForward', ({ world, user, input }) => addMark(world, user, 'forward', input as never)),
  get('/app/space/appUserForward/geForwardYn', ({ world, visitor, input }) => marksOn(world, 'forward', input as never).some(({ userId }) => userId === visitor?.id) ? 1 : 0),
  get('/app/space/appUserForward/getForwardCount', ({ world, input }) => countMarks(world, 'forward', input as never)),
  markedItemsEndpoint('/app/space/appUserForward/pageUserList', 'forward'),

  get('/app/userRef/userRefInfo', ({ world, user }) => {
    const referrer = world.users.find(({ id }) => id === user.referrerId)
    // `referralRecord` fills `bindTime` with the date when the referrer was invited. It is
    // replaced by the date when this user was bound.
    return referrer && { ...referralRecord(world, referrer), bindTime: user.referredTime }
  }),
  get('/app/userRef/userSubrefPage', ({ world, user, input, page }) => page(invitedUsers(world, user, Number(input.type)).map(person => referralRecord(world, person)))),
  get('/app/userRef/userByMobile', ({ world, user: _, input }) => {
    const person = world.users.find(({ mobile }) => mobile === input.mobile)
    return person && { id: person.id, nickName: person.nickName }
  }),
  post('/app/userRef/userRefBind', ({ world, user, input }) => {
    const { id } = find(world.users, input.id, '用户')
    if (id === user.id)
      refuse('不能绑定自己')
    // A referrer can't be replaced directly: the user has to unbind first, which clears both
    // fields.
    if (user.referrerId)
      refuse('您已绑定推荐人')
    // Sets the id and the time together, because the referral records show them as a pair.
    Object.assign(user, { referrerId: id, referredTime: world.now() })
  }),
  get('/app/userRef/userRefUnbind', ({ user }) => void Object.assign(user, { referrerId: undefined, referredTime: undefined })),

  // The creator's library of pictures and videos.
  post<{ type: string, imgUrl: string }[]>('/app/head/headToolImgDO/addHeadToolImg', ({ world, user, input }) => {
    const added = input.map(({ type, imgUrl }) => ({ id: world.nextId(), userId: user.id, type, imgUrl }))
    // The batch goes to the front in its own order, so the latest upload is listed first.
    world.library.unshift(...added)
    return added
  }),
  get('/app/head/headToolImgDO/pageHeadToolImg', ({ world, user, input, page }) => page(world.library.filter(({ userId, type }) => userId === user.id && type === input.type))),
  del<number[]>('/app/head/headToolImgDO/deleteHeadToolImg', ({ world, user, input }) => {
    // Keeps a row if it belongs to another user, even if its id was sent. The ids are converted
    // because they may arrive as text, which `includes` wouldn't match.
    world.library = world.library.filter(({ userId, id }) => userId !== user.id || !input.map(Number).includes(id))
  }),
]
