import type { Paging } from '@/records/common'
import type { Numeric } from '@/records/user'
import type { LikedWork, OwnArticle, OwnVideo } from '@/records/works'
import { oneAtATime } from '@/kit/oneAtATime'
import { usePagedList } from '@/kit/usePagedList'
import { useReturn } from '@/kit/useReturn'
import { actionSheet, say } from '@/platform/feedback'

const KINDS = {
  article: {
    detail: 3,
    editor: '/pages/creationImgText/submit',
    read: (id: Numeric) => $API.article.articleDetail.http({ id }),
    remove: (id: Numeric) => $API.article.delArticle.http([id]),
  },
  video: {
    detail: 4,
    editor: '/pages/creationVideo/submit',
    read: (id: Numeric) => $API.video.videoDetail.http({ id }),
    remove: (id: Numeric) => $API.video.delVideo.http([id]),
  },
}

type Sent = { id: Numeric } & Partial<OwnArticle & OwnVideo & LikedWork>
export interface ListedWork extends Sent { workId: Numeric, cover?: string }

const coverOf = ({ posterImg, coverImg }: Partial<Sent>) => posterImg || coverImg

/** What somebody liked or collected is listed under an id of its own, with the work's id and cover beside it. */
function listed(row: Sent): ListedWork {
  return row.contentId
    ? { ...row, workId: row.contentId, cover: row.content }
    : { ...row, workId: row.id, cover: coverOf(row) }
}

/**
 * Articles or videos in a list, to be opened, and one's own edited or deleted. When the person comes back, the row
 * that was left for its work tells what holds by then.
 */
export function useWorks(kind: keyof typeof KINDS, call: (page: Paging) => Promise<{ datas?: Sent[] }>, { pageSize = 10, untilDone = false } = {}) {
  const { detail, editor, read, remove } = KINDS[kind]
  const works = usePagedList(call, { pageSize, rows: reply => reply?.datas?.map(listed) })

  const away = useReturn(async (row: ListedWork) => {
    const found = await read(row.workId)
    if (!found)
      return
    const { id, content, ...facts } = found as Sent
    Object.assign(works.listed(row) ?? {}, facts, { cover: coverOf(facts) || row.cover })
  }, untilDone)

  function open(row: ListedWork) {
    away(row)
    $detailPage(detail, { id: row.workId })
  }

  const edit = oneAtATime(async (row: ListedWork) => {
    const choice = await actionSheet(['编辑', '删除'])
    if (choice === 0) {
      away(row)
      $navigateToPage($urlEncode({ id: row.workId }, editor))
    }
    if (choice !== 1)
      return
    await remove(row.workId)
    if (!works.listed(row))
      return
    say('已删除')
    await works.remove(row)
  })

  return { ...works, kind, open, edit }
}
