// npm run look -- /pages/some/route?key=1 [--in] [--whole]
// Saves a screenshot of the screen at 375 × 812: signed out, or signed in with --in; with --whole all it scrolls to.
import { mkdirSync } from 'node:fs'
import process from 'node:process'
import { openPhone, option, serve, signIn } from './serve.mjs'

const route = process.argv.slice(2).find(word => word.startsWith('/')) ?? '/pages/tabbar/local'
const server = await serve()
const { browser, page } = await openPhone()
page.on('console', message => message.type() === 'error' && console.error(message.text()))
page.on('pageerror', error => console.error(error))
if (option('in'))
  await signIn(page, server.url)

await page.goto(`${server.url}#${route}`)
await page.locator('#splash').waitFor({ state: 'detached' })
await page.waitForLoadState('networkidle')
await page.waitForTimeout(500)
if (option('whole')) {
  const height = await page.evaluate(() => [...document.querySelectorAll('.screen-scroll')].at(-1).scrollHeight)
  await page.setViewportSize({ width: 375, height: Math.min(Math.max(height, 812), 6000) })
  await page.waitForTimeout(500)
}

mkdirSync('shots', { recursive: true })
const file = `shots/${route.split('?')[0].slice(1).replaceAll('/', '-')}.png`
await page.screenshot({ path: file })
console.info(file)
await browser.close()
await server.close()
process.exit()
