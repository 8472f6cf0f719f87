import type { DialogOptions } from '@/app/dialogs'
import { dialogs, openDialog } from '@/app/dialogs'

/**
 * Asks over whatever is on the screen: resolves on confirm, rejects on any other closing, also when the screen is left.
 * So what stands after `await $toolTipBox(…)` is done only by whoever agrees; nobody needs to catch a no.
 */
export const $toolTipBox = (options: DialogOptions = {}) => openDialog(options)

/** Takes back the newest question. */
export const $hide = () => dialogs.at(-1)?.answer({ res: false, types: 'close' })
