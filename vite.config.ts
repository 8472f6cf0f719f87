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

/** Packages that the browser loads. If one is missing here, Vite reloads the page during the first test of a new machine. */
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

/** The size of the screen in tests. */
const VIEWPORT = { width: 375, height: 812 }

/** Lists the missing settings after a build for users. */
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
  // A relative address works on a web server and inside the phone app.
  base: './',
  resolve: {
    alias: Object.entries({ '@': 'src', '@sandbox': 'sandbox', '@tests': 'tests' }).map(([name, folder]) => ({ find: name, replacement: fileURLToPath(new URL(folder, import.meta.url)) })),
  },
  define: {
    // Only development and `npm run bench` include the simulated device services.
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
            // One file for code that many screens share: sixty small files take seconds on a slow connection.
            { name: 'shared', test: /\/src\//, minShareCount: 8 },
          ],
        },
      },
    },
  },
  test: {
    include: ['{src,sandbox,tests}/**/*.test.ts'],
    setupFiles: ['tests/setup.ts'],
    // Long enough for a busy machine.
    testTimeout: 180_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 40_000 } },
    browser: {
      enabled: true,
      headless: true,
      provider: playwright({
        launchOptions: { executablePath: chromium() },
        // The days of the sandbox server begin at midnight in China.
        contextOptions: { timezoneId: 'Asia/Shanghai', viewport: VIEWPORT },
      }),
      instances: [{ browser: 'chromium', viewport: VIEWPORT }],
      // Vitest scales the frame of the tests, here by 1. In a scaled frame, Playwright doesn't check what it will hit before it taps.
      orchestratorScripts: [{ content: `document.head.append(Object.assign(document.createElement('style'), { textContent: '#vitest-tester { transform: none !important }' }))` }],
      screenshotFailures: false,
    },
  },
}))
