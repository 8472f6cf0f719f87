import type { Month, Page, Paging } from '@/records/common'
import type { SettlementRow } from '@/records/projects'
import type { WithdrawalInfo, WithdrawalReceipt, WithdrawalRow } from '@/records/seller'
import type { SmsRequest } from '@/records/system'
import type { Numeric } from '@/records/user'

/** What an account holds, and where its money goes. */
interface Summary {
  name?: string
  card?: string
  amount?: Numeric
  figures: Record<'已结算' | '待结算' | '已提现', Numeric | undefined>
}

/** The bank account of a seller, under one set of names. */
export interface Account { id?: Numeric, name: string, bank: string, card: string, mobile: string }

/** Sellers are paid out alike; what differs are the endpoints and a few words. */
export interface PayoutKind {
  /** Where its three screens are. */
  folder: string
  title: string
  balanceTitle: string
  summary: () => Promise<Summary>
  /** Newest first; missing where nobody tells them. */
  settlements?: (query: Paging & Month) => Promise<Page<SettlementRow>>
  withdrawals: (query: Paging & Month) => Promise<Page<WithdrawalRow>>
  /** The tab that shows first. */
  first: 'settlements' | 'withdrawals'
  account: () => Promise<Account>
  save: (account: Account, smsCode: string) => Promise<unknown>
  sysCode: SmsRequest['sysCode']
  /** `isOtherAccount`: the server would withdraw from another company of the same owner. */
  info: () => Promise<WithdrawalInfo & { isOtherAccount?: boolean }>
  take: (wish: { money: Numeric }) => Promise<WithdrawalReceipt>
}
