import type { PagedList } from '@/kit/lists/usePagedList'
import type { Numeric } from '@/records/common'
import { useReloadOnReturn } from '@/kit/loading/useReloadOnReturn'

/** How the server toggles and returns the follow state of a row. */
interface FollowCalls<Row> {
  toggleOnServer: (row: Row) => Promise<unknown>
  read: (row: Row) => Promise<Numeric>
}

export const contentFollowCalls: FollowCalls<{ type: Numeric, contentId: Numeric, isFollow?: Numeric }> = {
  toggleOnServer: ({ type, contentId, isFollow = 0 }) => $API.user.followData.http({ type, contentId, status: isFollow }),
  read: ({ type, contentId }) => $API.user.isFollowData.http({ type, contentId }),
}

export const userFollowCalls: FollowCalls<{ userId: Numeric }> = {
  toggleOnServer: ({ userId }) => $API.user.followUser.http({ quiltUserId: userId }),
  read: ({ userId }) => $API.user.getFollow.http({ userId }),
}

/**
 * Follows or unfollows the rows of a list. The state is read from the server after each change, and when the user
 * returns from a screen that was opened after `reloadOnReturn(row)`. An unfollowed row stays, so that the user can follow
 * it again.
 */
export function useFollowedRows<Row extends { isFollow?: Numeric }>(rows: PagedList<Row>, { toggleOnServer, read }: FollowCalls<Row>) {
  function show(row: Row, isFollow: Numeric) {
    const current = rows.currentRow(row)
    if (Number(current?.isFollow) && !Number(isFollow))
      void rows.loadMovedRows()
    Object.assign(current ?? {}, { isFollow })
    return isFollow
  }
  const refresh = async (row: Row) => show(row, await read(row))

  return {
    reloadOnReturn: useReloadOnReturn(refresh),
    /** Returns the new state. */
    async toggle(row: Row) {
      const expected = Number(row.isFollow) ? 0 : 1
      await toggleOnServer(row).catch(async (reason) => {
        await refresh(row)
        throw reason
      })
      // The change has succeeded, even if its result can't be read.
      return refresh(row).catch(() => show(row, expected))
    },
  }
}
