import { SplashScreen } from '@capacitor/splash-screen'

const FADE = 150

/** Hides the phone's splash screen and the one in index.html. */
export function closeSplash() {
  void SplashScreen.hide().catch(() => {})
  const splash = document.getElementById('splash')
  if (!splash)
    return
  // The user can already tap the screen while the splash screen fades.
  splash.style.cssText += 'opacity: 0; pointer-events: none'
  setTimeout(() => splash.remove(), FADE)
}
