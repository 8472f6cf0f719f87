import type { Route } from './route'

/** All routes under /app/: the default exports of the files named `*.routes.ts`. */
export const appRoutes = Object.values(import.meta.glob<Route[]>('./**/*.routes.ts', { eager: true, import: 'default' })).flat()
