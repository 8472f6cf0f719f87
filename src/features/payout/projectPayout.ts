/*
 * Connects the payout screens to the server calls for project parties, translating the server's
 * field names in both directions. No call passes an id of the business, unlike those for
 * merchants.
 */
import type { PayoutKind } from './payoutKind'

const { manage } = $API.project

export const projectPayout: PayoutKind = {
  folder: '/pages/project/manage/account',
  title: '结算账户',
  balanceTitle: '项目可提现余额',
  async summary() {
    // Without a reply the summary still resolves, with its fields undefined.
    const reply = await manage.settlementInfo.http() ?? {}
    return { name: reply.accName, card: reply.card, amount: reply.accountMoney, figures: { 已结算: reply.alreadSetPrice, 待结算: reply.waitSetPrice, 已提现: reply.alreadTakePrice } }
  },
  settlements: query => manage.settlementLog.http(query),
  withdrawals: query => manage.takeLog.http(query),
  firstTab: 'settlements',
  async account() {
    // The server's key for the bank is `backName`, here and in `save`.
    const { accountName: name = '', backName: bank = '', card = '', preMobile: mobile = '' } = await manage.accountInfo.http() ?? {}
    return { name, bank, card, mobile }
  },
  save: ({ name, bank, card, mobile }, smsCode) => manage.addAccount.http({ accountName: name, backName: bank, card, preMobile: mobile, smsCode }),
  sysCode: 1004,
  info: async () => await manage.takeInfo.http() ?? {},
  withdraw: request => manage.take.http(request),
}
