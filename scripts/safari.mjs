// The app in Safari's engine. `node scripts/setup.mjs --safari` installs what this needs.
//   const phone = await openSafari(server.url, { mobile: '13800000001' })
//   await phone.tap('我的')
import { Buffer } from 'node:buffer'
import { spawn } from 'node:child_process'
import { writeFileSync } from 'node:fs'
import { createServer } from 'node:net'
import process from 'node:process'
import { fileURLToPath } from 'node:url'

/** All times are in milliseconds. */
const LIMIT = 60_000
const PAUSE = 50
/** A user sees a button for a moment before the tap. */
const SEEN = 250

const sleep = time => new Promise(done => setTimeout(done, time))

/** Repeats the call until its answer is truthy. A call that fails is repeated, too. */
export async function until(what, call) {
  const end = Date.now() + LIMIT
  let failure
  while (Date.now() < end) {
    const answer = await Promise.resolve().then(call).catch((error) => {
      failure = error
    })
    if (answer)
      return answer
    await sleep(PAUSE)
  }
  throw new Error(`Waited ${LIMIT / 1000} s for ${what}`, { cause: failure })
}

function freePort() {
  return new Promise((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address()
      server.close(() => resolve(port))
    })
  })
}

/** The X server chooses the number of its display and writes it when it is ready. */
async function openDisplay() {
  const screen = spawn('Xvfb', ['-displayfd', '3', '-screen', '0', '800x1000x24'], { stdio: ['ignore', 'ignore', 'ignore', 'pipe'] })
  const number = await new Promise((resolve, reject) => {
    screen.stdio[3].once('data', resolve)
    screen.once('error', reject)
    screen.once('exit', () => reject(new Error('Xvfb has ended')))
  })
  return { screen, display: `:${`${number}`.trim()}` }
}

/**
 * `mobile` is the number of the user who is signed in: '' means the first seeded user. Without it, nobody is signed in.
 * `env` holds the settings of safari-window.py.
 */
export async function openSafari(url, { mobile, env = {} } = {}) {
  const { screen, display } = await openDisplay()
  const port = await freePort()
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
    env: { ...process.env, DISPLAY: display, TZ: 'Asia/Shanghai', LANG: 'C.UTF-8', NO_AT_BRIDGE: '1', WEBKIT_DISABLE_DMABUF_RENDERER: '1', LIBGL_ALWAYS_SOFTWARE: '1', ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  process.on('exit', () => [driver, screen].forEach(child => child.kill()))
  let output = ''
  for (const stream of [driver.stdout, driver.stderr])
    stream.on('data', data => output += data)

  async function call(method, path, body = {}) {
    const reply = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: method === 'POST' ? JSON.stringify(body) : undefined })
    const { value } = await reply.json()
    if (value?.error)
      throw new Error(`${value.error}: ${value.message}`)
    return value
  }
  await until('the driver', () => call('GET', '/status'))
  const binary = fileURLToPath(new URL('safari-window.py', import.meta.url))
  const { sessionId } = await call('POST', '/session', { capabilities: { alwaysMatch: { 'webkitgtk:browserOptions': { binary, args: ['--automation'] } } } })
  const session = `/session/${sessionId}`
  const run = (what, ...args) => call('POST', `${session}/execute/sync`, { script: `return (${what}).apply(null, arguments)`, args })

  /** Returns the centre of the element with this text or label when it can be tapped and no longer moves. */
  async function place(text) {
    let last
    let since = 0
    return until(`"${text}"`, async () => {
      const now = await run((text) => {
        const matches = element => [element.textContent, element.ariaLabel, element.placeholder].some(label => label?.trim() === text)
        for (const element of [...document.querySelectorAll('body *')].filter(element => matches(element) && ![...element.children].some(matches)).reverse()) {
          element.scrollIntoView({ block: 'nearest', inline: 'nearest' })
          const { x, y, width, height } = element.getBoundingClientRect()
          const middle = [Math.round(x + width / 2), Math.round(y + height / 2)]
          const top = document.elementFromPoint(...middle)
          if (width && top && !element.closest(':disabled') && (element.contains(top) || top.contains(element)))
            return middle
        }
      }, text)
      if (`${now}` !== `${last}`)
        since = Date.now()
      last = now
      return now && Date.now() - since >= SEEN && now
    })
  }

  const phone = {
    run,
    /** Lines of the window and of the app's console that contain the word. */
    printed: word => output.split('\n').filter(line => line.includes(word)),
    /** Restarts the app at this address. */
    async go(address) {
      // A change of the hash alone loads nothing.
      await call('POST', `${session}/url`, { url: 'about:blank' })
      await call('POST', `${session}/url`, { url: address })
      await until('the app', () => run(() => !!document.querySelector('.screen') && !document.querySelector('#splash')))
      await run(() => {
        window.choosers = []
        const { click } = HTMLInputElement.prototype
        HTMLInputElement.prototype.click = function () {
          // The driver cancels each chooser that opens.
          if (this.type === 'file')
            this.addEventListener('cancel', () => window.choosers.push(this.accept))
          return click.call(this)
        }
      })
    },
    /** File types of the choosers opened since the last start. */
    choosers: () => run(() => window.choosers),
    /** Holds the finger down at [x, y] for this time, then moves it on to the other places. */
    touch(places, time = 40) {
      const move = ([x, y], duration) => ({ type: 'pointerMove', duration, x, y })
      const [first, ...others] = places
      const actions = [move(first, 0), { type: 'pointerDown', button: 0 }, { type: 'pause', duration: time }, ...others.map(place => move(place, 200)), { type: 'pointerUp', button: 0 }]
      return call('POST', `${session}/actions`, { actions: [{ type: 'pointer', id: 'finger', parameters: { pointerType: 'mouse' }, actions }] })
    },
    tap: async text => phone.touch([await place(text)]),
    /** Waits until the screen in front has this route and shows the text. */
    shows: (route, text = '') => until(`"${text}" on ${route}`, () => run((route, text) => {
      const screen = [...document.querySelectorAll('.screen:not(.is-away, .is-below)')].at(-1)
      // eslint-disable-next-line unicorn/prefer-dom-node-text-content -- Hidden text doesn't count.
      const shown = screen?.innerText.trim()
      return screen?.dataset.route === route && shown && shown.includes(text)
    }, route, text)),
    /** Saves the screen as a PNG file, once its texts and pictures are there. */
    async shot(file) {
      let last
      let since = 0
      await until('a page that stands still', async () => {
        const now = await run(() => document.body.textContent + [...document.images].filter(image => image.complete).length)
        if (now !== last)
          since = Date.now()
        last = now
        return Date.now() - since > 500
      })
      // The engine answers with its next frame. A still page draws none.
      await run(() => {
        const dot = document.documentElement.appendChild(document.createElement('i'))
        dot.style.cssText = 'position: fixed; width: 1px; height: 1px; z-index: 99999; pointer-events: none'
        dot.animate([{ background: '#fff' }, { background: '#fefefe' }], { duration: 1500 }).finished.then(() => dot.remove())
      })
      writeFileSync(file, Buffer.from(await call('GET', `${session}/screenshot`), 'base64'))
    },
    async close() {
      await Promise.race([call('DELETE', session).catch(() => {}), sleep(3000)])
      driver.kill()
      screen.kill()
    },
  }

  // The window's frame takes some of the room.
  const [width, height] = await run(() => [innerWidth, innerHeight])
  await call('POST', `${session}/window/rect`, { x: 0, y: 0, width: 375 + 375 - width, height: 812 + 812 - height })
  if (mobile !== undefined) {
    const { user, token } = await (await fetch(`${url}sandbox/session?mobile=${mobile}`)).json()
    await call('POST', `${session}/url`, { url: `${url}sandbox` })
    await run((user, token) => {
      localStorage.setItem('VLM_USER_INFO', user)
      localStorage.setItem('VLM_USER_TOKEN', token)
    }, JSON.stringify(user), JSON.stringify(token))
  }
  return phone
}
