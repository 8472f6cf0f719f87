import { inject } from 'vue'
import { underFinger } from '@/platform/finger'
import { screenKey } from '@/shell/hooks'

/**
 * The opened side of `$askPage`: what the screen below handed in, and the way to answer, which also leads
 * back. A screen that can't do without its input and was opened by its address goes back to its parent.
 */
export function useQuestion<Input, Answer>({ needed = false } = {}) {
  const { question } = inject(screenKey)!
  if (needed && !question)
    $backPage()
  return {
    input: question?.input as Input | undefined,
    answer(value: Answer) {
      question?.answer(value)
      $backPage()
      // A second tap meant the answer, not what stands there on the screen below.
      underFinger()(300)
    },
    /** Answers while this screen stays. */
    tell: (value: Answer) => question?.answer(value),
  }
}
