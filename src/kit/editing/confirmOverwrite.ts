import { isEqual } from '@/app/isEqual'

/** Returns a list, or the `rows` of a table. */
const rowsOf = (value: any): any[] | undefined => Array.isArray(value) ? value : value?.rows

/**
 * Asks before the user's list replaces one that a colleague has changed meanwhile, such as the blocks of a text. It
 * rejects if the user declines. `bases` are the record before the user's changes and the form of a save that may have got no
 * reply. `isSame` compares two lists.
 */
export async function confirmOverwrite<Form extends object>(edited: Form, bases: Form[], current: Form, isSame: (one: any[], other: any[]) => boolean = isEqual) {
  const isConflict = (Object.keys(edited) as (keyof Form)[]).some((key) => {
    const rows = rowsOf(edited[key])
    const isChanged = rows && bases.some(base => !isEqual(edited[key], base[key]))
    return isChanged && ![edited, ...bases].some(form => isSame(rowsOf(form[key]) ?? [], rowsOf(current[key]) ?? []))
  })
  if (isConflict)
    await $toolTipBox({ content: '内容刚被其他人修改过，是否用您的内容覆盖？', confirmVal: '覆盖' })
}
