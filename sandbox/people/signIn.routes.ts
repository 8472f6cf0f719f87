/*
 * Sends SMS codes and signs users in by a code or by a grant that yields a mobile number or a chat
 * account. The login routes look for an existing account first and add one only when none matches,
 * then answer with a new session. A code is stored under its number and purpose, so a code sent
 * for signing in cannot bind a number.
 */
import type { User } from './users'
import { redeemGrant } from '../outside/deviceServices'
import { post, refuse } from '../route'
import { addUser, findUserByMobile, openSession, redeemSmsCode } from './users'

const PURPOSES: Record<number, string> = { 1001: '登录', 1002: '绑定手机号', 1003: '修改手机号', 1004: '绑定结算账户', 1006: '绑定结算账户' }

export default [
  post('/app/code/send', ({ world, input: { mobile, sysCode } }) => {
    if (!/^1\d{10}$/.test(mobile))
      refuse('手机号格式不正确')
    const purpose = PURPOSES[sysCode] ?? refuse('验证码类型不正确')
    // Adding 100,000 to a number from 0 to 899,999 keeps the code at six digits.
    const code = `${100_000 + Math.floor(Math.random() * 900_000)}`
    // Text for the number and a number for the purpose, because redeemSmsCode compares both
    // strictly.
    world.smsCodes.push({ mobile: `${mobile}`, sysCode: Number(sysCode), code, time: world.now() })
    world.log(`短信验证码 ${code}（${purpose}，${mobile}）`)
  }),

  post('/app/login/mobile', ({ world, input: { mobile, code } }) => {
    // Must come before the lookup, or a wrong code would still create an account.
    redeemSmsCode(world, mobile, 1001, code)
    return openSession(world, findUserByMobile(world, `${mobile}`) ?? addUser(world, { mobile: `${mobile}` }))
  }),

  post('/app/login/mobileLocal', ({ world, input: { accessToken } }) => {
    const { mobile } = redeemGrant(world, accessToken)
    return openSession(world, findUserByMobile(world, mobile!) ?? addUser(world, { mobile }))
  }),

  post('/app/login/wxLogin', ({ world, input: { code } }) => {
    const { chatAccount } = redeemGrant(world, code)
    return openSession(world, world.users.find(user => user.chatAccount === chatAccount) ?? addUser(world, { chatAccount }))
  }),

  post('/app/user/bindMobile', ({ world, user, input: { mobile, code } }) => {
    redeemSmsCode(world, mobile, 1002, code)
    const owner = findUserByMobile(world, `${mobile}`)
    if (!owner || owner === user) {
      user.mobile = `${mobile}`
      return openSession(world, user)
    }
    // The number belongs to another account. The chat account signs in to that one from now on.
    owner.chatAccount = user.chatAccount
    // Sessions of the removed user no longer resolve in readSession, so the reply needs a session
    // of the owner.
    world.users.splice(world.users.indexOf(user as User), 1)
    return openSession(world, owner)
  }),
]
