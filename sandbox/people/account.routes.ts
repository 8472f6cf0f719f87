/*
 * Handles a user's own account: profile, phone number, cancellation, feedback and identity check.
 * The handlers change the `user` object of the request in place, so there is no separate save
 * step. The identity check takes two calls: the first opens a face check, and the second copies
 * its data to the user once it has passed.
 */
import { find, get, post, refuse } from '../route'
import { startOfDay } from '../time'
import { openFaceCheck } from './faceChecks'
import { publicRecord, redeemSmsCode, TAGS, userRecord } from './users'

/**
 * Works as an allowlist: other input fields are ignored, so a phone number or a real name can't be
 * changed through the profile form.
 */
const EDITABLE = ['icon', 'backIcon', 'nickName', 'sex', 'home', 'personalitySign', 'likeTag'] as const

export default [
  get('/app/user/userinfo', ({ world, user, input: { userid } }) => {
    const person = find(world.users, userid ?? user.id, '用户')
    // Compares object identity, so asking for one's own id also gives the full record.
    return person === user ? userRecord(user) : publicRecord(person)
  }),
  get('/app/user/tepUser', ({ world, user: _, input: { tep } }) => {
    const { realName, nickName } = world.users.find(({ mobile }) => mobile === tep) ?? refuse('该手机号未注册')
    return { realName, nickName }
  }),
  post('/app/user/setUserinfo', ({ user, input }) => {
    for (const field of EDITABLE) {
      // An omitted field keeps its value, while an empty string is stored and so clears a text.
      if (input[field] !== undefined)
        Object.assign(user, { [field]: field === 'sex' ? Number(input.sex) : `${input[field]}` })
    }
    if (input.birthday)
      user.birthdayTime = startOfDay(input.birthday)
  }),
  post('/app/user/setUserMobile', ({ world, user, input: { mobile, code } }) => {
    redeemSmsCode(world, mobile, 1003, code)
    // Skips the user's own entry, so confirming the current number again isn't refused as a
    // duplicate.
    if (world.users.some(other => other !== user && other.mobile === `${mobile}`))
      refuse('该手机号已被其他账号绑定')
    user.mobile = `${mobile}`
  }),
  post('/app/user/userCancel', ({ world, user }) => {
    // The user stays in `world.users` with a time stamp, so records that refer to the id still
    // find it. Removing the sessions logs out all devices.
    user.cancelledTime = world.now()
    world.sessions = world.sessions.filter(({ userId }) => userId !== user.id)
  }),
  get('/app/user/appUserBack', () => ['mist', 'valley', 'coast', 'wheat', 'stars', 'dusk'].map(name => ({ url: `/media/background/${name}.jpg` }))),
  get('/app/user/appTagLike/getTagLike', () => TAGS.map(tag => ({ ...tag, icon: `/media/tag/${tag.id}.png` }))),
  post('/app/sysFeedback/add', ({ world, user, input: { content } }) => world.log(`意见反馈（${user.nickName}）：${content || refuse('请填写内容')}`)),

  get('/app/user/checkFace', ({ world, user, input: { idCard, name } }) => openFaceCheck(world, user, name, idCard)),
  post('/app/user/checkFaceFinish', ({ world, user, input: { orderNo } }) => {
    // A face check of a company's legal person doesn't identify the user.
    const ownChecks = world.faceChecks.filter(({ id, userId }) => userId === user.id && !world.applications.some(({ checkId }) => checkId === id))
    const check = find(ownChecks, orderNo, '认证单')
    if (!check.passed)
      refuse('人脸识别未通过')
    // Takes the name and number from the check that passed, not from this request.
    Object.assign(user, { realName: check.name, idcard: check.idCard })
  }),
]
