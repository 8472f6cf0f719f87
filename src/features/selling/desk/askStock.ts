import { askText } from '@/kit/sheets/askText'

function check(text: string) {
  if (/^-|^0*$/.test(text))
    return '补库存需要大于0'
  return /^\d+$/.test(text) ? undefined : '库存格式有误'
}

/** How many pieces have come in; undefined when nobody says. */
export async function askStock(title: string) {
  const text = await askText({ title, pl: '增加库存数量', maxLength: 4, inputmode: 'numeric', emptyTip: check(''), check })
  return text === undefined ? undefined : Number(text)
}
