import { inject } from 'vue'
import { screenKey } from '@/shell/hooks'
import { stack } from '@/shell/stack'

/**
 * The opened side of `$askPage`: what the screen below handed in, and the way to answer, which also leads
 * back. A screen that can't do without its input and was opened by its address goes back to its parent.
 */
export function useQuestion<Input, Answer>({ needed = false } = {}) {
  const screen = inject(screenKey)!
  const { question } = screen
  if (needed && !question)
    $backPage()
  return {
    input: question?.input as Input | undefined,
    answer(value: Answer) {
      // Left meanwhile: it has no answer any more, and what lies in front is another screen.
      if (!stack.includes(screen))
        return
      question?.answer(value)
      $backPage()
    },
    /** Answers while this screen stays. */
    answerAndStay: (value: Answer) => question?.answer(value),
  }
}
