import type { Page, Paging } from '@/records/common'
import type { Numeric } from '@/records/user'
import type { Article, ArticleCard, ArticleForm, Comment, NewComment, Topic } from '@/records/works'
import { get, post } from './endpoint'

/** Articles, their categories and comments. */
export const article = {
  /** 0 the feed's tabs, 1 topics to publish under. */
  typeList: get('/app/head/headCategory/pageHeadCategory', '文章分类列表')<{ type: 0 | 1 }, Topic[] | null>(),
  addArticle: post('/app/head/headContent/addHeadContent', '添加文章')<ArticleForm>(),
  editArticle: post('/app/head/headContent/editHeadContent', '编辑文章')<ArticleForm & { id: Numeric }>(),
  delArticle: post('/app/head/headContent/deleteById', '删除文章')<Numeric[]>(),
  articleList: get('/app/head/headContent/pageHeadContent', '文章列表')<Paging & { categoryId: Numeric }, Page<ArticleCard>>(),
  articleDetail: get('/app/head/headContent/headContentById', '文章详情')<{ id: Numeric }, Article>(),
  articleAddComment: post('/app/head/headContentComment/addContentComment', '文章添加评论')<NewComment & { contentId: Numeric }, Comment>(),
  /** The top comments of `contentId` have `rootId` 0; replies are asked for by `rootId` alone. */
  articleCommentList: get('/app/head/headContentComment/pageHeadContentComment', '文章评论列表')<Paging & { contentId?: Numeric, rootId: Numeric }, Page<Comment>>(),
  /** `status` is the like as it is: the server flips it. */
  articleCommentLike: post('/app/head/headContentComment/userLike', '文章评论点赞')<{ id: Numeric, status: Numeric }>(),
}
