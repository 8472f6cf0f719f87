import { openApp } from './app'

// `npm run moods` opens screens with values that other screens would pass.
if (__SANDBOX__)
  Object.assign(window, { $askPage, $store })

void openApp(document.getElementById('app')!)
