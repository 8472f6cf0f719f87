// Pictures of the slider check. The puzzle piece can come from anywhere in the right half, so every place there must
// look different.
import { blend, picture } from '../kit.mjs'

/**
 * The scenes also write these measures out, as 610 and 343 in paths or as the rest below a horizon
 * (238 + 105, 190 + 153, 246 + 97). Changing only the constants would leave parts of the pictures
 * at the old size.
 */
const WIDTH = 610
const HEIGHT = 343

/** Pseudo-random numbers from 0 to 1, the same on every run. */
function dice(seed) {
  // Each generator keeps its own seed and moves it on with every call. The order of calls is
  // therefore part of the picture: one more roll in a scene changes everything rolled after it
  // from the same generator.
  return () => {
    seed = (seed + 0x6D2B79F5) | 0
    let mixed = Math.imul(seed ^ (seed >>> 15), 1 | seed)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    // The unsigned shift keeps the result from going negative. Dividing by 2 to the power of 32
    // gives at least 0 and always less than 1, so Math.floor(roll() * 4) is at most 3 and a valid
    // index into four entries.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
}

/**
 * Draws at once and in index order, which keeps the rolls inside draw repeatable.
 */
const many = (count, draw) => Array.from({ length: count }, (_, index) => draw(index)).join('')
/**
 * Covers the whole picture, so it has to come first in a scene.
 */
const sky = (...colors) => `<rect width="${WIDTH}" height="${HEIGHT}" fill="${blend(colors, { angle: 180 })}"/>`

/**
 * The halo is 3.4 times as wide as the core and fades to nothing at its rim, so it leaves no
 * visible edge: radius 24 gives a halo of 81.6.
 */
function glow(x, y, radius, color, core) {
  return `<circle cx="${x}" cy="${y}" r="${radius * 3.4}" fill="${blend([[color, 0.7], [color, 0]], { round: { x: 0.5, y: 0.5, r: 0.5 } })}"/>`
    + `<circle cx="${x}" cy="${y}" r="${radius}" fill="${core}"/>`
}

/** A row of hills. `sharp` gives them peaks. */
function hills(seed, y, height, steps, color, { sharp = false } = {}) {
  // Hills have a generator of their own, so changing the rolls of a scene leaves their outline
  // alone, and the other way round.
  const roll = dice(seed)
  // Tops rise by 35 to 100 percent of the height. With sharp, even points stay at y as valleys and
  // odd ones become peaks: hills(11, 232, 150, 8) has points 76.25 apart, with peaks between 82
  // and 179.5. Valleys use up a roll too, so both styles put the odd points at the same height.
  const tops = Array.from({ length: steps + 1 }, (_, index) =>
    [index * WIDTH / steps, y - height * (sharp ? index % 2 : 1) * (0.35 + 0.65 * roll())])
  const line = tops.map(([x, top], index) => {
    if (!index)
      return `M${x} ${top}`
    // Both control points sit halfway along, each at the height of its own end. The curve leaves
    // and reaches every top level, so neighbouring pieces join without a kink.
    const middle = (tops[index - 1][0] + x) / 2
    return sharp ? `L${x} ${top}` : `C${middle} ${tops[index - 1][1]} ${middle} ${top} ${x} ${top}`
  }).join('')
  // The fill runs down to the bottom of the picture, so a nearer row must be drawn later to cover
  // the one behind it.
  return `<path d="${line}V${HEIGHT}H0Z" fill="${color}"/>`
}

function cloud(x, y, size, color = '#fff', opacity = 0.85) {
  // The opacity belongs to the group, not to the shapes, so the places where they overlap don't
  // look denser.
  return `<g transform="translate(${x} ${y}) scale(${size})" fill="${color}" opacity="${opacity}">
    <circle cx="-20" r="11"/><circle cx="-2" cy="-7" r="16"/><circle cx="18" cy="-2" r="12"/><rect x="-31" y="-2" width="61" height="13" rx="6.5"/></g>`
}

/**
 * Three birds in one path with relative moves, so x and y place the left wing tip of the first and
 * the others follow: one starts 34 to the right and 12 lower, the last 6 to the right and 22
 * lower.
 */
function birds(x, y, color) {
  return `<path d="M${x} ${y}q6-7 12 0q6-7 12 0m10 12q5-6 10 0q5-6 10 0m-48 10q4-5 8 0q4-5 8 0" fill="none" stroke="${color}" stroke-width="2" stroke-linecap="round"/>`
}

function pine(x, y, height, color) {
  // y is the foot of the tree. The outline goes from the tip down the right side in three tiers
  // and back up the left. The trunk starts slightly inside the lowest tier, so no gap shows
  // between them.
  const width = height * 0.46
  return `<path d="M${x} ${y - height}L${x + width * 0.3} ${y - height * 0.62}H${x + width * 0.16}L${x + width * 0.42} ${y - height * 0.34}H${x + width * 0.22}L${x + width / 2} ${y - height * 0.08}H${x - width / 2}L${x - width * 0.22} ${y - height * 0.34}H${x - width * 0.42}L${x - width * 0.16} ${y - height * 0.62}H${x - width * 0.3}Z" fill="${color}"/>
    <rect x="${x - 2}" y="${y - height * 0.09}" width="4" height="${height * 0.1}" fill="#5A4032"/>`
}

/**
 * size is the length of the trunk, not the full height: the crown reaches 1.7 times as high, about
 * 58 for a size of 34.
 */
function tree(x, y, size, crown, light) {
  return `<path d="M${x} ${y}V${y - size}" stroke="#6B4A3A" stroke-width="${size * 0.12}" stroke-linecap="round"/>
    <circle cx="${x - size * 0.28}" cy="${y - size * 0.95}" r="${size * 0.36}" fill="${crown}"/><circle cx="${x + size * 0.3}" cy="${y - size * 0.9}" r="${size * 0.34}" fill="${crown}"/>
    <circle cx="${x}" cy="${y - size * 1.28}" r="${size * 0.42}" fill="${crown}"/><circle cx="${x - size * 0.1}" cy="${y - size * 1.38}" r="${size * 0.2}" fill="${light}" opacity=".6"/>`
}

/**
 * The origin is the middle of the ground line, so y is where the house stands.
 */
function house(x, y, size, wall, roof) {
  return `<g transform="translate(${x} ${y}) scale(${size})"><rect x="-18" y="-20" width="36" height="20" fill="${wall}"/>
    <path d="M-25-19Q-14-24-10-33H10Q14-24 25-19Z" fill="${roof}"/><rect x="-4" y="-12" width="8" height="12" fill="#7A4B3A"/>
    <rect x="-14" y="-14" width="6" height="6" fill="#FFD98A"/><rect x="8" y="-14" width="6" height="6" fill="#FFD98A"/></g>`
}

/**
 * y is the deck, not the waterline: the hull goes 12 below it and the mast 52 above, both times
 * size. Only the larger sail takes the colour.
 */
function boat(x, y, size, sail) {
  return `<g transform="translate(${x} ${y}) scale(${size})"><path d="M-24 0H26L17 12H-15Z" fill="#8C4A32"/><path d="M0-2V-52" stroke="#5F3A2C" stroke-width="2.5"/>
    <path d="M3-50Q28-26 25-6H3Z" fill="${sail}"/><path d="M-3-44Q-18-22-19-6H-3Z" fill="#fff"/></g>`
}

/**
 * The origin lies inside the envelope. At size 1 the balloon reaches 39 above it and 42 below,
 * basket included, which matters when placing one near the top edge.
 */
function balloon(x, y, size, color, stripe) {
  return `<g transform="translate(${x} ${y}) scale(${size})"><path d="M0 26C-22 10-27-4-27-12A27 27 0 0 1 27-12C27-4 22 10 0 26Z" fill="${color}"/>
    <path d="M0 26C-9 8-11-4-11-14Q-10-34 0-39Q10-34 11-14C11-4 9 8 0 26Z" fill="${stripe}"/><path d="M-5 23L-4 34M5 23L4 34" stroke="#7A5A44" stroke-width="1.5"/><rect x="-6" y="33" width="12" height="9" rx="2" fill="#9A6A48"/></g>`
}

function lake() {
  const roll = dice(4)
  // Painted from back to front. The water begins at 238 and comes after the hills and the row of
  // pines, whose feet lie between 240 and 246, so it cuts them off in a straight shore. House,
  // boat and the two large pines follow because they stand in front of it.
  return [
    sky('#7FB8E6', '#CFE3EE', '#FFE0B5'),
    glow(452, 92, 24, '#FFE7A8', '#FFF3CF'),
    cloud(330, 52, 1.1),
    cloud(548, 46, 0.9),
    cloud(130, 70, 1.2),
    cloud(492, 140, 0.7),
    hills(11, 232, 150, 8, '#8FA9C9', { sharp: true }),
    hills(23, 236, 110, 10, '#6C8BB2', { sharp: true }),
    hills(5, 236, 46, 7, '#4F7F78'),
    many(34, index => pine(8 + index * 18 + roll() * 8, 240 + roll() * 6, 26 + roll() * 34, roll() > 0.5 ? '#2F6B5E' : '#3B7C66')),
    `<rect y="238" width="${WIDTH}" height="105" fill="${blend(['#A9D3DE', '#3F86A6'], { angle: 180 })}"/>`,
    many(26, () => `<rect x="${roll() * 580}" y="${246 + roll() * 90}" width="${24 + roll() * 60}" height="2.4" rx="1.2" fill="#fff" opacity="${0.25 + roll() * 0.4}"/>`),
    `<path d="M0 322Q90 296 190 318T330 343H0Z" fill="#3F7D54"/>`,
    house(404, 244, 1.05, '#F6E3C8', '#A6503C'),
    boat(516, 286, 0.8, '#F1694F'),
    pine(52, 336, 92, '#245B4C'),
    pine(100, 340, 70, '#2F6B5E'),
    birds(232, 84, '#4E6F93'),
  ]
}

function sea() {
  const roll = dice(9)
  return [
    sky('#2E9BDD', '#8FD3F2', '#E6F7F5'),
    cloud(296, 64, 1.5),
    cloud(458, 40, 1),
    cloud(566, 96, 1.2),
    cloud(90, 50, 1.1),
    cloud(388, 118, 0.8),
    hills(31, 204, 52, 6, '#7DB6C9'),
    `<rect y="190" width="${WIDTH}" height="153" fill="${blend(['#3BB3CF', '#0C6FA6'], { angle: 180 })}"/>`,
    many(44, () => {
      const x = roll() * 590
      const y = 200 + roll() * 130
      // The t command mirrors the first arc, so each wave is a crest followed by a trough, 28 wide
      // in all.
      return `<path d="M${x} ${y}q7-6 14 0t14 0" fill="none" stroke="#fff" stroke-width="2.2" stroke-linecap="round" opacity="${0.3 + roll() * 0.5}"/>`
    }),
    `<path d="M486 252C500 212 532 214 548 204C570 194 590 202 610 196V282C566 272 520 276 486 252Z" fill="#7C8F6A"/>`,
    `<path d="M486 252C520 276 566 272 610 282V262C566 258 520 262 486 252Z" fill="#5F6E57"/>`,
    `<path d="M542 208L548 120H570L576 204Z" fill="#fff"/><path d="M546 150H572L573 168H545ZM543 186H575L576 204H542Z" fill="#E6473C"/>`,
    `<rect x="546" y="104" width="26" height="16" fill="#FFE08A"/><path d="M543 105L559 90L575 105Z" fill="#C4372F"/>`,
    boat(330, 232, 1.15, '#FF7A59'),
    boat(426, 286, 1.5, '#FFC44D'),
    boat(258, 306, 0.9, '#5E6AD8'),
    boat(120, 254, 1.2, '#3BA27A'),
    birds(404, 74, '#fff'),
    birds(220, 128, '#fff'),
  ]
}

function fields() {
  const roll = dice(17)
  // One colour for each of the six bands drawn below. The count there is written out, so a longer
  // list needs a higher count, and a shorter one would leave a band without a colour.
  const bands = ['#A9D46A', '#86C25A', '#C3DC74', '#6CB055', '#9CCB5E', '#579C4C']
  return [
    sky('#8CCBEB', '#DDF1E4', '#FFF3CF'),
    cloud(292, 40, 1),
    cloud(520, 118, 0.9),
    hills(3, 178, 90, 6, '#9CC7B0'),
    hills(41, 194, 62, 5, '#7DB68C'),
    many(6, index => `<path d="M0 ${200 + index * 25}C150 ${160 + index * 30} 250 ${232 + index * 22} 400 ${196 + index * 26}S560 ${178 + index * 30} 610 ${190 + index * 27}V343H0Z" fill="${bands[index]}"/>`),
    many(60, () => `<circle cx="${roll() * 610}" cy="${236 + roll() * 104}" r="2.6" fill="${roll() > 0.5 ? '#FFE26B' : '#fff'}"/>`),
    house(300, 222, 1.1, '#fff', '#596273'),
    house(344, 228, 0.85, '#FBEFD9', '#596273'),
    house(538, 238, 1.2, '#fff', '#6B5A55'),
    tree(390, 246, 34, '#3F8F4E', '#9ED46F'),
    tree(476, 222, 26, '#4F9E55', '#B6DE7C'),
    tree(580, 300, 46, '#35824A', '#8CC863'),
    tree(270, 312, 40, '#3F8F4E', '#9ED46F'),
    tree(60, 300, 52, '#35824A', '#8CC863'),
    `<path d="M420 343C410 312 470 300 440 276S470 248 462 236" fill="none" stroke="#F4E2B4" stroke-width="9" stroke-linecap="round"/>`,
    balloon(362, 92, 1.25, '#F2604F', '#FFD36B'),
    balloon(464, 62, 0.85, '#5B7BE8', '#fff'),
    balloon(566, 54, 1, '#F59B3A', '#FFF0C7'),
    balloon(170, 86, 1.1, '#9A62D6', '#FFD1E3'),
  ]
}

function city() {
  const roll = dice(26)
  // Towers stand on 246, where the water begins. Windows fill a grid of 9 by 12: width 34 and
  // height 60 give 3 columns and 5 rows, and index 4 is the second window of the second row. A lit
  // window rolls again for its colour, so a changed tower size alters the towers and reflections
  // after it.
  const tower = (x, width, height, color) => `<rect x="${x}" y="${246 - height}" width="${width}" height="${height}" fill="${color}"/>${
    many(Math.floor(width / 9) * Math.floor(height / 12), index => roll() > 0.45
      ? `<rect x="${x + 4 + (index % Math.floor(width / 9)) * 9}" y="${251 - height + Math.floor(index / Math.floor(width / 9)) * 12}" width="4.5" height="6" fill="${roll() > 0.3 ? '#FFD27A' : '#9FD8FF'}"/>`
      : '')}`
  // The far towers are drawn before the nearer, darker ones. The bridge comes after the water and
  // its reflections, and its pillars after the deck, so that they cross in front of it.
  return [
    sky('#1F2257', '#59418F', '#E2748C'),
    many(70, () => `<circle cx="${roll() * 610}" cy="${roll() * 130}" r="${0.8 + roll() * 1.4}" fill="#fff" opacity="${0.5 + roll() * 0.5}"/>`),
    glow(500, 62, 22, '#FFF0C9', '#FFF5DC'),
    cloud(328, 66, 1.1, '#8E64B0', 0.75),
    cloud(566, 118, 1, '#B96A9A', 0.75),
    cloud(430, 108, 0.8, '#A567A8', 0.75),
    cloud(120, 92, 1.2, '#8E64B0', 0.7),
    many(17, index => tower(index * 37 - 6, 34, 52 + roll() * 70, '#4A3A7C')),
    many(13, index => tower(index * 48 + 4, 30 + roll() * 12, 34 + roll() * 96, index % 2 ? '#2C2A63' : '#37306E')),
    `<path d="M404 150L410 62L416 150Z" fill="#2C2A63"/><circle cx="410" cy="128" r="11" fill="#F2709C"/>`,
    `<rect y="246" width="${WIDTH}" height="97" fill="${blend(['#7A4C8C', '#1C2050'], { angle: 180 })}"/>`,
    many(46, () => `<rect x="${roll() * 600}" y="${252 + roll() * 84}" width="${10 + roll() * 34}" height="2.4" rx="1.2" fill="${roll() > 0.5 ? '#FFD27A' : '#F7A6B5'}" opacity="${0.35 + roll() * 0.5}"/>`),
    `<g fill="none" stroke="#F6B26B"><path d="M200 288H610" stroke-width="6"/><path d="M230 288Q300 214 370 230T510 230Q570 222 610 276" stroke-width="3"/>${
      many(19, index => `<path d="M${250 + index * 19} 288V${252 - 16 * Math.sin(index / 3)}" stroke-width="1.6"/>`)}</g>`,
    `<path d="M366 300V216H374V300ZM506 300V216H514V300Z" fill="#F6B26B"/>`,
    boat(290, 322, 0.7, '#FF8A7A'),
    boat(560, 326, 0.75, '#FFE08A'),
  ]
}

function autumn() {
  const roll = dice(33)
  const leaves = [['#E4572E', '#FFB26B'], ['#F2A33A', '#FFE08A'], ['#C63D3D', '#F58A6C'], ['#D9822B', '#FFCF7A']]
  // Each tree gets an equal slot of the width and stands somewhere in its middle 60 percent, which
  // looks irregular but leaves no large hole. With 11 trees a slot is 55.45, so the first stands
  // between about 11 and 44.
  const row = (count, y, size) => many(count, (index) => {
    // One roll picks the crown and its highlight together, so the two shades always match.
    const [crown, light] = leaves[Math.floor(roll() * 4)]
    return tree((index + 0.2 + roll() * 0.6) * WIDTH / count, y + roll() * 12, size * (0.8 + roll() * 0.4), crown, light)
  })
  // The rows grow from 24 to 46 as they move down the picture, which gives depth. Each strip of
  // ground is painted between two rows, so the order of these entries matters.
  return [
    sky('#F7C59F', '#FCE6C9', '#FFF6E6'),
    glow(330, 78, 20, '#FFB884', '#FFE3BF'),
    cloud(432, 52, 1.2, '#fff', 0.9),
    cloud(560, 84, 1, '#fff', 0.9),
    cloud(160, 60, 1.1, '#fff', 0.9),
    cloud(282, 130, 0.7, '#fff', 0.8),
    hills(71, 196, 110, 8, '#C79A9A', { sharp: true }),
    hills(15, 204, 60, 6, '#B5786A'),
    row(17, 206, 24),
    `<path d="M0 204C160 190 330 216 610 196V343H0Z" fill="#D9A25C"/>`,
    row(11, 236, 32),
    `<path d="M0 250C190 226 380 262 610 238V343H0Z" fill="#C2853F"/>`,
    `<path d="M330 343C300 310 420 300 396 272S470 236 452 214" fill="none" stroke="#7FC4D6" stroke-width="24" stroke-linecap="round"/>`,
    `<path d="M352 298L420 284" stroke="#8C5A3C" stroke-width="8" stroke-linecap="round"/>`,
    house(520, 268, 1.25, '#FFF3DF', '#8C3F36'),
    house(288, 262, 1, '#FBE6CC', '#5E5566'),
    row(7, 318, 46),
    many(40, () => `<circle cx="${roll() * 610}" cy="${270 + roll() * 70}" r="3" fill="${leaves[Math.floor(roll() * 4)][1]}"/>`),
    birds(490, 128, '#8C5A4A'),
    birds(372, 32, '#8C5A4A'),
  ]
}

/**
 * The place in the list gives the file name: lake is 1.jpg and autumn is 5.jpg. Add new scenes at
 * the end, or the existing pictures change their numbers.
 */
export default Object.fromEntries([lake, sea, fields, city, autumn].map((scene, index) =>
  [`static/login/${index + 1}.jpg`, picture(WIDTH, HEIGHT, scene())]))
