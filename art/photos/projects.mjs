// One picture of each project, and one of its venue.
import * as THREE from 'three'
import { PARTIES, PROJECTS } from '../../sandbox/projects/projects.seed.ts'
import * as food from './food.mjs'
import { GOODS } from './goods.mjs'
import { bottle, bowl, crate, lifted, sack } from './packages.mjs'
import { LANDFORMS, storeFront, tree } from './places.mjs'
import { front } from './print.mjs'
import { at, ball, block, cloth, cutout, group, heap, metal, paint, plate, ring, rod, solid, tube, turned } from './shapes.mjs'
import * as ware from './wares.mjs'

const many = (count, make) => Array.from({ length: count }, (_, index) => make(index))
const matt = (color, more) => paint(color, { rough: 0.9, ...more })
const shiny = color => paint(color, { rough: 0.15, coat: 1 })
const glowing = (color, power = 1) => paint(color, { emissive: color, emissiveIntensity: power })
/**
 * The flat top lies at y = 0 and the body hangs down to -0.1, so models placed at height 0 stand
 * on it.
 */
const ground = (color, radius = 1.6) => turned([[0, -0.1], [radius * 0.97, -0.1], [radius, -0.07], [radius, -0.02], [radius * 0.98, 0], [0, 0]], matt(color))
const pine = (x, z, height = 0.7) => at(tree({ height, round: false, color: '#4f7f52' }), x, z)
/**
 * Balls on a spiral. The step of 2.4 radians is close to the golden angle, and the square root
 * keeps them equally dense from the middle to the rim. The remainders vary size and height: index
 * 3 has radius 0.1 + 3 * 0.035 = 0.205.
 */
const foam = (count, radius, y) => many(count, index => ball(0.1 + index % 4 * 0.035, paint('#ffffff', { rough: 0.25, coat: 0.6 }), [Math.cos(index * 2.4) * radius * Math.sqrt((index + 0.5) / count), y + index % 3 * 0.05, Math.sin(index * 2.4) * radius * Math.sqrt((index + 0.5) / count) * 0.7]))

/** A pitched roof; the gable is the front. */
function gable(width, height, depth, color) {
  // The triangle runs from -0.6 to 0.6 of the width, so a width of 1.1 gives a roof of 1.32 with
  // eaves on both sides. The base is at y = 0, so callers raise the roof onto the wall.
  return plate(shape => shape.moveTo(-width * 0.6, 0).lineTo(width * 0.6, 0).lineTo(0, height).lineTo(-width * 0.6, 0), depth * 1.16, matt(color), { bevel: 0.04 })
}

function cottage({ wall = '#d9cdb8', roof = '#6a5a50', width = 1.1, depth = 0.8 } = {}) {
  // The wall ends at 0.62 and the roof starts at 0.6, an overlap that leaves no gap. Windows and
  // door are centred on the front face, so half their thickness shows.
  return group(
    block(width, 0.62, depth, matt(wall, { relief: 'pores', repeat: 2, depth: 6 }), { round: 0.03 }),
    gable(width, 0.5, depth, roof).translateY(0.6),
    [-0.3, 0.3].map(x => block(0.2, 0.2, 0.03, glowing('#ffd48a', 0.5), { round: 0.01, at: [x * width, 0.34, depth / 2] })),
    block(0.2, 0.38, 0.04, '#7a5232', { round: 0.02, at: [0, 0.19, depth / 2] }),
  )
}

/**
 * The parts are stacked by fixed heights: the slab ends at 0.93 + 0.05 = 0.98, where the outline
 * of the pan begins, and the food starts just above the broth at 1.1. Changing one height means
 * moving what rests on it.
 */
function stove() {
  // The nine flat discs step 0.7 radians, about one full turn, and their two tilts face them
  // towards the middle, along the sloping pan. The six rods form two rows of three: index 4 is at
  // x = 1.51 and y = 0.2.
  return group(
    block(2.1, 0.9, 1.5, matt('#c88a62', { relief: 'pores', repeat: 3, depth: 6 }), { round: 0.06 }),
    block(2.24, 0.1, 1.64, matt('#e6ddcb'), { round: 0.04, at: [0, 0.93, 0] }),
    block(0.6, 0.42, 0.08, glowing('#ff8a2c', 1.3), { round: 0.16, at: [0, 0.32, 0.74] }),
    turned([[0, 0.98], [0.62, 0.98], [0.84, 1.2], [0.9, 1.21], [0.9, 1.24], [0.82, 1.24], [0.62, 1.04], [0, 1.02]], paint('#2f2c2c', { rough: 0.4, coat: 0.3 })),
    rod(0.7, 0.03, shiny('#b8642a'), [0, 1.1, 0]),
    at(heap(food.chunk('#e0a05a', [0.26, 0.12, 0.18], { coat: 0.4 }), 24, 0.36, 0.1), 0, 0, { y: 1.12 }),
    many(7, index => at(food.leaf(0.14, '#6fae4a'), Math.cos(index * 2.4) * 0.3, Math.sin(index * 2.4) * 0.3, { y: 1.25, turn: index })),
    many(9, index => rod(0.14, 0.05, matt('#f6cf5a'), [Math.cos(index * 0.7) * 0.7, 1.2, Math.sin(index * 0.7) * 0.7], [-Math.sin(index * 0.7) * 0.7, 0, Math.cos(index * 0.7) * 0.7])),
    many(6, index => rod(0.07, 0.8, matt(['#9a6a42', '#b07f50'][index % 2]), [1.35 + index % 3 * 0.16, 0.07 + Math.floor(index / 3) * 0.13, 0.4], [Math.PI / 2, 0, 0])),
  )
}

function noodles(color = '#b5402f') {
  return bowl([
    food.soup('#b5622a', 0.6),
    heap(tube([[-0.26, 0, 0], [0, 0.05, 0.04], [0.28, 0.05, 0.02]], 0.026, '#f6dfa0'), 80, 0.38, 0.12),
    many(5, index => at(food.chunk('#8a4a2c', [0.24, 0.1, 0.17], { coat: 0.4 }), Math.cos(index * 1.2) * 0.26, Math.sin(index * 1.2) * 0.26, { y: 0.17, turn: index })),
    at(food.eggHalf({ radius: 0.17 }), -0.2, 0.3, { y: 0.13 }),
    many(8, index => ball(0.035, '#6fae4a', [Math.cos(index * 2.4) * 0.4, 0.1, Math.sin(index * 2.4) * 0.36])),
  ], { color, inside: '#f4ede0', radius: 0.78 })
}

/**
 * The quarter turn about z lays the rods along x. `shift` moves them apart and is also added to
 * the turn, giving 0.26 and 0.35 radians, so they are not quite parallel.
 */
const chopsticks = (x, z) => [-0.04, 0.05].map(shift => rod(0.02, 1.5, '#7a3a24', [x, 0.03, z + shift], [0, 0.3 + shift, Math.PI / 2]))

/** Terraced rice fields below a stone cottage. */
function terraces() {
  // A step is 0.19 high and is raised by index * 0.19, so the stack has no gaps. Upper steps
  // shrink and move left and back, which leaves the wider ledges at the front and right. The top
  // ends at 0.95, and the cottage sinks in slightly at 0.94.
  const steps = many(5, index => turned([[0, 0], [0.98, 0], [1, 0.03], [1, 0.17], [0.97, 0.19], [0, 0.19]], matt(['#8fbf5a', '#b8cf5f', '#9cc862', '#d9cf62', '#a8c95a'][index]), { scale: [2.1 - index * 0.34, 1, 1.6 - index * 0.28], at: [-index * 0.12, index * 0.19, -index * 0.14] }))
  // The quarter turn about x swaps the axes, so the scale reads as width, depth, height, and 0.2
  // flattens the ring. Ring and step with the same index belong together; the fifth step has none
  // because it carries the cottage.
  const ponds = many(4, index => solid(new THREE.TorusGeometry(1, 0.06, 4, 64), shiny('#9fd0de'), [-index * 0.12, 0.19 + index * 0.19, -index * 0.14], [Math.PI / 2, 0, 0], [1.93 - index * 0.34, 1.44 - index * 0.28, 0.2]))
  return group(steps, ponds, at(cottage(), -0.5, -0.5, { y: 0.94, turn: 0.25 }), pine(0.28, -0.72, 0.75).translateY(0.94), many(3, index => group(many(4, puff => ball(0.2 + puff % 2 * 0.08, paint('#ffffff', { rough: 1 }), [puff * 0.2, puff % 2 * 0.07, 0], [1, 0.7, 0.8]))).translateX([-1.9, 0.9, 1.2][index]).translateY([1.5, 0.75, 1.9][index]).translateZ([-0.6, 0.9, -1][index])))
}

function tub(radius = 0.85, content) {
  // The hoop radius follows the slope of the wall: at height 0.5 it is 0.985 of the radius where
  // the wall is about 0.979, so the hoop is partly sunk in. Without `content` the last part is
  // undefined, which `group` drops.
  return group(
    turned([[0, 0], [radius * 0.86, 0], [radius * 0.9, 0.04], [radius, 0.62], [radius * 0.93, 0.62], [radius * 0.84, 0.1], [0, 0.1]], matt('#c08a52', { relief: 'weave', repeat: 2 })),
    [0.12, 0.5].map(y => ring(radius * (0.9 + y * 0.17), 0.025, metal('#c9a052'), [0, y, 0], [Math.PI / 2, 0, 0])),
    rod(radius * 0.92, 0.02, shiny('#9fcfd6'), [0, 0.5, 0]),
    content && lifted(content, 0.52),
  )
}

function stool(color = '#d8ab70') {
  // One material object serves all seven parts, because `solid` uses a material as given. Changing
  // it later would recolour the whole stool.
  const wood = matt(color, { relief: 'weave', repeat: 0.6 })
  // The signs place and tilt a leg together. For x = 1 the turn about z is 0.14, which leans the
  // top inwards and spreads the foot outwards.
  return group(
    block(1.3, 0.13, 0.72, wood, { round: 0.05, at: [0, 0.82, 0] }),
    [[-1, -1], [-1, 1], [1, -1], [1, 1]].map(([x, z]) => block(0.12, 0.8, 0.12, wood, { round: 0.03, at: [x * 0.48, 0.4, z * 0.24], turn: [-z * 0.12, 0, x * 0.14] })),
    [-1, 1].map(x => block(0.08, 0.08, 0.5, wood, { round: 0.02, at: [x * 0.53, 0.3, 0] })),
  )
}

function appleTree() {
  return group(
    tree({ height: 2.1, color: '#6fa04a' }),
    many(26, index => ball(0.085, paint(['#d8402f', '#e25a3a', '#c2301f'][index % 3], { coat: 0.7 }), [Math.cos(index * 2.4) * (0.48 + index % 4 * 0.06), 1.05 + index % 7 * 0.13, 0.2 + Math.sin(index * 2.4) * 0.5])),
    at(group(rod(0.02, 0.5, '#8a6a48', [0, 0.25, 0]), solid(new THREE.PlaneGeometry(0.62, 0.34), paint('#fff', { map: front('小满的树', { ratio: 1.8, style: 'sign', paper: '#f7ecd2', ink: '#7a4a2c' }) }), [0, 0.52, 0.03])), 0.72, 0.62),
  )
}

/**
 * A function, because a model can have only one parent and the crate alone needs 17. The tip is at
 * y = 0.
 */
const strawberry = () => group(turned([[0, 0], [0.05, 0.02], [0.14, 0.16], [0.15, 0.24], [0.1, 0.3], [0, 0.31]], paint('#e2342f', { coat: 0.8, relief: 'pores', repeat: 4, depth: 4 }), { smooth: true }), many(5, index => at(food.leaf(0.14, '#5f9a3c'), 0, 0, { y: 0.3, turn: index * 1.26, tilt: -0.15 })))

function carWash() {
  // The sign is at z = 0.316, just in front of the beam's face at 0.31; in the same plane the two
  // surfaces would flicker. Its ratio of 7 follows the plane, 2.4 / 0.34. `foam` centres its balls
  // on z = 0, so they are moved forward.
  return group(
    [-1, 1].map(side => [block(0.3, 1.75, 0.5, paint('#3f7fd0', { rough: 0.35, coat: 0.5 }), { at: [side * 1.35, 0.87, 0] }), rod(0.22, 1.15, cloth(side < 0 ? '#f07a4a' : '#f6c64a', 3), [side * 1, 0.72, 0.05])]),
    block(3, 0.42, 0.62, paint('#f6f8fa', { rough: 0.35 }), { at: [0, 1.92, 0] }),
    solid(new THREE.PlaneGeometry(2.4, 0.34), paint('#fff', { map: front('自助洗车', { ratio: 7, style: 'sign', paper: '#f6f8fa', ink: '#2f6ac0' }) }), [0, 1.92, 0.316]),
    at(cutout('oncoming-automobile', 1.25, { depth: 40 }), 0, 0.2),
    foam(14, 0.9, 0.08).map(bubble => bubble.translateZ(0.75)),
    block(3.6, 0.05, 2.2, matt('#d4dbe0'), { at: [0, -0.03, 0.3] }),
  )
}

function smartLock() {
  // The nine keys fill a grid by remainder and quotient: index 5 is in the third column and second
  // row, at x = 0.67 and y = 1.59.
  return group(
    block(1.9, 2.3, 0.14, matt('#a8744a', { relief: 'weave', repeat: 0.8 }), { round: 0.03 }),
    block(0.46, 1.35, 0.12, paint('#23252b', { rough: 0.15, coat: 1 }), { round: 0.1, at: [0.55, 1.25, 0.12] }),
    many(9, index => ball(0.032, glowing('#bfe3ff', 0.9), [0.43 + index % 3 * 0.12, 1.72 - Math.floor(index / 3) * 0.13, 0.18], [1, 1, 0.4])),
    rod(0.1, 0.03, metal('#d8b66c'), [0.55, 1.2, 0.185], [Math.PI / 2, 0, 0]),
    block(0.62, 0.12, 0.12, metal('#d9d9dc'), { round: 0.05, at: [0.36, 0.86, 0.27] }),
    rod(0.05, 0.16, metal('#d9d9dc'), [0.6, 0.86, 0.2], [Math.PI / 2, 0, 0]),
  )
}

function milkFridge() {
  // Shelves and bottles have separate height lists that must change together: a shelf centred at
  // 0.28 and 0.03 thick ends at 0.295, and its bottles start at 0.3.
  return group(
    block(1.7, 2.2, 0.9, paint('#f4f6f7', { rough: 0.3, coat: 0.5 }), { round: 0.08 }),
    block(1.44, 1.56, 0.05, glowing('#dceffa', 0.35), { round: 0.04, at: [0, 0.98, 0.44] }),
    [0.3, 0.98].map(y => many(4, index => at(bottle('鲜奶', { fill: '#fdfdfa', height: 0.58, radius: 0.13, neck: 0.06, cap: paint('#4d8fd0') }), -0.5 + index * 0.33, 0.56, { y }))),
    [0.28, 0.96].map(y => block(1.44, 0.03, 0.3, metal('#c9d2d8'), { round: 0.01, at: [0, y, 0.56] })),
    solid(new THREE.PlaneGeometry(1.4, 0.26), paint('#fff', { map: front('今早的鲜奶', { ratio: 5.4, style: 'sign', paper: '#4d8fd0', ink: '#ffffff' }) }), [0, 2, 0.456]),
  )
}

function climbingWall() {
  // Keeping only the fraction of index * 0.618 scatters the holds without random numbers, so the
  // wall is the same on every run. x stays from -0.95 to 0.95 and y from 0.35 to 2.45, inside the
  // wall. Index 3 leaves 0.854, so x = -0.95 + 0.854 * 1.9 = 0.67.
  const hold = index => [-0.95 + index * 0.618 % 1 * 1.9, 0.35 + index * 0.7549 % 1 * 2.1]
  return group(
    block(2.3, 2.7, 0.24, matt('#efe4cf'), { round: 0.03, at: [0, 1.35, 0] }),
    many(26, index => ball(0.075 + index % 3 * 0.03, matt(['#e2574a', '#f2b63a', '#4d9ad0', '#6fae4a'][index % 4]), [...hold(index), 0.14], [1.3, 0.9, 0.8], [0, 0, index])),
    tube([[0.2, 2.75, 0.1], [0.2, 2.6, 0.3], [0.32, 1.4, 0.36], [0.12, 0.4, 0.5], [0.5, 0.22, 0.9], [0.05, 0.22, 1], [0.4, 0.22, 1.15]], 0.03, matt('#e8643c')),
    block(2.7, 0.18, 1.5, matt('#4d7fb0'), { round: 0.06, at: [0, 0.09, 0.75] }),
    at(ware.helmet({ color: '#f2b63a', accent: '#3f4a58' }), -0.7, 1, { y: 0.18, size: 0.55, turn: 0.5 }),
  )
}

function calligraphy() {
  // A plane faces forwards, so the paper is turned by -90 degrees to lie face up. The brush lies
  // at 0.06, the radius of its cone, and so just touches the table.
  return [
    solid(new THREE.PlaneGeometry(1.5, 1.9), paint('#fff', { rough: 1, map: front('永', { ratio: 0.79, style: 'sign', paper: '#fbf7ec', ink: '#1f1b1a' }) }), [-0.25, 0.015, 0.1], [-Math.PI / 2, 0, 0.06]),
    at(group(turned([[0, 0], [0.34, 0], [0.36, 0.14], [0.3, 0.14], [0.28, 0.06], [0, 0.06]], matt('#4a4646')), rod(0.28, 0.01, shiny('#141214'), [0, 0.08, 0])), 0.95, -0.35),
    at(group(rod(0.045, 1.2, '#b98250', [0, 0, 0], [0, 0, Math.PI / 2]), solid(new THREE.ConeGeometry(0.06, 0.3, 16), paint('#2a2524'), [-0.73, 0, 0], [0, 0, Math.PI / 2])), 0.82, 0.55, { y: 0.06, turn: 0.9 }),
  ]
}

function camp() {
  // The four logs step 0.8 radians, together about half a turn, which is enough because a log
  // looks the same from both ends.
  return [
    ground('#4f7f5a', 1.9),
    at(ware.tent({ color: '#f2a04a' }), -0.55, -0.15, { size: 1.05 }),
    at(ware.tent({ color: '#e8dcc0', door: '#c8744a' }), 0.85, -0.6, { size: 0.75, turn: -0.3 }),
    pine(-1.5, -0.6, 1.1),
    pine(1.55, -0.9, 0.9),
    at(cutout('fire', 0.5, { depth: 20, tint: '#ff9a3c', look: { emissive: '#ff7a1a', emissiveIntensity: 0.5 } }), 0.45, 0.75),
    many(4, index => rod(0.05, 0.5, '#7a5232', [0.45, 0.05, 0.75], [Math.PI / 2, 0, index * 0.8])),
  ]
}

function spring() {
  // The water is an ellipse with half axes of 0.98 and 0.68, and the stones ring it at 1.03 and
  // 0.74, so resizing one means changing the other.
  return [
    ground('#a8c47a', 1.9),
    solid(new THREE.CylinderGeometry(0.85, 0.85, 0.03, 56), shiny('#7fd0d6'), [0.35, 0.01, 0.45], [0, 0, 0], [1.15, 1, 0.8]),
    many(15, index => at(food.pebble(['#b9b6ae', '#a5a198', '#cdc9bf'][index % 3], 0.17), 0.35 + Math.cos(index * 0.419) * 1.03, 0.45 + Math.sin(index * 0.419) * 0.74, { y: 0.05, turn: index })),
    many(4, index => ball(0.13 + index * 0.045, paint('#ffffff', { transparent: true, opacity: 0.5 - index * 0.09, rough: 1 }), [0.25 + Math.sin(index * 2) * 0.2, 0.4 + index * 0.28, 0.4])),
    at(cottage({ wall: '#f4eada', roof: '#59616a', width: 1.4 }), -0.65, -0.75, { turn: 0.2 }),
    pine(0.75, -0.95, 1.1),
    pine(1.3, -0.6, 0.8),
  ]
}

function bathed(animal) {
  // The animal starts at 0.42, below the rim at 0.66, so the tub hides its lower edge, and the
  // foam from 0.58 up covers the join.
  return [
    at(group(turned([[0, 0], [0.8, 0], [0.95, 0.14], [1.02, 0.62], [1.06, 0.66], [0.97, 0.66], [0.88, 0.2], [0, 0.14]], shiny('#8fc4e0'), { scale: [1.25, 1, 0.8] })), 0, 0),
    at(cutout(animal, 1.15, { depth: 26 }), 0, -0.1, { y: 0.42 }),
    foam(26, 1, 0.58),
    at(ware.folded(['#f6c6b4', '#fbf3e4'], { width: 0.8, depth: 0.55, thick: 0.17 }), 1.45, 0.55),
  ]
}

function catRoom() {
  return [
    block(1.9, 1.5, 0.9, matt('#f4e4cc'), { round: 0.06 }),
    gable(1.9, 0.85, 0.9, '#d9744a').translateY(1.48),
    rod(0.5, 0.05, matt('#7a5a48'), [0, 0.72, 0.44], [Math.PI / 2, 0, 0]),
    at(cutout('cat-face', 0.78, { depth: 12 }), 0, 0.5, { y: 0.36 }),
    at(ware.pillow('#cfe0ee', { width: 0.9, depth: 0.6, thick: 0.24 }), 1.25, 0.55),
    at(cutout('yarn', 0.42, { depth: 20 }), -1.15, 0.7),
  ]
}

/** The models of each project, and the colour and icon of its venue's door. */
const OFFERS = {
  8401: [() => [stove()], '#f3dcb8', '#b5552f', 'pot-of-food'],
  8402: [() => [at(noodles(), -0.4, 0.1), at(noodles('#4a6f8a'), 1.05, -0.45, { size: 0.8 }), chopsticks(0.5, 0.95)], '#f6d6a8', '#c8482f', 'steaming-bowl'],
  8403: [() => [storeFront('一碗面的事', { color: '#c8482f', wall: '#f8ecd6', stock: '#f2d58a', icon: 'steaming-bowl' })], '#f8e2b8', '#c8482f', 'key'],
  8404: [() => [terraces()], '#cfe4ea', '#6a7f5a', 'house-with-garden'],
  8405: [camp, '#2c3768', '#c8743a', 'camping'],
  8406: [() => [at(tub(0.9, many(9, index => at(food.leaf(0.24, ['#6f9a5a', '#8fb06a'][index % 2]), Math.cos(index * 2.4) * 0.5 * Math.sqrt(index / 9), Math.sin(index * 2.4) * 0.5 * Math.sqrt(index / 9), { turn: index }))), -0.35, 0), at(ware.folded(['#f4efe2', '#cfe0c4'], { width: 0.85, depth: 0.6, thick: 0.18 }), 0.95, 0.35), at(ware.candle(), 1.05, -0.45, { size: 0.7 })], '#dfe8cf', '#6a8f5a', 'herb'],
  8407: [spring, '#d6e8e4', '#5a8a86', 'hot-springs'],
  8408: [() => [at(stool(), 0, -0.1, { turn: 0.35 }), at(cutout('carpentry-saw', 0.95, { depth: 8 }), -1.1, 0.45, { turn: 0.3 }), at(cutout('hammer', 0.62, { depth: 10 }), 1.1, 0.5, { turn: -0.3 })], '#ecd6b6', '#a8743c', 'hammer'],
  8409: [calligraphy, '#e6dccb', '#4a4646', 'paintbrush'],
  8410: [() => [ground('#a3c96a', 1.5), appleTree(), at(crate('苹果', many(6, index => at(food.apple({ radius: 0.25 }), -0.55 + index % 3 * 0.52, -0.22 + Math.floor(index / 3) * 0.42, { y: 0.3, turn: index * 2 }))), -0.72, 0.75, { size: 0.55 })], '#cfe6ee', '#c8402f', 'red-apple'],
  8411: [() => [at(group(LANDFORMS[205]()), -0.3, -0.2, { size: 1.1 }), at(sack('新米', { accent: '#b8442e' }), 1.35, 0.5, { size: 0.75 })], '#dcebc8', '#b8962f', 'sheaf-of-rice'],
  8412: [() => [at(crate('草莓', many(17, index => at(strawberry(), -0.68 + index % 6 * 0.27, -0.4 + Math.floor(index / 6) * 0.38, { y: 0.42, turn: index * 1.9, tilt: index % 3 * 0.5 - 0.5 }))), 0, 0), at(strawberry(), 0.75, 1, { tilt: 1.2, y: 0.13 }), at(strawberry(), -0.5, 1.05, { tilt: -1.1, y: 0.13 })], '#f8d3d6', '#d9483c', 'strawberry'],
  8413: [() => [carWash()], '#cfe0f2', '#3f7fd0', 'automobile'],
  8414: [() => [smartLock()], '#e2ddd4', '#3a3f4c', 'key'],
  8415: [() => [milkFridge(), at(bottle('鲜奶', { fill: '#fdfdfa', height: 0.75, radius: 0.17, neck: 0.07, cap: paint('#4d8fd0') }), 1.25, 0.6)], '#d3e6f4', '#4d8fd0', 'glass-of-milk'],
  8416: [() => GOODS[6304].things(), '#e2d6c0', '#5f7f5a', 'teapot'],
  8417: [() => [climbingWall()], '#d4e2ee', '#e2703a', 'person-climbing'],
  8418: [() => [at(group(LANDFORMS[203]()), -0.1, -0.5, { size: 1.15 }), at(cutout('person-biking', 1.25, { depth: 10 }), 0.1, 0.85, { y: 0.12 })], '#f6e3b0', '#4f9a6a', 'bicycle'],
  8419: [() => [at(ware.hairdryer(), -0.45, 0), at(cutout('scissors', 0.95, { depth: 8 }), 0.75, 0.35, { turn: -0.2 })], '#f2d3cf', '#3f4a5a', 'scissors'],
  8420: [() => [at(ware.lotion('草本', { color: '#4f6f4a', cap: '#d8b66c' }), -0.75, -0.1), at(bowl(heap(food.tealeaf('#4f6a34'), 260, 0.42, 0.14), { color: '#c9a47a' }), 0.25, 0.35, { size: 0.85 }), at(ware.rolled('#f4efe2'), 1.15, -0.15, { turn: 0.5 }), at(ware.rolled('#dfe8d3'), 1.1, 0.25, { turn: 0.5 })], '#dbe6d0', '#5f8f6a', 'herb'],
  8421: [() => bathed('dog-face'), '#cfe6f0', '#4fa0c0', 'bone'],
  8422: [catRoom, '#f6e0c4', '#d9844a', 'cat-face'],
}

/**
 * Integer keys are listed in ascending order, however they are written, and LOGO_WALLS is read by
 * that position: 8503 comes third and gets '#cfe4f4'. An id added in between shifts the colours
 * after it.
 */
const LOGOS = { 8501: 'cooking', 8502: 'steaming-bowl', 8503: 'cloud', 8504: 'herb', 8505: 'hammer', 8506: 'seedling', 8507: 'robot', 8508: 'convenience-store', 8509: 'running-shoe', 8510: 'scissors', 8511: 'paw-prints' }
const LOGO_WALLS = ['#f8d3b0', '#f6d6a8', '#cfe4f4', '#d6e6c4', '#efdcc0', '#d9ebc4', '#d3dcf0', '#f8dcc8', '#f6e0a8', '#f2d0d6', '#f4dfc4']

/**
 * Framing for both pictures of a project. The venue picture names `from` after spreading this, so
 * its own angle wins.
 */
const wide = { size: [720, 600], from: [0.16, 0.42, 1], fill: 0.82 }
/**
 * Chosen by the project's position among those with an offer, so index 4 starts again at 'table'.
 */
const KINDS = ['table', 'sun', 'window', 'spot']
/**
 * Compared with ===, so it must be a number like the ids. It changes the first picture's kind and
 * the venue's wall.
 */
const NIGHT = 8405

/**
 * The order of steps matters, since the pen keeps its colour, font and alignment until they are
 * set again. The four detail lines use the colour and font of the small note above them.
 */
function licence(pen, width, height) {
  pen.fillStyle = '#fdfaf0'
  pen.fillRect(0, 0, width, height)
  pen.strokeStyle = '#c9a052'
  pen.lineWidth = 10
  pen.strokeRect(24, 24, width - 48, height - 48)
  pen.textAlign = 'center'
  pen.fillStyle = '#a8302a'
  pen.font = '900 60px "Noto Serif CJK SC"'
  pen.fillText('营业执照', width / 2, 140)
  pen.fillStyle = '#6a5a48'
  pen.font = '500 24px "Noto Sans CJK SC"'
  pen.fillText('（样本，仅供演示）', width / 2, 186)
  pen.textAlign = 'left'
  ;['名称　　示例项目方有限公司', '类型　　有限责任公司', '住所　　浙江省杭州市示例路 1 号', '经营范围　生活服务、餐饮、住宿'].forEach((line, index) => pen.fillText(line, 100, 260 + index * 50))
  pen.strokeStyle = '#c8402f'
  pen.lineWidth = 6
  pen.beginPath()
  // An end angle of 7 is more than a full turn, so the circle closes.
  pen.arc(width - 150, height - 130, 60, 0, 7)
  pen.stroke()
}

/**
 * Three sets of entries keyed by picture path; with equal keys the later one would win. Projects
 * without an offer are dropped before `index` is counted. `flatMap` removes one level, turning the
 * two pairs per project into the flat list of pairs `fromEntries` needs.
 */
export const PROJECT_PICTURES = {
  // Projects without an entry use the pictures of another project.
  ...Object.fromEntries(PROJECTS.filter(({ id }) => OFFERS[id]).flatMap(({ id, shopId }, index) => {
    const [things, wall, color, icon] = OFFERS[id]
    // Runs when the module loads. A project with an offer needs a party whose id equals its
    // `shopId`, otherwise this read throws.
    const name = PARTIES.find(party => party.id === shopId).shopName
    // `things` stays a function in both entries, so filling this table builds none of these models
    // yet.
    return [
      [`projects/${id}`, { things, wall, kind: id === NIGHT ? 'night' : KINDS[index % KINDS.length], ...wide }],
      [`projects/${id}-2`, { things: () => [storeFront(name, { color, icon, stock: ['#f0a03c', '#cfe0c4', '#f2c9cf'][index % 3] })], wall: id === NIGHT ? '#e9dcc4' : wall, kind: 'sun', ...wide, from: [0.22, 0.26, 1] }],
    ]
  })),
  ...Object.fromEntries(Object.entries(LOGOS).map(([id, icon], index) => [`projects/${id}`, { things: () => [cutout(icon, 1, { depth: 12 })], wall: LOGO_WALLS[index], kind: 'spot', size: [240, 240], from: [0.2, 0.2, 1], fill: 0.66 }])),
  'projects/licence': { things: () => [ball(0.1, '#fff')], wall: '#fdfaf0', size: [720, 500], words: licence },
}
