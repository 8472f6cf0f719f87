import type { Numeric, Page, Paging } from '@/records/common'
import type { Article, ArticleCard, ArticleForm, Comment, NewComment, Topic } from '@/records/works'
import { get, post } from './endpoint'

/** Articles, their categories and comments. */
export const article = {
  /** `type`: 0 tabs of the article list, 1 topics of a new article. */
  typeList: get('/app/head/headCategory/pageHeadCategory', '文章分类列表')<{ type: 0 | 1 }, Topic[] | null>(),
  addArticle: post('/app/head/headContent/addHeadContent', '添加文章')<ArticleForm>(),
  editArticle: post('/app/head/headContent/editHeadContent', '编辑文章')<ArticleForm & { id: Numeric }>(),
  delArticle: post('/app/head/headContent/deleteById', '删除文章')<Numeric[]>(),
  articleList: get('/app/head/headContent/pageHeadContent', '文章列表')<Paging & { categoryId: Numeric }, Page<ArticleCard>>(),
  articleDetail: get('/app/head/headContent/headContentById', '文章详情')<{ id: Numeric }, Article>(),
  articleAddComment: post('/app/head/headContentComment/addContentComment', '文章添加评论')<NewComment & { contentId: Numeric }, Comment>(),
  /** For the comments of an article, pass `contentId` and `rootId` 0. For the replies to a comment, pass only its id as `rootId`. */
  articleCommentList: get('/app/head/headContentComment/pageHeadContentComment', '文章评论列表')<Paging & { contentId?: Numeric, rootId: Numeric }, Page<Comment>>(),
  /** Toggles the like. `status` is the current state. */
  articleCommentLike: post('/app/head/headContentComment/userLike', '文章评论点赞')<{ id: Numeric, status: Numeric }>(),
}
