import type { PluginListenerHandle } from '@capacitor/core'
import { registerPlugin } from '@capacitor/core'
import { createUnsubscribe } from './createUnsubscribe'
import { isPhoneApp } from './device'
import { download } from './transfer'

type Progress = (received: number, total: number) => void

interface AppPackagePlugin {
  download: (from: { url: string }) => Promise<{ status: number, path: string }>
  cancel: () => Promise<void>
  install: (from: { path: string }) => Promise<void>
  addListener: (event: 'progress', listener: (bytes: { received: number, total: number }) => void) => Promise<PluginListenerHandle>
}

const appPackage = registerPlugin<AppPackagePlugin>('AppPackage')

/** Phones save the package as a file, because it may exceed the page's memory. */
export async function downloadPackage(url: string, onProgress: Progress, signal?: AbortSignal) {
  if (!isPhoneApp()) {
    const { status, file } = await download({ url, onProgress, signal })
    return { status, path: URL.createObjectURL(file) }
  }
  const stop = createUnsubscribe(appPackage.addListener('progress', ({ received, total }) => onProgress(received, total)))
  const cancel = () => void appPackage.cancel()
  signal?.addEventListener('abort', cancel)
  try {
    return await appPackage.download({ url })
  }
  finally {
    signal?.removeEventListener('abort', cancel)
    stop()
  }
}

/** The system's installer only accepts a package with the signature of the installed app. */
export const installPackage = (path: string) => appPackage.install({ path })
