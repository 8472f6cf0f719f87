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
  /** How long after the one before. */
  minutes: number
}

/** What people write under anything, with the answers they get. */
const TALK: [text: string, ...answers: string[]][] = [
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

/** Some works have a lot of talk under them, some none. */
function talk(contentKind: CommentSeed['contentKind'], contentId: number, authorId: number, at: number): CommentSeed[] {
  const someone = (step: number) => PEOPLE[(at * 5 + step * 3) % PEOPLE.length].id
  return TALK.slice(0, at % 4 === 3 ? 0 : TALK.length - at % 7 * 2).flatMap(([text, ...answers], index) => {
    const root = { id: ++lastId, contentKind, contentId, userId: someone(index), text, likes: index * 7 % 23, parentId: 0, rootId: 0, minutes: 47 }
    return [root, ...answers.map((text, step) => ({ ...root, id: ++lastId, userId: step ? someone(index + step) : authorId, text, likes: step, parentId: root.id, rootId: root.id }))]
  })
}

export const COMMENTS = [
  ...VIDEOS.flatMap(({ id, userId }, at) => talk('video', id, userId, at)),
  ...ARTICLES.flatMap(({ id, userId }, at) => talk('article', id, userId, at)),
]
