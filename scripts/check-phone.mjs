// Checks that the phone projects can be created without the tools of Android and iOS,
// and that their app opens with its own files and the servers named in the settings.
import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import process from 'node:process'
import { openPhone, serve } from './serve.mjs'
import { ADDRESSES } from './settings.mjs'

const SERVER = 'https://server.example'
const settings = Object.fromEntries(ADDRESSES.map(name => [name, SERVER]))
execFileSync('node', ['scripts/phone.mjs'], { stdio: 'inherit', env: { ...process.env, ...settings, VITE_MAP_TILES: `${SERVER}/{z}/{x}/{y}` } })

const sandbox = await serve({ built: true })
const errors = []
for (const folder of ['android/app/src/main/assets/public', 'ios/App/App/public']) {
  const { browser, context, page } = await openPhone()
  page.on('pageerror', error => errors.push(error.message))
  await context.route('https://localhost/**', (route) => {
    const { pathname } = new URL(route.request().url())
    const path = folder + (pathname === '/' ? '/index.html' : pathname)
    if (existsSync(path))
      return route.fulfill({ path })
    errors.push(`${folder} asks the phone for ${pathname}`)
    return route.abort()
  })
  await context.route(`${SERVER}/**`, async (route) => {
    const response = await route.fetch({ url: route.request().url().replace(`${SERVER}/`, sandbox.url) })
    await route.fulfill({ response, headers: { ...response.headers(), 'access-control-allow-origin': 'https://localhost' } })
  })
  await page.goto('https://localhost')
  await page.getByRole('button', { name: '嗨购' }).click()
  await page.locator('[data-route="pages/tabbar/higo"]').getByText('¥').first().waitFor()
  // Requests may still be under way.
  await context.unrouteAll({ behavior: 'ignoreErrors' })
  await browser.close()
}
await sandbox.close()

if (errors.length) {
  console.error(`The packed app reports errors:\n${errors.join('\n')}`)
  process.exit(1)
}
console.info('The packed app opens.')
process.exit()
