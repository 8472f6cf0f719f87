import { Clipboard } from '@capacitor/clipboard'
import { isPhoneApp } from './device'
import { requireTap } from './tap'

// In a browser, the plugin first loads code. Safari then refuses access, because the tap has ended.
const read = async () => isPhoneApp() ? (await Clipboard.read()).value : navigator.clipboard.readText()
const write = async (text: string) => isPhoneApp() ? Clipboard.write({ string: text }) : navigator.clipboard.writeText(text)

/** Returns undefined if the clipboard is empty or the user denies access. */
export const readText = () => read().then(text => text || undefined, () => undefined)

export async function copyText(text: string) {
  requireTap('The clipboard')
  await write(text)
}

/** Safari rejects this without a tap. */
export const clearClipboard = () => write('')
