// Film posters, banners and article covers.
import * as THREE from 'three'
import { FILMS } from '../../sandbox/films/films.seed.ts'
import { BANNERS } from '../../sandbox/goods/banners.seed.ts'
import { ARTICLES } from '../../sandbox/works/works.seed.ts'
import { GOODS } from './goods.mjs'
import { bowl } from './packages.mjs'
import { LANDFORMS, tree } from './places.mjs'
import { at, ball, block, cutout, group, heap, paint, ring, rod, solid, tube } from './shapes.mjs'
import { bear, lamp } from './wares.mjs'

/**
 * The inner quotes are part of the value, because it is pasted into the canvas font string, where
 * they hold the family name together.
 */
const SERIF = '"Noto Serif CJK SC"'
const SANS = '"Noto Sans CJK SC"'
const many = (count, make) => Array.from({ length: count }, (_, index) => make(index))
/**
 * The colour is also used as emitted light, so the part stays bright in a dark scene where little
 * light falls on it. It doesn't light up its neighbours: emission in three.js changes just the
 * surface itself.
 */
const glowing = (color, power = 0.7) => paint(color, { emissive: color, emissiveIntensity: power })
/**
 * The ring is a torus pressed to a quarter along its own axis, which turns it into a flat band.
 * Its inner edge lies at 1.47 times the radius, so it stays clear of the ball. Without `belt` the
 * group simply gets undefined in its place.
 */
const planet = (radius, color, belt) => group(ball(radius, paint(color, { rough: 0.6, relief: 'pores', repeat: 2, depth: 4 }), [0, 0, 0]), belt && solid(new THREE.TorusGeometry(radius * 1.6, radius * 0.13, 4, 64), paint(belt), [0, 0, 0], [1.25, 0.25, 0], [1, 1, 0.25]))
/**
 * Built around the centre of the ball, not its foot, so the `y` given to `at` is the height of the
 * middle of the lantern. The caps sit at 0.82 of `size`, just inside the ball's flattened top and
 * bottom at 0.85, and the cord and tassel continue from there.
 */
const lantern = (on, size = 0.3) => group(ball(size, on ? glowing('#ffb03c', 1.4) : paint('#5a2a34'), [0, 0, 0], [1, 0.85, 1]), [-1, 1].map(side => rod(size * 0.45, 0.06, '#2a1a1c', [0, side * size * 0.82, 0])), rod(0.01, 0.5, '#2a1a1c', [0, size + 0.25, 0]), rod(0.03, 0.25, on ? '#f2c64a' : '#4a2a30', [0, -size - 0.1, 0]))

/**
 * Keyed by film id. `things` is a function, so parts are built when a poster is made. `ink`
 * colours the words, and a scene may name a `kind` to replace the night backdrop. Some layouts
 * depend on the index: in 8010 the first six lanterns hang dark in two rows of three, while index
 * 6 is lit, half as large again, and moved by 0.95 to the middle at y 0.65.
 */
const SCENES = {
  8001: { wall: '#27305e', ink: '#ffe9c4', things: () => [at(cutout('rocket', 1.5, { depth: 14 }), 0, 0.3, { y: 0.7 }), at(planet(0.55, '#e08a5a', '#f2d3a0'), 1.05, -0.9, { y: 2.3 }), at(planet(0.26, '#7fc4d6'), -0.95, -0.3, { y: 2.45 }), at(planet(0.85, '#8a7ac4'), -0.5, -0.6, { y: 0.1 })] },
  8002: { wall: '#e9a25a', ink: '#7a2a1a', things: () => [at(bowl([rod(0.62, 0.02, paint('#e0a04a', { rough: 0.1, coat: 1 }), [0, 0.02, 0]), heap(tube([[-0.26, 0, 0], [0, 0.05, 0.04], [0.28, 0.05, 0.02]], 0.03, '#f8e3a8'), 90, 0.42, 0.18), ball(0.2, '#fdfbf2', [0.2, 0.16, 0.22], [1, 0.5, 0.8]), ball(0.09, glowing('#f5a623', 0.3), [0.2, 0.24, 0.24], [1, 0.6, 1])], { color: '#b5402f', inside: '#f4ede0', radius: 0.85 }), 0, 0), many(5, index => ball(0.11 + index * 0.045, paint('#ffffff', { transparent: true, opacity: 0.45 - index * 0.06, rough: 1 }), [Math.sin(index * 1.7) * 0.2, 0.85 + index * 0.27, 0])), [-0.1, 0.02].map(x => rod(0.022, 1.5, '#7a3a24', [0.75 + x, 0.6, -0.05], [0.2, 0, -0.9]))] },
  8003: { wall: '#f3b43f', ink: '#3a2a4a', things: () => [at(cutout('cat-face', 1.6, { depth: 20 }), 0, 0, { y: 0.1 }), at(cutout('top-hat', 0.95, { depth: 24 }), 0, 0.06, { y: 1.46, tilt: 0.14 }), at(cutout('magnifying-glass-tilted-left', 0.95, { depth: 12 }), 0.7, 0.6, { y: -0.05 })] },
  8004: { wall: '#f2a08a', ink: '#7a2f3a', kind: 'sun', things: () => [at(cutout('ferry', 1.7, { depth: 24 }), 0, 0, { y: 0.02, turn: 0.25 }), many(5, index => solid(new THREE.TorusGeometry(0.5, 0.03, 6, 40, 2), paint('#fff', { rough: 0.3 }), [-1 + index * 0.5, -0.1, 0.5 + index % 2 * 0.35], [Math.PI / 2, 0, 0.6])), block(3.4, 0.08, 2.2, paint('#3f88a8', { rough: 0.1, coat: 1 }), { at: [0, -0.05, 0.2] })] },
  8005: { wall: '#8fa6c4', ink: '#f6fbff', things: () => [[[-0.7, 0.1, 0.9], [0.55, -0.35, 1.15], [0.2, 0.75, 0.75]].map(([x, z, size], index) => at(group(block(0.8, 0.6, 0.7, paint('#6a4a42')), solid(new THREE.CylinderGeometry(0.02, 0.72, 0.5, 4), paint('#fbfdff', { rough: 0.9 }), [0, 0.84, 0], [0, Math.PI / 4, 0]), block(0.18, 0.18, 0.03, index === 1 ? glowing('#ffc85a', 1.6) : '#2f2a30', { at: [0, 0.32, 0.36] })), x, z, { size })), many(9, index => at(tree({ height: 0.8 + index % 3 * 0.3, round: false, color: '#dfeaf2' }), Math.cos(index * 0.75 + 2.8) * 1.35, Math.sin(index * 0.75 + 2.8) * 1.1))] },
  8006: { wall: '#f0c04a', ink: '#24415a', kind: 'sun', things: () => [at(cutout('person-biking', 1.9, { depth: 12 }), 0, 0.2, { y: 0.35 }), many(3, index => ball(0.9 - index * 0.15, paint(['#e08a4a', '#d9744a', '#c9623f'][index], { rough: 0.9 }), [-0.9 + index * 0.9, 0, -0.5 - index * 0.1], [1.2, 0.5 + index * 0.1, 0.6]))] },
  8007: { wall: '#1f5f80', ink: '#d9f6ff', things: () => [at(cutout('spouting-whale', 1.9, { depth: 26 }), 0, 0, { y: 0.5, tilt: -0.12 }), many(15, index => ball(0.05 + index % 4 * 0.035, paint('#bfeaf6', { rough: 0.05, coat: 1, transparent: true, opacity: 0.65 }), [Math.sin(index * 2.1) * 1, 0.2 + index * 0.19, Math.cos(index * 3) * 0.5])), at(group(ball(0.26, paint('#f2b83a', { coat: 0.6 }), [0, 0.2, 0], [1.5, 1, 1]), ball(0.1, glowing('#fff3c4', 0.8), [0.25, 0.24, 0.17]), rod(0.06, 0.2, '#f2b83a', [0, 0.5, 0])), 0.75, 0.7, { y: 0.05 })] },
  8008: { wall: '#3c3f80', ink: '#ffeebc', things: () => [at(cutout('crescent-moon', 1.9, { depth: 20, tint: '#f7d468' }), 0, 0, { y: 0.3 }), at(bear({ scarf: '#e2616f' }), -0.02, 0.35, { y: 0.68, size: 0.42 }), at(cutout('love-letter', 0.55, { depth: 10 }), 0.68, 0.5, { y: 0.35, tilt: 0.2 }), many(5, index => at(cutout('star', 0.22, { depth: 14 }), -0.95 + index * 0.48, -0.1, { y: 2.1 + index % 2 * 0.25 }))] },
  8009: { wall: '#d9493a', ink: '#ffe6a8', things: () => [at(group(block(2, 0.8, 1, paint('#b5714a', { rough: 0.9 })), block(0.5, 0.4, 0.1, glowing('#ff8a2c', 1), { round: 0.15, at: [0, 0.3, 0.48] }), rod(0.62, 0.14, '#2f2a2a', [0, 0.85, 0])), 0, 0), many(6, index => at(cutout('dumpling', 0.42, { depth: 30 }), Math.cos(index * 1.05) * (0.3 + index * 0.07), 0.25, { y: 1.1 + index * 0.24, tilt: index * 0.4 })), at(cutout('red-paper-lantern', 0.7, { depth: 24, tint: '#f2a03c' }), -1, 0.3, { y: 1.5 }), at(cutout('red-paper-lantern', 0.7, { depth: 24, tint: '#f2a03c' }), 1, 0.3, { y: 1.5 })] },
  8010: { wall: '#2b2530', ink: '#ffc98a', things: () => [many(7, index => at(lantern(index === 6), -0.95 + index % 3 * 0.95 + (index === 6 ? 0.95 : 0), index % 2 * 0.3, { y: [2.4, 2.6, 2.3, 1.6, 1.75, 1.55, 0.65][index], size: index === 6 ? 1.5 : 1 })), at(block(2.4, 0.05, 1.2, '#3a3038'), 0, 0, { y: -0.05 })] },
}

/** Splits long text into lines of equal length. */
function written(pen, text, x, y, size, { color, font = SANS, heavy = 700, align = 'center', limit = Infinity } = {}) {
  // The pen's settings are replaced and not restored, so whoever draws after this must set its own
  // colour, alignment and font.
  pen.fillStyle = color
  pen.textAlign = align
  pen.font = `${heavy} ${size}px ${font}`
  // The default limit of Infinity makes the quotient 0, and the maximum turns that into one line.
  // Empty text also ends up as one empty line.
  const lines = Math.max(1, Math.ceil(text.length / limit))
  // Sharing the letters out again avoids a short leftover at the end: 13 letters with a limit of 6
  // need three lines and become 5, 5 and 3, not 6, 6 and 1. With a whole number as limit, no line
  // goes beyond it.
  const length = Math.ceil(text.length / lines)
  // `y` belongs to the first line, and further lines go down by 1.15 times the letter size, so a
  // text of several lines grows downwards from its place.
  for (let line = 0; line < lines; line++)
    pen.fillText(text.slice(line * length, (line + 1) * length), x, y + line * size * 1.15)
}

/**
 * The order of the keys matters. `kind` comes before the scene, so a scene can replace it, as 8004
 * and 8006 do with the sun. Size, camera direction and the rest come after it and are the same for
 * all films.
 */
function filmPoster({ id, name, director, cast, publishDate }) {
  return {
    kind: 'night',
    ...SCENES[id],
    size: [480, 720],
    from: [0, 0.16, 1],
    fill: 0.74,
    lift: 0.2,
    // Positions are shares of the canvas, with title, credits and date at 83, 89 and 94.5 percent
    // of the height. The two small lines have fixed letter sizes, so they don't grow with a larger
    // canvas.
    words(pen, width, height) {
      // A film without a scene throws here, when the words are drawn, and not when the poster is
      // described, because spreading undefined above does nothing.
      const { ink } = SCENES[id]
      // Chinese letters are about as wide as they are high, so dividing by their number fits the
      // title into 84 percent of the width. At a width of 480, five letters get about 80 px. Four
      // would get 100 and are held at 88, so that short titles don't crowd the picture.
      const size = Math.min(width * 0.84 / name.length, 88)
      written(pen, name, width / 2, height * 0.83, size, { color: ink, font: SERIF, heavy: 900 })
      // The cast is split at a slash with spaces around it, and at most three names are kept so
      // the line stays short. With fewer names all are shown.
      written(pen, `导演 ${director}    ${cast.split(' / ').slice(0, 3).join('  ')}`, width / 2, height * 0.89, 17, { color: ink, heavy: 500 })
      // Expects a year of four digits, then month and day with two digits and a separator between
      // them. `Number` drops the leading zero, so 03 is shown as 3. The day is read to the end of
      // the string, so a time behind it would give NaN.
      written(pen, `${Number(publishDate.slice(5, 7))} 月 ${Number(publishDate.slice(8))} 日  全国上映`, width / 2, height * 0.945, 19, { color: ink, heavy: 700 })
    },
  }
}

/**
 * Takes the function that builds the goods without calling it, so the banner makes its own parts.
 * The goods must exist in `GOODS`, or this throws while the module loads. Their own wall colour is
 * used if they have one.
 */
function banner({ goodsId, title, subTitle }) {
  return {
    things: GOODS[goodsId].things,
    wall: GOODS[goodsId].wall ?? '#f3d9b8',
    kind: 'spot',
    size: [1035, 450],
    from: [0, 0.5, 1],
    fill: 0.86,
    aside: 0.46,
    narrow: 2.05,
    words(pen, width, height) {
      // Titles start at 7 percent of the width and are not wrapped. Longer ones get smaller
      // letters to stay at a similar length: six at 78 px are about 468 px wide, seven at 62 px
      // about 434.
      written(pen, title, width * 0.07, height * 0.46, title.length > 6 ? 62 : 78, { color: '#3a2c24', font: SERIF, heavy: 900, align: 'left' })
      written(pen, subTitle, width * 0.07, height * 0.61, 28, { color: '#3a2c24cc', heavy: 500, align: 'left' })
      // The colour is set after the two texts, since `written` changes it.
      pen.fillStyle = '#e22018'
      pen.beginPath()
      // The button has a fixed size in pixels, and just its corner moves with the canvas. A radius
      // of half its height makes the ends round.
      pen.roundRect(width * 0.07, height * 0.7, 150, 50, 25)
      pen.fill()
      // Adding 75, half the button's width, centres the text, as `written` aligns to the middle by
      // default. The 34 puts the baseline a little below the middle of the 50 px height, so the
      // letters look centred.
      written(pen, '去看看', width * 0.07 + 75, height * 0.7 + 34, 24, { color: '#fff' })
    },
  }
}

/**
 * Gathers its arguments into one flat array, so spread landforms and single parts can be mixed in
 * the covers.
 */
const scene = (...things) => things
/**
 * Spread first in a cover, so that the cover can replace parts of it, as those with their own
 * `size` do.
 */
const LAND = { size: [600, 720], kind: 'sun', from: [0.25, 0.5, 1] }

/** An article's cover: its goods from another angle, or a place. */
const COVERS = [
  { ...LAND, things: () => scene(...LANDFORMS[203](), at(cutout('teacup-without-handle', 0.6, { depth: 20 }), 0.2, 1.45)), wall: '#cfe3b4' },
  { ...LAND, things: () => scene(...LANDFORMS[208](), at(cutout('ferry', 0.8, { depth: 20 }), -0.75, 0.85, { y: 0.14 })), wall: '#f6cba6' },
  { goods: 6106, wall: '#f6dfb8', kind: 'window', size: [600, 600] },
  { ...LAND, things: LANDFORMS[202], wall: '#f2c9a4', size: [600, 600] },
  { ...LAND, things: () => scene(...LANDFORMS[201](), at(GOODS[6182].things()[0], 0.4, 0.95, { y: 0.15, size: 0.36 })), wall: '#c4d3ee' },
  { ...LAND, things: () => scene(at(cutout('person-mountain-biking', 1.1, { depth: 12 }), 0, 0.75, { y: 0.3 }), ...LANDFORMS[201]()), wall: '#bfe0ee', size: [600, 800] },
  { things: () => scene(block(2.4, 0.1, 1, '#c99a68', { at: [0, 0, 0] }), at(cutout('black-cat', 0.95, { depth: 14 }), -0.6, 0.1, { y: 0.05 }), at(GOODS[6111].things()[0], 0.65, 0, { y: 0.05, size: 0.65 })), wall: '#e4dccb', kind: 'window', size: [600, 720] },
  { goods: 6117, wall: '#cddbe0', kind: 'window', size: [600, 600] },
  { things: () => scene(at(lamp(), 0.35, 0, { size: 0.9 }), at(cutout('alarm-clock', 0.6, { depth: 14 }), -0.6, 0.3), block(2.2, 0.1, 1.2, '#8a6a58', { at: [0, -0.05, 0.1] })), wall: '#3f4470', kind: 'night', size: [600, 720] },
  { things: () => scene(at(GOODS[6111].things()[0], 0, 0), at(cutout('tomato', 0.5, { depth: 40 }), -0.7, 0.85), at(cutout('tomato', 0.42, { depth: 40 }), -0.2, 1), at(cutout('cut-of-meat', 0.62, { depth: 20 }), 0.6, 0.9)), wall: '#f7d2bc', kind: 'spot', size: [600, 660] },
  { things: () => scene(rod(0.6, 0.12, paint('#c9925a', { rough: 0.8 }), [0, 1, 0]), many(3, index => rod(0.06, 1, '#a9713f', [Math.cos(index * 2.09 + 0.5) * 0.42, 0.5, Math.sin(index * 2.09 + 0.5) * 0.42], [Math.sin(index * 2.09 + 0.5) * -0.16, 0, Math.cos(index * 2.09 + 0.5) * 0.16])), at(cutout('hammer', 0.7, { depth: 10 }), 0.85, 0.5), many(6, index => ring(0.1, 0.018, '#e3bd8a', [-0.7 + index % 3 * 0.2, 0.03, 0.5 + Math.floor(index / 3) * 0.24], [1.3, index, 0], 4.4))), wall: '#d6e0c8', kind: 'sun', size: [600, 800] },
  { goods: 6303, wall: '#ecd6a4', kind: 'window', size: [600, 720] },
  { goods: 6173, wall: '#f7dfd0', kind: 'sun', size: [600, 600] },
  { things: () => scene(at(bear(), -0.25, 0), at(cutout('open-book', 0.95, { depth: 8 }), 0.15, 0.85, { lie: -0.5 }), at(cutout('crescent-moon', 0.55, { depth: 14, tint: '#f7d468' }), 0.75, -0.2, { y: 1.55 })), wall: '#4b4f8a', kind: 'night', size: [600, 780] },
  { goods: 6154, wall: '#f6e08a', kind: 'sun', size: [600, 600] },
  { goods: 6326, wall: '#cfe6f0', kind: 'window', size: [600, 720] },
  { things: () => scene(...GOODS[6036].things()), wall: '#e8c7a0', kind: 'arch', size: [600, 660] },
  { ...LAND, things: LANDFORMS[206], wall: '#bfe3f2' },
  { things: () => scene(at(cutout('camera', 1, { depth: 26 }), -0.1, 0.6), at(cutout('sailboat', 0.7, { depth: 14 }), 0.7, -0.3), block(2.6, 0.08, 1.6, paint('#6fb3cc', { rough: 0.1, coat: 1 }), { at: [0, -0.05, 0.1] })), wall: '#f4c8b0', kind: 'sun', size: [600, 760] },
  { goods: 6105, wall: '#f6d6dc', kind: 'spot', size: [600, 600] },
]

/**
 * The prefix keeps the three kinds apart. They are merged into one object, where a film and a
 * banner with the same id would otherwise replace each other.
 */
export const POSTERS = {
  ...Object.fromEntries(FILMS.map(film => [`films/${film.id}`, filmPoster(film)])),
  ...Object.fromEntries(BANNERS.map(wide => [`banners/${wide.id}`, banner(wide)])),
  ...Object.fromEntries(ARTICLES.map(({ id }, index) => {
    // Covers belong to articles by position and not by id, so reordering the articles moves the
    // pictures. An article beyond the last of the 20 covers throws here while the module loads.
    const { goods, ...cover } = COVERS[index]
    // The cover is spread last, so its values win over the defaults. One with `goods` has no
    // `things` of its own and keeps those looked up here. For the others the lookup gives
    // undefined, which their own `things` then replace.
    return [`works/${id}`, { from: [0.3, 0.55, 1], fill: 0.86, things: GOODS[goods]?.things, ...cover }]
  })),
}
