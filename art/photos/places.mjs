// Houses, landscapes and shop fronts in toy size.
import * as THREE from 'three'
import { CINEMAS } from '../../sandbox/films/films.seed.ts'
import { SHOPS } from '../../sandbox/shops/shops.seed.ts'
import { orange } from './food.mjs'
import { front } from './print.mjs'
import { at, ball, block, copies, cutout, dented, dice, group, paint, plate, rod, solid, tube, turned } from './shapes.mjs'
import { bear, pot } from './wares.mjs'

/**
 * The `more` options are spread after the roughness, so a caller can override it or add things
 * such as `flatShading` or a relief without losing the dull default.
 */
const matt = (color, more) => paint(color, { rough: 0.9, ...more })
/**
 * Calls `make` with 0 to count - 1 and returns an array. The builders below pass such arrays
 * straight to `group`, next to single parts and to `false` for parts left out, so `group` has to
 * keep accepting all three.
 */
const many = (count, make) => Array.from({ length: count }, (_, index) => make(index))

/**
 * Everything is a multiple of `height`, and the trunk is centred at half its own length, so the
 * tree stands on y = 0 at any size. The cones overlap on purpose: centred at 0.42, 0.67 and 0.92
 * of the height and 0.42 tall, they leave no gap, and the tip ends at 1.13 times `height`.
 */
export function tree({ height = 0.8, color = '#6f9f4f', round = true } = {}) {
  return group(
    rod(0.04, height * 0.5, matt('#8a6a48'), [0, height * 0.25, 0]),
    round
      ? [[0, 0.72, 0, 0.3], [0.17, 0.58, 0.06, 0.22], [-0.16, 0.6, -0.04, 0.22], [0.02, 0.58, 0.17, 0.2]].map(([x, y, z, size]) => ball(height * size, matt(color), [x * height, y * height, z * height]))
      : [0.3, 0.55, 0.8].map((y, index) => solid(new THREE.ConeGeometry(height * (0.32 - index * 0.08), height * 0.42, 20), matt(color), [0, height * (y + 0.12), 0])),
  )
}

/**
 * The pairs are radius and height of the turned outline. Starting and ending at radius 0 closes
 * the disc, and the 0.03 steps soften its rim. With the default height the top lies at 0.16, which
 * is why things in the landforms are placed at y 0.14 to 0.16: change one and the others must
 * follow.
 */
const ground = (color, radius = 1.4, height = 0.16) => turned([[0, 0], [radius * 0.97, 0], [radius, 0.03], [radius, height - 0.03], [radius * 0.98, height], [0, height]], matt(color))
/**
 * The rock starts at 0.14, just inside the ground. The snow is a second cone with the same seven
 * sides and the same turn, so their facets line up. It is slightly wider than the rock where it
 * begins: 0.39 of the radius against about 0.36. For a height of 1.35 it runs from 1.01 to 1.51
 * and covers the tip at 1.49.
 */
function peak(radius, height, x, z, color, snow = true) {
  return group(
    solid(new THREE.ConeGeometry(radius, height, 7), matt(color, { flatShading: true }), [x, 0.14 + height / 2, z], [0, x * 3, 0]),
    snow && solid(new THREE.ConeGeometry(radius * 0.39, height * 0.37, 7), matt('#fbfcfd', { flatShading: true }), [x, 0.155 + height * 0.82, z], [0, x * 3, 0]),
  )
}
/**
 * The centre lies below the ground's top, so just a dome shows. Its top is at 0.1 + radius *
 * squash, for example 0.52 for a radius of 0.7.
 */
const hill = (radius, x, z, color, squash = 0.6) => ball(radius, matt(color), [x, 0.1, z], [1, squash, 1])
/**
 * The 0.02 thick disc spans 0.155 to 0.175, so its surface sits a little above the ground at 0.16
 * and the two don't flicker in the same plane. `scale` stretches the round pond into an oval.
 */
const water = (radius, color = '#5fb0cf', y = 0.165, scale = [1, 1, 1]) => solid(new THREE.CylinderGeometry(radius, radius, 0.02, 56), paint(color, { rough: 0.12, coat: 1 }), [0, y, 0], [0, 0, 0], scale)
/**
 * The roof cone is centred at `size` and 0.6 of it tall, so it begins exactly where the wall ends,
 * at 0.7. The placed object is returned, which lets a landform raise it further with `translateY`.
 */
const yurt = (x, z, size = 0.3) => at(group(rod(size, size * 0.7, matt('#fbf8f0'), [0, size * 0.35, 0]), solid(new THREE.ConeGeometry(size * 1.1, size * 0.6, 32), matt('#f0e8d8'), [0, size, 0]), rod(size * 1.02, size * 0.1, matt('#c8573c'), [0, size * 0.66, 0]), block(size * 0.4, size * 0.55, 0.04, '#b5483a', { at: [0, size * 0.28, size] })), x, z, { y: 0.16 })
/**
 * The head points along +x before `turn` is applied. The two bits of the leg index pick the
 * corner: index 0 and 1 are at the head end, and odd ones on the +z side.
 */
const sheep = (x, z, turn = 0) => at(group(ball(0.1, matt('#fdfbf5'), [0, 0.12, 0], [1.35, 1, 1]), ball(0.05, matt('#3f3632'), [0.15, 0.15, 0]), many(4, index => rod(0.014, 0.08, matt('#3f3632'), [index < 2 ? 0.07 : -0.07, 0.04, index % 2 ? 0.05 : -0.05]))), x, z, { y: 0.16, turn })
/**
 * A leaf is drawn from the origin along +x and laid flat, so `turn` swings it around its stem end
 * at the top of the trunk. Seven steps of 0.9 make 6.3, almost exactly a full circle.
 */
const palm = (x, z) => at(group(tube([[0, 0, 0], [0.06, 0.4, 0], [0.02, 0.85, 0]], 0.04, matt('#a98250')), many(7, index => at(dented(plate(shape => shape.moveTo(0, 0).quadraticCurveTo(0.25, 0.13, 0.52, 0).quadraticCurveTo(0.25, -0.13, 0, 0), 0.02, matt('#5fa04a'), { turn: [-Math.PI / 2, 0, 0] }), () => 0), 0.02, 0, { y: 0.86, turn: index * 0.9, tilt: -0.45 })), ball(0.05, matt('#7a5232'), [0.06, 0.8, 0.05])), x, z, { y: 0.2 })

/** The nine landforms. */
export const LANDFORMS = {
  // The entries are functions because the same landform is also used for a shop logo and for
  // article covers. An object in three.js has one parent, so sharing built parts would move them
  // out of the first picture.
  201: () => [ground('#8fb56a'), peak(0.62, 1.35, -0.25, -0.3, '#7f93a3'), peak(0.5, 0.95, 0.5, -0.1, '#8fa2b0'), peak(0.36, 0.6, -0.75, 0.25, '#93a88a', false), many(7, index => at(tree({ height: 0.4, round: false, color: '#5a8a4a' }), -0.7 + index * 0.25, 0.62 + index % 2 * 0.2, { y: 0.15 }))],
  // Both animals and tent are first placed at ground level and then raised by about the height of
  // the rock below them: 0.62 for the large one, 0.41 for the small one.
  202: () => [ground('#d9b878'), at(turned([[0, 0], [0.95, 0], [0.85, 0.3], [0.8, 0.32], [0.74, 0.6], [0, 0.62]], matt('#c98f58')), -0.15, -0.2, { y: 0.14 }), at(turned([[0, 0], [0.5, 0], [0.42, 0.4], [0, 0.41]], matt('#d9a368')), 0.7, 0.35, { y: 0.14 }), yurt(-0.3, -0.15, 0.2).translateY(0.62), sheep(0.6, 0.3, 1).translateY(0.41), sheep(-0.6, 0.85)],
  203: () => [ground('#9cc46a'), hill(0.7, -0.45, -0.25, '#8ab85a'), hill(0.6, 0.5, -0.2, '#a3c96a'), hill(0.5, 0.05, 0.45, '#7fae52'), many(9, index => at(tree({ height: 0.34, color: '#5a9440' }), Math.cos(index * 0.7) * 1.1, Math.sin(index * 0.7) * 1.1, { y: 0.14 })), many(5, index => ball(0.05, paint('#f28c28'), [-0.2 + index * 0.12, 0.4 - index * 0.02, 0.66]))],
  // Thirteen steps of 0.4833 close a ring of peaks. The filter keeps index 0 and 6 to 12, which
  // opens the ring towards +z, where the camera stands, so the pond and fields can be seen.
  // Filtering after building keeps the angles of the remaining peaks unchanged.
  204: () => [ground('#8fb56a'), many(13, index => peak(0.3, 0.62 + index % 3 * 0.14, Math.cos(index * 0.4833) * 1.04, Math.sin(index * 0.4833) * 1.04, index % 2 ? '#7d9a66' : '#8aa873', false)).filter((_, index) => index < 1 || index > 5), water(0.3, '#6fb8cf'), many(4, index => block(0.34, 0.03, 0.22, matt(['#e8cf5a', '#a9cc6a'][index % 2]), { round: 0.01, at: [index % 2 * 0.42 - 0.2, 0.17, 0.42 + Math.floor(index / 2) * 0.26] }))],
  // The strips get shorter away from the middle to follow the round ground: 1.76 long for index 2
  // and 3, but 1.2 for index 0 and 5. The roof is a cone with four sides, turned by 45 degrees so
  // that its edges run parallel to the walls.
  205: () => [ground('#a9cc6a'), many(6, index => block(0.3, 0.1, 1.9 - Math.abs(index - 2.5) * 0.28, matt(['#eac84f', '#9cc456', '#f0d97a'][index % 3], { relief: 'weave', repeat: 5, depth: 4 }), { round: 0.02, at: [-0.8 + index * 0.32, 0.19, 0] })), at(tree({ height: 0.7 }), 0.95, -0.55, { y: 0.15 }), block(0.3, 0.24, 0.3, matt('#fbf6ea'), { at: [-0.95, 0.28, -0.55] }), solid(new THREE.ConeGeometry(0.28, 0.2, 4), matt('#c8573c'), [-0.95, 0.5, -0.55], [0, Math.PI / 4, 0])],
  206: () => [ground('#8fc45a'), hill(0.8, -0.4, -0.6, '#86b953', 0.3), yurt(-0.2, -0.05, 0.36), yurt(0.65, -0.4, 0.26), sheep(0.5, 0.45, 0.4), sheep(0.1, 0.75, 2), sheep(-0.6, 0.7, 0.8), sheep(0.95, 0.15, 2.6)],
  207: () => [ground('#ecc985'), hill(0.7, -0.35, -0.35, '#e3b76c', 0.45), hill(0.55, 0.55, -0.1, '#edc77c', 0.4), at(group(rod(0.1, 0.75, matt('#5f9a5a'), [0, 0.37, 0]), ball(0.1, matt('#5f9a5a'), [0, 0.75, 0]), tube([[0, 0.35, 0], [0.26, 0.36, 0], [0.28, 0.62, 0]], 0.07, matt('#5f9a5a')), tube([[0, 0.25, 0], [-0.22, 0.26, 0], [-0.24, 0.45, 0]], 0.06, matt('#5f9a5a'))), -0.15, 0.55, { y: 0.15 }), at(cutout('two-hump-camel', 0.62, { depth: 14 }), 0.6, 0.55, { y: 0.15 })],
  208: () => [ground('#4fa6cf'), water(1.38, '#58b4dc'), ball(0.72, matt('#f2dba6'), [0, 0.1, 0], [1.1, 0.24, 0.85]), hill(0.34, -0.18, -0.12, '#7fb85a', 0.7).translateY(0.14), palm(0.26, 0.06), palm(-0.02, 0.28), at(cutout('sailboat', 0.42, { depth: 12 }), 0.9, 0.62, { y: 0.16 })],
  // The trees run from angle 3.6 to 5.6, where the sine is negative, so they stand behind the lake
  // and don't hide the boat.
  209: () => [ground('#8fc07a'), water(1, '#5fb6d6', 0.165, [1.15, 1, 0.85]), at(group(plate(shape => shape.moveTo(-0.4, 0.14).quadraticCurveTo(0, -0.1, 0.4, 0.14).lineTo(-0.4, 0.14), 0.22, matt('#a8703f')), tube([[0, 0.1, 0], [0, 0.5, 0]], 0.018, matt('#7a5232')), plate(shape => shape.moveTo(0.02, 0.16).lineTo(0.02, 0.56).lineTo(0.3, 0.2), 0.015, '#fbf6ea')), 0, 0.05, { y: 0.14, turn: 0.3, size: 1.2 }), many(6, index => at(group(rod(0.11, 0.012, matt('#4f9a55')), index % 2 === 0 && ball(0.05, paint('#f2a0b8'), [0, 0.05, 0])), -0.75 + index * 0.13, 0.45 + index % 3 * 0.11, { y: 0.18 })), many(5, index => at(tree({ height: 0.45 }), Math.cos(3.6 + index * 0.5) * 1.2, Math.sin(3.6 + index * 0.5) * 1.15, { y: 0.15 }))],
}

/**
 * Size follows from the windows: a cell of 0.34 per column and floor plus a margin, so the default
 * house is 1.52 wide and 2.24 high.
 */
export function house({ floors = 6, columns = 4, color = '#f2e3cc', roof = '#c8705a', depth = 0.8 } = {}) {
  const [width, height] = [columns * 0.34 + 0.16, floors * 0.34 + 0.2]
  const roll = dice(floors * columns)
  const frame = block(0.22, 0.2, 0.03, matt('#ffffff'), { round: 0.01, at: [0, 0, 0] })
  // The pane shares the frame's centre but is 0.01 thicker, so the glass comes out in front of the
  // frame instead of vanishing inside it.
  const pane = block(0.17, 0.15, 0.04, paint('#8fc0d8', { rough: 0.15, coat: 1 }), { round: 0.01, at: [0, 0, 0] })
  // Fills the front wall row by row from the ground floor, centred on x = 0. Four columns give x
  // of -0.51, -0.17, 0.17 and 0.51. The window boxes depend on this order when they skip the first
  // `columns` entries.
  const places = many(floors * columns, index => new THREE.Matrix4().makeTranslation((index % columns - (columns - 1) / 2) * 0.34, 0.26 + Math.floor(index / columns) * 0.34, depth / 2 + 0.01))
  return group(
    block(width, height, depth, matt(color), { round: 0.03 }),
    block(width + 0.1, 0.09, depth + 0.1, matt(roof), { round: 0.02, at: [0, height + 0.04, 0] }),
    copies(frame, places, () => 0.6),
    copies(pane, places, roll),
    places.filter((_, index) => index % 3 === 1 && index >= columns).map((place) => {
      // Reads the window's position back from its matrix, so the box stays below its window if the
      // grid changes.
      const [x, y, z] = new THREE.Vector3().setFromMatrixPosition(place).toArray()
      // The roll has to lie between 0 and 1 to hit one of the three colours: 0.1 gives index 0,
      // 0.5 gives 1 and 0.9 gives 2.
      return block(0.28, 0.09, 0.11, matt(['#e08a6a', '#7fa88a', '#f0c45a'][Math.round(roll() * 2)]), { round: 0.02, at: [x, y - 0.12, z + 0.05] })
    }),
    block(0.26, 0.3, 0.05, matt('#8a5a3c'), { round: 0.02, at: [0, 0.15, depth / 2 + 0.01] }),
  )
}

/** A shop front with its name above the awning. */
export function storeFront(name, { color = '#d9604a', wall = '#f6e9d2', stock, icon } = {}) {
  // Each stripe is a quarter of an open tube laid along x. It falls from y 1.26 at the wall to
  // 0.95 at z = 1, since the scale of 0.62 acts on what becomes its height after the turn. It is a
  // thin sheet, so both sides must be drawn or its underside would vanish.
  const striped = many(11, index => solid(new THREE.CylinderGeometry(0.5, 0.5, 0.26, 20, 1, true, 0, Math.PI / 2), paint(index % 2 ? '#fffaf0' : color, { rough: 0.8, side: THREE.DoubleSide }), [-1.3 + index * 0.26, 0.95, 0.5], [0, 0, Math.PI / 2], [0.62, 1, 1]))
  // Three rows of six, each row 0.14 higher and 0.07 further back than the one before, like a
  // sloping display. Columns 0 and 3 are green, the rest have the colour of the stock.
  const goods = many(18, index => ball(0.075, paint(index % 3 ? stock : '#7fb35a'), [-0.98 + index % 6 * 0.15, 0.36 + Math.floor(index / 6) * 0.14, 0.6 - Math.floor(index / 6) * 0.07]))
  // `stock` decides what stands at the window: a crate with goods, or without it three framed
  // pictures. Flat layers are stepped forward by about 0.01, as with the sign at 0.512 before the
  // wall at 0.5, so that they don't flicker.
  return group(
    block(2.95, 1.9, 1, matt(wall), { round: 0.04 }),
    block(3.1, 0.12, 1.12, matt(color), { round: 0.03, at: [0, 1.93, 0] }),
    solid(new THREE.PlaneGeometry(2.5, 0.42), paint('#fff', { map: front(name, { ratio: 2.5 / 0.42, style: 'sign', paper: color, ink: '#fffaf0' }) }), [0, 1.58, 0.512]),
    striped,
    block(1.15, 0.72, 0.04, paint('#a9d3e0', { rough: 0.1, coat: 1 }), { round: 0.02, at: [-0.62, 0.72, 0.5] }),
    block(0.62, 1, 0.05, paint('#8fc0cf', { rough: 0.1, coat: 1 }), { round: 0.02, at: [0.62, 0.52, 0.5] }),
    block(0.03, 0.24, 0.05, '#fffaf0', { round: 0.01, at: [0.42, 0.52, 0.54] }),
    stock && [block(1.1, 0.28, 0.34, matt('#b98250'), { round: 0.02, at: [-0.62, 0.14, 0.66] }), goods],
    !stock && many(3, index => [block(0.33, 0.5, 0.03, '#f2d48a', { round: 0.01, at: [-1 + index * 0.39, 0.7, 0.53] }), block(0.28, 0.45, 0.03, ['#d9483c', '#2f6a9a', '#5a3f8a'][index], { round: 0.01, at: [-1 + index * 0.39, 0.7, 0.54] }), ball(0.07, '#ffe9b8', [-1 + index * 0.39, 0.74, 0.55], [1, 1, 0.2])]),
    at(tree({ height: 0.6 }), 1.25, 0.78),
    icon && at(cutout(icon, 0.42, { depth: 12 }), 1.05, 0.52, { y: 1.98, size: 1 }),
    block(3.7, 0.05, 2.2, matt('#e3dccd'), { round: 0.02, at: [0, -0.02, 0.3] }),
  )
}

/**
 * The first value is an icon name for `cutout` or a function that builds the parts, the second is
 * the backdrop colour. A shop in the seed needs an entry here and in `FRONTS`, since unpacking a
 * missing one throws as soon as this module loads.
 */
const LOGOS = { 3001: [LANDFORMS[201], '#cfe3b8'], 3002: [() => pot({ color: '#c8553a' }), '#f4d9c6'], 3003: ['fish', '#bfe0ee'], 3004: ['sheaf-of-rice', '#f6e2a6'], 3005: [() => orange(), '#ffd9a8'], 3006: ['ox', '#d9e6b8'], 3007: ['elephant', '#cfd6ee'], 3008: ['dress', '#f2cfd9'], 3009: [() => bear(), '#fbdccb'], 3010: ['convenience-store', '#c9ead9'], 3011: ['steaming-bowl', '#fbe0b4'], 3012: ['wrapped-gift', '#f6c9c0'] }
const FRONTS = { 3001: ['#5f8a4a', '#a9c46a'], 3002: ['#5f7f95', '#e0b48a'], 3003: ['#2f7fa8', '#f0805a'], 3004: ['#c9913a', '#f2d58a'], 3005: ['#ee8a2c', '#f5850f'], 3006: ['#8a4a34', '#d9a26a'], 3007: ['#4a62a8', '#cfd6e6'], 3008: ['#c0607a', '#f2c9cf'], 3009: ['#e58a8f', '#fbd36a'], 3010: ['#2f9a72', '#f2c64a'], 3011: ['#e0863a', '#fbf1dc'], 3012: ['#d9483c', '#f2b63a'] }

/**
 * Spread last into the pictures below, so its values would win over any of the same name written
 * before it.
 */
const wide = { size: [750, 470], kind: 'sun', from: [0.22, 0.26, 1], fill: 0.86 }

export const PLACES = {
  ...Object.fromEntries(Object.entries(LANDFORMS).map(([id, things]) => [`plates/${id}`, { things, wall: '#e6f0e4', kind: 'plain', size: [176, 176], round: true, from: [0.2, 0.62, 1], fill: 0.82 }])),
  ...Object.fromEntries(SHOPS.flatMap(({ id, shopName }) => {
    const [icon, wall] = LOGOS[id]
    const [color, stock] = FRONTS[id]
    return [
      [`shops/${id}`, { things: () => [typeof icon === 'string' ? cutout(icon, 1, { depth: 12 }) : icon()], wall, kind: 'spot', size: [240, 240], from: [0.2, 0.2, 1], fill: 0.7 }],
      [`shops/${id}-front`, { things: () => [storeFront(shopName.split(' ')[0], { color, stock })], wall: wall ?? '#f4e2c6', ...wide }],
    ]
  })),
  ...Object.fromEntries(CINEMAS.map(({ id, name }, index) => [`cinemas/${id}`, {
    // Colours are picked by the cinema's position, so both lists must grow with `CINEMAS`. Beyond
    // the sixth, `storeFront` would use its default colour, but `wall` would be undefined. The
    // sign shows the name up to its first space.
    things: () => [storeFront(name.split(' ')[0], { color: ['#3b3f78', '#8a2f3a', '#2f5f8a', '#2f7a6a', '#d9784a', '#4a3a5a'][index], wall: '#3c3a4c', icon: 'film-projector' }), at(cutout('popcorn', 0.7, { depth: 14 }), -1.5, 1.1)],
    wall: ['#c9cdf0', '#f0cfc8', '#c4def0', '#c6e8dc', '#f8dcc4', '#dcd0e6'][index],
    ...wide,
  }])),
  ...Object.fromEntries([
    [[['#f2dfc0', 6, 4], ['#e9c9a8', 5, 3], ['#f4ead6', 7, 3]], '#f6e3c8'],
    [[['#f7e6c4', 5, 5], ['#f2cfa0', 6, 3]], '#fbe6b8'],
    [[['#d9dfe0', 4, 5], ['#c9d6da', 5, 4], ['#e6e0d0', 4, 3]], '#cfe4ec'],
    [[['#e4ecf2', 9, 3], ['#cfdcea', 11, 3], ['#f2ede2', 8, 4]], '#cfe3d6'],
  ].map(([houses, wall], index) => [`communities/${7801 + index}`, {
    // Houses are centred as a row: three stand at x -1.75, 0 and 1.75, two at -0.875 and 0.875.
    // Every second one is set back by 0.5. The id comes from the position in the list above, so
    // new groups belong at its end. The third group alone gets a strip of water.
    things: () => [
      houses.map(([color, floors, columns], place) => at(house({ color, floors, columns, roof: ['#c8705a', '#7f98a8', '#8aa06a'][(place + index) % 3] }), (place - (houses.length - 1) / 2) * 1.75, place % 2 * -0.5, { turn: (place - 1) * -0.08 })),
      many(8, place => at(tree({ height: 0.55 + place % 3 * 0.16, color: ['#7fae55', '#94bb5f', '#e0ae45'][(place + index) % 3] }), -2.5 + place * 0.72, 0.95 + place % 2 * 0.3)),
      block(6.2, 0.06, 3, matt('#b9d69a'), { round: 0.03, at: [0, -0.03, 0.3] }),
      block(6.2, 0.07, 0.4, matt('#efe6d4'), { round: 0.02, at: [0, -0.02, 1.45] }),
      index === 2 && solid(new THREE.BoxGeometry(6.2, 0.08, 0.6), paint('#7fc0d8', { rough: 0.1, coat: 1 }), [0, -0.03, 2]),
      at(cutout('bicycle', 0.6, { depth: 6 }), 1.6, 1.5),
    ],
    wall,
    ...wide,
  }])),
}
