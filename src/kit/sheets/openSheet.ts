import type { Component } from 'vue'
import { defineComponent, h, ref } from 'vue'
import { top } from '@/shell/stack'

/**
 * Opens a sheet over the screen in front and awaits its answer: undefined when it was closed without one, also by
 * the back key or with its screen. The sheet takes `show`, and tells `answer` or `close`, and `closed` once it is away.
 * What it hands to `send` is its answer once that has taken it, even if it was closed meanwhile.
 */
export function openSheet<Answer>(sheet: Component, { send, ...props }: { send?: (answer: Answer) => Promise<unknown>, [prop: string]: unknown }) {
  const { sheets } = top.value!
  const key = Symbol('sheet')
  let sent: Promise<Answer | undefined> | undefined
  function hand(value: Answer) {
    const taken = send!(value)
    sent = taken.then(() => value, () => undefined)
    return taken
  }
  return new Promise<Answer | undefined>((resolve) => {
    sheets.set(key, defineComponent(() => {
      const show = ref(true)
      function answer(value?: Answer | typeof sent) {
        show.value = false
        resolve(value)
      }
      onUnload(() => resolve(sent))
      return () => h(sheet, {
        ...props,
        send: send && hand,
        show: show.value,
        onAnswer: answer,
        onClose: () => answer(sent),
        onClosed: () => sheets.delete(key),
      })
    }))
  })
}
