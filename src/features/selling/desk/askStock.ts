import type { Numeric } from '@/records/user'
import { askText } from '@/kit/sheets/askText'

const wrongCount = (text: string) => /^\d+$/.test(text) ? undefined : '库存格式有误'
const wrongIncrease = (text: string) => /^-|^0*$/.test(text) ? '补库存需要大于0' : wrongCount(text)

async function askCount(question: { title: string, text?: Numeric, emptyTip?: string, check: (text: string) => string | undefined }) {
  const text = await askText({ pl: '增加库存数量', maxLength: 4, inputmode: 'numeric', ...question })
  return text === undefined ? undefined : Number(text)
}

/** How many pieces there are from now on; nothing typed is none. Undefined when nobody says. */
export const askStock = (now: Numeric = 0) => askCount({ title: '补库存', text: now, check: wrongCount })

/** How many pieces have come in; undefined when nobody says. */
export const askRestock = (title: string) => askCount({ title, emptyTip: wrongIncrease(''), check: wrongIncrease })
