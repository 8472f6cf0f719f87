import type { CapacitorConfig } from '@capacitor/cli'

/** Goes into both phone apps. Their name and pictures, and what they ask a person for, are in scripts/phone.mjs. */
export default {
  appId: 'app.velmora',
  appName: 'Velmora',
  webDir: 'dist',
  backgroundColor: '#ffffff',
  // Newer versions of Android would lay the page beneath the clock and the keyboard.
  android: { adjustMarginsForEdgeToEdge: 'auto' },
  plugins: {
    Keyboard: { resizeOnFullScreen: true },
    // The app closes it when it can be used.
    SplashScreen: { launchAutoHide: false },
  },
} satisfies CapacitorConfig
