import { toast } from './feedback'

export interface ChosenFile {
  /** An address inside the app, good for an <img>, <video> or <audio> until the app restarts. */
  path: string
  size: number
  type: string
  file: File
}

export const chosen = (file: File): ChosenFile => ({ path: URL.createObjectURL(file), size: file.size, type: file.type, file })

interface Choice {
  accept?: string
  count?: number
  /** Straight to the camera, where there is one. */
  camera?: boolean
}

let input: HTMLInputElement | undefined

/** An empty list when the person chose nothing. */
function choose({ accept = '', count = 1, camera = false }: Choice) {
  return new Promise<ChosenFile[]>((resolve) => {
    // Not every browser reports a cancelled chooser: what an earlier one left behind goes now.
    input?.remove()
    input = document.body.appendChild(document.createElement('input'))
    Object.assign(input, { type: 'file', accept, multiple: count > 1, hidden: true })
    if (camera)
      input.capture = 'environment'

    const end = () => {
      const files = [...input?.files ?? []]
      input?.remove()
      if (files.length > count)
        toast(`最多选择${count}个`)
      resolve(files.slice(0, count).map(chosen))
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    input.click()
  })
}

type Source = Pick<Choice, 'camera'>

export const chooseImages = (count = 1, source: Source = {}) => choose({ accept: 'image/*', count, ...source })
export const chooseVideo = async (source: Source = {}) => (await choose({ accept: 'video/*', ...source })).at(0)
export const chooseFile = async (accept?: string) => (await choose({ accept })).at(0)

/** What lies at a path that was chosen or made earlier. */
export const readFile = async (path: string) => (await fetch(path)).blob()
