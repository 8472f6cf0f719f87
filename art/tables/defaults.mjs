// Default photos and logos, and pictures for empty lists.
import { blend, glyph, picture } from '../kit.mjs'

/**
 * The size is a factor, not a width: at 1 the cloud is 76 wide, so 1.15 makes it about 87.
 */
function cloud(x, y, size, color) {
  // The three puffs and the bar all end at 15 below the origin, which gives the cloud a flat base.
  // They overlap in one opaque colour, so no seams show; a translucent fill would reveal them.
  return `<g transform="translate(${x} ${y}) scale(${size})" fill="${color}">
  <circle cx="-22" cy="0" r="15"/><circle cx="0" cy="-10" r="21"/><circle cx="23" cy="-1" r="16"/><rect x="-36" y="-1" width="74" height="16" rx="8"/></g>`
}

/**
 * x and y mark the foot of the stem, and everything grows upwards from there. The turn is around
 * that foot, so a changed lean keeps the sprig planted: -9 tips it to the left, 10 to the right.
 */
function sprig(x, y, lean, color) {
  // Each leaf is given by its height on the stem and its side, where -1 mirrors the shape. The
  // pair [-46, -1] starts at 0 -46 and has its tip at -38 -68. The sides alternate up the stem,
  // and the bud on top reaches -124.
  return `<g transform="translate(${x} ${y}) rotate(${lean})">
  <path d="M0 0V-92" stroke="${color}" stroke-width="4" stroke-linecap="round"/>
  ${[[-24, 1], [-46, -1], [-68, 1]].map(([height, side]) =>
    `<path d="M0 ${height}C${side * 12} ${height - 26} ${side * 32} ${height - 24} ${side * 38} ${height - 22}C${side * 34} ${height + 2} ${side * 14} ${height + 4} 0 ${height}Z" fill="${color}"/>`).join('')}
  <path d="M0 -84C-12 -100 -8 -116 0 -124C8 -116 12 -100 0 -84Z" fill="${color}"/></g>`
}

// An empty shopping bag with a friendly face.
const empty = picture(600, 400, [
  `<circle cx="300" cy="196" r="158" fill="${blend(['#FFEAE6', ['#FFF5F3', 0.2]], { angle: 180 })}"/>`,
  cloud(122, 118, 1.15, '#E9EBF0'),
  cloud(488, 92, 0.9, '#EDEFF3'),
  `<ellipse cx="300" cy="352" rx="206" ry="17" fill="#E4E7ED"/>`,
  sprig(164, 350, -9, '#F3B9B0'),
  sprig(440, 350, 10, '#F7CFC8'),
  `<path d="M254 168V138a46 46 0 0 1 92 0v30" fill="none" stroke="#E8655A" stroke-width="11" stroke-linecap="round"/>`,
  `<path d="M216 156H384a14 14 0 0 1 14 13L409 332a18 18 0 0 1-18 19H209a18 18 0 0 1-18-19L202 169a14 14 0 0 1 14-13Z" fill="${blend(['#FF9184', '#F5524C'], { angle: 165 })}"/>`,
  `<path d="M202 169a14 14 0 0 1 14-13H384a14 14 0 0 1 14 13L400 198H200Z" fill="#fff" opacity=".2"/>`,
  `<path d="M254 178V150M346 178V150" stroke="#fff" stroke-width="11" stroke-linecap="round"/>`,
  `<g fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"><path d="M262 252V264M338 252V264"/><path d="M276 290Q300 312 324 290"/></g>`,
  `<g fill="#FFC4BC" opacity=".75"><ellipse cx="240" cy="284" rx="13" ry="8"/><ellipse cx="360" cy="284" rx="13" ry="8"/></g>`,
  `<g stroke="#F2A198" stroke-width="5" stroke-linecap="round"><path d="M424 150V170M414 160H434M150 214V228M143 221H157"/></g>`,
  `<circle cx="452" cy="206" r="6" fill="#FFD0C8"/><circle cx="196" cy="96" r="5" fill="#FFC2B8"/>`,
])

/**
 * The shoulders begin at 152 and the head ends at 138, so a strip of 14 keeps the two white shapes
 * apart. The background fills the whole square and the shoulders run to its lower edge, so a round
 * crop leaves no empty corner.
 */
const photo = picture(240, 240, [
  `<rect width="240" height="240" fill="${blend(['#FFDCD5', '#FFB7AC'], { angle: 165 })}"/>`,
  `<circle cx="120" cy="96" r="42" fill="#fff"/>`,
  `<path d="M32 240c0-52 38-88 88-88s88 36 88 88Z" fill="#fff"/>`,
])

// The background of a homepage. White text lies on it.
const homepage = picture(750, 590, [
  `<rect width="750" height="590" fill="${blend(['#F58A6C', '#D9576A', '#8C3B6B', '#54305E'], { angle: 170 })}"/>`,
  `<circle cx="560" cy="200" r="170" fill="${blend([['#FFE3B8', 0.75], ['#FFE3B8', 0]], { round: { x: 0.5, y: 0.5, r: 0.5 } })}"/>`,
  `<circle cx="560" cy="200" r="52" fill="#FFE9CB" opacity=".9"/>`,
  `<path d="M0 330C90 262 150 300 222 250C300 196 352 292 430 300C520 310 560 250 640 262C700 270 730 300 750 292V590H0Z" fill="#9C4470" opacity=".55"/>`,
  `<path d="M0 408C110 356 190 420 300 372C400 328 470 400 570 380C650 364 700 340 750 356V590H0Z" fill="#6E3566" opacity=".7"/>`,
  `<path d="M0 500C140 440 250 500 380 468C520 434 620 490 750 446V590H0Z" fill="#472A57" opacity=".85"/>`,
  `<g fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3.5" stroke-linecap="round"><path d="M368 150q10-11 20 0q10-11 20 0M424 118q8-9 16 0q8-9 16 0M330 112q7-8 14 0q7-8 14 0"/></g>`,
], { soft: true })

/**
 * The store and article icons are centred by hand: 26 + 108 + 26 is 160, and 66 + 108 + 66 is 240.
 * A new size needs a new x and y. The two-tone image drawing is the only one here that also gets
 * an under colour.
 */
export default {
  'static/mEmpty/empty.png': empty,
  'static/commonIcon/userInfo-photo.png': photo,
  'static/commonIcon/userInfo-bg.png': homepage,
  'static/commonIcon/store-icon.png': picture(160, 160, [
    `<rect width="160" height="160" fill="${blend(['#FFF0ED', '#FFD9D3'], { angle: 165 })}"/>`,
    glyph('storefront-fill', { x: 26, y: 26, size: 108, color: blend(['#FF7F70', '#EE3B38'], { angle: 165 }) }),
  ]),
  'static/commonIcon/article-default-img.png': picture(240, 240, [
    `<rect width="240" height="240" fill="${blend(['#F4F5F8', '#E6E9EF'], { angle: 165 })}"/>`,
    glyph('image-duotone', { x: 66, y: 66, size: 108, color: '#B4BAC6', under: '#FFFFFF' }),
  ]),
}
