import type { UserInfo } from '@/records/user'

/** Whether somebody is signed in for good: until a phone number is bound, they aren't. */
export const isBound = () => !!$token() && !!$userInfo().mobile

/** Reads the signed-in person's record again: level, balances and the rest, as the server has them by now. */
export async function reloadUser() {
  const { id } = $userInfo()
  if (!id)
    return
  const record = await $API.user.getUserInfo.http({ userid: id })
  if (record)
    $setUserInfo({ ...record, id })
  return record
}

/** Changes the signed-in person's record on the server and, once that is done, wherever the app shows it. */
export async function changeUser(send: () => Promise<unknown>, change: Partial<UserInfo>) {
  await send()
  $setUserInfo({ ...$store.user.userInfo, ...change })
}
