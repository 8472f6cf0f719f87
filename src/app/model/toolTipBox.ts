import type { DialogOptions } from '@/app/dialogs'
import { dialogs, openDialog } from '@/app/dialogs'

/**
 * Shows a dialog. It resolves if the user confirms, and rejects if the dialog closes in any other way.
 * The code after `await $toolTipBox(…)` therefore runs only after a confirmation. You needn't catch the rejection.
 */
export const $toolTipBox = (options: DialogOptions = {}) => openDialog(options)

/** Closes the newest dialog. */
export const $hide = () => dialogs.at(-1)?.answer({ res: false, types: 'close' })
