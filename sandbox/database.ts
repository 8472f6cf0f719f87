import type { TicketOrder } from './films/tickets'
import type { Goods } from './goods/goods'
import type { Order } from './orders/orders'
import type { Refund } from './orders/refunds'
import type { Grant } from './outside/deviceServices'
import type { StoredFile, Upload } from './outside/files'
import type { Mark } from './people/marks'
import type { Session, SmsCode } from './people/users'
import type { Application } from './selling/registration'
import type { ServiceOrder } from './services/services'
import type { Payment } from './wallet/payments'
import type { Movement } from './wallet/wallets'
import type { Withdrawal } from './wallet/withdrawals'
import { seedActivities } from './community/activities'
import { seedCommunities } from './community/communities'
import { seedProfiles } from './community/profiles'
import { COMMUNITY_GOODS, COMMUNITY_SHOPS, REGIONAL_COMPANY } from './community/stores.seed'
import { GOODS } from './goods/goods.seed'
import { seedUnits } from './joint/units'
import { seedChannels, seedGiveaways, seedManagerRequests } from './managers/managers.seed'
import { PEOPLE } from './people/people.seed'
import { seedFollows, seedUsers } from './people/users.seed'
import { seedAddresses } from './places/addresses'
import { seedPartyNews } from './projects/party'
import { PARTIES, PROJECTS } from './projects/projects.seed'
import { seedSubjects } from './selling/subjects.seed'
import { SERVICE_SHOPS, SERVICES } from './services/services.seed'
import { seedStoreRules } from './shops/convenience'
import { seedFreights } from './shops/freights'
import { SHOPS } from './shops/shops.seed'
import { seedArticles, seedComments, seedLibrary, seedVideos } from './works/works'

const ALL_SHOPS = [...SHOPS, ...PARTIES, ...COMMUNITY_SHOPS, ...SERVICE_SHOPS, REGIONAL_COMPANY]

/** All data of a sandbox server, held in memory and filled with seeds. */
export function createDatabase(now: () => number) {
  let lastId = 100_000
  return {
    /** Ids are unique across all tables, so an id looked up in the wrong table finds nothing. */
    nextId: () => ++lastId,
    /** The newest app version. The app offers an update if it differs from the installed one. */
    version: { v: '1.0.0', url: '', content: '', createTime: now() },
    /** Maps codes that users copy from shared pages to the screens that they open. */
    shareCodes: { SANDBOX: '/pages/tabbar/higo' } as Record<string, string>,
    users: seedUsers(now()),
    managerRequests: seedManagerRequests(now()),
    channels: seedChannels(),
    giveaways: seedGiveaways(),
    sessions: [] as Session[],
    /** SMS codes that haven't been used yet. */
    smsCodes: [] as SmsCode[],
    grants: [] as Grant[],
    /** Every change of an account balance. */
    movements: [] as Movement[],
    /** Shops of all types, including project parties and home services. */
    shops: structuredClone(ALL_SHOPS),
    storeRules: seedStoreRules(ALL_SHOPS),
    /** The companies that own the shops. */
    subjects: seedSubjects(ALL_SHOPS),
    freights: seedFreights(ALL_SHOPS),
    /** User ids of the platform's managers. */
    managers: [PEOPLE[0].id],
    /** Goods on sale, including projects. */
    goods: structuredClone([...GOODS, ...PROJECTS, ...COMMUNITY_GOODS]),
    offSale: [] as Goods[],
    /** The platform's messages to project parties, newest first. */
    partyNews: seedPartyNews(now()),
    units: seedUnits(now()),
    /** Agreements that founders of business units have signed. */
    signedAgreements: [] as { userId: number, url: string }[],
    ...seedCommunities(now()),
    ...seedActivities(now()),
    ...seedProfiles(),
    cart: [] as { cartId: number, userId: number, specId: number, number: number }[],
    orders: [] as Order[],
    refunds: [] as Refund[],
    payments: [] as Payment[],
    /** Orders for cinema seats, newest last. */
    tickets: [] as TicketOrder[],
    /** Home services that users can book. */
    services: structuredClone(SERVICES),
    serviceOrders: [] as ServiceOrder[],
    faceChecks: [] as { id: number, userId: number, name: string, idCard: string, passed: boolean }[],
    /** Companies that apply to become merchants. */
    applications: [] as Application[],
    /** Messages that users shared to the chat app, newest last. */
    sharedMessages: [] as any[],
    /** Number of ads that were watched to the end but not rewarded yet. */
    adsWatched: 0,
    addresses: seedAddresses(),
    files: [] as StoredFile[],
    uploads: [] as Upload[],
    /** Search history, newest first. */
    searches: [] as { userId: number, name: string }[],
    views: [] as { userId: number, goodsGroupId: number, goodsName: string, img: string, type: string, time: number }[],
    /** Days on which users collected the daily reward. */
    signIns: [] as { userId: number, day: string }[],
    articles: seedArticles(now()),
    videos: seedVideos(now()),
    comments: seedComments(now()),
    follows: seedFollows(),
    marks: [] as Mark[],
    memberships: [] as { userId: number, vipCode: string, vipLv: number, cents: number, vipEndTime: number }[],
    /** External accounts for withdrawals. Type 2 is the chat app, 3 the payment app. */
    payees: [] as { id: number, userId: number, type: number, backCard: string, username?: string }[],
    withdrawals: [] as Withdrawal[],
    /** Pictures and videos that creators saved for later use. */
    library: seedLibrary(),
  }
}
