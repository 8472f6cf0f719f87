import type { ChosenFile } from '@/platform/files'
import { shallowReactive, watch } from 'vue'
import { reloadUser } from '@/app/person'
import { registerUnsavedWork } from '@/app/unsaved'
import { toast } from '@/platform/feedback'
import { chooseImages, chooseVideo, readFile } from '@/platform/files'
import { RefusedFile, storeFile } from './storeFile'

/** As a chooser gives it, or made by the screen itself: a cropped picture, a recording. */
export interface FileRecord {
  path: string
  size: number | string
  file?: File
}

export interface Choice {
  type: 'image' | 'video' | 'audio' | ''
  /** The most pictures to choose. */
  count?: number
}

interface Host {
  uploadStart: () => void
  uploadCancel: () => void
  uploadEnd: (urls: string[]) => void
}

const choosers: Partial<Record<Choice['type'], (count: number) => Promise<(ChosenFile | undefined)[]>>> = {
  image: chooseImages,
  video: async () => [await chooseVideo()],
}

function idle() {
  return {
    /** Blank while nobody waits for files. */
    type: '' as Choice['type'],
    count: 1,
    filesList: [] as FileRecord[],
    filesListIndex: 0,
    uploadFilesize: 0,
  }
}

/** Sends the files of a batch one after another, and all anew when a lost network comes back. */
export function useUpload(host: Host) {
  const state = shallowReactive(idle())
  let attempt = new AbortController()
  let hasChosen = false
  // Minutes of a film's way up are lost with the screen.
  registerUnsavedWork(() => state.filesList.length)

  /** Cancels whatever is under way. */
  function initData() {
    attempt.abort()
    Object.assign(state, idle())
    host.uploadCancel()
  }

  async function send(signal: AbortSignal) {
    const urls: string[] = []
    for (const [index, { path, file }] of state.filesList.entries()) {
      Object.assign(state, { filesListIndex: index, uploadFilesize: 0 })
      host.uploadStart()
      const onProgress = (sent: number) => void (signal.aborted || (state.uploadFilesize = sent))
      urls.push(await storeFile(file ?? await readFile(path), file?.name ?? path, { signal, onProgress }))
      signal.throwIfAborted()
    }
    return urls
  }

  /** Gives an earlier attempt up: whatever still comes of it no longer counts. */
  async function start() {
    attempt.abort()
    const { signal } = attempt = new AbortController()
    try {
      const urls = await send(signal)
      initData()
      host.uploadEnd(urls)
    }
    catch (error) {
      if (signal.aborted)
        return
      console.error(error)
      initData()
      toast('上传错误')
      // If the session has expired, this request tells the user so.
      if (error instanceof RefusedFile)
        void reloadUser().catch(() => {})
    }
  }

  async function chooseFile({ type, count }: Choice) {
    hasChosen = true
    if ($store.sysConfig.getNetworkType === 'none')
      return toast('请检查网络')
    initData()
    Object.assign(state, { type, count: count || 1 })
    const files = await choosers[type]?.(state.count) ?? []
    if (files[0])
      chooseFileEnd(files as ChosenFile[])
  }

  function chooseFileEnd(files: FileRecord[] = [], { type, count }: Choice = { type: '' }) {
    if (type)
      Object.assign(state, { type, count: count || 1 })
    if (!state.type)
      return
    if (files.length) {
      state.filesList = files
      void start()
    }
    else if (!state.filesList.length) {
      void chooseFile(state)
    }
  }

  watch(() => $store.sysConfig.getNetworkType, (type, before) => {
    const isUploading = state.filesList.length > 0
    if (type !== 'none') {
      if (isUploading && before === 'none')
        void start()
    }
    else if (isUploading) {
      toast('上传已中断，请检查网络')
    }
    else if (hasChosen) {
      toast('网络连接失败，上传已取消')
      initData()
    }
  })

  return { state, chooseFile, chooseFileEnd, initData }
}
