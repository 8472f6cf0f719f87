/*
 * Makes the favicon and the logo from one SVG file, rounding its background rectangle first, so
 * both share its drawing.
 */
import { readFileSync } from 'node:fs'

const appIcon = readFileSync(new URL('../app-icon.svg', import.meta.url), 'utf8')
const rounded = appIcon.replace('<rect ', '<rect rx="232" ')

export default {
  'favicon.svg': { svg: rounded.replace(/\s*<!--.*-->/, '').trim() },
  'static/logo/logo.png': { svg: rounded.replace('<svg ', '<svg width="384" height="384" ') },
}
