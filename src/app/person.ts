import type { UserInfo } from '@/records/user'

/** Whether somebody is signed in for good: until a phone number is bound, they aren't. */
export const isSignedInWithMobile = () => !!$token() && !!$userInfo().mobile

type Member = Pick<Partial<UserInfo>, 'vipCode'>
/** Whether somebody has become a member: the first level is everybody's. */
export const isMember = ({ vipCode }: Member = $store.user.getUserInfo) => !!vipCode && vipCode !== 'vip1'
/** Joint members (联营会员) have the highest level: they run projects together, serve communities and make offers. */
export const isJointMember = ({ vipCode }: Member = $store.user.getUserInfo) => vipCode === 'vip4'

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
