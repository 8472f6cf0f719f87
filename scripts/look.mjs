// npm run look -- /pages/some/route?key=1 [--in] [--whole | --safari]
// Saves a screenshot of the screen at 375 × 812. --in signs in, --whole shows the full height of the content.
// --safari draws it with Safari's engine.
import { mkdirSync } from 'node:fs'
import process from 'node:process'
import { openSafari } from './safari.mjs'
import { openPhone, option, serve, signIn } from './serve.mjs'

const route = process.argv.slice(2).find(word => word.startsWith('/')) ?? '/pages/tabbar/local'
mkdirSync('shots', { recursive: true })
const file = `shots/${route.split('?')[0].slice(1).replaceAll('/', '-')}.png`
const server = await serve()

if (option('safari')) {
  const phone = await openSafari(server.url, option('in') ? { mobile: '' } : {})
  await phone.go(`${server.url}#${route}`)
  await phone.shot(file)
  console.info(file)
  await phone.close()
  process.exit()
}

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

await page.screenshot({ path: file })
console.info(file)
await browser.close()
await server.close()
process.exit()
