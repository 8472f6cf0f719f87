import type { TextField } from './m-alertBottom.vue'
import MAlertBottom from './m-alertBottom.vue'
import { openSheet } from './openSheet'
import TextDialog from './text-dialog.vue'

interface Title {
  title: string
  saveBtnText?: string
}

/** Several short texts in one sheet, in the order of their fields. With `send` it stays open until that has taken them. */
export function askTexts({ fields, ...title }: Title & { fields: TextField[], send?: (texts: string[]) => Promise<unknown> }) {
  return openSheet<string[]>(MAlertBottom, { ...title, fields })
}

/**
 * Lets a person type or change one text: `const name = await askText({ title: '编辑昵称', text: user.nickName })`.
 * Undefined when the sheet was closed without saving; an emptied text is ''.
 */
export async function askText({ title, saveBtnText, send, ...field }: Title & TextField & { send?: (text: string) => Promise<unknown> }) {
  return (await askTexts({ title, saveBtnText, fields: [field], send: send && (([text]) => send(text)) }))?.[0]
}

/**
 * Asks for one text in the middle of the screen and stays until `send` has taken it, so that a failure loses
 * nothing. Undefined when it was closed before.
 */
export function askTextInDialog(dialog: { title: string, pl?: string, confirmVal?: string, send: (text: string) => Promise<unknown> }) {
  return openSheet<string>(TextDialog, dialog)
}
