import type { User } from '../people/users'
import type { World } from '../world'
import { refuse } from '../route'
import { MINUTE } from '../time'
import { merchantsOf } from './subjects'

/** A merchant application. The company's legal person must pass a face check. */
export interface Application {
  userId: number
  name: string
  address: string
  licence: string
  legalPerson: string
  idcard?: string
  /** The id of the face check on the applicant's phone. */
  checkId?: number
  /** The code of a link for the legal person's phone. It is valid for 30 minutes. */
  invitation?: { code: string, time: number }
  isRegistered?: boolean
}

function hashText(text: string, length: number) {
  const number = [...text].reduce((sum, letter) => (sum * 31 + letter.codePointAt(0)!) % 2_821_109_907_456, 7)
  return number.toString(36).toUpperCase().padStart(length, '0').slice(-length)
}

/** Creates an application with made-up data from the company register. */
export function createApplication(world: World, user: User, companyName: string): Application {
  const name = companyName.trim()
  if (!name)
    refuse('未查询到该企业，请核对公司名称')
  if (merchantsOf(world, user).some(({ ownerId }) => ownerId === user.id))
    refuse('您已入驻，无需重复申请')
  if (world.subjects.some(subject => subject.name === name))
    refuse('该企业已入驻')
  const application = { userId: user.id, name, address: '浙江省杭州市西湖区文三路 90 号', licence: `91330106MA${hashText(name, 8)}`, legalPerson: user.realName || '李建国' }
  world.applications = [...world.applications.filter(({ userId }) => userId !== user.id), application]
  return application
}

export const applicationOf = (world: World, user: User) => world.applications.find(({ userId }) => userId === user.id) ?? refuse('请先填写公司名称')

/** Returns undefined if the link has expired. */
export function findInvitedApplication(world: World, code: string) {
  return world.applications.find(({ invitation }) => invitation?.code === code && world.now() - invitation.time < 30 * MINUTE)
}

/** Creates the company and its first shop. Repeated calls have no effect. */
export function registerCompany(world: World, application: Application) {
  if (application.isRegistered)
    return
  const { userId, name, address, licence, legalPerson, idcard = '' } = application
  const { mobile = '' } = world.users.find(({ id }) => id === userId)!
  const id = world.nextId()
  world.subjects.push({ id, ownerId: userId, kind: 1, name, logo: '', address, mobile, licence, legalPerson, legalPersonIdcard: idcard, staff: [] })
  world.shops.push({
    id: world.nextId(),
    businessId: id,
    type: 1,
    shopName: name.replace(/有限(?:责任)?公司$/, ''),
    logo: '',
    cover: '',
    businessInfo: '',
    tep: mobile,
    address,
    lon: 120.127,
    lat: 30.276,
    sendAddress: '',
    categories: [],
  })
  application.isRegistered = true
}
