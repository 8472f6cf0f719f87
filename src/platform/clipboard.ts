import { Clipboard } from '@capacitor/clipboard'

/** Undefined when the clipboard is empty or the person doesn't let us look. */
export const readText = () => Clipboard.read().then(({ value }) => value || undefined, () => undefined)
export const writeText = (text: string) => Clipboard.write({ string: text })
