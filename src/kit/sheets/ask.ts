import type { Component } from 'vue'
import { defineComponent, h, ref } from 'vue'
import { top } from '@/shell/stack'

/**
 * Opens a sheet over the screen in front and awaits its answer: undefined when it was closed without one, also by
 * the back key or with its screen. The sheet takes `show`, and tells `answer` or `close`, and `closed` once it is away.
 */
export function ask<Answer>(sheet: Component, props: object) {
  const { sheets } = top.value!
  const key = Symbol('sheet')
  return new Promise<Answer | undefined>((resolve) => {
    sheets.set(key, defineComponent(() => {
      const show = ref(true)
      function answer(value?: Answer) {
        show.value = false
        resolve(value)
      }
      onUnload(() => resolve(undefined))
      return () => h(sheet, {
        ...props,
        show: show.value,
        onAnswer: answer,
        onClose: () => answer(),
        onClosed: () => sheets.delete(key),
      })
    }))
  })
}
