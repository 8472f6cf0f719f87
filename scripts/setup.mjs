// Runs before `npm start`, `npm test` and whatever else opens a browser, so that they work on a fresh clone.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import process from 'node:process'
import { chromium } from './chromium.mjs'

const run = command => execSync(command, { stdio: 'inherit' })

const installed = 'node_modules/.package-lock.json'
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs)
  run('npm install --no-audit --no-fund')

if (process.argv.includes('--browser') && !chromium()) {
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  if (!mayInstall) {
    console.error('This needs Chromium: install it (Debian: apt-get install chromium), or name one in CHROMIUM.')
    process.exit(1)
  }
  run('apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium fonts-noto-cjk >/dev/null')
}
