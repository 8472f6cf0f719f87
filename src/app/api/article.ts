import { get, post } from './endpoint'

/** Articles, their categories and comments. */
export const article = {
  typeList: get('/app/head/headCategory/pageHeadCategory', '文章分类列表')(),
  addArticle: post('/app/head/headContent/addHeadContent', '添加文章')(),
  editArticle: post('/app/head/headContent/editHeadContent', '编辑文章')(),
  delArticle: post('/app/head/headContent/deleteById', '删除文章')(),
  articleList: get('/app/head/headContent/pageHeadContent', '文章列表')(),
  articleDetail: get('/app/head/headContent/headContentById', '文章详情')(),
  articleAddComment: post('/app/head/headContentComment/addContentComment', '文章添加评论')(),
  articleCommentList: get('/app/head/headContentComment/pageHeadContentComment', '文章评论列表')(),
  articleCommentLike: post('/app/head/headContentComment/userLike', '文章评论点赞')(),
}
