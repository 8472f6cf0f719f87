/*
 * Draws the icons of the bottom bar as a table from file path to picture. Each entry of `tabs`
 * gives two files, a grey one and a bright red filled one for the active tab, and the write button
 * is drawn by hand beside them.
 */
import { blend, BRIGHT_RED, glyph, GREY, picture } from '../kit.mjs'

const tab = (name, color) => picture(60, 60, glyph(name, { x: 2, y: 3, size: 56, color }))
/**
 * The key goes into the file name and the value names the glyph. The active icon appends `-fill`,
 * so a drawing chosen here must also exist in that variant.
 */
const tabs = { local: 'house', higo: 'handbag', hiplay: 'play-circle', mine: 'user' }

export default {
  ...Object.fromEntries(Object.entries(tabs).flatMap(([name, drawing]) => [
    [`static/tabbar/icon/${name}.png`, tab(drawing, GREY)],
    [`static/tabbar/icon/${name}-active.png`, tab(`${drawing}-fill`, BRIGHT_RED)],
  ])),

  // The raised button: the white rim connects it with the bar.
  'static/tabbar/icon/write.png': picture(140, 140, [
    `<circle cx="70" cy="78" r="46" fill="#E22018" opacity=".35" filter="url(#blur7)"/>`,
    `<circle cx="70" cy="64" r="56" fill="#fff"/>`,
    `<circle cx="70" cy="64" r="48" fill="${blend(['#FF8A75', '#FF5151', '#E8302B'], { angle: 160 })}"/>`,
    `<path d="M70 44V84M50 64H90" stroke="#fff" stroke-width="9" stroke-linecap="round"/>`,
  ]),
}
