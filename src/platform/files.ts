import { hideLoading, showLoading, toast } from './feedback'
import { removeVideoLocation } from './removeVideoLocation'
import { stripMetadata } from './stripMetadata'
import { requireTap } from './tap'

export interface ChosenFile {
  /** An address for <img>, <video> or <audio>. It is valid until the app restarts. */
  path: string
  size: number
  type: string
  file: File
}

export const toChosenFile = (file: File): ChosenFile => ({ path: URL.createObjectURL(file), size: file.size, type: file.type, file })

interface Choice {
  accept?: string
  multiple?: boolean
  /** Opens the camera directly if there is one. */
  camera?: boolean
}

/** In milliseconds. */
const DOUBLE_TAP = 600

let input: HTMLInputElement | undefined
let openedAt = 0

/** Returns an empty list if the user chooses nothing. */
async function choose({ accept = '', multiple = false, camera = false }: Choice) {
  requireTap('A file chooser')
  // A double tap opens one file chooser: a second one would wait behind it.
  if (input?.isConnected && performance.now() < openedAt + DOUBLE_TAP)
    return []
  openedAt = performance.now()
  return new Promise<File[]>((resolve) => {
    // Some browsers don't report a cancelled chooser, so its input may still exist.
    input?.remove()
    input = document.body.appendChild(document.createElement('input'))
    Object.assign(input, { type: 'file', accept, multiple, hidden: true })
    if (camera)
      input.capture = 'environment'

    const end = () => {
      resolve([...input?.files ?? []])
      input?.remove()
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    input.click()
  })
}

type Source = Pick<Choice, 'camera'>

/** Returns the pictures without metadata, such as the place where they were taken. */
export async function chooseImages(count = 1, source: Source = {}) {
  const files = await choose({ accept: 'image/*', multiple: count > 1, ...source })
  if (!files.length)
    return []
  showLoading('', { mask: true })
  const pictures: ChosenFile[] = []
  let broken = 0
  // Several large photos at once may exceed a phone's memory.
  for (const file of files.slice(0, count))
    await stripMetadata(file).then(picture => pictures.push(toChosenFile(picture)), () => broken++)
  hideLoading()
  if (broken)
    toast('图片无法打开，请换一张')
  else if (files.length > count)
    toast(`最多选择${count}个`)
  return pictures
}

export async function chooseVideo(source: Source = {}) {
  const [video] = await choose({ accept: 'video/*', ...source })
  return video && toChosenFile(await removeVideoLocation(video))
}

/** Reads the file behind a `ChosenFile.path`. */
export const readFile = async (path: string) => (await fetch(path)).blob()
