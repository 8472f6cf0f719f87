import type { BarcodeFormat } from 'barcode-detector/ponyfill'
import { createApp } from 'vue'
import { openLayer } from './layers'

interface ScanResult {
  result: string
  /** Such as "qr_code". */
  scanType: string
  charSet: string
}

const FORMATS: Record<string, BarcodeFormat[]> = {
  barCode: ['code_128', 'code_39', 'code_93', 'codabar', 'ean_13', 'ean_8', 'itf', 'upc_a', 'upc_e'],
  qrCode: ['qr_code'],
  datamatrix: ['data_matrix'],
  pdf417: ['pdf417'],
}

async function openScanner(kinds: string[]) {
  const { default: view } = await import('./scanner-view.vue')
  return new Promise<ScanResult>((resolve, reject) => {
    const host = document.body.appendChild(document.createElement('div'))
    const cancel = () => {
      close()
      // Not an `Error`, because a cancelled scan isn't a fault.
      reject({ reason: 'cancelled' })
    }
    const removeLayer = openLayer(cancel)
    const app = createApp(view, {
      formats: kinds.flatMap(kind => FORMATS[kind] ?? []),
      onCancel: cancel,
      onFound({ rawValue, format }: { rawValue: string, format: string }) {
        close()
        resolve({ result: rawValue, scanType: format, charSet: 'UTF-8' })
      },
    })
    function close() {
      removeLayer()
      app.unmount()
      host.remove()
    }
    app.mount(host)
  })
}

let scanning: Promise<ScanResult> | undefined

/** Opens the scanner until it finds a code. Rejects if the user cancels. A double tap opens one scanner. */
export const scan = (kinds: string[]) => scanning ??= openScanner(kinds).finally(() => scanning = undefined)
