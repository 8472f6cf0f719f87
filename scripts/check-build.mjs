// Checks that the built app opens without errors, blocks injected scripts,
// and doesn't contain the simulated device services.
import { readdirSync, readFileSync } from 'node:fs'
import process from 'node:process'
import { openPhone, serve } from './serve.mjs'

const server = await serve({ built: true })
const { browser, page } = await openPhone()
const errors = []
// Both listeners are added before the page opens, so errors during the start are recorded too.
page.on('console', message => message.type() === 'error' && errors.push(message.text()))
page.on('pageerror', error => errors.push(error.message))

await page.goto(server.url)
await page.locator('#splash').waitFor({ state: 'detached' })
await page.getByRole('button', { name: '我的' }).click()
await page.locator('[data-route="pages/tabbar/mine"]').waitFor()
// The browser reports a blocked script as a console error. The test below provokes one on purpose,
// so it must not be recorded. Uncaught errors still are.
page.removeAllListeners('console')
const ran = await page.evaluate(async () => {
  // The address holds no picture, so the error event is certain to fire. The title is set only if
  // the policy lets the inline handler run.
  document.body.insertAdjacentHTML('beforeend', '<img src="data:," onerror="this.title = \'ran\'">')
  const picture = document.body.lastElementChild
  // This listener runs after the injected one.
  await new Promise(done => picture.addEventListener('error', done))
  return picture.title
})
if (ran)
  errors.push('A script in a text that became markup runs.')
await browser.close()
await server.close()

/**
 * Searches the built files themselves, because the simulated services could be included without
 * being loaded above.
 */
const simulated = readdirSync('dist/assets').filter(file => readFileSync(`dist/assets/${file}`).includes('/sandbox/'))
if (simulated.length)
  errors.push(`The simulated device services were built in: ${simulated}`)

if (errors.length) {
  console.error(`The built app reports errors:\n${errors.join('\n')}`)
  process.exit(1)
}
console.info('The built app opens.')
process.exit()
