import { registerService } from './registerService'

export interface SpeechPlugin {
  /** Reports again and again all that it has understood so far; the last report says that it is finished. */
  listen: (
    options: { engine: string, lang: string, userInterface: boolean, continue: boolean },
    told: (report: { text?: string, isOver?: boolean }) => void,
  ) => Promise<unknown>
  stop: () => Promise<void>
}

const speech = registerService<SpeechPlugin>('Speech')

/** Writes down what somebody says. `finished` settles when it has stopped, by itself or because it was told to; it rejects where speech can't be recognised. */
export function recognizeSpeech(told: (text: string) => void) {
  const finished = new Promise<void>((resolve, reject) => {
    speech.listen({ engine: 'baidu', lang: 'zh-cn', userInterface: false, continue: true }, ({ text, isOver }) => {
      if (text !== undefined)
        told(text)
      if (isOver)
        resolve()
    }).catch(reject)
  })
  return { finished, stop: () => void speech.stop().catch(() => {}) }
}
