import { shallowReactive } from 'vue'
import { openLayer } from '@/platform/layers'

export interface DialogOptions {
  title?: string
  /** Plain text with line breaks. */
  content?: string
  cancelVal?: string
  confirmVal?: string
  /** Shows only the confirm button. */
  delCancel?: boolean
  /** The dialog stays open when its screen closes. */
  stays?: boolean
}

/** `types` is "cancel" for the cancel button, and "close" if the dialog was closed in another way. */
interface DialogAnswer { res: boolean, types: 'confirm' | 'cancel' | 'close' }

interface OpenDialog extends DialogOptions {
  id: number
  answer: (answer: DialogAnswer) => void
}

/** The open dialogs, the newest last. `AppRoot.vue` shows them. */
export const dialogs = shallowReactive<OpenDialog[]>([])
let lastId = 0

/** Resolves if the user confirms. Otherwise it rejects. */
export function openDialog(options: DialogOptions) {
  return new Promise<DialogAnswer>((resolve, reject) => {
    const id = ++lastId
    let closeLayer = () => {}
    function answer(answer: DialogAnswer) {
      const index = dialogs.findIndex(dialog => dialog.id === id)
      if (index < 0)
        return
      dialogs.splice(index, 1)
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
