import type { ChosenFile } from '@/platform/files'
import { shallowReactive, watch } from 'vue'
import { reloadUser } from '@/app/person'
import { registerUnsavedWork } from '@/app/unsaved'
import { toast } from '@/platform/feedback'
import { chooseImages, chooseVideo, readFile } from '@/platform/files'
import { FileRefusedError, storeFile } from './storeFile'

/** A file that the user chose or the screen made, such as a cropped picture or a recording. */
export interface FileRecord {
  path: string
  size: number | string
  file?: File
}

export interface Choice {
  type: 'image' | 'video' | 'audio' | ''
  /** The maximum number of pictures. */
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
    /** Blank unless the parent has asked for files. */
    type: '' as Choice['type'],
    count: 1,
    filesList: [] as FileRecord[],
    filesListIndex: 0,
    uploadFilesize: 0,
  }
}

/** Uploads the files of a batch one after another. Restarts the batch when the network returns. */
export function useUpload(host: Host) {
  const state = shallowReactive(idle())
  let abortController = new AbortController()
  let hasChosen = false
  // The upload ends if the user leaves the screen.
  registerUnsavedWork(() => state.filesList.length)

  /** Cancels the current upload. */
  function initData() {
    abortController.abort()
    Object.assign(state, idle())
    host.uploadCancel()
  }

  async function sendFiles(signal: AbortSignal) {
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

  /** Aborts the previous attempt and ignores its late replies. */
  async function startBatch() {
    abortController.abort()
    const { signal } = abortController = new AbortController()
    try {
      const urls = await sendFiles(signal)
      initData()
      host.uploadEnd(urls)
    }
    catch (error) {
      if (signal.aborted)
        return
      console.error(error)
      initData()
      toast('上传错误')
      // If the session has expired, this request opens the sign-in dialog.
      if (error instanceof FileRefusedError)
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
      void startBatch()
    }
    else if (!state.filesList.length) {
      void chooseFile(state)
    }
  }

  watch(() => $store.sysConfig.getNetworkType, (type, previousType) => {
    const isUploading = state.filesList.length > 0
    if (type !== 'none') {
      if (isUploading && previousType === 'none')
        void startBatch()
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
