import { openApp } from './app'

void openApp(document.getElementById('app')!)
