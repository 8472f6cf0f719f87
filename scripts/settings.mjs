/*
 * Takes the names of the app's settings from .env.example, so a name missing there is missing
 * here.
 */
import { readFileSync } from 'node:fs'

export const SETTINGS = [...readFileSync('.env.example', 'utf8').matchAll(/^VITE_\w+/gm)].map(([name]) => name)
/**
 * Picks names by their ending: VITE_API_URL would match, VITE_API_URL_OLD wouldn't.
 */
export const ADDRESSES = SETTINGS.filter(name => /_(?:URL|TILES)$/.test(name))
