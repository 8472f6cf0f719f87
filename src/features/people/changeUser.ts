import type { UserInfo } from '@/records/user'

/** Changes the signed-in person's record on the server and, once that is done, wherever the app shows it. */
export async function changeUser(send: () => Promise<unknown>, change: Partial<UserInfo>) {
  const { id } = $userInfo()
  await send()
  // Meanwhile somebody else may have signed in.
  if ($userInfo().id === id)
    $setUserInfo({ ...$store.user.userInfo, ...change })
}
