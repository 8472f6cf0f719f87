import { joined } from '@/app/api/http'

/** Reads the signed-in person's record again: level, balances and the rest, as the server has them by now. */
export async function reloadUser() {
  const { id } = $userInfo()
  if (!id)
    return
  const record = await joined(() => $API.user.getUserInfo.http({ userid: id }))
  // Meanwhile somebody else may have signed in.
  if ($userInfo().id === id)
    $setUserInfo(record)
  return record
}
