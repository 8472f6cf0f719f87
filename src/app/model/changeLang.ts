/*
 * Lets the user pick a language from a sheet and stores its key.
 */
import { locales, setLocale } from '@/app/language'
import { actionSheet } from '@/platform/feedback'

export async function $changeLang() {
  const choice = await actionSheet(locales.map(({ value }) => value))
  // Index 0 is a valid choice, so compare with undefined.
  if (choice !== undefined)
    setLocale(locales[choice].key)
}
