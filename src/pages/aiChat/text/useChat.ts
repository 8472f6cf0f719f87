import { computed, ref } from 'vue'
import { streamText } from '@/platform/network'

/** The `requestState` after a failed request. */
export const FAILED = -100

/** `msgList` alternates between questions (even index) and answers (odd index). */
export function useChat() {
  const msgList = ref<string[]>([])
  const requestState = ref(0)
  const sseIndex = ref(0)
  const isWaiting = computed(() => msgList.value.length % 2 === 1)
  let activeRequest: AbortController | undefined

  function closeSseChannel() {
    activeRequest?.abort()
    activeRequest = undefined
    sseIndex.value = 0
  }
  onUnload(closeSseChannel)

  /** Requests an answer to the last question. */
  async function send() {
    closeSseChannel()
    const request = activeRequest = new AbortController()
    requestState.value = 0
    const messages = msgList.value.map((content, index) => ({ role: index % 2 ? 'assistant' : 'user', content }))
    try {
      for await (const text of streamText($CONFIG.CHAT_URL, { messages }, request.signal)) {
        if (activeRequest !== request)
          return
        sseIndex.value++
        // Computed for each piece, because the user can delete earlier messages meanwhile.
        const answer = (msgList.value.length - 1) | 1
        msgList.value[answer] = (msgList.value[answer] ?? '') + text
      }
    }
    catch {
      // The received part of the answer stays.
    }
    if (activeRequest !== request)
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
    /** Replaces an answer and deletes all later messages. */
    changeAnswer(index: number) {
      msgList.value.splice(index | 1)
      return send()
    },
    /** Deletes the question together with its answer. */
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
