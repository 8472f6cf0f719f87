import type { CapacitorConfig } from '@capacitor/cli'

/** Settings of both phone apps. Their permission texts, names and icons are in scripts/phone.mjs. */
export default {
  appId: 'app.velmora',
  appName: 'Velmora',
  webDir: 'dist',
  backgroundColor: '#ffffff',
  android: {
    // Keeps the page clear of the status bar and the keyboard on newer versions of Android.
    adjustMarginsForEdgeToEdge: 'auto',
    // The same version as in package.json. Older ones show outdated.html.
    minWebViewVersion: 111,
    // The app has no service worker. Service workers of pages in iframes must not read the phone's files.
    resolveServiceWorkerRequests: false,
  },
  plugins: {
    Keyboard: { resizeOnFullScreen: true },
    // `startUp` closes the splash screen.
    SplashScreen: { launchAutoHide: false },
  },
} satisfies CapacitorConfig
