import { ActionSheet, closeToast, showLoadingToast, showToast } from 'vant'
import { createApp, h, ref } from 'vue'
import { openLayer } from './layers'

let isLoading = false

/** Replaces the current toast or loading indicator. */
export function toast(message: string, { duration = 1500, icon }: { duration?: number, icon?: 'success' } = {}) {
  isLoading = false
  showToast({ type: icon ?? 'text', message, duration, wordBreak: 'break-word' })
}

export const toastBriefly = (message: string) => toast(message, { duration: 1000 })

/** Hides the toast or the loading indicator. */
export function hideToast() {
  isLoading = false
  closeToast()
}

/** Stays until `hideLoading` is called. `mask` blocks taps on the screen. */
export function showLoading(message = '', { mask = false } = {}) {
  isLoading = true
  showLoadingToast({ message, duration: 0, forbidClick: mask })
}

/** Doesn't hide a toast that has replaced the loading indicator. */
export function hideLoading() {
  if (isLoading)
    hideToast()
}

/** Returns the index of the chosen label, or undefined if the user closes the sheet. */
export function actionSheet(labels: string[], title?: string) {
  return new Promise<number | undefined>((answer) => {
    const show = ref(false)
    const host = document.body.appendChild(document.createElement('div'))

    let close = (choice?: number) => answer(choice)
    const removeLayer = openLayer(() => close())
    close = (choice) => {
      show.value = false
      removeLayer()
      answer(choice)
    }
    const app = createApp(() => h(ActionSheet, {
      'show': show.value,
      'actions': labels.map(name => ({ name })),
      'description': title,
      'cancelText': '取消',
      'closeOnPopstate': false,
      'onUpdate:show': () => close(),
      'onSelect': (_: unknown, index: number) => close(index),
      'onClosed': () => {
        app.unmount()
        host.remove()
      },
    }))
    app.mount(host)
    // Vant only animates a sheet that opens after it was mounted.
    show.value = true
  })
}
