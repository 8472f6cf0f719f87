import type { Numeric } from '@/records/user'
import { askText } from '@/kit/sheets/askText'

function check(text: string) {
  if (/^-|^0*$/.test(text))
    return '补库存需要大于0'
  return /^\d+$/.test(text) ? undefined : '库存格式有误'
}

/** How many pieces there are from now on; nothing typed is none. */
export async function askNewStock(now: Numeric = 0) {
  const text = await askText({ title: '补库存', pl: '增加库存数量', text: now, maxLength: 4, inputmode: 'numeric', check: text => /^\d+$/.test(text) ? undefined : '库存格式有误' })
  return text === undefined ? undefined : Number(text)
}

/** How many pieces have come in; undefined when nobody says. */
export async function askStock(title: string) {
  const text = await askText({ title, pl: '增加库存数量', maxLength: 4, inputmode: 'numeric', emptyTip: check(''), check })
  return text === undefined ? undefined : Number(text)
}
