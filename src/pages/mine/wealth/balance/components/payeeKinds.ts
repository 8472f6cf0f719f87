/** The accounts for withdrawals, by the server's codes. */
export const PAYEE_KINDS: Record<string, { name: string, limit?: string } | undefined> = {
  1: { name: '银行卡' },
  2: { name: '微信', limit: '（1次最高可提现500元）' },
  3: { name: '支付宝', limit: '（无限制）' },
}

/** The types that users can add themselves. */
export const payeeTypes = [2, 3]

export function typeName(type: number | string) {
  const { name = '', limit = '' } = PAYEE_KINDS[type] ?? {}
  return name + limit
}
