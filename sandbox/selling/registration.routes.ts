/*
 * Takes a user from a company name to a registered company in steps that share one stored
 * application per user. The name step creates it, the face check step records the check's id in
 * it, and the finish step registers the company once that check has passed. Sharing instead stores
 * a fresh link code in the application.
 */
import { openFaceCheck } from '../people/faceChecks'
import { find, get, post, refuse } from '../route'
import { applicationOf, createApplication, registerCompany } from './registration'

export default [
  get('/app/user/preBindCompany', ({ world, user, input }) => {
    const { name, address, licence, legalPerson } = createApplication(world, user, `${input.name ?? ''}`)
    return { businessName: name, address, businessLicense: licence, persionName: legalPerson }
  }),
  post('/app/user/checkPersionApp', ({ world, user, input: { idcard } }) => {
    const application = applicationOf(world, user)
    const check = openFaceCheck(world, user, application.legalPerson, idcard)
    Object.assign(application, { idcard, checkId: Number(check.orderNo) })
    return check
  }),
  post('/app/user/checkPersionAppFinish', ({ world, user, input: { orderNo } }) => {
    const application = applicationOf(world, user)
    // `checkId` is stored as a number, so both ids are compared as text. An earlier check does not
    // count once a newer one is opened.
    if (`${application.checkId}` !== `${orderNo}` || !find(world.faceChecks, orderNo, '认证单').passed)
      refuse('人脸识别未通过')
    registerCompany(world, application)
  }),
  post('/app/user/shareCheckPersion', ({ world, user, input: { idcard } }) => {
    const code = crypto.randomUUID()
    Object.assign(applicationOf(world, user), { idcard, invitation: { code, time: world.now() } })
    return { h5: `/h5/legalPerson/${code}`, orderNo: code }
  }),
]
