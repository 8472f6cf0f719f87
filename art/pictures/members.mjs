// The four membership levels: emblems, avatar frames, the membership screens' pictures.
import { blend, glyph, picture } from '../kit.mjs'

/**
 * The keys become file names. metal goes from light to dark, ink colours the mark and the frame's
 * thin inner ring, and rim is the outermost outline.
 */
const LEVELS = {
  vip1: { metal: ['#8FB1FF', '#4A78F5'], mark: 'star-fill', ink: '#fff', rim: '#fff' },
  vip2: { metal: ['#FFC07A', '#F8741B'], mark: 'gift-fill', ink: '#fff', rim: '#fff' },
  vip3: { metal: ['#DE8DF2', '#9F33BE'], mark: 'rocket-launch-fill', ink: '#fff', rim: '#fff' },
  vip4: { metal: ['#4A4140', '#171314'], mark: 'crown-fill', ink: '#F6CE8B', rim: '#E9B973' },
}

/**
 * Corners start at the top and run clockwise, since y grows downwards: radius 25 gives 0.00
 * -25.00, then 21.65 -12.50. The caller adds M and Z.
 */
function hexagon(radius) {
  return Array.from({ length: 6 }, (_, corner) => {
    const angle = (corner * 60 - 90) * Math.PI / 180
    return `${(radius * Math.cos(angle)).toFixed(2)} ${(radius * Math.sin(angle)).toFixed(2)}`
  }).join('L')
}

function emblem({ metal, mark, ink, rim }, x, y, size) {
  // Drawn around 0 0 in a box of 64. Strokes count towards the size: 25 plus half of 13 reaches
  // 31.5, just inside 32, and the next hexagon reaches 28.5, leaving a rim of 3.
  return `<g transform="translate(${x} ${y}) scale(${size / 64})">
  <path d="M${hexagon(25)}Z" fill="${rim}" stroke="${rim}" stroke-width="13" stroke-linejoin="round"/>
  <path d="M${hexagon(23.5)}Z" fill="${metal[1]}" stroke="${metal[1]}" stroke-width="10" stroke-linejoin="round"/>
  <path d="M${hexagon(23.5)}Z" fill="${blend([[metal[0], 1], [metal[0], 0]], { angle: 160 })}" stroke="${metal[0]}" stroke-opacity=".35" stroke-width="6" stroke-linejoin="round"/>
  ${glyph(mark, { x: -17, y: -17, size: 34, color: ink })}
</g>`
}

/** Lies over a round photo of three quarters of its size, in the middle. */
function frame(level) {
  // The photo's radius is 90 here and the inner ring spans 89.75 to 92.25, so it covers the
  // photo's edge. The emblem comes last to lie over the rings.
  return picture(240, 240, [
    `<circle cx="120" cy="120" r="98" fill="none" stroke="${blend([level.metal[0], level.metal[1], level.metal[0]], { angle: 160 })}" stroke-width="15"/>`,
    `<circle cx="120" cy="120" r="91" fill="none" stroke="${level.ink}" stroke-opacity=".85" stroke-width="2.5"/>`,
    `<circle cx="120" cy="120" r="105.5" fill="none" stroke="${level.rim}" stroke-opacity=".7" stroke-width="2"/>`,
    emblem(level, 120, 204, 62),
  ])
}

export default Object.fromEntries(Object.entries(LEVELS).flatMap(([name, level]) => [
  [`static/vipIcon/${name}.png`, picture(64, 64, emblem(level, 32, 32, 62))],
  [`static/goodsDetail/${name}.png`, picture(52, 52, emblem(level, 26, 26, 51))],
  [`static/mine/vip/photo/${name}.png`, frame(level)],
]))
