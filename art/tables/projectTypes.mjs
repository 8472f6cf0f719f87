// Icons of the project types on the home tab's wheel, normal and chosen.
import { glyph, picture, RED, words } from '../kit.mjs'

/**
 * The key gives the file name, and the pair holds the drawing and the text shown below it.
 */
const TYPES = {
  catering: ['fork-knife-fill', '餐饮'],
  lodging: ['tent-fill', '民宿'],
  health: ['flower-lotus-fill', '康养'],
  education: ['graduation-cap-fill', '教育'],
  farming: ['plant-fill', '农业'],
  technology: ['cpu-fill', '科技'],
  retail: ['storefront-fill', '零售'],
  sports: ['barbell-fill', '运动'],
  beauty: ['scissors-fill', '美业'],
  pets: ['paw-print-fill', '宠物'],
}

/**
 * `ground` is inserted as raw attributes of the circle, so it can set an opacity along with the
 * fill. `color` applies to both the drawing and the text.
 */
function type([name, text], { ground, color }) {
  return picture(96, 96, [
    `<circle cx="48" cy="48" r="46.5" ${ground} stroke="#fff" stroke-opacity=".55" stroke-width="2"/>`,
    glyph(name, { x: 28, y: 14, size: 40, color }),
    words(text, { x: 48, y: 76, size: 21, color }),
  ])
}

/**
 * Each type gives two files. The plain name is white on a faint white disc, and `-dark` is red on
 * a solid white one, so the suffix doesn't mean a dark ground.
 */
export default Object.fromEntries(Object.entries(TYPES).flatMap(([name, drawing]) => [
  [`../sandbox/media/projectTypes/${name}.png`, type(drawing, { ground: 'fill="#fff" fill-opacity=".2"', color: '#fff' })],
  [`../sandbox/media/projectTypes/${name}-dark.png`, type(drawing, { ground: 'fill="#fff"', color: RED })],
]))
