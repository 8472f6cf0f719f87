import { expect } from 'vitest'
import { screen } from './app'

/** Solves the slider puzzle that the app shows before it sends an SMS code. */
export async function passSlider() {
  const knob = screen().getByRole('slider')
  await expect.element(knob).toHaveFocus()
  const press = (key: string) => knob.element().dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
  const gap = document.querySelector<HTMLElement>('.gap')!
  for (let place = 5; place < Number.parseFloat(gap.style.left); place += 5)
    press('ArrowRight')
  press('Enter')
}
