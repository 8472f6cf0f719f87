import type { Component } from 'vue'
import { defineComponent, h, ref } from 'vue'
import { top } from '@/shell/stack'

/**
 * Opens a sheet over the current screen. Returns its answer, or undefined if the user closes the sheet or the screen.
 * The sheet gets the props `show` and `send`. It emits `answer` or `close`, and `closed` after its animation.
 * While `send` runs, the user can't close the sheet, so that no typed text is lost if it fails. If the screen closes
 * meanwhile, the answer is still returned when `send` succeeds.
 */
export function openSheet<Answer>(sheet: Component, { send, ...props }: { send?: (answer: Answer) => Promise<unknown>, [prop: string]: unknown }) {
  const { sheets } = top.value!
  const key = Symbol('sheet')
  let isSending = false
  let sentAnswer: Promise<Answer | undefined> | undefined
  function sendAnswer(value: Answer) {
    const request = send!(value)
    isSending = true
    sentAnswer = request.then(() => value, () => undefined).finally(() => isSending = false)
    return request
  }
  return new Promise<Answer | undefined>((resolve) => {
    sheets.set(key, defineComponent(() => {
      const show = ref(true)
      function answer(value?: Answer) {
        show.value = false
        resolve(value)
      }
      onUnload(() => resolve(sentAnswer))
      return () => h(sheet, {
        ...props,
        send: send && sendAnswer,
        show: show.value,
        onAnswer: answer,
        onClose: () => isSending || answer(),
        onClosed: () => sheets.delete(key),
      })
    }))
  })
}
