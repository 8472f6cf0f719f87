/*
 * Serves the article feed, single articles, the article lists of users, and editing, deleting and
 * commenting. The handlers choose articles and check who may see them, then leave changes to the
 * shared works functions and the shape of replies to the record functions. Comments and user lists
 * come from endpoint builders that are given this feature's paths and field names.
 */
import type { Numeric } from '../route'
import { find, get, post, refuse } from '../route'
import { commentEndpoints } from './commentEndpoints'
import { countView, deleteWorks, isPublic, isVisibleTo, saveArticle } from './works'
import { articleCard, articleRecord } from './works.records'
import { TOPICS } from './works.seed'
import { worksOfUserEndpoint } from './worksOfUserEndpoint'

/**
 * A topic that exists only in this feed. Its id must differ from those in `TOPICS`, or that topic
 * would show all articles too.
 */
const ALL_TOPICS = { id: 7000, categoryName: '推荐' }

export default [
  // The first tab of the feed shows articles of all topics.
  get('/app/head/headCategory/pageHeadCategory', ({ input }) => input.type === '0' ? [ALL_TOPICS, ...TOPICS] : TOPICS),
  get('/app/head/headContent/pageHeadContent', ({ world, visitor, input, page }) => {
    // Adding the id 7000 to each article's own topics makes every public article match the first
    // tab. Paging comes before the cards are built, so cards are made only for the requested page.
    const { datas, ...rest } = page(world.articles.filter(article => isPublic(article) && [ALL_TOPICS.id, ...article.categoryIds].includes(Number(input.categoryId))))
    return { ...rest, datas: datas.map(article => articleCard(world, article, visitor)) }
  }),
  get('/app/head/headContent/headContentById', ({ world, visitor, input }) => {
    const article = find(world.articles, input.id, '文章')
    // The view is counted only after the visibility check, so a refused request doesn't raise the
    // count.
    return isVisibleTo(article, visitor) ? articleRecord(world, countView(article, visitor), visitor) : refuse('文章不存在或已删除')
  }),
  worksOfUserEndpoint('/app/head/headContent/pageUserHeadContent', 'userId', 'articles', articleCard),
  worksOfUserEndpoint('/app/head/headContent/pageOtherHeadContent', 'createBy', 'articles', articleCard),
  post<Numeric[]>('/app/head/headContent/deleteById', ({ world, user, input }) => deleteWorks(user, world.articles, input)),
  ...['addHeadContent', 'editHeadContent'].map(name =>
    post<Parameters<typeof saveArticle>[2]>(`/app/head/headContent/${name}`, ({ world, user, input }) => saveArticle(world, user, input))),
  ...commentEndpoints('article', 'contentId', {
    list: '/app/head/headContentComment/pageHeadContentComment',
    add: '/app/head/headContentComment/addContentComment',
    like: '/app/head/headContentComment/userLike',
  }),
]
