// Models of household goods, clothes and travel goods.
import * as THREE from 'three'
import { front } from './print.mjs'
import { at, ball, block, clear, cloth, cutout, dented, group, metal, paint, plate, ring, rod, solid, tube, turned } from './shapes.mjs'

/**
 * `more` is spread last, so it can override the defaults: { rough: 0.5 } changes the roughness and
 * keeps the coat of 0.3.
 */
const plastic = (color, more) => paint(color, { rough: 0.35, coat: 0.3, ...more })
const enamel = color => paint(color, { rough: 0.18, coat: 1 })
/**
 * Calls `make` with -1 and then 1 and returns both results as an array. Makers multiply x
 * positions and sideways turns by that number to get a left and a right part.
 */
const mirrored = make => [-1, 1].map(make)

export function pot({ color = '#5d86a8', lid = true, radius = 0.72 } = {}) {
  // The radius scales the widths but not the heights. At 0.72 the rim reaches 0.749 and the lid
  // starts at 0.742 on the same height, so it sits just inside. Without a lid the list holds
  // `false` in its place, so group() has to accept that as well as nested arrays.
  return group(
    turned([[0, 0], [radius * 0.9, 0], [radius, 0.1], [radius, 0.56], [radius * 1.04, 0.6]], enamel(color)),
    lid && turned([[radius * 1.03, 0.6], [radius * 1.03, 0.65], [radius * 0.8, 0.78], [radius * 0.3, 0.84], [0, 0.85]], enamel(color)),
    lid && turned([[0.05, 0.83], [0.05, 0.9], [0.12, 0.94], [0.12, 0.98], [0, 1]], metal('#d8b66c')),
    mirrored(side => ring(0.15, 0.045, enamel(color), [side * radius * 1.02, 0.5, 0], [Math.PI / 2, 0, 0])),
  )
}

/** A pile of folded cloth. */
export function folded(colors, { width = 1.4, depth = 1, thick = 0.2 } = {}) {
  // Each cloth is two blocks, like a fold seen from the side. They are 0.52 of the thickness high
  // and placed at 0.26 and 0.74 of it, so they overlap slightly and leave no gap. The first colour
  // lies at the bottom, and every second cloth has a lower half narrower by 0.04, so the pile
  // looks less exact.
  return group(colors.map((color, index) => [
    block(width - index % 2 * 0.04, thick * 0.52, depth, cloth(color), { round: thick * 0.25, at: [0, index * thick + thick * 0.26, 0] }),
    block(width - 0.03, thick * 0.52, depth * 0.98, cloth(color), { round: thick * 0.25, at: [0, index * thick + thick * 0.74, 0] }),
  ]))
}

export function rolled(color, { radius = 0.2, length = 1 } = {}) {
  const towel = cloth(color, 4)
  // The profile is built upright around its own middle, turned a quarter to lie along x and lifted
  // by its radius to rest on height 0. The three rings at both ends suggest the layers of the
  // roll. The thin light ring reaches 0.198 + 0.012 = 0.21 at the default radius of 0.2, so it
  // shows above the cloth.
  return group(
    turned([[0, -length / 2], [radius * 0.9, -length / 2], [radius, -length / 2 + 0.04], [radius, length / 2 - 0.04], [radius * 0.9, length / 2], [0, length / 2]], towel, { at: [0, radius, 0], turn: [0, 0, Math.PI / 2] }),
    mirrored(side => [0.8, 0.55, 0.3].map(part => ring(radius * part, radius * 0.1, towel, [side * length / 2, radius, 0], [0, Math.PI / 2, 0]))),
    ring(radius * 0.99, 0.012, cloth('#f7f3ea'), [length * 0.32, radius, 0], [0, Math.PI / 2, 0]),
  )
}

export function pillow(color = '#f4f1ea', { width = 1.6, depth = 1, thick = 0.42 } = {}) {
  const shape = solid(new THREE.SphereGeometry(1, 48, 32), cloth(color, 10), [0, thick / 2, 0])
  const { position } = shape.geometry.attributes
  // Pushes values towards 1 or -1 and keeps their sign, which turns the round outline into a
  // nearly square one: 0.5 becomes 0.68, while 0 and 1 stay.
  const square = part => Math.sign(part) * Math.abs(part) ** 0.55
  // Moves the vertices of the sphere in place. All three coordinates are read before they are
  // overwritten, since x and z both depend on the shared corner factor.
  for (let index = 0; index < position.count; index++) {
    const [x, y, z] = [position.getX(index), position.getY(index), position.getZ(index)]
    // Thick in the middle, thin at the seam, with pointed corners.
    const corner = 1 + 0.07 * Math.abs(square(x) * square(z))
    position.setXYZ(index, square(x) * width / 2 * corner, y * thick / 2, square(z) * depth / 2 * corner)
  }
  // The normals still belong to the sphere, so the light would fall wrongly on the new form
  // without this.
  shape.geometry.computeVertexNormals()
  return group(shape)
}

export function bed(cover, sheet = '#f7f3ec') {
  // Three layers of 0.26 make a pile 0.78 high, which is where the first pillow lies. The second
  // starts at 1.02, below the first one's top at 1.10, so it seems to sink in. Change these
  // heights together with `thick`.
  return group(
    folded([cover, cover, sheet], { width: 1.9, depth: 1.2, thick: 0.26 }),
    at(pillow(sheet, { width: 1, depth: 0.66, thick: 0.32 }), -0.42, 0.02, { y: 0.78, turn: 0.1 }),
    at(pillow(cover, { width: 1, depth: 0.66, thick: 0.32 }), 0.3, -0.05, { y: 1.02, turn: -0.15 }),
  )
}

export function storageBox(inside, { width = 1.6, height = 0.9, depth = 1 } = {}) {
  // The lid and the base are 2 to 4 percent larger than the clear walls, so their faces don't
  // coincide and flicker. The lid is placed at the full height and follows it, while the base sits
  // at 0.035, half its own thickness. The two posts stand at the front corners.
  return group(
    inside,
    block(width, height, depth, clear('#f2f7fa', 0.25), { round: 0.05 }),
    block(width * 1.03, 0.08, depth * 1.04, plastic('#f3f3f0'), { round: 0.03, at: [0, height, 0] }),
    block(width * 1.02, 0.07, depth * 1.03, plastic('#f3f3f0'), { round: 0.03, at: [0, 0.035, 0] }),
    mirrored(side => block(0.06, height, 0.06, plastic('#f3f3f0'), { round: 0.02, at: [side * width / 2, height / 2, depth / 2] })),
  )
}

export function diffuser({ color = '#efe6d4', glass = '#c98b52' } = {}) {
  // Reeds move sideways and tilt by the same `lean`, so their feet meet in the neck. For 0.55 the
  // middle is at 0.25 and the turn is 0.41, which puts the foot at about 0.03 from the axis, well
  // inside the neck of 0.13. Odd and even reeds alternate between front and back.
  return group(
    turned([[0, 0], [0.34, 0], [0.36, 0.05], [0.36, 0.52], [0.28, 0.62], [0.13, 0.66], [0.13, 0.8]], paint(glass, { rough: 0.08, coat: 1, transparent: true, opacity: 0.8 })),
    block(0.42, 0.3, 0.02, color, { round: 0.005, at: [0, 0.3, 0.36] }),
    rod(0.15, 0.09, metal('#d8b66c'), [0, 0.8, 0]),
    [-0.5, -0.2, 0.1, 0.35, 0.55].map((lean, index) => rod(0.014, 1.1, '#7a5a3a', [lean * 0.45, 1.2, index % 2 * 0.16 - 0.08], [0.12 - index % 2 * 0.2, 0, -lean * 0.75])),
  )
}

export function candle(color = '#e9ddcb', glass = '#ffffff') {
  // The glass profile goes up the outside at 0.37 and back down the inside at 0.34, which gives
  // the wall its thickness and leaves 0.02 around the wax. The flame has a basic material, which
  // ignores the lights and so keeps its full colour.
  return group(
    rod(0.32, 0.46, paint(color, { rough: 0.6, emissive: '#ffb45a', emissiveIntensity: 0.08 }), [0, 0.25, 0]),
    turned([[0, 0], [0.35, 0], [0.37, 0.04], [0.37, 0.72], [0.34, 0.72], [0.34, 0.04]], clear(glass, 0.28)),
    rod(0.012, 0.1, '#2a2320', [0, 0.52, 0]),
    turned([[0, 0], [0.045, 0.06], [0.02, 0.16], [0, 0.22]], new THREE.MeshBasicMaterial({ color: '#ffd27a' }), { smooth: true, at: [0, 0.55, 0] }),
  )
}

export function mug({ color = '#e9e3d6', drink = '#5a3a24', radius = 0.33, height = 0.62 } = {}) {
  // The profile climbs the outside, crosses the rim and descends to an inner floor at 0.4 of the
  // height. At 0.84 of the height the inner wall is about 0.914 of the radius wide, so a drink of
  // 0.91 just fits. Keep the two in step. A falsy `drink` leaves the mug empty.
  return group(
    turned([[0, 0], [radius * 0.8, 0], [radius * 0.95, 0.08], [radius, height * 0.6], [radius, height], [radius * 0.92, height], [radius * 0.9, height * 0.5], [0, height * 0.4]], paint(color, { rough: 0.45, coat: 0.4, relief: 'pores', repeat: 3, depth: 0.7 })),
    drink && rod(radius * 0.91, 0.02, paint(drink, { rough: 0.1, coat: 1 }), [0, height * 0.84, 0]),
    ring(height * 0.25, 0.045, paint(color, { rough: 0.45, coat: 0.4 }), [radius * 1.08, height * 0.52, 0]),
  )
}

export function thermos({ color = '#a8d5c2', cap = '#f7f5ef' } = {}) {
  // The cap begins at 1.27, a little below the end of the body at 1.28, and is wider there, so no
  // gap shows between them.
  return group(
    turned([[0, 0], [0.27, 0], [0.29, 0.03], [0.29, 1.15], [0.26, 1.25], [0.24, 1.28]], plastic(color, { rough: 0.5 })),
    turned([[0.255, 1.27], [0.265, 1.28], [0.265, 1.5], [0.24, 1.55], [0, 1.56]], plastic(cap)),
    ring(0.14, 0.022, plastic(cap), [0, 1.56, 0]),
    block(0.09, 0.12, 0.05, metal(), { round: 0.02, at: [0, 1.38, 0.265] }),
  )
}

export function lamp({ color = '#f4ead8', glow = '#ffd591' } = {}) {
  // The shade glows through its material alone. No light source is added, so it does not brighten
  // the things around it. This is separate from the lamp() in studio.mjs, which does return a
  // light.
  return group(
    turned([[0, 0], [0.3, 0], [0.32, 0.03], [0.3, 0.07], [0.07, 0.12], [0.06, 0.6]], plastic(color), { smooth: false }),
    turned([[0.04, 0.58], [0.5, 0.56], [0.52, 0.62], [0.44, 0.86], [0.24, 1], [0, 1.03]], paint(glow, { rough: 0.5, emissive: glow, emissiveIntensity: 0.55 }), { smooth: true }),
  )
}

export function ricePot({ color = '#f5efe4', accent = '#e58a5b' } = {}) {
  // The lid starts at exactly the point where the body ends, and the metal ring covers that seam.
  // The handle reaches from 0.57 to 1.19, so its inner end is hidden in the body.
  return group(
    turned([[0, 0], [0.5, 0], [0.56, 0.05], [0.6, 0.6], [0.62, 0.64]], plastic(color)),
    turned([[0.62, 0.64], [0.62, 0.69], [0.4, 0.8], [0, 0.85]], clear('#dfeaf0', 0.4)),
    ring(0.61, 0.022, metal(), [0, 0.67, 0], [Math.PI / 2, 0, 0]),
    ball(0.08, plastic(accent), [0, 0.9, 0], [1, 0.8, 1]),
    block(0.62, 0.1, 0.14, plastic(accent), { round: 0.05, at: [0.88, 0.5, 0] }),
    rod(0.07, 0.05, plastic(accent), [0, 0.22, 0.57], [Math.PI / 2, 0, 0]),
  )
}

export function juicer({ color = '#f3ede2', drink = '#ef6f7c' } = {}) {
  // The drink has a radius of 0.25 and the jar around it 0.28. If they were equal, the two
  // surfaces would flicker. The jar starts at the last point of the base, so a change to one has
  // to be made in both.
  return group(
    turned([[0, 0], [0.27, 0], [0.29, 0.04], [0.29, 0.42], [0.27, 0.46]], plastic(color)),
    rod(0.25, 0.62, paint(drink, { rough: 0.2, coat: 0.8 }), [0, 0.78, 0]),
    turned([[0.27, 0.46], [0.28, 0.5], [0.28, 1.28], [0.26, 1.32]], clear('#fff', 0.22)),
    turned([[0.285, 1.28], [0.29, 1.3], [0.29, 1.44], [0.25, 1.48], [0, 1.48]], plastic(color)),
    rod(0.055, 0.02, plastic('#fff', { emissive: '#ff9a5c', emissiveIntensity: 0.4 }), [0, 0.24, 0.29], [Math.PI / 2, 0, 0]),
    tube([[-0.16, 1.46, 0], [-0.13, 1.66, 0], [0.13, 1.66, 0], [0.16, 1.46, 0]], 0.03, plastic(color)),
  )
}

export function kettle({ color = '#eef0ee', handle = '#3a3a3c' } = {}) {
  // Handle and spout start inside the wall, so their open ends stay hidden: at height 0.95 the
  // body is 0.36 wide and the handle starts at 0.34. At 0.4 the body is about 0.44 wide and the
  // spout starts at 0.38.
  return group(
    turned([[0, 0], [0.5, 0], [0.52, 0.04], [0.5, 0.09], [0, 0.1]], plastic(handle)),
    turned([[0, 0.1], [0.46, 0.1], [0.48, 0.16], [0.36, 0.95], [0.3, 1.02], [0, 1.05]], plastic(color, { rough: 0.3 })),
    ball(0.06, plastic(handle), [0, 1.1, 0]),
    tube([[0.34, 0.95, 0], [0.74, 0.95, 0], [0.76, 0.55, 0], [0.66, 0.3, 0]], 0.055, plastic(handle)),
    tube([[-0.38, 0.4, 0], [-0.58, 0.52, 0], [-0.6, 0.82, 0], [-0.8, 0.98, 0]], 0.045, plastic(color, { rough: 0.3 })),
  )
}

export function heater() {
  return group(
    block(0.95, 1.15, 0.5, plastic('#f5f1ea'), { round: 0.2 }),
    block(0.72, 0.74, 0.06, plastic('#55504c', { emissive: '#ff6a2a', emissiveIntensity: 0.5 }), { round: 0.1, at: [0, 0.66, 0.24] }),
    Array.from({ length: 8 }, (_, index) => block(0.72, 0.022, 0.05, plastic('#f5f1ea'), { round: 0.01, at: [0, 0.36 + index * 0.085, 0.27] })),
    rod(0.06, 0.04, metal('#d8b66c'), [0, 0.17, 0.26], [Math.PI / 2, 0, 0]),
  )
}

export function hairdryer({ color = '#f2e8e4', accent = '#d8b66c' } = {}) {
  // The quarter turn makes the upright profile point to the left, with its nozzle end at 0.35 -
  // 0.98 = -0.63. After the rim the profile goes back to 0.74, which makes the nozzle hollow. The
  // grip and its button don't follow the turn and are placed on their own.
  return group(
    turned([[0, 0], [0.24, 0], [0.27, 0.05], [0.27, 0.62], [0.24, 0.7], [0.19, 0.72], [0.18, 0.98], [0.15, 0.98], [0.15, 0.74], [0, 0.74]], plastic(color), { at: [0.35, 1.15, 0], turn: [0, 0, Math.PI / 2] }),
    ring(0.255, 0.025, metal(accent), [0.33, 1.15, 0], [0, Math.PI / 2, 0]),
    block(0.2, 0.95, 0.2, plastic(color), { round: 0.1, at: [0.08, 0.52, 0], turn: [0, 0, -0.08] }),
    block(0.07, 0.2, 0.05, metal(accent), { round: 0.025, at: [0.08, 0.62, 0.09] }),
    turned([[0, 0], [0.3, 0], [0.32, 0.04], [0.1, 0.1], [0.1, 0.16]], plastic(color), { at: [0.09, 0, 0] }),
  )
}

export function humidifier() {
  return group(
    turned([[0, 0], [0.42, 0], [0.46, 0.05], [0.46, 0.7], [0.4, 0.95], [0.2, 1.06], [0.08, 1.08]], plastic('#e8f0f2'), { smooth: false }),
    rod(0.455, 0.06, plastic('#8fc0cf'), [0, 0.32, 0], [0, 0, 0], 0.462),
    [0, 1, 2, 3, 4].map(index => ball(0.07 + index * 0.035, paint('#ffffff', { transparent: true, opacity: 0.42 - index * 0.06, rough: 1 }), [Math.sin(index) * 0.05 + index * 0.025, 1.16 + index * 0.13, 0])),
  )
}

export function earbuds({ color = '#f4f4f2' } = {}) {
  // A function, because a three.js object can have just one parent: the same bud added twice would
  // show up only in its second place.
  const bud = () => group(
    ball(0.13, plastic(color), [0, 0.13, 0], [1, 0.95, 0.9]),
    ball(0.075, plastic('#cfd0d2', { rough: 0.8 }), [0.09, 0.15, 0.06], [1, 0.9, 0.9]),
    block(0.09, 0.09, 0.42, plastic(color), { round: 0.045, at: [-0.04, 0.07, 0.2] }),
    ball(0.02, metal(), [-0.04, 0.07, 0.41]),
  )
  return group(
    block(1, 0.72, 0.44, plastic(color), { round: 0.22, at: [0, 0.36, 0] }),
    ball(0.02, paint('#6fe08a', { emissive: '#6fe08a' }), [0, 0.4, 0.222]),
    at(bud(), -0.28, 0.62, { turn: 0.5 }),
    at(bud(), 0.3, 0.58, { turn: -0.4 }),
  )
}

export function headphones({ color = '#7f9db5', pad = '#efe7da' } = {}) {
  return group(
    ring(0.56, 0.05, plastic(color), [0, 0.72, 0], [0, 0, 0], Math.PI),
    ring(0.53, 0.045, cloth(pad), [0, 0.74, 0], [0, 0, 0.5], Math.PI - 1),
    mirrored(side => [
      block(0.05, 0.3, 0.1, metal(), { round: 0.02, at: [side * 0.56, 0.62, 0] }),
      rod(0.3, 0.12, plastic(color), [side * 0.59, 0.36, 0], [0, 0, Math.PI / 2]),
      ring(0.22, 0.085, cloth(pad), [side * 0.5, 0.36, 0], [0, Math.PI / 2, 0]),
    ]),
  )
}

export function powerBank({ color = '#f4f2ee' } = {}) {
  return group(
    at(group(
      block(0.75, 1.2, 0.16, plastic(color), { round: 0.08 }),
      ring(0.24, 0.012, metal('#c9c9cc'), [0, 0.72, 0.082]),
      [0, 1, 2, 3].map(index => ball(0.016, paint('#7fd69a', { emissive: '#7fd69a' }), [-0.09 + index * 0.06, 0.16, 0.08])),
    ), 0, 0, { lie: -0.28 }),
    tube([[0.1, 0.03, 0], [0.7, 0.03, 0.1], [0.9, 0.03, 0.5], [0.4, 0.03, 0.75], [-0.2, 0.03, 0.7]], 0.024, plastic('#e9e7e2')),
  )
}

export function keyboard({ color = '#f3ede0', accent = '#e08a5a' } = {}) {
  const rows = [14, 14, 13, 12]
  return group(
    block(2.5, 0.14, 1, plastic(color), { round: 0.06 }),
    rows.flatMap((count, row) => Array.from({ length: count }, (_, index) => {
      // Each row fills the same 2.3 whatever its number of keys: 14 keys are 0.164 wide and 12 are
      // 0.192. The gap of 0.02 comes off the key and not off the spacing, so the rows stay aligned
      // at both ends.
      const width = 2.3 / count
      // The first key of the top row and the last of the third get the accent colour. This is
      // tested before the rule that greys the keys where index + row is a multiple of 7, so the
      // first key is not grey.
      const special = (row === 0 && index === 0) || (row === 2 && index === count - 1)
      return block(width - 0.02, 0.09, 0.15, plastic(special ? accent : (index + row) % 7 ? '#fffaf0' : '#cfd8d6'), { round: 0.03, at: [-1.15 + width * (index + 0.5), 0.18, -0.34 + row * 0.17] })
    })),
    block(1, 0.09, 0.15, plastic('#fffaf0'), { round: 0.03, at: [-0.1, 0.18, 0.34] }),
    [-1.05, -0.8, 0.56, 0.75, 0.94, 1.1].map(x => block(0.15, 0.09, 0.15, plastic('#cfd8d6'), { round: 0.03, at: [x, 0.18, 0.34] })),
  )
}

export function notebook({ color = '#8fae5a', name = '日子', pen = true } = {}) {
  // The layers are stacked by hand: the upper cover ends at 0.1675 and the label lies at 0.17,
  // just enough above it not to flicker. A plane faces the front by default, so the label is
  // turned back by a quarter to face up. Raise these heights together if the pages get thicker.
  return group(
    block(0.95, 0.13, 1.35, paint('#f7f2e4', { rough: 0.8 }), { round: 0.01, at: [0.01, 0.08, 0] }),
    block(1, 0.025, 1.4, paint(color, { rough: 0.7, relief: 'pores', repeat: 4 }), { round: 0.01, at: [0, 0.155, 0] }),
    block(1, 0.025, 1.4, paint(color, { rough: 0.7 }), { round: 0.01, at: [0, 0.012, 0] }),
    block(0.06, 0.01, 1.41, '#3d3a34', { round: 0.004, at: [0.36, 0.172, 0] }),
    solid(new THREE.PlaneGeometry(0.55, 0.4), paint('#fff', { map: front(name, { ratio: 1.4, style: 'plain', paper: '#fbf7ea' }) }), [-0.06, 0.17, -0.2], [-Math.PI / 2, 0, 0]),
    pen && at(group(rod(0.04, 1, plastic('#2f3e4f'), [0, 0.05, 0], [Math.PI / 2, 0, 0]), rod(0.012, 0.16, metal('#d8b66c'), [0, 0.05, 0.56], [Math.PI / 2, 0, 0], 0.035), rod(0.043, 0.05, metal('#d8b66c'), [0, 0.05, 0.1], [Math.PI / 2, 0, 0])), 0.75, 0.1, { turn: 0.25 }),
  )
}

/**
 * Garments differ in icon, tint and size, while the woven, uncoated look is the same for them all.
 */
export const clothes = (icon, tint, { size = 1.5 } = {}) => cutout(icon, size, { depth: 4, tint, look: { rough: 0.95, coat: 0, relief: 'weave', repeat: 0.05, depth: 1 } })

/** A cosmetics bottle with a pump or a flip cap. */
export function lotion(name, { color = '#f6f2ec', cap = '#e8c9b6', pump = true, radius = 0.3, height = 1.1, ...print } = {}) {
  // Width over height of the label, so that the print isn't stretched. The 1.5 is the `angle`
  // below and has to change with it: 0.3 * 1.5 / 0.66 gives 0.68. `print` is spread last, so
  // callers can replace the paper, the style or the ratio itself.
  const texture = front(name, { ratio: radius * 1.5 / (height * 0.6), paper: color, style: 'plain', ...print })
  const angle = 1.5
  // The label is an open strip of a cylinder, centred on the front and 0.4 percent wider than the
  // bottle so that it isn't swallowed by it. It spans 0.15 to 0.75 of the height, within the
  // straight part of the wall, which runs up to 0.86.
  return group(
    turned([[0, 0], [radius * 0.94, 0], [radius, 0.04], [radius, height * 0.86], [radius * 0.8, height * 0.98], [radius * 0.4, height]], plastic(color)),
    solid(new THREE.CylinderGeometry(radius, radius, height * 0.6, 48, 1, true, -angle / 2, angle), paint('#fff', { map: texture, rough: 0.4 }), [0, height * 0.45, 0], [0, 0, 0], [1.004, 1, 1.004]),
    rod(radius * 0.44, 0.16, plastic(cap), [0, height + 0.06, 0]),
    pump && [rod(0.03, 0.2, plastic(cap), [0, height + 0.22, 0]), block(0.34, 0.07, 0.13, plastic(cap), { round: 0.03, at: [-0.08, height + 0.33, 0] })],
  )
}

export function lipstick(color = '#b5302f', { open = true, body = '#2a2426' } = {}) {
  // The open stick starts at 0.64, inside the metal sleeve that ends at 0.66. Closed, the cap
  // covers 0.53 to 0.99 and takes the place of the stick.
  return group(
    block(0.24, 0.5, 0.24, plastic(body), { round: 0.03 }),
    rod(0.1, 0.18, metal('#d8b66c'), [0, 0.57, 0]),
    open ? turned([[0, 0], [0.08, 0], [0.08, 0.24], [0.055, 0.34], [0, 0.36]], paint(color, { rough: 0.5 }), { at: [0, 0.64, 0] }) : block(0.24, 0.46, 0.24, plastic(body), { round: 0.03, at: [0, 0.76, 0] }),
  )
}

export function toyBlocks() {
  const [red, blue, yellow, green, wood] = ['#e2675a', '#6a9cc9', '#f0c455', '#7fb389', '#e3bd8a'].map(color => paint(color, { rough: 0.6 }))
  // The tower's heights build on each other: the cubes end at 0.4, the plank at 0.58, the cylinder
  // at 0.98, and the cone stands on that. A change to one size moves everything above it. The
  // cylinder with 3 segments is a triangular prism.
  return group(
    block(0.4, 0.4, 0.4, red, { at: [-0.5, 0.2, 0] }),
    block(0.4, 0.4, 0.4, blue, { at: [0.5, 0.2, 0], turn: [0, 0.3, 0] }),
    block(1.5, 0.18, 0.38, wood, { at: [0, 0.49, 0] }),
    rod(0.2, 0.4, yellow, [-0.4, 0.78, 0]),
    block(0.36, 0.36, 0.36, green, { at: [0.36, 0.76, 0], turn: [0, 0.5, 0] }),
    solid(new THREE.ConeGeometry(0.3, 0.36, 48), red, [-0.4, 1.16, 0]),
    solid(new THREE.CylinderGeometry(0.26, 0.26, 0.3, 3), yellow, [0.05, 0.16, 0.62], [Math.PI / 2, 0, 0]),
    ball(0.17, blue, [0.62, 0.17, 0.62]),
    block(0.3, 0.3, 0.3, green, { at: [-0.62, 0.15, 0.6], turn: [0, 0.6, 0] }),
  )
}

export function bear({ color = '#c98f5a', light = '#ecd2ab', scarf = '#c8483c' } = {}) {
  const fur = paint(color, { rough: 1, relief: 'pores', repeat: 6, depth: 2, sheen: 1, sheenColor: new THREE.Color(light) })
  const paw = paint(light, { rough: 1 })
  // Light patches are balls pushed slightly out of the fur. The belly reaches 0.21 + 0.3 * 0.75 =
  // 0.435 to the front, where the body ends at 0.414. Moving or shrinking one of the two can make
  // the patch vanish. Arms and feet also multiply their turns by `side`, or both would point the
  // same way.
  return group(
    ball(0.46, fur, [0, 0.5, 0], [1, 1.08, 0.9]),
    ball(0.3, paw, [0, 0.48, 0.21], [1, 1.1, 0.75]),
    ball(0.42, fur, [0, 1.18, 0], [1.08, 0.95, 0.95]),
    ball(0.19, paw, [0, 1.1, 0.33], [1.1, 0.85, 0.8]),
    ball(0.06, '#3a2a22', [0, 1.17, 0.48], [1.2, 0.8, 0.8]),
    mirrored(side => [
      ball(0.15, fur, [side * 0.32, 1.5, 0]),
      ball(0.09, paw, [side * 0.32, 1.5, 0.08]),
      ball(0.042, paint('#1d1715', { rough: 0.1, coat: 1 }), [side * 0.15, 1.25, 0.37]),
      ball(0.17, fur, [side * 0.46, 0.66, 0.14], [0.9, 1.5, 0.9], [-0.5, 0, side * 0.6]),
      ball(0.2, fur, [side * 0.3, 0.17, 0.42], [0.9, 0.9, 1.4], [0, side * 0.35, 0]),
      ball(0.12, paw, [side * 0.37, 0.19, 0.66], [1, 1, 0.4], [0, side * 0.35, 0]),
    ]),
    scarf && ring(0.29, 0.08, cloth(scarf), [0, 0.88, 0.02], [Math.PI / 2, 0, 0]),
  )
}

export function spoon(color = '#d9a441', length = 0.9) {
  // The bowl is flattened to 0.3 of its radius, which is 0.039, so at height 0.04 it just rests on
  // the table. It is centred on the end of the handle and follows `length`.
  return group(
    ball(0.13, plastic(color), [0, 0.04, length / 2], [0.8, 0.3, 1.15]),
    block(0.05, 0.04, length, plastic(color), { round: 0.02, at: [0, 0.04, 0] }),
  )
}

export function mat(color = '#a99bc9', back = '#8474ab') {
  return group(
    block(2.3, 0.04, 1, paint(color, { rough: 0.9, relief: 'weave', repeat: 5 }), { round: 0.02, at: [0.35, 0.02, 0] }),
    [0.26, 0.19, 0.12].map((radius, index) => rod(radius, 1 + index * 0.006, paint(index % 2 ? color : back, { rough: 0.9 }), [-0.78, 0.27, 0], [Math.PI / 2, 0, 0])),
  )
}

export function tent({ color = '#e8a04a', door = '#f6ead2' } = {}) {
  // Draws an arched opening from its left foot over the tip to the right foot, leaning back with
  // the wall. The dark one is smaller and 0.02 further forward, so the door colour remains as a
  // border.
  const opening = (width, height, color, z) => plate(shape => shape.moveTo(-width, 0).quadraticCurveTo(-width * 0.9, height * 0.8, 0, height).quadraticCurveTo(width * 0.9, height * 0.8, width, 0), 0.02, color, { at: [0, 0, z], turn: [-0.3, 0, 0] })
  // Four segments turn the half sphere into a dome with four sides, and the start at an eighth of
  // a turn makes one of them face the front. The two poles run between opposite corners and cross
  // at 1.13, just above the cloth, whose top is at 1.09.
  return group(
    solid(new THREE.SphereGeometry(1.15, 4, 14, Math.PI / 4, 6.2832, 0, Math.PI / 2), cloth(color, 3), [0, 0, 0], [0, 0, 0], [1.1, 0.95, 0.9]),
    opening(0.42, 0.72, door, 0.85),
    opening(0.3, 0.58, '#5a4a3a', 0.87),
    mirrored(side => tube([[side * 0.9, 0, 0.75], [side * 0.72, 0.72, 0.56], [0, 1.13, 0], [-side * 0.72, 0.72, -0.56], [-side * 0.9, 0, -0.75]], 0.025, '#6b5a44')),
  )
}

export function chair({ color = '#c9b28a' } = {}) {
  const frame = metal('#8a8d90')
  // On both sides one tube rises from the front foot to the back and the other from the rear foot
  // to the front, so they cross. The tilts of seat and back follow these tubes by eye, so they
  // have to be adjusted along with them.
  return group(
    mirrored(side => [
      tube([[side * 0.48, 0, 0.5], [side * 0.48, 0.55, -0.05], [side * 0.46, 1.3, -0.5]], 0.03, frame),
      tube([[side * 0.48, 0, -0.45], [side * 0.48, 0.35, 0], [side * 0.48, 0.6, 0.5]], 0.03, frame),
    ]),
    block(0.94, 0.05, 0.75, cloth(color), { round: 0.025, at: [0, 0.52, 0.12], turn: [-0.16, 0, 0] }),
    block(0.94, 0.85, 0.05, cloth(color), { round: 0.025, at: [0, 0.92, -0.32], turn: [-0.5, 0, 0] }),
  )
}

export function helmet({ color = '#f2f4f3', accent = '#f07a4a' } = {}) {
  const shell = group(
    solid(new THREE.SphereGeometry(0.56, 40, 20, 0, 6.2832, 0, 1.6), plastic('#2f363b'), [0, 0.14, 0], [0, 0, 0], [0.82, 0.9, 1.2]),
    [-0.4, -0.24, -0.08, 0.08, 0.24, 0.4].map((x) => {
      // Follows an ellipse, so the outer ribs are shorter and lower: 0.99 for x = 0.08, but 0.64
      // for x = 0.4. x has to stay within 0.52, or the root of a negative number gives NaN.
      const half = Math.sqrt(1 - (x / 0.52) ** 2)
      return tube([[x, 0.14, 0.7 * half], [x * 0.95, 0.14 + 0.42 * half, 0.5 * half], [x * 0.9, 0.14 + 0.56 * half, 0], [x * 0.95, 0.14 + 0.44 * half, -0.5 * half], [x * 0.6, 0.16, -0.74 * half]], 0.065, plastic(Math.abs(x) < 0.1 ? accent : color))
    }),
    solid(new THREE.TorusGeometry(0.58, 0.07, 14, 48), plastic(color), [0, 0.14, 0], [Math.PI / 2, 0, 0], [0.82, 1.2, 1]),
    mirrored(side => tube([[side * 0.42, 0.1, 0.2], [side * 0.3, -0.25, 0.2], [0, -0.42, 0.26]], 0.02, '#4a5258')),
  )
  // The strap hangs down to -0.42, so the lift of 0.44 keeps it just above the table.
  return at(shell, 0, 0, { y: 0.44 })
}

export function football({ radius = 0.62 } = {}) {
  const pattern = new THREE.IcosahedronGeometry(1, 0).attributes.position
  const corners = Array.from({ length: pattern.count }, (_, index) => new THREE.Vector3().fromBufferAttribute(pattern, index).normalize())
  // The 20 triangles list 60 points, each corner five times. Keeping the first of each leaves the
  // 12 corners, where the dark patches go. The distance check allows for rounding.
  const spots = corners.filter((corner, index) => corners.findIndex(other => other.distanceTo(corner) < 0.01) === index)
  return group(ball(radius, plastic('#f8f8f5', { rough: 0.4 }), [0, radius, 0]), spots.map((spot) => {
    const patch = solid(new THREE.SphereGeometry(radius * 1.004, 40, 6, 0, 6.2832, 0, 0.4), plastic('#26323c'), [0, radius, 0])
    const { position } = patch.geometry.attributes
    const point = new THREE.Spherical()
    const side = Math.PI / 5
    for (let index = 0; index < position.count; index++) {
      // A round cap with few segments gives five straight sides.
      point.setFromCartesianCoords(position.getX(index), position.getY(index), position.getZ(index))
      // Pulls the edge in between the corners. The last part is the angle from the middle of a
      // side, from -36 to 36 degrees: the factor is 1 at a corner and 0.81 in the middle, so 0.4
      // becomes 0.32. Adding a full turn keeps the remainder positive. The 40 segments put 8 on
      // each side, so the corners fall exactly on vertices.
      point.phi *= Math.cos(side) / Math.cos(((point.theta + 2 * Math.PI) % (2 * side)) - side)
      position.setXYZ(index, ...new THREE.Vector3().setFromSpherical(point).toArray())
    }
    // Turns the patch from the top of the ball to its corner. The rotation is around the ball's
    // centre, since the patch shares its position.
    patch.quaternion.setFromUnitVectors(new THREE.Vector3(0, 1, 0), spot)
    return patch
  }))
}

export function umbrella({ color = '#3f6f8f', handle = '#a9713f' } = {}) {
  return group(
    dented(solid(new THREE.SphereGeometry(1, 64, 16, 0, 6.2832, 0, 1.15), paint(color, { rough: 0.6, side: THREE.DoubleSide }), [0, 0.6, 0]), ({ x, y, z }) => (1 - y) * 0.09 * Math.abs(Math.cos(Math.atan2(z, x) * 4))),
    rod(0.022, 1.5, metal(), [0, 0.95, 0]),
    tube([[0, 0.25, 0], [0, 0.1, 0], [0.09, 0.03, 0], [0.17, 0.12, 0]], 0.04, handle),
  )
}

export function book(color, name, { width = 1, height = 0.12, depth = 0.75 } = {}) {
  // The covers are 0.016 thick and placed 0.008 from bottom and top, so the book is exactly
  // `height` high and books can be stacked by that number. The spine faces the front, and the name
  // lies 0.002 before it. Without a name the spine stays blank.
  return group(
    block(width * 0.97, height * 0.8, depth * 0.97, paint('#f8f4e8', { rough: 0.9 }), { round: 0.005, at: [0.01, height / 2, 0] }),
    [0.008, height - 0.008].map(y => block(width, 0.016, depth, paint(color, { rough: 0.6 }), { round: 0.005, at: [0, y, 0] })),
    block(width, height, 0.016, paint(color, { rough: 0.6 }), { round: 0.005, at: [0, height / 2, depth / 2] }),
    name && solid(new THREE.PlaneGeometry(width * 0.8, height * 0.8), paint('#fff', { map: front(name, { ratio: width / height, paper: color, ink: '#fff', style: 'plain' }) }), [0, height / 2 - 0.02, depth / 2 + 0.01]),
  )
}

export function flower({ petals = 8, color = '#f0879a', heart = '#f6cf5a', size = 0.2 } = {}) {
  return group(
    Array.from({ length: petals }, (_, index) => {
      const turn = index / petals * 6.2832
      // The negative turn points the petal's long side away from the centre, because a positive
      // turn around y runs from x towards negative z. The last angle lifts the outer tip.
      return ball(size * 0.5, paint(color, { rough: 0.8 }), [Math.cos(turn) * size * 0.62, 0, Math.sin(turn) * size * 0.62], [1, 0.22, 0.62], [0, -turn, 0.28])
    }),
    ball(size * 0.26, heart, [0, size * 0.07, 0], [1, 0.6, 1]),
  )
}

export function rose({ color = '#e2616f', size = 0.2 } = {}) {
  return group(
    ball(size * 0.6, paint(color, { rough: 0.8 }), [0, 0, 0], [1, 1, 1]),
    [0, 1, 2, 3, 4, 5, 6].map(index => solid(new THREE.SphereGeometry(size * (0.66 + index * 0.05), 24, 12, 0, 2.2, 0.5, 1.5), paint(color, { rough: 0.8, side: THREE.DoubleSide }), [0, -index * 0.004, 0], [0, index * 2.2, 0])),
  )
}
