/*
 * Answers with `userRecord` for the caller, also when no id is given, otherwise with
 * `publicRecord`.
 */
import { publicRecord, userRecord } from '../books/users'
import { find, get } from '../route'

export default [
  get('/app/user/userinfo', ({ world, user, input: { userid } }) => {
    const asked = find(world.users, userid ?? user.id, '用户')
    return asked === user ? userRecord(user) : publicRecord(asked)
  }),
]
