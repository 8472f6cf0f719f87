// Interest icons and homepage backgrounds on the sandbox server.
import { badge, blend, picture } from '../kit.mjs'

/**
 * The position decides the file name, counted from 1: the bowl is 1.png and the mountains are
 * 12.png. Inserting an entry in the middle renumbers all that follow, so append new ones.
 */
const TAGS = [
  ['bowl-food-fill', 'orange'],
  ['airplane-tilt-fill', 'blue'],
  ['camera-fill', 'teal'],
  ['book-open-fill', 'green'],
  ['film-slate-fill', 'purple'],
  ['barbell-fill', 'red'],
  ['baby-fill', 'pink'],
  ['scissors-fill', 'yellow'],
  ['flower-fill', 'green'],
  ['laptop-fill', 'teal'],
  ['music-notes-fill', 'pink'],
  ['mountains-fill', 'blue'],
]

/**
 * Returns just the paint, a glow that fades to nothing; `light` supplies the circle that it fills.
 */
const spot = (color, opacity) => blend([[color, opacity], [color, 0]], { round: { x: 0.5, y: 0.5, r: 0.5 } })

function light({ x, y, size, color, halo = 0.7 }) {
  // The halo is four times as wide as the disc, so size 44 gives a halo of radius 176. The disc
  // follows it to stay bright.
  return `<circle cx="${x}" cy="${y}" r="${size * 4}" fill="${spot(color, halo)}"/><circle cx="${x}" cy="${y}" r="${size}" fill="#FFF8E8" opacity=".92"/>`
}

/** Rows of hills from far to near, each lower than the last. */
function ranges(colors, { top = 300, calm = 1 } = {}) {
  return colors.map((color, index) => {
    // Spreads the rows evenly between `top` and 540 without reaching 540. Four colours with the
    // default top give 300, 360, 420 and 480.
    const y = top + index * (540 - top) / colors.length
    // Nearer rows are flatter: 60, 54, 48 and so on, multiplied by `calm`. A larger `calm`
    // therefore makes the hills steeper, not quieter.
    const rise = (60 - index * 6) * calm
    // Odd rows are flipped by mapping x to 750 - x, so neighbouring rows don't show the same
    // outline.
    const mirrored = index % 2 ? ' transform="matrix(-1 0 0 1 750 0)"' : ''
    // The shape is filled down to 590, the bottom of the picture, and a nearer row hides the lower
    // part of those before it. That is why the colours must be listed from far to near.
    return `<path d="M0 ${y}C110 ${y - rise} 190 ${y + rise} 320 ${y - rise * 0.4}S520 ${y + rise} 610 ${y - rise * 0.6}S720 ${y + rise * 0.3} 750 ${y - rise * 0.2}V590H0Z" fill="${color}"${mirrored}/>`
  }).join('')
}

/**
 * The multiplications with remainders scatter the stars but give the same sky on every run, which
 * random numbers would not. Index 5 lands at x 985 % 750 = 235 and y 775 % 340 = 95, with radius 1
 * + 2 * 0.7 = 2.4.
 */
const stars = Array.from({ length: 90 }, (_, index) =>
  `<circle cx="${(index * 197) % 750}" cy="${(index * index * 31) % 340}" r="${1 + index % 3 * 0.7}" fill="#fff" opacity="${0.35 + index % 5 * 0.13}"/>`).join('')
/**
 * Streaks start between 340 and 579, below the top of the sea at 330. Taking 20 off x lets some
 * begin outside the left edge. Index 10 gives x 190, y 570 and width 78.
 */
const waves = Array.from({ length: 60 }, (_, index) =>
  `<rect x="${(index * 173) % 760 - 20}" y="${340 + (index * 47) % 240}" width="${30 + index % 4 * 24}" height="3" rx="1.5" fill="#fff" opacity="${0.12 + index % 4 * 0.08}"/>`).join('')
const ears = Array.from({ length: 110 }, (_, index) => {
  // The head of an ear lies between y 470 and 589, and its stalk goes 60 further down, past the
  // bottom edge for the lower ones. Index 10 gives x 670 and y 520.
  const [x, y] = [(index * 67) % 750, 470 + (index * 29) % 120]
  return `<path d="M${x} ${y + 60}V${y}" stroke="#B97A1F" stroke-width="3"/><ellipse cx="${x}" cy="${y}" rx="5" ry="17" fill="${index % 2 ? '#F6C558' : '#E9A93B'}"/>`
}).join('')

/**
 * The first item of a scene holds the sky's colours from top to bottom, and the others are layers
 * in paint order. The light comes before the hills so that they can cover its halo, the waves need
 * the sea beneath them, and the stars come before the hills that hide the lowest ones.
 */
const SCENES = {
  mist: [['#F6D9C4', '#E9E4E6', '#C9D8E2'], light({ x: 220, y: 170, size: 44, color: '#FFE9C9' }), ranges(['#B7CAD6', '#97B2C2', '#7696A9', '#587A8F'])],
  valley: [['#8FC9E8', '#D3ECEB', '#F7F3D6'], light({ x: 580, y: 130, size: 40, color: '#FFF3B8' }), ranges(['#A5CDB4', '#7DB48E', '#559A6C', '#35784F'], { top: 250, calm: 1.3 })],
  coast: [['#4FAFE0', '#A9E0EE', '#FCEFD8'], light({ x: 470, y: 220, size: 46, color: '#FFF2C4' }), `<rect y="330" width="750" height="260" fill="${blend(['#5FC3D6', '#1C78AC'], { angle: 180 })}"/>`, waves],
  wheat: [['#F7A85B', '#FBD08C', '#FFF0CB'], light({ x: 375, y: 250, size: 58, color: '#FFE3A1', halo: 0.9 }), ranges(['#E8B560', '#DDA042', '#CF8E30'], { top: 360, calm: 0.5 }), ears],
  stars: [['#0F1440', '#2C2F78', '#7A5AA6'], stars, light({ x: 590, y: 130, size: 36, color: '#CFC8FF', halo: 0.5 }), ranges(['#4A3F86', '#322C68', '#1D1B49'], { top: 380, calm: 1.2 })],
  dusk: [['#3D3C7A', '#B65C8E', '#FFB386'], light({ x: 180, y: 290, size: 50, color: '#FFD9A8' }), ranges(['#8C4A80', '#63376F', '#3E2757'], { top: 350 })],
}

/**
 * Splits the sky from its layers and paints it over the whole picture first. This also leaves no
 * transparent area, which a JPEG could not store.
 */
const scene = ([sky, ...marks]) => picture(750, 590, [`<rect width="750" height="590" fill="${blend(sky, { angle: 180 })}"/>`, marks], { soft: true })

export default Object.fromEntries([
  ...TAGS.map(([icon, tone], index) => [`../sandbox/media/tag/${index + 1}.png`, badge(icon, 88, tone)]),
  ...Object.entries(SCENES).map(([name, marks]) => [`../sandbox/media/background/${name}.jpg`, scene(marks)]),
])
