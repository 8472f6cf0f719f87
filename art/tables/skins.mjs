// Backgrounds of the tabs and of the membership card in two skins. White text lies on them.
import { blend, picture } from '../kit.mjs'

const SKINS = {
  // `page` is the home tab's background colour, in which its picture ends.
  blue: { page: '#0A3DDD', deep: '#0B36C6', main: '#1F5BF2', light: '#4C8DFF', glow: '#5CD0FF' },
  red: { page: '#D2150E', deep: '#BC0F12', main: '#E8332A', light: '#FF6A50', glow: '#FFB36B' },
}

function spot(x, y, r, color, opacity) {
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="${blend([[color, opacity], [color, 0]], { round: { x: 0.5, y: 0.5, r: 0.5 } })}"/>`
}

/** A wide band of light from left to right. */
function ribbon(from, to, thick, opacity) {
  return `<path d="M0 ${from}C220 ${from - thick * 1.5} 420 ${to + thick * 1.5} 750 ${to}V${to + thick}C430 ${to + thick * 2.6} 230 ${from + thick * 0.2} 0 ${from + thick * 1.4}Z"
  fill="${blend([['#fff', opacity], ['#fff', opacity / 6]], { angle: 100 })}"/>`
}

const soft = { soft: true }
/** These pictures load with the first screen, so they are only a third as large. */
const LIGHT = { scale: 0.75 }

function home({ page, main, light, glow }) {
  return picture(750, 1060, [
    `<rect width="750" height="1060" fill="${blend([light, main, page, page], { angle: 180 })}"/>`,
    spot(680, 60, 360, glow, 0.55),
    spot(40, 420, 330, light, 0.4),
    ribbon(330, 190, 120, 0.13),
    ribbon(560, 330, 90, 0.08),
    // Orbits and sparks around the wheel of project types.
    spot(375, 728, 420, light, 0.5),
    `<g fill="none" stroke="#fff">${[300, 356, 424].map((r, index) =>
      `<circle cx="375" cy="728" r="${r}" stroke-width="2" stroke-opacity="${0.16 - index * 0.045}"/>`).join('')}</g>`,
    `<g fill="#fff">${[[88, 640, 5], [652, 612, 4], [690, 858, 6], [58, 884, 4], [214, 1038, 4], [566, 1008, 5], [128, 486, 3], [600, 452, 5]].map(([x, y, r]) =>
      `<circle cx="${x}" cy="${y}" r="${r}" opacity=".35"/>`).join('')}</g>`,
    `<rect y="960" width="750" height="100" fill="${blend([[page, 0], page], { angle: 180 })}"/>`,
  ], LIGHT)
}

function bar({ main, light, glow }) {
  return picture(750, 176, [
    `<rect width="750" height="176" fill="${blend([light, main], { angle: 170 })}"/>`,
    spot(660, 0, 240, glow, 0.45),
    ribbon(130, 60, 60, 0.12),
  ], soft)
}

export default Object.fromEntries(Object.entries(SKINS).flatMap(([name, skin]) => [
  [`static/tabbar/local/bg-${name}.png`, home(skin)],
  [`static/tabbar/local/top-bg-${name}.png`, bar(skin)],

  // The shopping tab stacks these two and stretches each, so their shared edge has one plain colour.
  [`static/tabbar/higo/top-bg1-${name}.png`, picture(750, 176, [
    `<rect width="750" height="176" fill="${blend([skin.light, skin.main], { angle: 180 })}"/>`,
    spot(670, -10, 150, skin.glow, 0.5),
    spot(90, 20, 130, '#fff', 0.14),
  ], soft)],
  [`static/tabbar/higo/top-bg2-${name}.png`, picture(750, 120, [
    `<rect width="750" height="120" fill="${blend([skin.main, skin.deep], { angle: 180 })}"/>`,
  ], soft)],

  // Fades out, so that it fits any page colour.
  [`static/tabbar/hiplay/top-bg-${name}.png`, picture(750, 420, [
    `<rect width="750" height="420" fill="${blend([skin.light, [skin.main, 1, 0.5], [skin.main, 0.82, 0.62], [skin.main, 0.3, 0.84], [skin.main, 0]], { angle: 180 })}"/>`,
    spot(660, 20, 190, skin.glow, 0.5),
    spot(60, 60, 170, '#fff', 0.12),
  ], soft)],

  [`static/tabbar/mine/index/vip-bj-${name}.png`, picture(710, 176, [
    `<clipPath id="card"><rect width="710" height="176" rx="20"/></clipPath><g clip-path="url(#card)">`,
    `<rect width="710" height="176" fill="${blend([skin.light, skin.main, skin.deep], { angle: 115 })}"/>`,
    spot(600, -30, 260, skin.glow, 0.5),
    `<circle cx="640" cy="150" r="120" fill="none" stroke="#fff" stroke-opacity=".1" stroke-width="34"/>`,
    ribbon(150, 70, 50, 0.13),
    `</g>`,
  ], soft)],
]))
