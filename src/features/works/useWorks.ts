import type { Paging } from '@/records/common'
import type { Numeric } from '@/records/user'
import type { LikedWork, OwnArticle, OwnVideo } from '@/records/works'
import { usePagedList } from '@/kit/lists/usePagedList'
import { useReloadOnReturn } from '@/kit/loading/useReloadOnReturn'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { actionSheet, toastBriefly } from '@/platform/feedback'

const KINDS = {
  article: {
    detail: 3,
    editor: '/pages/creationImgText/submit',
    remove: (id: Numeric) => $API.article.delArticle.http([id]),
  },
  video: {
    detail: 4,
    editor: '/pages/creationVideo/submit',
    remove: (id: Numeric) => $API.video.delVideo.http([id]),
  },
}

type Sent = { id: Numeric } & Partial<OwnArticle & OwnVideo & LikedWork>
export interface ListedWork extends Sent { workId: Numeric, cover?: string }

/** What somebody liked or collected is listed under an id of its own, with the work's id and cover beside it. */
function listed(row: Sent): ListedWork {
  return row.contentId
    ? { ...row, workId: row.contentId, cover: row.content }
    : { ...row, workId: row.id, cover: row.posterImg || row.coverImg }
}

/**
 * A list of articles or videos. The user opens them, and edits or deletes their own. The list loads again when the
 * user comes back from a work.
 */
export function useWorks(kind: keyof typeof KINDS, call: (page: Paging) => Promise<{ datas?: Sent[] }>, { pageSize = 10 } = {}) {
  const { detail, editor, remove } = KINDS[kind]
  const works = usePagedList(call, { pageSize, rows: reply => reply?.datas?.map(listed) })

  const reloadOnReturn = useReloadOnReturn(works.refresh)

  function open(row: ListedWork) {
    reloadOnReturn()
    $detailPage(detail, { id: row.workId })
  }

  const edit = oneAtATime(async (row: ListedWork) => {
    const choice = await actionSheet(['编辑', '删除'])
    if (choice === 0) {
      reloadOnReturn()
      $navigateToPage($urlEncode({ id: row.workId }, editor))
    }
    if (choice !== 1)
      return
    await remove(row.workId)
    toastBriefly('已删除')
    await works.remove(row)
  })

  return { ...works, kind, open, edit }
}
