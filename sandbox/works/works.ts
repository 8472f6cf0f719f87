import type { Mark } from '../people/marks'
import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import { cheapestSpec, isOnSale } from '../goods/goods'
import { GOODS } from '../goods/goods.seed'
import { find, refuse } from '../route'
import { DAY, MINUTE } from '../time'
import { articleBlocks } from './blocks.seed'
import { COMMENTS } from './comments.seed'
import { OWN_ARTICLES, OWN_VIDEOS } from './ownWorks.seed'
import { ARTICLES, VIDEOS } from './works.seed'

interface Work {
  id: number
  userId: number
  title: string
  describeText: string
  /** 0 visible to all, 1 to friends, 2 only to the author. */
  privacyType: number
  /** 0 draft, 1 published. */
  status: number
  /** One spec id of each recommended goods. */
  specIds: number[]
  time: number
  /** How often other users opened it. */
  views: number
  /** Mark counts from the seed, which belong to no user. */
  seededMarks: Partial<Record<Mark['action'], number>>
}

export interface Article extends Work {
  posterImg: string
  /** The block editor's list as JSON text. */
  content: string
  categoryIds: number[]
  city: string
  /** 0 everyone can share it, 1 friends, 2 only the author. */
  shareType: number
}

export interface Video extends Work { video: string, coverImg: string, area: string }

export interface Comment {
  id: number
  contentKind: 'article' | 'video'
  contentId: number
  userId: number
  text: string
  time: number
  /** The comment that this one replies to, and the top comment of the thread. Both are 0 for a top comment. */
  parentId: number
  rootId: number
  likedBy: number[]
  /** Likes from the seed, which belong to no user. */
  likes: number
}

const specOf = (goodsId: number) => cheapestSpec(find(GOODS, goodsId, '商品')).id

function withSeedDefaults<Seed extends { days: number, goodsIds: number[], collectCount: number }>({ days, goodsIds, collectCount, ...work }: Seed, now: number) {
  return {
    privacyType: 0,
    status: 1,
    ...work,
    specIds: goodsIds.map(specOf),
    time: now - days * DAY,
    views: collectCount * 14,
    seededMarks: { collect: collectCount, like: collectCount * 2, forward: Math.round(collectCount / 9) },
  }
}

export function seedArticles(now: number) {
  return [...ARTICLES, ...OWN_ARTICLES].map(({ categoryId, text, ...article }): Article => {
    const { specIds, ...work } = withSeedDefaults(article, now)
    return { ...work, specIds, categoryIds: [categoryId], shareType: 0, content: JSON.stringify(articleBlocks({ ...article, text, specIds })) }
  })
}

/** The uploads of the first user. */
export const seedLibrary = () => OWN_VIDEOS.map(({ id, userId, video }) => ({ id: id + 1000, userId, type: 'video', imgUrl: video }))
export const seedVideos = (now: number) => [...VIDEOS, ...OWN_VIDEOS].map((video): Video => withSeedDefaults(video, now))

export function seedComments(now: number) {
  const time = (minutes: number, index: number) => now - minutes * MINUTE * (1 + index)
  return COMMENTS.map(({ minutes, ...comment }, index): Comment => ({ ...comment, likedBy: [], time: time(minutes, index % 40) }))
}

export const isPublic = ({ status, privacyType }: Work) => status === 1 && privacyType === 0
/** Authors see all their works, other users only public ones. */
export const isVisibleTo = (work: Work, user?: User) => work.userId === user?.id || isPublic(work)

/** The text blocks of an article. */
export const articleTexts = ({ content }: Article) => (JSON.parse(content || '[]') as { text?: string }[]).flatMap(({ text }) => text ?? [])

/** All works of a user, with drafts. */
export const worksOf = (world: World, userId: number) => [...world.articles, ...world.videos].filter(work => work.userId === userId)

/** Counts a view, unless the author opens the work. */
export function countView<Kind extends Work>(work: Kind, user?: User) {
  if (work.userId !== user?.id)
    work.views++
  return work
}

/** Deletes all given works or none. Each must belong to the user. */
export function deleteWorks(user: User, works: Work[], ids: Numeric[]) {
  const deleted = ids.map(id => find(works, id, '作品'))
  if (deleted.some(({ userId }) => userId !== user.id))
    refuse('只能删除自己的作品')
  deleted.forEach(work => works.splice(works.indexOf(work), 1))
}

export function seededMarkCount(world: World, { action, contentKind, contentId }: Pick<Mark, 'action' | 'contentKind' | 'contentId'>) {
  const works: Work[] = contentKind === 'article' ? world.articles : contentKind === 'video' ? world.videos : []
  return works.find(({ id }) => `${id}` === contentId)?.seededMarks[action] ?? 0
}

interface WorkForm { id?: Numeric, title: string, describeText: string, privacyType: Numeric, status: Numeric, link: string }
type ArticleForm = WorkForm & Pick<Article, 'posterImg' | 'content' | 'city'> & { categoryId: string, shareType: Numeric }
type VideoForm = WorkForm & Pick<Video, 'video' | 'coverImg' | 'area'>

/** Adds a work or changes an existing one of the user. */
function saveWork<Kind extends Work>(world: World, user: User, works: Kind[], form: WorkForm, ownFields: Omit<Kind, keyof Work>) {
  const { id, title, describeText, privacyType, status, link } = form
  const specIds = link.split(',').filter(id => isOnSale(world, id)).map(Number)
  const fields = { title, describeText, privacyType: Number(privacyType), status: Number(status), specIds, ...ownFields }
  if (!id)
    return void works.unshift({ id: world.nextId(), userId: user.id, time: world.now(), views: 0, seededMarks: {}, ...fields } as unknown as Kind)
  const work = find(works, id, '作品')
  if (work.userId !== user.id)
    refuse('只能编辑自己的作品')
  Object.assign(work, fields)
}

export function saveArticle(world: World, user: User, form: ArticleForm) {
  const { posterImg, content, city, categoryId, shareType } = form
  saveWork(world, user, world.articles, form, { posterImg, content, city, categoryIds: categoryId.split(',').map(Number), shareType: Number(shareType) })
}

export function saveVideo(world: World, user: User, form: VideoForm) {
  const { video, coverImg, area } = form
  saveWork(world, user, world.videos, form, { video, coverImg, area })
}

interface NewComment { commentContent: string, parentId?: Numeric, rootId?: Numeric }

export function addComment(world: World, user: User, contentKind: Comment['contentKind'], contentId: Numeric, { commentContent, parentId, rootId }: NewComment) {
  const text = `${commentContent ?? ''}`.trim() || refuse('请输入评论内容')
  const work = find<Work>(contentKind === 'article' ? world.articles : world.videos, contentId, '作品')
  const root = rootId ? find(world.comments, rootId, '评论').id : 0
  const comment: Comment = {
    id: world.nextId(),
    contentKind,
    contentId: work.id,
    userId: user.id,
    text,
    time: world.now(),
    parentId: root && find(world.comments, parentId, '评论').id,
    rootId: root,
    likedBy: [],
    likes: 0,
  }
  world.comments.push(comment)
  return comment
}
