/*
 * Converts stored works, comments and recommended goods to the records that the app reads.
 * `workRecord` builds the shared part, and the article and video records add their own fields and
 * the cards of their goods. Flags such as `isCollect` and `isLike` depend on the user who asks and
 * are 0 without one. Nothing here changes the world, so a record is a snapshot of the moment it
 * was built.
 */
import type { User } from '../people/users'
import type { World } from '../world'
import type { Article, Comment, Video } from './works'
import { findSpec, isOnSale, maxDeduction } from '../goods/goods'
import { countMarks, isFollowing, marksOn } from '../people/marks'
import { memberLevel } from '../people/users'
import { freightFee } from '../shops/freights'
import { timeText } from '../time'
import { yuan } from '../wallet/money'
import { TOPICS } from './works.seed'

/** The card of goods that a work recommends. */
export function goodsCard(world: World, specId: number, user?: User) {
  // The card describes one spec: `shopId` is the spec's id, and `shopGroupId` is the id of the
  // goods.
  const { goods, spec, shop } = findSpec(world, specId)
  // The label names the shop and adds free shipping if a single piece costs no freight. The
  // largest deduction depends on the user's member level, so two users can see different cards. A
  // missing `linePrice` stays missing instead of becoming a price of zero.
  return {
    shopId: spec.id,
    shopGroupId: goods.id,
    img: spec.img,
    name: goods.name,
    specsName: spec.specsName,
    labelName: [shop.shopName, !freightFee(world, [{ goods, spec, count: 1 }]) && '包邮'].filter(Boolean).join(),
    price: yuan(spec.price),
    linePrice: spec.linePrice && yuan(spec.linePrice),
    maxDePrice: yuan(maxDeduction(spec, memberLevel(user))),
    pubHirePrice: yuan(spec.commission ?? 0),
  }
}

/** The cards of a work's goods that are still on sale. */
const goodsCards = (world: World, { specIds }: Article | Video, user?: User) => specIds.filter(id => isOnSale(world, id)).map(id => goodsCard(world, id, user))

/** The fields that articles and videos share. */
export function workRecord(world: World, work: Article | Video, contentKind: Comment['contentKind'], user?: User) {
  const author = world.users.find(({ id }) => id === work.userId)
  // Marks identify a work by type and id together: 1 for articles, 2 for videos.
  const target = { type: contentKind === 'article' ? 1 : 2, contentId: work.id }
  // `commentCount` includes replies, and `tackCount` is the number of views. If the author no
  // longer exists, name and picture are undefined.
  return {
    id: work.id,
    title: work.title,
    describeText: work.describeText,
    privacyType: work.privacyType,
    status: work.status,
    createBy: work.userId,
    userName: author?.nickName,
    img: author?.icon,
    isFollow: user && isFollowing(world, user.id, work.userId) ? 1 : 0,
    isCollect: marksOn(world, 'collect', target).some(({ userId }) => userId === user?.id) ? 1 : 0,
    collectCount: countMarks(world, 'collect', target),
    likeCount: countMarks(world, 'like', target),
    forwardCount: countMarks(world, 'forward', target),
    tackCount: work.views,
    commentCount: world.comments.filter(comment => comment.contentKind === contentKind && comment.contentId === work.id).length,
    releaseTime: timeText(work.time),
  }
}

export function articleCard(world: World, article: Article, user?: User) {
  return { ...workRecord(world, article, 'article', user), posterImg: article.posterImg }
}

export function articleRecord(world: World, article: Article, user?: User) {
  // `categoryId` keeps the article's order, but `categoryName` follows the order of `TOPICS` and
  // skips unknown ids.
  return {
    ...articleCard(world, article, user),
    content: article.content,
    city: article.city,
    shareType: article.shareType,
    categoryId: article.categoryIds.join(),
    categoryName: TOPICS.filter(({ id }) => article.categoryIds.includes(id)).map(({ categoryName }) => categoryName).join(),
    createTime: timeText(article.time).slice(0, 16),
    commerceShopListVoList: goodsCards(world, article, user),
  }
}

export function videoRecord(world: World, video: Video, user?: User) {
  return {
    ...workRecord(world, video, 'video', user),
    video: video.video,
    coverImg: video.coverImg,
    area: video.area,
    commerceShopListVoList: goodsCards(world, video, user),
  }
}

/** The app reads the author's picture from `userImg` under articles and from `img` under videos. */
export function commentRecord(world: World, comment: Comment, user?: User) {
  const { id, userId, text, time, parentId, rootId, likedBy, likes, contentKind } = comment
  const person = (id?: number) => world.users.find(user => user.id === id)
  // Only an answer to another reply names the person it answers. Top comments have 0 for both ids,
  // and direct replies have the same id twice, so both give `false`. With parent 7300002 and root
  // 7300001, the author of 7300002 is named.
  const repliedTo = parentId !== rootId && world.comments.find(({ id }) => id === parentId)
  // Articles get the time as text cut to 16 characters, videos the raw milliseconds. The like
  // count adds the seeded likes to those of real users. `isShow` is 1 if the comment is the root
  // of at least one reply.
  return {
    id,
    userId,
    userName: person(userId)?.nickName,
    [contentKind === 'article' ? 'userImg' : 'img']: person(userId)?.icon,
    coverName: repliedTo ? person(repliedTo.userId)?.nickName : '',
    commentContent: text,
    createTime: contentKind === 'article' ? timeText(time).slice(0, 16) : time,
    parentId,
    rootId,
    isLike: user && likedBy.includes(user.id) ? 1 : 0,
    likeCount: likes + likedBy.length,
    isShow: world.comments.some(({ rootId }) => rootId === id) ? 1 : 0,
  }
}
