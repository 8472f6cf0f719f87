// Models of food.
import * as THREE from 'three'
import { at, ball, block, clear, copies, dented, group, paint, plate, ring, rod, solid, tube, turned } from './shapes.mjs'

const wax = (color, more) => paint(color, { rough: 0.38, coat: 0.35, ...more })
/**
 * A product of three sines, so it stays between -1 and 1 and a caller's factor is the greatest
 * depth. It depends on the point alone: a model gets the same lumps on each run.
 */
const noise = ({ x, y, z }, scale) => Math.sin(x * scale * 3.1 + y * scale) * Math.sin(y * scale * 2.7 + z * scale) * Math.sin(z * scale * 3.3 + x * scale * 0.7)

/** Colours a lathe shape or ball from bottom to top. */
function shaded(mesh, stops) {
  const { position } = mesh.geometry.attributes
  mesh.geometry.computeBoundingBox()
  const { min, max } = mesh.geometry.boundingBox
  const colors = stops.map(stop => new THREE.Color(stop))
  const values = []
  const color = new THREE.Color()
  for (let index = 0; index < position.count; index++) {
    const [x, y, z] = [position.getX(index), position.getY(index), position.getZ(index)]
    // The height as a fraction, shifted by up to 0.14 in three waves round the axis so that the
    // bands aren't level. With four stops a fraction of 0.5 gives 1.5: halfway between stops 1 and
    // 2. The limit of 0.999 keeps `Math.floor(up) + 1` within the list.
    const up = THREE.MathUtils.clamp((y - min.y) / (max.y - min.y) + 0.14 * Math.sin(Math.atan2(z, x) * 3 + y * 2), 0, 0.999) * (colors.length - 1)
    color.lerpColors(colors[Math.floor(up)], colors[Math.floor(up) + 1], up % 1)
    values.push(color.r, color.g, color.b)
  }
  mesh.geometry.setAttribute('color', new THREE.Float32BufferAttribute(values, 3))
  mesh.material.vertexColors = true
  // Vertex colours are multiplied by the material's colour, so any other than white would tint
  // them. This changes the material of the mesh itself: don't pass one that another mesh uses too.
  mesh.material.color.set('#fff')
  return mesh
}

/**
 * The leaf starts at the origin and grows along x, so that turning it swings it round its stem
 * end. The blade is drawn in x and y, and z is its thickness.
 */
export function leaf(length = 0.34, color = '#4f8a2c') {
  const blade = plate(shape => shape.moveTo(0, 0).quadraticCurveTo(length * 0.3, length * 0.32, length, 0).quadraticCurveTo(length * 0.3, -length * 0.32, 0, 0), 0.014, paint(color, { rough: 0.5, coat: 0.2, side: THREE.DoubleSide }))
  const { position } = blade.geometry.attributes
  // Bends the tip back by half the square of the distance, 0.058 for a length of 0.34, and raises
  // the edges by 0.4 of their distance from the midrib, which makes a fold.
  for (let index = 0; index < position.count; index++)
    position.setZ(index, position.getZ(index) - 0.5 * position.getX(index) ** 2 + Math.abs(position.getY(index)) * 0.4)
  // The vertices have moved, so the old normals would light the leaf as if it were still flat.
  blade.geometry.computeVertexNormals()
  return blade
}

/**
 * Starts 0.05 below `y`, so that its foot is sunk in the fruit and no gap shows.
 */
const stalk = (height, y) => tube([[0, y - 0.05, 0], [0.01, y + height * 0.5, 0], [0.05, y + height, 0.01]], 0.016, '#6b4a2a')

export function orange({ radius = 0.36, color = '#f5850f', green = true } = {}) {
  // The ball is squashed to 0.95 of its height and its centre is at 0.95 of the radius, so it
  // rests on height 0. The dent below starts where `y` passes 0.9 and reaches -0.07 at the poles,
  // where `y` is 1.
  const skin = ball(radius, wax(color, { relief: 'pores', repeat: 4, depth: 1.4 }), [0, radius * 0.95, 0], [1, 0.95, 1])
  return group(
    dented(skin, ({ y }) => -0.07 * Math.max(0, Math.abs(y) - 0.9) * 10 * Math.abs(y)),
    rod(0.03, 0.03, '#7a8a3a', [0, radius * 1.83, 0]),
    green && at(leaf(radius * 1.1), 0, 0, { y: radius * 1.84, turn: 0.6, tilt: 0.35 }),
  )
}

/**
 * The profile ends lower on the axis (1.5 radii) than beside it (1.72), which forms the hollow for
 * the stalk. With the default radius the hollow's floor is at 0.555 and the stalk starts at about
 * 0.52. The white paint is needed by `shaded`, which lays `colors` on from bottom to top.
 */
export function apple({ radius = 0.37, colors = ['#e8b64a', '#d8402f', '#c2251f', '#d96a3a'] } = {}) {
  return group(
    shaded(turned([[0, 0.08], [radius * 0.3, 0.01], [radius * 0.72, radius * 0.3], [radius, radius * 1.1], [radius * 0.72, radius * 1.72], [radius * 0.25, radius * 1.72], [0, radius * 1.5]], wax('#fff', { rough: 0.28, coat: 0.6 }), { smooth: true }), colors),
    stalk(radius * 0.5, radius * 1.55),
  )
}

export function pear({ radius = 0.36 } = {}) {
  return group(
    turned([[0, 0.05], [radius * 0.4, 0.01], [radius, radius * 0.75], [radius * 0.86, radius * 1.4], [radius * 0.46, radius * 1.95], [radius * 0.15, radius * 2.1], [0, radius * 2.06]], wax('#d9c84f', { relief: 'pores', repeat: 3 }), { smooth: true }),
    stalk(radius * 0.6, radius * 2.04),
  )
}

/**
 * The dent is the groove on the front: it is 0.05 deep at `x` 0, 0.025 at 0.08 and gone at 0.16.
 * The condition on `z` keeps it off the back and the sides.
 */
export function peach({ radius = 0.38 } = {}) {
  return group(
    dented(shaded(turned([[0, 0], [radius * 0.5, 0.04], [radius, radius * 0.85], [radius * 0.75, radius * 1.55], [radius * 0.2, radius * 1.85], [0, radius * 1.98]], paint('#fff', { rough: 0.75, sheen: 1, sheenColor: new THREE.Color('#ffd9cc') }), { smooth: true }), ['#f6d9a8', '#f7c9a4', '#ee8f84', '#e2616a']), ({ x, z }) => z > 0.2 && Math.abs(x) < 0.16 ? -0.05 * (1 - Math.abs(x) / 0.16) : 0),
    at(leaf(radius * 1.2), 0, 0, { y: 0.05, turn: 2.6, tilt: 0.2 }),
  )
}

/**
 * The profile is centred on 0 and then tipped over by a quarter turn, so the fruit lies on its
 * side. Its widest radius is `radius`, and so is the height of its centre: it touches the ground.
 */
export const lemon = ({ radius = 0.25 } = {}) => group(turned([[0, -radius * 1.55], [radius * 0.2, -radius * 1.42], [radius * 0.62, -radius], [radius, 0], [radius * 0.62, radius], [radius * 0.22, radius * 1.42], [0, radius * 1.5]], wax('#f6cf1e', { relief: 'pores', repeat: 4 }), { smooth: true, at: [0, radius, 0], turn: [0, 0, Math.PI / 2] }))

/** Half a fruit with the cut side up. */
export function half({ radius = 0.32, rind = '#8a6a3c', flesh = '#8fbf3a', core = '#f0efc0', seeds = '#1d1a16', count = 18 } = {}) {
  // The cut is at height `radius`, so the bowl of the rind rests on 0. The core's disc ends 0.004
  // above the flesh; with both tops at one height the two colours would flicker. Null for `core`
  // or `seeds` leaves that part out.
  return group(
    solid(new THREE.SphereGeometry(radius, 48, 24, 0, Math.PI * 2, Math.PI / 2, Math.PI / 2), paint(rind, { rough: 0.8 }), [0, radius, 0]),
    rod(radius * 0.97, 0.02, wax(flesh, { rough: 0.2 }), [0, radius, 0]),
    core && rod(radius * 0.34, 0.024, wax(core), [0, radius + 0.002, 0]),
    seeds && Array.from({ length: count }, (_, index) => ball(0.016, seeds, [Math.cos(index / count * 6.283) * radius * 0.5, radius + 0.014, Math.sin(index / count * 6.283) * radius * 0.5], [0.7, 0.5, 0.7])),
  )
}

export function citrusHalf({ radius = 0.34, color = '#f5850f', flesh = '#f9a53c' } = {}) {
  return group(
    solid(new THREE.SphereGeometry(radius, 48, 24, 0, Math.PI * 2, Math.PI / 2, Math.PI / 2), wax(color, { relief: 'pores', repeat: 4 }), [0, radius, 0]),
    rod(radius * 0.98, 0.02, '#fbe9c8', [0, radius, 0]),
    Array.from({ length: 10 }, (_, index) => {
      // One wedge along x, laid flat; the next line turns ten of them by 36 degrees each. Seen
      // from the middle a wedge spans about 31 degrees, so the pale disc below shows between them
      // as pith.
      const slice = plate(shape => shape.moveTo(radius * 0.09, 0).lineTo(radius * 0.8, radius * 0.22).quadraticCurveTo(radius * 0.9, 0, radius * 0.8, -radius * 0.22).lineTo(radius * 0.09, 0), 0.02, wax(flesh, { rough: 0.15 }), { turn: [-Math.PI / 2, 0, 0] })
      return at(slice, 0, 0, { y: radius + 0.01, turn: index * Math.PI / 5 })
    }),
  )
}

export function bayberry({ radius = 0.17, color = '#7d1230' } = {}) {
  const bumps = copies(ball(radius * 0.19, wax(color, { rough: 0.28 })), Array.from({ length: 170 }, (_, index) => {
    // Runs from 0.994 down to -0.994 in equal steps, which spreads the bumps evenly over the
    // sphere. 85 is half of the 170 bumps: change both together, or `y` leaves the range of -1 to
    // 1 and the root below gives NaN.
    const y = 1 - (index + 0.5) / 85
    const side = Math.sqrt(1 - y * y)
    return new THREE.Matrix4().makeTranslation(Math.cos(index * 2.39996) * side * radius, radius + y * radius, Math.sin(index * 2.39996) * side * radius)
  }))
  return group(ball(radius, color, [0, radius, 0]), bumps)
}

export function egg({ radius = 0.22, color = '#e2b48c' } = {}) {
  return group(turned([[0, -radius], [radius * 0.62, -radius * 0.82], [radius, -0.02], [radius * 0.78, radius * 0.72], [radius * 0.36, radius * 1.22], [0, radius * 1.34]], paint(color, { rough: 0.5, coat: 0.15, relief: 'pores', repeat: 5, depth: 0.4 }), { smooth: true, at: [0, radius * 0.97, 0], turn: [0, 0, Math.PI / 2.1] }))
}

/** A salted egg, cut open. */
export function eggHalf({ radius = 0.24 } = {}) {
  // The shell is flattened to 0.8 and its centre raised by 0.8 radii, so that it stands on height
  // 0. The white and the two yolks lie at about the height of the cut.
  return group(
    solid(new THREE.SphereGeometry(radius, 48, 24, 0, Math.PI * 2, Math.PI / 2, Math.PI / 2), paint('#dfe9e4', { rough: 0.5 }), [0, radius * 0.8, 0], [0, 0, 0], [1.25, 0.8, 1]),
    solid(new THREE.CylinderGeometry(radius * 0.97, radius * 0.97, 0.02, 48), wax('#fbf8f0'), [0, radius * 0.8, 0], [0, 0, 0], [1.25, 1, 1]),
    [-1, 1].map(side => ball(radius * 0.46, paint('#f0691c', { rough: 0.12, coat: 1 }), [side * radius * 0.5, radius * 0.78, 0], [1, 0.5, 1.1])),
  )
}

/**
 * The model is centred on the origin, not standing on the ground, so callers have to lift it or
 * drop it on a heap. A larger `scale` gives finer lumps, a larger `depth` stronger ones.
 */
function lumpy(radius, color, depth, scale, { squash = [1, 1, 1], rough = 0.7, coat = 0 } = {}) {
  const mesh = ball(radius, paint(color, { rough, coat }), [0, 0, 0], squash)
  return dented(mesh, direction => depth * noise(direction, scale))
}

/**
 * The waves are multiplied by the distance from the plane `x` = 0, so they fade out towards it.
 * There the last term raises a band of 0.06 all round: the seam between the two halves.
 */
export const walnut = ({ radius = 0.17 } = {}) => dented(ball(radius, paint('#c79a5f', { rough: 0.75 })), ({ x, y, z }) => 0.07 * Math.sin(y * 13 + Math.sin(x * 9) * 1.6) * Math.abs(x) + 0.05 * noise({ x, y, z }, 4) + (Math.abs(x) < 0.07 ? 0.06 : 0))
export const date = ({ color = '#7c2416', radius = 0.13 } = {}) => lumpy(radius, color, 0.09, 4.5, { squash: [1.45, 1, 1], rough: 0.35, coat: 0.4 })
export const seed = (color, radius = 0.05, squash = [1.5, 1, 1]) => ball(radius, wax(color, { rough: 0.4 }), [0, 0, 0], squash)
export const raisin = (color = '#8a9a3a') => lumpy(0.075, color, 0.13, 5, { squash: [1.6, 0.9, 0.9], rough: 0.35, coat: 0.4 })
export const pebble = (color, radius = 0.07) => lumpy(radius, color, 0.1, 2.4, { rough: 0.6 })
export const nut = (color = '#d9a566', squash = [0.8, 1.3, 0.6]) => lumpy(0.1, color, 0.04, 6, { squash, rough: 0.6 })

export const tealeaf = (color = '#3f5a2a') => tube([[-0.12, 0, 0], [-0.04, 0.035, 0.02], [0.05, 0.01, -0.02], [0.13, 0.03, 0.01]], 0.016, paint(color, { rough: 0.8 }))
export function strip(color = '#d7b56a', width = 0.05) {
  const mesh = tube([[-0.26, 0, 0], [-0.08, 0.05, 0.04], [0.1, 0.0, -0.03], [0.28, 0.05, 0.02]], width, paint(color, { rough: 0.8 }))
  mesh.scale.y = 0.55
  return mesh
}
export const chunk = (color, size = [0.34, 0.1, 0.16], more = {}) => dented(block(...size, paint(color, { rough: 0.6, ...more }), { round: 0.04, at: [0, 0, 0] }), direction => 0.1 * noise(direction, 3))

/**
 * The stem is built downwards from 0 to -`stem`, and the last line raises the whole by the same
 * amount. The cap's measures therefore don't depend on the stem.
 */
export function mushroom({ size = 0.34, cap = '#8d6a49', cracks = '#e6d6bb', stem = 0 } = {}) {
  const whole = group(
    turned([[0, -stem], [size * 0.3, -stem], [size * 0.34, -stem * 0.6], [size * 0.2, size * 0.4], [size * 0.28, size * 0.62]], paint('#e8dcc4', { rough: 0.9 }), { smooth: true }),
    turned([[0, size * 0.55], [size * 0.9, size * 0.5], [size, size * 0.62], [size * 0.8, size * 0.95], [size * 0.4, size * 1.12], [0, size * 1.16]], paint(cap, { rough: 0.85 }), { smooth: true }),
    cracks && Array.from({ length: 15 }, (_, index) => {
      const [turn, away] = [index * 2.39996, Math.sqrt((index + 0.4) / 15) * size * 0.72]
      // The height falls with the square of the distance to follow the curve of the cap. For a
      // size of 0.34 the outermost patch is 0.24 from the middle and about 0.1 lower than the top.
      return ball(size * 0.085, paint(cracks, { rough: 0.9 }), [Math.cos(turn) * away, size * 1.155 - away ** 2 / size * 0.6, Math.sin(turn) * away], [1.5, 0.35, 0.8], [0, turn, 0])
    }),
  )
  return at(whole, 0, 0, { y: stem })
}

export function fungus({ size = 0.24, color = '#2a211f' } = {}) {
  // A cap cut from a sphere, open below, so both sides have to be drawn.
  const mesh = solid(new THREE.SphereGeometry(size, 40, 20, 0, 6.283, 0, 1.25), paint(color, { rough: 0.35, coat: 0.4, side: THREE.DoubleSide }))
  // Five waves round the edge. The factor of the distance leaves the middle smooth.
  return dented(mesh, ({ x, z }) => 0.16 * Math.sin(Math.atan2(z, x) * 5) * Math.hypot(x, z))
}

export function potato({ length = 1.5, radius = 0.12, color = '#b08a5c', bend = 0.1 } = {}) {
  const mesh = tube([[-length / 2, radius, 0], [-length / 5, radius + 0.02, bend], [length / 5, radius, -bend * 0.4], [length / 2, radius, bend * 0.6]], radius, paint(color, { rough: 0.9, relief: 'pores', repeat: 6, depth: 2 }))
  // The balls round off the ends of the tube, so they need its radius and the `z` of its end
  // points: 0 on the left, `bend * 0.6` on the right.
  return group(mesh, [-1, 1].map(side => ball(radius, paint(color, { rough: 0.9 }), [side * length / 2, radius, side > 0 ? bend * 0.6 : 0])))
}

export function melon({ radius = 0.55, color = '#d9b84a', squash = 1.1 } = {}) {
  return group(
    dented(ball(radius, paint(color, { rough: 0.6 }), [0, radius, 0], [squash, 1, 1]), ({ x, y, z }) => 0.012 * Math.abs(Math.sin(x * 22 + Math.sin(y * 13) * 2) * Math.sin(z * 22 + Math.sin(x * 11) * 2))),
    tube([[0, radius * 1.95, 0], [0.02, radius * 2.1, 0.02], [0.09, radius * 2.18, 0.02]], 0.03, '#8a7a3a'),
  )
}

export function watermelon({ radius = 0.8 } = {}) {
  return group(
    half({ radius, rind: '#2f7a3a', flesh: '#e8464a', core: null, seeds: '#2a1512', count: 22 }),
    ring(radius * 0.95, 0.035, '#eaf3d0', [0, radius, 0], [Math.PI / 2, 0, 0]),
  )
}

export function coconut({ radius = 0.46 } = {}) {
  return group(
    turned([[0, 0], [radius * 0.6, 0.02], [radius, radius * 0.7], [radius * 0.9, radius * 1.4], [radius * 0.5, radius * 1.75], [0, radius * 1.78]], paint('#ece0c6', { rough: 0.9, relief: 'pores', repeat: 3, depth: 2 }), { smooth: true }),
    ring(0.12, 0.02, '#9a9a9a', [0, radius * 1.79, 0], [Math.PI / 2, 0, 0]),
    tube([[0, radius * 1.7, 0], [0.02, radius * 2.2, 0], [0.05, radius * 2.55, 0], [0.28, radius * 2.75, 0]], 0.03, '#e8577a'),
  )
}

export function bananas({ color = '#f4cb2c' } = {}) {
  return group([0.5, 0.74, 0.98].map((radius, index) => {
    // The outer bananas have a larger radius, so their arcs span a smaller angle: 1.85 radians for
    // the first, 1.23 for the last.
    const [from, to] = [0.1 + index * 0.03, 1.95 - index * 0.28]
    const spot = (angle, push = 0) => [Math.cos(angle) * (radius + push), 0.13, Math.sin(angle) * (radius + push)]
    return [
      tube([0, 0.25, 0.5, 0.75, 1].map(part => spot(from + (to - from) * part)), 0.13, wax(color)),
      ball(0.129, wax(color), spot(from)),
      ball(0.129, wax(color), spot(to)),
      ball(0.05, '#5a4520', spot(to + 0.12 / radius)),
      tube([spot(from), [0.7 + index * 0.06, 0.14, -0.2], [0.74, 0.16, -0.38]], 0.06, wax('#d3b13a')),
    ]
  }), ball(0.1, wax('#8a7430'), [0.74, 0.16, -0.4]))
}

export function grapes({ color = '#a9c24a' } = {}) {
  return group(
    Array.from({ length: 34 }, (_, index) => {
      const [turn, down] = [index * 2.39996, index / 34]
      // Wide at the top and narrow at the bottom: the distance from the middle shrinks from 0.38
      // to about 0.08, while the height falls from 0.95 to about 0.17.
      const away = 0.34 * (1 - down) ** 0.6 + 0.04
      return ball(0.12, paint(color, { rough: 0.15, coat: 0.8 }), [Math.cos(turn) * away, 0.95 - down * 0.8, Math.sin(turn) * away * 0.8])
    }),
    tube([[0, 0.95, 0], [0.02, 1.15, 0], [0.1, 1.3, 0]], 0.025, '#7a5a34'),
    at(leaf(0.4), 0.03, 0, { y: 1.12, tilt: 0.3 }),
  )
}

export function crab({ color = '#3f6a78', belly = '#e8dfcf', claw = color } = {}) {
  const shell = paint(color, { rough: 0.35, coat: 0.5, relief: 'pores', repeat: 3 })
  const claws = paint(claw, { rough: 0.35, coat: 0.5 })
  // `side` mirrors the legs, four on each side. A higher `index` is a leg further back, which also
  // reaches further backwards.
  const legs = [-1, 1].flatMap(side => [0, 1, 2, 3].map(index => tube([
    [side * 0.34, 0.2, 0.14 - index * 0.13],
    [side * 0.66, 0.36 - index * 0.03, 0.2 - index * 0.2],
    [side * 0.92, 0.03, 0.24 - index * 0.27],
  ], 0.045, shell)))
  const arms = [-1, 1].map(side => [
    tube([[side * 0.34, 0.2, 0.24], [side * 0.62, 0.26, 0.42], [side * 0.5, 0.2, 0.68]], 0.07, claws),
    ball(0.15, claws, [side * 0.4, 0.2, 0.78], [0.9, 0.8, 1.4], [0, -side * 0.5, 0]),
    ball(0.07, claws, [side * 0.27, 0.2, 0.97], [0.6, 0.6, 1.9], [0, -side * 0.7, 0]),
    ball(0.06, claws, [side * 0.4, 0.2, 1.0], [0.6, 0.6, 1.7], [0, -side * 0.25, 0]),
  ])
  return group(
    ball(0.44, shell, [0, 0.24, 0], [1.12, 0.5, 0.82]),
    ball(0.42, belly, [0, 0.17, 0], [1.1, 0.4, 0.8]),
    [-1, 1].map(side => [rod(0.02, 0.1, shell, [side * 0.12, 0.34, 0.32]), ball(0.035, wax('#151515'), [side * 0.12, 0.4, 0.33])]),
    legs,
    arms,
  )
}

export function crayfish() {
  const shell = wax('#c4261c', { rough: 0.22, coat: 0.9 })
  return group(
    [0, 1, 2, 3, 4, 5].map(index => ball(0.15 - index * 0.013, shell, [0, 0.14 + Math.sin(index * 0.5) * 0.05, -index * 0.11], [1, 0.9, 0.62])),
    ball(0.17, shell, [0, 0.16, 0.16], [0.95, 0.9, 1.5]),
    [-1, 0, 1].map(side => ball(0.09, shell, [side * 0.1, 0.07, -0.68], [0.6, 0.2, 1.2], [0, -side * 0.5, 0])),
    [-1, 1].map(side => [
      tube([[side * 0.1, 0.12, 0.28], [side * 0.28, 0.14, 0.42], [side * 0.2, 0.12, 0.66]], 0.035, shell),
      ball(0.09, shell, [side * 0.17, 0.12, 0.76], [0.8, 0.7, 1.7]),
      tube([[side * 0.05, 0.2, 0.36], [side * 0.2, 0.4, 0.6], [side * 0.5, 0.42, 0.7]], 0.008, shell),
      ball(0.022, '#111', [side * 0.07, 0.25, 0.34]),
    ]),
  )
}

export function oyster({ open = true } = {}) {
  // The first wave depends on the distance from a point at `x` -0.8, near one end, so the ridges
  // are arcs round that end and not rings round the middle.
  const shell = (color, squash) => dented(ball(0.34, paint(color, { rough: 0.85 }), [0, 0, 0], squash), ({ x, y, z }) => 0.07 * Math.sin(Math.hypot(x + 0.8, z) * 17) + 0.08 * noise({ x, y, z }, 3))
  return group(
    shell('#7c7a72', [1.35, 0.34, 0.95]),
    open && ball(0.31, paint('#efeae0', { rough: 0.25, coat: 0.6 }), [0, 0.075, 0], [1.32, 0.18, 0.9]),
    open && dented(ball(0.22, paint('#d9cfb8', { rough: 0.12, coat: 1 }), [0.02, 0.13, 0], [1.35, 0.34, 0.9]), direction => 0.1 * noise(direction, 4)),
  )
}

export const mussel = () => lumpy(0.12, '#d98a35', 0.06, 4, { squash: [1.5, 0.55, 0.9], rough: 0.4, coat: 0.3 })
export const knot = (color = '#2f5a30') => group(ring(0.11, 0.045, wax(color, { rough: 0.25 })), tube([[-0.2, 0.05, 0], [0, 0, 0.07], [0.2, 0.06, 0]], 0.045, wax(color, { rough: 0.25 })))
export function fish({ length = 0.5, color = '#b9cbd6', belly = '#d5e0e6' } = {}) {
  return group(
    ball(length * 0.5, wax(color, { rough: 0.25, coat: 0.8 }), [0, 0.05, 0], [1, 0.2, 0.26]),
    ball(length * 0.05, '#222', [length * 0.38, 0.09, 0.03]),
    plate(shape => shape.moveTo(0, 0).lineTo(-length * 0.2, length * 0.14).lineTo(-length * 0.14, 0).lineTo(-length * 0.2, -length * 0.14), 0.02, belly, { at: [-length * 0.46, 0.05, 0], turn: [-Math.PI / 2, 0, 0] }),
  )
}

export const soup = (color, radius = 0.62) => rod(radius, 0.02, wax(color, { rough: 0.1, coat: 1 }), [0, 0.02, 0])
export function steak() {
  return group(
    dented(block(0.9, 0.2, 0.56, paint('#b0343a', { rough: 0.35, coat: 0.3 }), { round: 0.09, at: [0, 0, 0] }), direction => 0.05 * noise(direction, 2.5)).translateY(0.1),
    [-0.2, 0.05, 0.26].map(x => tube([[x, 0.205, -0.22], [x + 0.07, 0.21, 0], [x + 0.02, 0.205, 0.22]], 0.017, '#f3d9cf')),
    tube([[-0.42, 0.12, 0.24], [0, 0.13, 0.29], [0.42, 0.12, 0.22]], 0.055, '#f6e6d8'),
  )
}
/** A rolled slice of meat. */
export function roll(meat = '#c64a4e', fat = '#f7e4dc') {
  return group(
    ring(0.14, 0.06, wax(meat)),
    ring(0.13, 0.035, wax(fat), [0, 0, 0.05]),
    ring(0.06, 0.045, wax(meat), [0, 0, 0.02]),
  )
}
/**
 * The drink starts at 0.04, the height of the glass's floor, and fills `full` of the height: 0.04
 * to 0.58 by default. It is a little narrower than the inner wall, so the two surfaces don't meet.
 * Without a drink the glass stays empty.
 */
export function glass(drink, { radius = 0.27, height = 0.72, full = 0.75 } = {}) {
  return group(
    drink && rod(radius * 0.84, height * full, paint(drink, { rough: 0.1, coat: 0.6 }), [0, height * full / 2 + 0.04, 0], [0, 0, 0], radius * 0.92),
    turned([[0, 0], [radius * 0.86, 0], [radius * 0.9, 0.03], [radius, height], [radius * 0.96, height], [radius * 0.86, 0.05], [0, 0.04]], clear()),
  )
}
