import { ActionSheet, closeToast, showLoadingToast, showToast } from 'vant'
import { createApp, h, ref } from 'vue'
import { openLayer } from './layers'

let isLoading = false

/** Takes the place of whatever toast or loading indicator shows. */
export function toast(message: string, { duration = 1500, icon }: { duration?: number, icon?: 'success' } = {}) {
  isLoading = false
  showToast({ type: icon ?? 'text', message, duration, wordBreak: 'break-word' })
}

/** A word in passing: it stays a second. */
export const toastBriefly = (message: string) => toast(message, { duration: 1000 })

/** Takes away whatever shows. */
export function hideToast() {
  isLoading = false
  closeToast()
}

/** Stays until it is hidden; with a mask, nothing beneath it can be tapped. */
export function showLoading(message = '', { mask = false } = {}) {
  isLoading = true
  showLoadingToast({ message, duration: 0, forbidClick: mask })
}

/** A toast that came after the indicator stays. */
export function hideLoading() {
  if (isLoading)
    hideToast()
}

/** The index of the chosen label; undefined when the sheet was dismissed. */
export function actionSheet(labels: string[], title?: string) {
  return new Promise<number | undefined>((answer) => {
    const show = ref(false)
    const host = document.body.appendChild(document.createElement('div'))

    let close = (choice?: number) => answer(choice)
    const leaveLayer = openLayer(() => close())
    close = (choice) => {
      show.value = false
      leaveLayer()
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
    // Only a sheet that wasn't there slides in.
    show.value = true
  })
}
