import { computed, ref } from 'vue'
import { streamText } from '@/platform/network'

/** The last question wasn't answered. */
export const FAILED = -100

/**
 * A conversation with the writing assistant: questions and answers take turns, a question first. An odd number of
 * messages means that a question waits.
 */
export function useChat() {
  const msgList = ref<string[]>([])
  const requestState = ref(0)
  const sseIndex = ref(0)
  const isWaiting = computed(() => msgList.value.length % 2 === 1)
  let turn: AbortController | undefined

  function closeSseChannel() {
    turn?.abort()
    turn = undefined
    sseIndex.value = 0
  }
  onUnload(closeSseChannel)

  /** Asks for the answer to the last question. */
  async function send() {
    closeSseChannel()
    const mine = turn = new AbortController()
    requestState.value = 0
    const messages = msgList.value.map((content, index) => ({ role: index % 2 ? 'assistant' : 'user', content }))
    try {
      for await (const text of streamText($CONFIG.CHAT_URL, { messages }, mine.signal)) {
        if (turn !== mine)
          return
        sseIndex.value++
        // Always the last: earlier ones may have been removed meanwhile.
        const answer = (msgList.value.length - 1) | 1
        msgList.value[answer] = (msgList.value[answer] ?? '') + text
      }
    }
    catch {
      // What has come of an answer stays.
    }
    if (turn !== mine)
      return
    if (isWaiting.value)
      requestState.value = FAILED
    closeSseChannel()
  }

  return {
    msgList,
    sseIndex,
    requestState,
    isWaiting,
    closeSseChannel,
    send,
    ask(content: string) {
      msgList.value.push(content)
      return send()
    },
    /** Another answer to the same question; what followed was said after the old one, and goes with it. */
    changeAnswer(index: number) {
      msgList.value.splice(index | 1)
      return send()
    },
    /** A question goes with its answer, and an answer with its question. */
    removeMsg(index: number) {
      if ((index | 1) >= msgList.value.length - 1)
        closeSseChannel()
      msgList.value.splice(index & ~1, 2)
    },
    clear() {
      closeSseChannel()
      msgList.value = []
    },
  }
}
