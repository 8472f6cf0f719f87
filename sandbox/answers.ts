import type { Route } from './route'

/** Every answer under /app/: whatever a file named `….answers.ts` gives by default. */
export const answers = Object.values(import.meta.glob<Route[]>('./**/*.answers.ts', { eager: true, import: 'default' })).flat()
