import type { Plugin, ResolvedConfig } from 'vite'
import { fileURLToPath } from 'node:url'
import tailwind from '@tailwindcss/vite'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import { playwright } from '@vitest/browser-playwright'
import autoImport from 'unplugin-auto-import/vite'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import project from './package.json' with { type: 'json' }
import { sandbox } from './sandbox/vite.ts'
import { chromium } from './scripts/chromium.mjs'
import { SETTINGS } from './scripts/settings.mjs'

/** Packages the browser loads: named here so that a cold cache doesn't reload the page under the first test. */
const browserPackages = [
  '@capacitor/app',
  '@capacitor/clipboard',
  '@capacitor/core',
  '@capacitor/device',
  '@capacitor/device/dist/esm/web',
  '@capacitor/geolocation',
  '@capacitor/keyboard',
  '@capacitor/network',
  '@capacitor/network/dist/esm/web',
  '@capacitor/splash-screen',
  'barcode-detector/ponyfill',
  'big.js',
  'cropperjs',
  'gcoord',
  'hash-wasm',
  'hono',
  'leaflet',
  'pinia',
  'qrcode',
  'signature_pad',
  'sortablejs',
  'vant',
  'vant/es',
  'vue',
]

/** Tells at the end of a build for users which settings it lacks. */
function missingSettings(): Plugin {
  let config: ResolvedConfig
  return {
    name: 'missing-settings',
    apply: (_, { command, mode }) => command === 'build' && mode === 'production',
    configResolved: resolved => void (config = resolved),
    closeBundle() {
      const missing = SETTINGS.filter(name => !config.env[name])
      if (missing.length)
        config.logger.warn(`\nBuilt without these settings (.env.example tells where to put them):\n  ${missing.join('\n  ')}`)
    },
  }
}

export default defineConfig(({ command, mode }) => ({
  // Relative, so that the same build opens from a web server and from inside the phone's app package.
  base: './',
  resolve: {
    alias: Object.entries({ '@': 'src', '@sandbox': 'sandbox', '@tests': 'tests' }).map(([name, folder]) => ({ find: name, replacement: fileURLToPath(new URL(folder, import.meta.url)) })),
  },
  define: {
    // The simulated device services exist only while developing and in `npm run bench`: no other build has them.
    __SANDBOX__: JSON.stringify(command === 'serve' || mode === 'bench'),
  },
  plugins: [
    vue(),
    tailwind(),
    autoImport({
      imports: ['vue'],
      dirs: ['src/shell/hooks.ts', 'src/app/config.ts', 'src/app/session.ts', 'src/app/api/index.ts', 'src/store/index.ts', 'src/app/model'],
      vueTemplate: true,
      dts: 'types/auto-imports.d.ts',
    }),
    components({
      dirs: ['src/kit', 'src/features'],
      resolvers: [VantResolver({ importStyle: false })],
      dts: 'types/components.d.ts',
    }),
    sandbox(),
    missingSettings(),
  ],
  optimizeDeps: { include: browserPackages },
  build: {
    target: project.browserslist.map(browser => browser.replace(' ', '')),
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'] },
            // What many screens share comes in one piece: on a phone's line, sixty small files take seconds.
            { name: 'shared', test: /\/src\//, minShareCount: 8 },
          ],
        },
      },
    },
  },
  test: {
    include: ['{src,sandbox,tests}/**/*.test.ts'],
    setupFiles: ['tests/setup.ts'],
    // Long enough where every processor is busy with something else: whoever passes doesn't wait for it.
    testTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    browser: {
      enabled: true,
      headless: true,
      provider: playwright({ launchOptions: { executablePath: chromium() } }),
      instances: [{ browser: 'chromium', viewport: { width: 375, height: 812 } }],
      screenshotFailures: false,
      // So that a test finds the screen in front while its content changes.
      locators: { testIdAttribute: 'data-route' },
    },
  },
}))
