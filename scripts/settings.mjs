import { readFileSync } from 'node:fs'

/** The names of all settings of a build for users. */
export const SETTINGS = [...readFileSync('.env.example', 'utf8').matchAll(/^VITE_\w+/gm)].map(([name]) => name)
export const ADDRESSES = SETTINGS.filter(name => /_(?:URL|TILES)$/.test(name))
