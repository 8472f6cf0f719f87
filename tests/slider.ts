import { expect } from 'vitest'
import { userEvent } from 'vitest/browser'
import { screen } from './app'

/** Solves the puzzle in front of an SMS code. */
export async function passSlider() {
  await expect.element(screen().getByRole('slider')).toHaveFocus()
  const gap = document.querySelector<HTMLElement>('.gap')!
  await userEvent.keyboard(`{ArrowRight>${Math.round(Number.parseFloat(gap.style.left) / 5)}/}{Enter}`)
}
