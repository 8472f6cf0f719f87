import type { TextField } from './m-alertBottom.vue'
import MAlertBottom from './m-alertBottom.vue'
import { openSheet } from './openSheet'
import TextDialog from './text-dialog.vue'

interface Title {
  title: string
  saveBtnText?: string
}

/** Asks for several short texts in one sheet. With `send`, the sheet stays open until `send` succeeds. */
export function askTexts({ fields, ...title }: Title & { fields: TextField[], send?: (texts: string[]) => Promise<unknown> }) {
  return openSheet<string[]>(MAlertBottom, { ...title, fields })
}

/**
 * Asks for one text: `const name = await askText({ title: '编辑昵称', text: user.nickName })`.
 * Returns undefined if the user closes the sheet without saving.
 */
export async function askText({ title, saveBtnText, send, ...field }: Title & TextField & { send?: (text: string) => Promise<unknown> }) {
  return (await askTexts({ title, saveBtnText, fields: [field], send: send && (([text]) => send(text)) }))?.[0]
}

/** Asks for one text in a dialog that stays open until `send` succeeds. Returns undefined if the user closes it. */
export function askTextInDialog(dialog: { title: string, pl?: string, confirmVal?: string, send: (text: string) => Promise<unknown> }) {
  return openSheet<string>(TextDialog, dialog)
}
