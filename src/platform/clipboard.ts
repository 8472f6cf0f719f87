import { Clipboard } from '@capacitor/clipboard'
import { isPhoneApp } from './device'
import { requireTap } from './tap'

// In a browser, the plugin would load code at the first call. By then Safari takes the tap for over.
const read = async () => isPhoneApp() ? (await Clipboard.read()).value : navigator.clipboard.readText()
const write = async (text: string) => isPhoneApp() ? Clipboard.write({ string: text }) : navigator.clipboard.writeText(text)

/** Undefined when the clipboard is empty or the person doesn't allow it. */
export const readText = () => read().then(text => text || undefined, () => undefined)

export async function copyText(text: string) {
  requireTap('The clipboard')
  await write(text)
}

/** Safari rejects this without a tap. */
export const clearClipboard = () => write('')
