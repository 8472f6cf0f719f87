import type { PagedList } from '@/kit/lists/usePagedList'
import type { Numeric } from '@/records/user'
import { useReloadOnReturn } from '@/kit/loading/useReloadOnReturn'

/** Whether somebody or something in a list is followed, and how the server flips that. */
interface Following<Row> {
  flip: (row: Row) => Promise<unknown>
  read: (row: Row) => Promise<Numeric>
}

export const followingThings: Following<{ type: Numeric, contentId: Numeric, isFollow?: Numeric }> = {
  flip: ({ type, contentId, isFollow = 0 }) => $API.user.followData.http({ type, contentId, status: isFollow }),
  read: ({ type, contentId }) => $API.user.isFollowData.http({ type, contentId }),
}

export const followingPeople: Following<{ userId: Numeric }> = {
  flip: ({ userId }) => $API.user.followUser.http({ quiltUserId: userId }),
  read: ({ userId }) => $API.user.getFollow.http({ userId }),
}

/**
 * Follows what a list shows, or stops. The rows hold the server's word: after a change, and when the person comes
 * back from what was opened after `reloadOnReturn(row)`.
 */
export function useFollowedRows<Row extends { isFollow?: Numeric }>(rows: PagedList<Row>, { flip, read }: Following<Row>) {
  async function refresh(row: Row) {
    const isFollow = await read(row)
    Object.assign(rows.currentRow(row) ?? {}, { isFollow })
  }

  return {
    reloadOnReturn: useReloadOnReturn(refresh),
    toggle: (row: Row) => flip(row).finally(() => refresh(row)),
  }
}
