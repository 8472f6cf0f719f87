import { SplashScreen } from '@capacitor/splash-screen'

const FADE = 150

/** The phone's own splash screen, and the one that index.html shows until the app stands. */
export function closeSplash() {
  void SplashScreen.hide().catch(() => {})
  const splash = document.getElementById('splash')
  if (!splash)
    return
  // It fades, and the screen beneath already answers.
  splash.style.cssText += 'opacity: 0; pointer-events: none'
  setTimeout(() => splash.remove(), FADE)
}
