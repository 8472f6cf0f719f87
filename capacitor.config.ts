import type { CapacitorConfig } from '@capacitor/cli'

/** Goes into both phone apps. Their name and pictures, and what they ask a person for, are in scripts/phone.mjs. */
export default {
  appId: 'app.velmora',
  appName: 'Velmora',
  webDir: 'dist',
  backgroundColor: '#ffffff',
  android: {
    // Newer versions of Android would lay the page beneath the clock and the keyboard.
    adjustMarginsForEdgeToEdge: 'auto',
    // As in package.json. Older ones show outdated.html.
    minWebViewVersion: 111,
    // The app has no service worker, and those of framed pages must not reach the phone's files.
    resolveServiceWorkerRequests: false,
  },
  plugins: {
    Keyboard: { resizeOnFullScreen: true },
    // The app closes it when it can be used.
    SplashScreen: { launchAutoHide: false },
  },
} satisfies CapacitorConfig
