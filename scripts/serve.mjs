import process from 'node:process'
import { chromium as playwright } from 'playwright'
import { createServer, preview } from 'vite'
import { chromium } from './chromium.mjs'

/** Serves the app with its sandbox server on a free port, from source or as built for users. */
export async function serve({ built = false } = {}) {
  // Without HMR and file watching, this server doesn't disturb the developer's own.
  const server = built
    ? await preview({ preview: { port: 0 }, logLevel: 'warn' })
    : await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'warn' }).then(server => server.listen())
  return {
    url: server.resolvedUrls.local[0],
    close: () => server.close(),
  }
}

export async function openPhone({ deviceScaleFactor = 2 } = {}) {
  const browser = await playwright.launch({ executablePath: chromium() })
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, deviceScaleFactor, hasTouch: true, isMobile: true, locale: 'zh-CN', timezoneId: 'Asia/Shanghai' })
  // Long enough for a busy machine.
  context.setDefaultTimeout(60_000)
  const page = await context.newPage()
  return { browser, context, page }
}

/** Signs in a seeded user at the next start of the app. */
export async function signIn(page, url, mobile = '') {
  const reply = await fetch(`${url}sandbox/session?mobile=${mobile}`)
  if (!reply.ok)
    throw new Error(`Signing in to the sandbox server failed with status ${reply.status}`)
  const { user, token } = await reply.json()
  await page.addInitScript(([user, token]) => {
    localStorage.setItem('VLM_USER_INFO', user)
    localStorage.setItem('VLM_USER_TOKEN', token)
  }, [JSON.stringify(user), JSON.stringify(token)])
}

export const option = name => process.argv.includes(`--${name}`)
