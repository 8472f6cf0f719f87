import type { Month, Numeric, Page, Paging } from '@/records/common'
import type { SettlementRow } from '@/records/projects'
import type { WithdrawalInfo, WithdrawalReceipt, WithdrawalRow } from '@/records/seller'
import type { SmsRequest } from '@/records/system'

/** The balance of a seller, with the bank account for withdrawals. */
interface Summary {
  name?: string
  card?: string
  amount?: Numeric
  figures: Record<'已结算' | '待结算' | '已提现', Numeric | undefined>
}

export interface BankAccount { id?: Numeric, name: string, bank: string, card: string, mobile: string }

/** The differences between the payouts of project parties and merchants. */
export interface PayoutKind {
  /** The folder of the three screens. */
  folder: string
  title: string
  balanceTitle: string
  summary: () => Promise<Summary>
  /** Missing if the server has no such list. */
  settlements?: (query: Paging & Month) => Promise<Page<SettlementRow>>
  withdrawals: (query: Paging & Month) => Promise<Page<WithdrawalRow>>
  firstTab: 'settlements' | 'withdrawals'
  account: () => Promise<BankAccount>
  save: (account: BankAccount, smsCode: string) => Promise<unknown>
  sysCode: SmsRequest['sysCode']
  /** `isOtherAccount`: the server would use the account of another company of the same owner. */
  info: () => Promise<WithdrawalInfo & { isOtherAccount?: boolean }>
  withdraw: (request: { money: Numeric }) => Promise<WithdrawalReceipt>
}
