/*
 * Connects the payout screens to the server calls for a merchant, most of them keyed by the
 * business id from the store. The account's own id travels from `account` through the form back to
 * `save`.
 */
import type { PayoutKind } from './payoutKind'

const { subject } = $API.merchant
/**
 * Read again for each call, so a changed seller is noticed. The `!` checks nothing at run time:
 * the seller info must be loaded first.
 */
const businessId = () => $store.sellerManage.getSellerInfo.businessId!

/** The payout of a merchant. The server has no list of settlements for it. */
export const subjectPayout: PayoutKind = {
  folder: '/pages/sellerManage/subject/account',
  title: '我的账户',
  balanceTitle: '账户可提现余额',
  async summary() {
    const reply = await subject.getMoveAmountData.http({ moveId: businessId() }) ?? {}
    return { name: reply.bankAccName, card: reply.bankCard, amount: reply.accMoney, figures: { 已结算: reply.alreadMoney, 待结算: reply.waitMoney, 已提现: reply.takeMoney } }
  },
  // `moveId` comes after the spread, so the query can't replace it.
  withdrawals: query => subject.getMoveWithdrawRecord.http({ ...query, moveId: businessId() }),
  firstTab: 'withdrawals',
  async account() {
    const { id, bankAccName = '', bankName = '', bankCard = '', bankMobile = '' } = await subject.getMoveInfo.http({ id: businessId() })
    return { id, name: bankAccName, bank: bankName, card: bankCard, mobile: bankMobile }
  },
  save: ({ id, name, bank, card, mobile }, smsCode) => subject.editAccount.http({ id: id!, bankAccName: name, bankName: bank, bankCard: card, bankMobile: mobile, smsCode }),
  sysCode: 1006,
  async info() {
    const company = { moveId: businessId() }
    // Both requests run together, and `info` rejects if either fails.
    const [info, account] = await Promise.all([subject.getMoveWithdrawInfo.http(company), subject.getMoveAmountData.http(company)])
    // Two missing cards count as the same account, but a card on just one side counts as another.
    return { ...info, isOtherAccount: (info?.card || '') !== (account?.bankCard || '') }
  },
  withdraw: ({ money }) => subject.moveWithdraw.http({ moveId: businessId(), money }),
}
