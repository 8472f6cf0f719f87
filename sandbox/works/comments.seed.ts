/*
 * Generates the seeded comments by giving each work a slice of the same list of texts. Authors,
 * likes and the number of threads follow from positions, without randomness, so every run yields
 * the same comments. All ids come from one counter, so they depend on the order in which the works
 * are processed.
 */
import { PEOPLE } from '../people/people.seed'
import { ARTICLES, VIDEOS } from './works.seed'

interface CommentSeed {
  id: number
  contentKind: 'article' | 'video'
  contentId: number
  userId: number
  text: string
  likes: number
  parentId: number
  rootId: number
  /** The time since the previous comment. */
  minutes: number
}

/** Comments with their replies. */
const COMMENT_TEXTS: [text: string, ...answers: string[]][] = [
  ['看完立刻想出发', '带上我！', '一起一起'],
  ['拍得真好，是用手机拍的吗？', '对，就是手机，早上的光好'],
  ['已经下单了，等收货'],
  ['我奶奶也是这么做的，想她了', '抱抱', '老人家的手艺最好', '下次多写一点奶奶的故事'],
  ['收藏了，周末试试'],
  ['原来还可以这样'],
  ['第二遍看了，还是喜欢', '谢谢，下周还有一篇'],
  ['请问在哪里可以买到？', '点下面的商品就可以'],
  ['好治愈'],
  ['我们这边也有，就是没有你写得好看'],
  ['蹲一个后续'],
  ['声音开大一点更好看', '戴上耳机了'],
  ['刚给我妈看了，她说想学'],
  ['太真实了，笑出声'],
  ['每天睡前看一个，心情就好'],
  ['这个颜色真的绝了'],
  ['住得近吗？想去看看', '欢迎，来之前说一声'],
]

let lastId = 7_300_000

/** The number of comments depends on the position of the work; every fourth work has none. */
function commentsOn(contentKind: CommentSeed['contentKind'], contentId: number, authorId: number, position: number): CommentSeed[] {
  // The position shifts the starting person, so different works don't all begin with the same
  // commenter. The remainder keeps the index inside `PEOPLE`.
  const userIdAt = (step: number) => PEOPLE[(position * 5 + step * 3) % PEOPLE.length].id
  // There are 17 threads to choose from: position 0 gets all 17, position 5 gets 17 - 10 = 7, and
  // position 3 gets none.
  return COMMENT_TEXTS.slice(0, position % 4 === 3 ? 0 : COMMENT_TEXTS.length - position % 7 * 2).flatMap(([text, ...answers], index) => {
    const root = { id: ++lastId, contentKind, contentId, userId: userIdAt(index), text, likes: index * 7 % 23, parentId: 0, rootId: 0, minutes: 47 }
    // The work's author writes the first answer and other people write the later ones. Every
    // answer points directly to the top comment, as its parent and as its root.
    return [root, ...answers.map((text, step) => ({ ...root, id: ++lastId, userId: step ? userIdAt(index + step) : authorId, text, likes: step, parentId: root.id, rootId: root.id }))]
  })
}

export const COMMENTS = [
  ...VIDEOS.flatMap(({ id, userId }, position) => commentsOn('video', id, userId, position)),
  ...ARTICLES.flatMap(({ id, userId }, position) => commentsOn('article', id, userId, position)),
]
