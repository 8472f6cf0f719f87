import type { UserInfo } from '@/records/user'

/** A user who hasn't bound a phone number yet isn't fully signed in. */
export const isSignedInWithMobile = () => !!$token() && !!$userInfo().mobile

type Member = Pick<Partial<UserInfo>, 'vipCode'>
/** All users have the first level. Members have a higher one. */
export const isMember = ({ vipCode }: Member = $store.user.getUserInfo) => !!vipCode && vipCode !== 'vip1'
/** Joint members (联营会员) have the highest level. They run projects, serve communities and make offers. */
export const isJointMember = ({ vipCode }: Member = $store.user.getUserInfo) => vipCode === 'vip4'

/** Loads the user's record again, with the current level and balances. */
export async function reloadUser() {
  const { id } = $userInfo()
  if (!id)
    return
  const record = await $API.user.getUserInfo.http({ userid: id })
  if (record)
    $setUserInfo({ ...record, id })
  return record
}

/** Sends a change of the user's record, then updates the stored record. */
export async function changeUser(send: () => Promise<unknown>, change: Partial<UserInfo>) {
  await send()
  $setUserInfo({ ...$store.user.userInfo, ...change })
}
