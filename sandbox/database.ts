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

/** Everything the server remembers, as it stands when a world begins. */
export function createDatabase(now: () => number) {
  let lastId = 100_000
  return {
    /** One number range for all records, so that an id taken from the wrong list finds nothing. */
    nextId: () => ++lastId,
    /** The newest app; another version than the installed one offers an update. */
    version: { v: '1.0.0', url: '', content: '', createTime: now() },
    /** Codes that shared pages leave in the clipboard, with the screens that they open. */
    shareCodes: { SANDBOX: '/pages/tabbar/higo' } as Record<string, string>,
    users: seedUsers(now()),
    /** What managers did on somebody's behalf, the sales channels that they keep, and gifts for new customers. */
    managerRequests: seedManagerRequests(now()),
    channels: seedChannels(),
    giveaways: seedGiveaways(),
    sessions: [] as Session[],
    /** Codes sent by SMS and not used yet. */
    codes: [] as SmsCode[],
    grants: [] as Grant[],
    /** Every cent that moved between accounts. */
    movements: [] as Movement[],
    /** Project parties among them, and who comes to people's homes. */
    shops: structuredClone(ALL_SHOPS),
    storeRules: seedStoreRules(ALL_SHOPS),
    /** The companies that run them. */
    subjects: seedSubjects(ALL_SHOPS),
    freights: seedFreights(ALL_SHOPS),
    /** People who manage the platform. */
    managers: [PEOPLE[0].id],
    /** All that can be bought; projects are goods with more to tell. */
    goods: structuredClone([...GOODS, ...PROJECTS, ...COMMUNITY_GOODS]),
    /** Goods that their shops have taken off sale. */
    offSale: [] as Goods[],
    /** What the platform has told project parties, the newest first. */
    partyNews: seedPartyNews(now()),
    /** People who run projects together, and what they have signed for it. */
    units: seedUnits(now()),
    deeds: [] as { userId: number, url: string }[],
    ...seedCommunities(now()),
    ...seedActivities(now()),
    ...seedProfiles(),
    cart: [] as { cartId: number, userId: number, specId: number, number: number }[],
    orders: [] as Order[],
    refunds: [] as Refund[],
    payments: [] as Payment[],
    /** Seats in cinemas, the newest last. */
    tickets: [] as TicketOrder[],
    /** What can be booked by the hour. */
    services: structuredClone(SERVICES),
    serviceOrders: [] as ServiceOrder[],
    faceChecks: [] as { id: number, userId: number, name: string, idCard: string, passed: boolean }[],
    /** Companies that want to sell here. */
    applications: [] as Application[],
    /** What people sent to the chat app, newest last. */
    shared: [] as any[],
    /** Rewarded videos seen to their end and not yet rewarded. */
    adsWatched: 0,
    addresses: seedAddresses(),
    files: [] as StoredFile[],
    uploads: [] as Upload[],
    /** Texts that people searched for, newest first. */
    searches: [] as { userId: number, name: string }[],
    views: [] as { userId: number, goodsGroupId: number, goodsName: string, img: string, type: string, time: number }[],
    /** Days on which people signed in for the daily reward. */
    signIns: [] as { userId: number, day: string }[],
    articles: seedArticles(now()),
    videos: seedVideos(now()),
    comments: seedComments(now()),
    follows: seedFollows(),
    marks: [] as Mark[],
    memberships: [] as { userId: number, vipCode: string, vipLv: number, cents: number, vipEndTime: number }[],
    /** Accounts outside to which people withdraw: 2 the chat app, 3 the payment app. */
    payees: [] as { id: number, userId: number, type: number, backCard: string, username?: string }[],
    withdrawals: [] as Withdrawal[],
    /** Pictures and videos that creators keep to use again. */
    library: seedLibrary(),
  }
}
