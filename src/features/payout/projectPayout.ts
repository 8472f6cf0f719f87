import type { PayoutKind } from './payoutKind'

const { manage } = $API.project

/** A project party's. */
export const projectPayout: PayoutKind = {
  folder: '/pages/project/manage/account',
  title: '结算账户',
  balanceTitle: '项目可提现余额',
  async summary() {
    const found = await manage.settlementInfo.http() ?? {}
    return { name: found.accName, card: found.card, amount: found.accountMoney, figures: { 已结算: found.alreadSetPrice, 待结算: found.waitSetPrice, 已提现: found.alreadTakePrice } }
  },
  settlements: query => manage.settlementLog.http(query),
  withdrawals: query => manage.takeLog.http(query),
  first: 'settlements',
  async account() {
    const { accountName: name = '', backName: bank = '', card = '', preMobile: mobile = '' } = await manage.accountInfo.http() ?? {}
    return { name, bank, card, mobile }
  },
  save: ({ name, bank, card, mobile }, smsCode) => manage.addAccount.http({ accountName: name, backName: bank, card, preMobile: mobile, smsCode }),
  sysCode: 1004,
  info: async () => await manage.takeInfo.http() ?? {},
  take: wish => manage.take.http(wish),
}
