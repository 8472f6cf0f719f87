import { inject } from 'vue'
import { screenKey } from '@/shell/hooks'
import { stack } from '@/shell/stack'

/**
 * Connects a screen to the `$askPage` that has opened it. `input` is the value that `$askPage` passed, and `answer` returns
 * a result and closes the screen. With `needed`, the screen closes if it was opened otherwise, for example by its address.
 *
 *     const { input, answer } = useQuestion<City[], City>()
 */
export function useQuestion<Input, Answer>({ needed = false } = {}) {
  const screen = inject(screenKey)!
  const { question } = screen
  if (needed && !question)
    $backPage()
  return {
    input: question?.input as Input | undefined,
    answer(value: Answer) {
      // The user has left this screen meanwhile, so `$backPage` would close another one.
      if (!stack.includes(screen))
        return
      question?.answer(value)
      $backPage()
    },
    /** Returns a result without closing the screen. */
    answerAndStay: (value: Answer) => question?.answer(value),
  }
}
