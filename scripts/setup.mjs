// Installs missing packages and browsers before `npm start`, `npm test` and other scripts.
import { execSync, spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import process from 'node:process'
import { chromium } from './chromium.mjs'

const run = command => execSync(command, { stdio: 'inherit' })

const installed = 'node_modules/.package-lock.json'
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs)
  run('npm install --no-audit --no-fund')

/** Installs Debian packages, or prints what is missing if it can't. */
function install(name, packages, hint = '') {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) {
    console.error(`This needs ${name}: install it (Debian: apt-get install ${packages})${hint}.`)
    process.exit(1)
  }
  run(`apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq ${packages} >/dev/null`)
}

if (process.argv.includes('--browser') && !chromium())
  install('Chromium', 'chromium fonts-noto-cjk', ', or name one in CHROMIUM')

const SAFARI = 'webkit2gtk-driver gir1.2-webkit2-4.1 python3-gi xvfb'
if (process.argv.includes('--safari') && spawnSync('dpkg', ['-s', ...SAFARI.split(' ')]).status !== 0)
  install('Safari\'s engine', SAFARI)
