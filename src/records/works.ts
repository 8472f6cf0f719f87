import type { ContentText, Joined, Numeric } from './common'
import type { PromotedCard } from './goods'

export interface Topic { id: Numeric, categoryName: string }

export interface ArticleForm {
  title: string
  describeText: string
  posterImg: string
  content: ContentText
  /** Topic ids. */
  categoryId: Joined
  city: string
  /** 0 visible to all, 1 to friends, 2 only to the author. */
  privacyType: Numeric
  /** 0 everyone can share it, 1 friends, 2 only the author. */
  shareType: Numeric
  /** 0 draft, 1 published. */
  status: Numeric
  /** The `shopId`s of its goods. */
  link: Joined
}

interface Work {
  id: Numeric
  /** The author's id. */
  createBy: Numeric
  userName?: string
  img?: string
  /** `isFollow`: 1 if the user follows the author. `isCollect`: 1 if the user has collected the work. */
  isFollow?: Numeric
  isCollect?: Numeric
  collectCount?: Numeric
  commerceShopListVoList?: PromotedCard[]
}

export interface ArticleCard extends Work { title: string, posterImg?: string }

export interface Article extends Work, Omit<ArticleForm, 'link'> {
  categoryName?: Joined
  createTime?: string
  releaseTime?: string
  commentCount?: Numeric
  likeCount?: Numeric
  tackCount?: Numeric
}

export interface VideoForm {
  title: string
  describeText: string
  video: string
  coverImg: string
  area: string
  /** The `shopId`s of its goods. */
  link: Joined
  towntalk: string
  privacyType: Numeric
  status: Numeric
}

export interface Video extends Work, Omit<VideoForm, 'link' | 'towntalk'> {
  commentCount?: Numeric
  forwardCount?: Numeric
  likeCount?: Numeric
  tackCount?: Numeric
}

/** A work on a user's homepage. */
export interface OwnArticle {
  id: Numeric
  releaseTime?: string
  title: string
  posterImg?: string
  privacyType?: Numeric
  commentCount?: Numeric
  likeCount?: Numeric
  status?: Numeric
  collectCount?: Numeric
  /** The number of views. */
  tackCount?: Numeric
}

export interface OwnVideo { id: Numeric, coverImg: string, status?: Numeric, tackCount?: Numeric, collectCount?: Numeric }

/** A liked or collected work. `content` is its cover. */
export interface LikedWork {
  id: Numeric
  contentId: Numeric
  content: string
  releaseTime?: string
  title?: string
  privacyType?: Numeric
  commentCount?: Numeric
  likeCount?: Numeric
}

/** `coverUserId` is the user who gets the reply: the work's author, or the author of the comment `parentId`. */
export interface NewComment { coverUserId: Numeric, commentContent: string, parentId?: Numeric, rootId?: Numeric }

export interface Comment {
  id: Numeric
  userId: Numeric
  userName: string
  /** The author's picture: `userImg` under an article, `img` under a video. */
  userImg?: string
  img?: string
  /** The name of the user who gets the reply. */
  coverName?: string
  commentContent: string
  createTime: string
  parentId?: Numeric
  /** The top comment of the thread; 0 for a top comment. */
  rootId: Numeric
  isLike?: Numeric
  likeCount?: Numeric
  /** 1 if it has replies. */
  isShow?: Numeric
}

/** A creator's income from goods in works. */
export interface Promotion {
  taskOperate?: Numeric
  /** The largest number of goods in a work. */
  commerceNum?: Numeric
  incomeRatio?: Numeric
  commerceWorksListVoList?: PromotingWork[]
}

export interface PromotingWork {
  id?: Numeric
  posterImg?: string
  title?: string
  worksTypeText?: string
  tackCount?: Numeric
  collectCount?: Numeric
  sale?: Numeric
  incomePrice?: Numeric
  createTime?: string
  /** 1 article, 2 video. */
  worksType: Numeric
  worksId: Numeric
}

export interface PromotionIncome {
  id: Numeric
  date: string
  settlementStateText?: string
  goodsName: string
  username?: string
  tep?: string
  worksName?: string
  goodsPubHirePrice: Numeric
  orderStatusText?: string
}

export interface SearchResult {
  local?: { id: Numeric, img: string, name: string, deprice?: Numeric, price: Numeric, linePrice?: Numeric }[]
  shop?: { id: Numeric, img: string, name: string, deprice?: Numeric, price: Numeric, linePrice?: Numeric }[]
  film_cinema?: { cinemaId: Numeric, cinemaName: string, address?: string, ranges?: Numeric }[]
  film?: { id: Numeric, img: string, name: string, planType?: string, director?: string, cast?: string }[]
  head?: { id: Numeric, img: string, title: string, userIcon?: string, userName?: string, likeCount?: Numeric }[]
}
