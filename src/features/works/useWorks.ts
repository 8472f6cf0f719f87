import type { Numeric, Paging } from '@/records/common'
import type { LikedWork, OwnArticle, OwnVideo } from '@/records/works'
import { usePagedList } from '@/kit/lists/usePagedList'
import { useReloadOnReturn } from '@/kit/loading/useReloadOnReturn'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { refreshOnError } from '@/kit/saving/refreshOnError'
import { warnIfUnanswered } from '@/kit/saving/warnIfUnanswered'
import { actionSheet, toastBriefly } from '@/platform/feedback'

const KINDS = {
  article: {
    editor: '/pages/creationImgText/submit',
    remove: (id: Numeric) => $API.article.delArticle.http([id]),
  },
  video: {
    editor: '/pages/creationVideo/submit',
    remove: (id: Numeric) => $API.video.delVideo.http([id]),
  },
}

type WorkRow = { id: Numeric } & Partial<OwnArticle & OwnVideo & LikedWork>
export interface ListedWork extends WorkRow { workId: Numeric, cover?: string }

/** A liked or collected work has its own row id. `contentId` is the id of the work, `content` its cover. */
function toListedWork(row: WorkRow): ListedWork {
  return row.contentId
    ? { ...row, workId: row.contentId, cover: row.content }
    : { ...row, workId: row.id, cover: row.posterImg || row.coverImg }
}

/** A list of articles or videos. It reloads when the user returns from a work. */
export function useWorks(kind: keyof typeof KINDS, call: (page: Paging) => Promise<{ datas?: WorkRow[] }>, { pageSize = 10 } = {}) {
  const { editor, remove } = KINDS[kind]
  const works = usePagedList(call, { pageSize, rows: reply => reply?.datas?.map(toListedWork), id: ({ workId }) => workId })

  /** Keeps a video that the user no longer likes or collects, so that the user can undo it. */
  async function reloadMarkedVideo(row: ListedWork) {
    void works.loadMovedRows()
    const video = await $API.video.videoDetail.http({ id: row.workId })
    if (video)
      Object.assign(works.currentRow(row) ?? {}, { cover: video.coverImg, likeCount: video.likeCount })
  }
  const reloadOnReturn = useReloadOnReturn((row?: ListedWork) => row?.contentId ? reloadMarkedVideo(row) : works.refresh())

  function open(row: ListedWork) {
    reloadOnReturn(row)
    $detailPage(kind, { id: row.workId })
  }

  const edit = oneAtATime(async (row: ListedWork) => {
    const choice = await actionSheet(['编辑', '删除'])
    if (choice === 0) {
      reloadOnReturn()
      $navigateToPage($urlEncode({ id: row.workId }, editor))
    }
    if (choice !== 1)
      return
    await refreshOnError(warnIfUnanswered(remove(row.workId)), works.refresh)
    toastBriefly('已删除')
    await works.remove(row)
  })

  return { ...works, kind, open, edit }
}
