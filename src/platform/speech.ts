import { registerService } from './registerService'

export interface SpeechPlugin {
  /** Each report contains the whole text so far. The last one has `isOver`. */
  listen: (
    options: { engine: string, lang: string, userInterface: boolean, continue: boolean },
    listener: (report: { text?: string, isOver?: boolean }) => void,
  ) => Promise<unknown>
  stop: () => Promise<void>
}

const speech = registerService<SpeechPlugin>('Speech')

/** Reports the recognised text while the user speaks. `finished` resolves at the end and rejects if recognition fails. */
export function recognizeSpeech(listener: (text: string) => void) {
  const finished = new Promise<void>((resolve, reject) => {
    speech.listen({ engine: 'baidu', lang: 'zh-cn', userInterface: false, continue: true }, ({ text, isOver }) => {
      if (text !== undefined)
        listener(text)
      if (isOver)
        resolve()
    }).catch(reject)
  })
  return { finished, stop: () => void speech.stop().catch(() => {}) }
}
