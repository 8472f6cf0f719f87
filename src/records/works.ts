import type { ContentText, Joined } from './common'
import type { PromotedCard } from './goods'
import type { Numeric } from './user'

export interface Topic { id: Numeric, categoryName: string }

export interface ArticleForm {
  title: string
  describeText: string
  posterImg: string
  content: ContentText
  /** Topic ids. */
  categoryId: Joined
  city: string
  /** Who may see it: 0 everybody, 1 friends, 2 nobody. */
  privacyType: Numeric
  /** Who may share it: 0 everybody, 1 friends, 2 nobody. */
  shareType: Numeric
  /** 0 draft, 1 published. */
  status: Numeric
  /** `shopId` of the goods in it. */
  link: Joined
}

interface Work {
  id: Numeric
  /** The author, with name and picture. */
  createBy: Numeric
  userName?: string
  img?: string
  /** The person follows the author, and has collected the work. */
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
  /** `shopId` of the goods attached. */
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

/** Works on a personal page. */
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
  /** Views. */
  tackCount?: Numeric
}

export interface OwnVideo { id: Numeric, coverImg: string, status?: Numeric, tackCount?: Numeric, collectCount?: Numeric }

/** A work that somebody liked or collected; `content` is its cover. */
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

/** `coverUserId` is who it answers: the work's author, or the writer of the comment `parentId`. */
export interface NewComment { coverUserId: Numeric, commentContent: string, parentId?: Numeric, rootId?: Numeric }

export interface Comment {
  id: Numeric
  userId: Numeric
  userName: string
  /** The writer's picture, under an article and under a video. */
  userImg?: string
  img?: string
  /** Whom it answers. */
  coverName?: string
  commentContent: string
  createTime: string
  parentId?: Numeric
  /** The top comment it hangs under; 0 for a top comment. */
  rootId: Numeric
  isLike?: Numeric
  likeCount?: Numeric
  /** 1 when it has replies. */
  isShow?: Numeric
}

/** What a creator earns by goods in works. */
export interface Promotion {
  taskOperate?: Numeric
  /** How many goods a work may carry. */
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
