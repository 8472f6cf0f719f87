import type { Numeric } from '@/records/common'
import { askText } from '@/kit/sheets/askText'

const stockError = (text: string) => /^\d+$/.test(text) ? undefined : '库存格式有误'
const restockError = (text: string) => /^-|^0*$/.test(text) ? '补库存需要大于0' : stockError(text)

async function askCount(question: { title: string, pl?: string, text?: Numeric, emptyTip?: string, check: (text: string) => string | undefined }) {
  const text = await askText({ pl: '增加库存数量', maxLength: 4, inputmode: 'numeric', ...question })
  return text === undefined ? undefined : Number(text)
}

/** Asks for the new stock. An empty field means 0; undefined means cancelled. */
export const askStock = (current: Numeric = 0) => askCount({ title: '修改库存', pl: '请输入库存数量', text: current, check: stockError })

/** Asks how many pieces to add. Undefined means cancelled. */
export const askRestock = (title: string) => askCount({ title, emptyTip: restockError(''), check: restockError })
