import type { ProfileForm } from '@/records/person'
import type { UserInfo } from '@/records/user'
import { changeUser } from '@/app/person'

/** Sends what has changed, and nothing else. `kept` is how the app's own record has it, where that differs. */
export const saveProfile = (change: ProfileForm, kept: Partial<UserInfo> = change) => changeUser(() => $API.user.setUserinfo.http(change), kept)
