import type { ProfileForm } from '@/records/person'
import type { UserInfo } from '@/records/user'
import { changeUser } from '@/app/person'

/** Sends only the changed fields. `storedChange` updates the app's own record if its fields differ from the request. */
export const saveProfile = (change: ProfileForm, storedChange: Partial<UserInfo> = change) => changeUser(() => $API.user.setUserinfo.http(change), storedChange)
