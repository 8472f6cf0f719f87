/*
 * Maps file paths to the pictures of the tab bar: a grey outline and a red filled drawing for each
 * tab, and one larger round button. Both states of a tab come from one drawing name, so that name
 * must also exist with "-fill" added.
 */
import { blend, glyph, GREY, picture, RED } from '../kit.mjs'

const tab = (name, color) => picture(60, 60, glyph(name, { x: 2, y: 3, size: 56, color }))
const tabs = { local: 'house', higo: 'handbag', hiplay: 'play-circle', mine: 'user' }

export default {
  ...Object.fromEntries(Object.entries(tabs).flatMap(([name, drawing]) => [
    [`static/tabbar/icon/${name}.png`, tab(drawing, GREY)],
    [`static/tabbar/icon/${name}-active.png`, tab(`${drawing}-fill`, RED)],
  ])),

  // Raised over the bar: the white rim joins it to the bar, the shadow lifts it.
  'static/tabbar/icon/write.png': picture(140, 124, [
    `<circle cx="70" cy="72" r="44" fill="#E22018" opacity=".35" filter="url(#blur6)"/>`,
    `<circle cx="70" cy="60" r="56" fill="#fff"/>`,
    `<circle cx="70" cy="60" r="48" fill="${blend(['#FF8A75', '#FF5151', '#E8302B'], { angle: 160 })}"/>`,
    `<path d="M70 40V80M50 60H90" stroke="#fff" stroke-width="9" stroke-linecap="round"/>`,
  ]),
}
