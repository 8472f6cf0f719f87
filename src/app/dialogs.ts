import { shallowReactive } from 'vue'
import { openLayer } from '@/platform/layers'

export interface DialogOptions {
  title?: string
  /** Text; line breaks show as such. */
  content?: string
  cancelVal?: string
  confirmVal?: string
  /** Only the confirm button. */
  delCancel?: boolean
  /** It isn't withdrawn with the screen that asks: what it tells or decides counts there, too. */
  stays?: boolean
}

/** How a dialog ended; `types` is "cancel" for the cancel button. */
interface DialogAnswer { res: boolean, types: 'confirm' | 'cancel' | 'close' }

interface OpenDialog extends DialogOptions {
  id: number
  answer: (answer: DialogAnswer) => void
}

/** The dialogs over every screen, the newest last. The app root shows them. */
export const dialogs = shallowReactive<OpenDialog[]>([])
let lastId = 0

export function openDialog(options: DialogOptions) {
  return new Promise<DialogAnswer>((resolve, reject) => {
    const id = ++lastId
    let closeLayer = () => {}
    function answer(answer: DialogAnswer) {
      const at = dialogs.findIndex(dialog => dialog.id === id)
      if (at < 0)
        return
      dialogs.splice(at, 1)
      closeLayer()
      if (answer.res)
        resolve(answer)
      else
        reject(answer)
    }
    closeLayer = openLayer(() => answer({ res: false, types: 'close' }), options)
    dialogs.push({ ...options, id, answer })
  })
}
