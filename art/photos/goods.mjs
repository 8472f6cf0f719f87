// The models in the pictures of the sandbox server's goods, by goods id.
import * as THREE from 'three'
import * as food from './food.mjs'
import { board, bottle, bowl, box, can, crate, dish, jar, lifted, podium, pouch, sack, tin, tubeOf } from './packages.mjs'
import { at, ball, block, cloth, cutout, group, heap, metal, paint, plate, ring, rod, solid, tube, turned } from './shapes.mjs'
import * as ware from './wares.mjs'

/** Places `count` things. `make` gets the index, `where` returns [x, z, { turn, size, y, lie, tilt }]. */
const many = (count, make, where) => Array.from({ length: count }, (_, index) => at(make(index), ...where(index)))
/** Places things in a row from left to right; `gap` is the distance between centres. */
const row = (things, gap = 1, more = {}) => things.map((thing, index) => at(thing, (index - (things.length - 1) / 2) * gap, 0, more))
/**
 * The default angle is worked out from the place itself, so things in different places face
 * different ways and the angles are the same on each run: [0.05, 0.75] gives 0.35 + 2.25 = 2.6
 * radians. A third number in a place replaces it, as for the strawberries of 6132. The result is a
 * plain array in the order of the places, so callers can map `lifted` over it, as 6003 and 6014
 * do.
 */
const scattered = (make, places) => places.map(([x, z, turn = x * 7 + z * 3], index) => at(make(index), x, z, { turn }))
/**
 * Dull, without the coat that `shiny` adds. It serves the thin wooden parts beside other surfaces,
 * such as the basket's rim, the steamer's band and the skewers of 6214. It passes on nothing but
 * the colour, so a caller that needs relief has to use `paint` itself.
 */
const wood = color => paint(color, { rough: 0.7 })
/**
 * Serves glazed ware as well as icing and liquids, which get their highlights from the low
 * roughness and the strong coat. It takes a colour and no other options; where both sides have to
 * be drawn, as in the open tin of 6102, the code calls `paint` directly.
 */
const shiny = color => paint(color, { rough: 0.2, coat: 0.8 })

/**
 * The profile runs from the axis under the foot up the outside to the rim at 0.27 and down the
 * inside to the axis again, so the wall has a thickness. The tea is a disc of radius 0.225 at
 * height 0.215. There the inner wall is at about 0.2175 and the outer one at 0.235, so the disc's
 * edge ends within the wall. A smaller disc could leave a gap round the tea, and one wider than
 * 0.235 would stick out of the cup.
 */
function teaCup(tea = '#c9a13c', color = '#f4f1ea') {
  return group(
    turned([[0, 0], [0.13, 0], [0.14, 0.03], [0.22, 0.16], [0.25, 0.27], [0.235, 0.27], [0.2, 0.16], [0, 0.08]], shiny(color)),
    rod(0.225, 0.01, shiny(tea), [0, 0.215, 0]),
  )
}
/**
 * The parts are joined by sinking one into another, so a change to the body's profile can open a
 * seam. The lid's profile starts at radius 0.22, not on the axis, and is open below; the top of
 * the body, 0.24 wide at the same height of 0.56, hides that. The spout starts at `x` -0.36,
 * inside the body, and its mouth is level with the body's top. The handle is a whole ring round
 * `x` 0.44, of which about half disappears in the pot.
 */
function teapot(color = '#a8c8b4') {
  return group(
    turned([[0, 0], [0.24, 0], [0.27, 0.04], [0.44, 0.24], [0.4, 0.46], [0.24, 0.56], [0, 0.58]], shiny(color), { smooth: true }),
    turned([[0.22, 0.56], [0.2, 0.62], [0.05, 0.66], [0.06, 0.74], [0, 0.77]], shiny(color)),
    tube([[-0.36, 0.2, 0], [-0.56, 0.3, 0], [-0.62, 0.5, 0], [-0.74, 0.58, 0]], 0.06, shiny(color)),
    ring(0.17, 0.035, shiny(color), [0.44, 0.32, 0]),
  )
}
/**
 * The sleeve follows the slope of the cup. At height 0.22 the cup's radius is about 0.263 and the
 * sleeve's outside 0.276; at 0.6 they are about 0.303 and 0.315, so the sleeve stands out by some
 * 0.012 all the way up while its inner face is hidden in the cup. The cup has no top of its own:
 * the lid closes it, starting 0.02 below the rim and 0.02 wider than it. New measures for the cup
 * need new ones for both.
 */
function paperCup(color, sleeve, lid = '#f7f5f0') {
  return group(
    turned([[0, 0], [0.24, 0], [0.33, 0.86]], paint(color)),
    turned([[0.262, 0.22], [0.276, 0.22], [0.315, 0.6], [0.3, 0.6]], paint(sleeve, { rough: 0.9 })),
    turned([[0.35, 0.84], [0.35, 0.88], [0.3, 0.92], [0.29, 0.98], [0, 0.97]], paint(lid)),
  )
}
/**
 * The triangle's base is as wide as the box, 0.72, and sits on its top at 1.18, so the roof
 * continues the walls. It is drawn in x and y and as thick as the box is deep; the quarter turn
 * makes its ridge run along x, where the strip on top is 0.72 long. Without the turn the ridge
 * would cross the strip. The tip is at 1.18 + 0.32 = 1.5, inside the strip, which hides the sharp
 * edge.
 */
function milkCarton() {
  return group(
    box('鲜牛奶', { width: 0.72, height: 1.18, depth: 0.72, color: '#4d8fd0', icon: 'cow-face' }),
    plate(shape => shape.moveTo(-0.36, 0).lineTo(0.36, 0).lineTo(0, 0.32).lineTo(-0.36, 0), 0.72, paint('#f5f8fb'), { bevel: 0.02, at: [0, 1.18, 0], turn: [0, Math.PI / 2, 0] }),
    block(0.72, 0.2, 0.05, paint('#4d8fd0'), { round: 0.01, at: [0, 1.55, 0] }),
  )
}
/**
 * Counts from the first slice, not from the middle as `row` does: four slices with the default
 * step are at `x` 0, 0.12, 0.24 and 0.36. To centre them, the caller has to move the group.
 */
const slices = (make, count, step = 0.12) => many(count, make, index => [index * step, 0])
/**
 * Crust and crumb share one outline, so they keep the same shape. The crumb is scaled to 0.9 from
 * the middle of the bottom edge and then raised by 0.035; without that it would reach the lower
 * edge of the crust. This leaves a border of 0.035 below, 0.04 at the straight sides and about
 * 0.05 on top. The crumb is also the thicker slab, 0.21 against 0.2, so that it shows through the
 * face of the crust. The slice stands upright on height 0.
 */
function toast(crust = '#c98a48', crumb = '#f8e6c4') {
  const outline = shape => shape.moveTo(-0.4, 0).lineTo(0.4, 0).lineTo(0.4, 0.56).bezierCurveTo(0.58, 0.86, 0.2, 0.92, 0, 0.88).bezierCurveTo(-0.2, 0.92, -0.58, 0.86, -0.4, 0.56).lineTo(-0.4, 0)
  return group(plate(outline, 0.2, paint(crust, { rough: 0.8 })), plate(outline, 0.21, paint(crumb, { rough: 0.9, relief: 'pores', repeat: 2, depth: 1.5 }), { scale: [0.9, 0.9, 1], at: [0, 0.035, 0] }))
}
/**
 * The chips are 2.4 radians apart, about 137.5 degrees, so the five spread round the cookie
 * without an obvious pattern. At their distance of 0.12 the top of the cookie is at about 0.089,
 * and their centres are at 0.09: each ball of 0.03 is about half sunk. A flatter or thicker
 * profile needs another height for them.
 */
function cookie(color = '#d9a55f') {
  return group(
    turned([[0, 0], [0.2, 0], [0.23, 0.03], [0.21, 0.08], [0, 0.1]], paint(color, { rough: 0.85, relief: 'pores', repeat: 2 })),
    many(5, () => ball(0.03, '#4a2a18'), index => [Math.cos(index * 2.4) * 0.12, Math.sin(index * 2.4) * 0.12, { y: 0.09 }]),
  )
}
/**
 * Nine pleats, 0.698 radians apart, make one full circle, so the count and the angle belong
 * together. Each is a ball stretched to 2.2 along z. Turning it by a quarter turn less its own
 * angle points that long side from the middle outwards; with the angle alone the pleats would not
 * lie like spokes. The profile ends a little lower on the axis than beside it, which leaves a
 * dimple where they meet. False for `pleats` gives a plain bun.
 */
function bun(color = '#fbf6ea', pleats = true) {
  return group(
    turned([[0, 0], [0.2, 0], [0.27, 0.1], [0.2, 0.24], [0.05, 0.3], [0, 0.28]], paint(color, { rough: 0.6, coat: 0.15 }), { smooth: true }),
    pleats && many(9, () => ball(0.035, color, [0, 0, 0], [0.5, 1, 2.2]), index => [Math.cos(index * 0.698) * 0.1, Math.sin(index * 0.698) * 0.1, { y: 0.245, turn: -index * 0.698 + Math.PI / 2 }]),
  )
}
/**
 * The rice is 0.34 thick and the dark wrapper 0.36 deep, so the wrapper stands out in front and
 * behind instead of sharing a face with the rice, which would flicker. It is narrower than the
 * rice, so white shows on both sides of it. Its centre is at 0.17, just under half of its height,
 * which brings its lower edge slightly below the rice.
 */
function riceBall() {
  const outline = shape => shape.moveTo(-0.3, 0).lineTo(0.3, 0).quadraticCurveTo(0.5, 0.02, 0.42, 0.2).lineTo(0.13, 0.66).quadraticCurveTo(0, 0.84, -0.13, 0.66).lineTo(-0.42, 0.2).quadraticCurveTo(-0.5, 0.02, -0.3, 0)
  return group(plate(outline, 0.34, paint('#fbf9f2', { rough: 0.8, relief: 'pores', repeat: 3, depth: 3 })), block(0.36, 0.36, 0.36, paint('#22302a', { rough: 0.5 }), { round: 0.02, at: [0, 0.17, 0] }))
}
/**
 * The sandwich stands on its long edge, and its layers follow each other from back to front: the
 * parameter `y` is used as the position along z, not as a height. The slices of bread are at -0.24
 * and 0.24, and the fillings have to stay between them. `more` enlarges a triangle, so that a
 * filling peeps out: 0.03 for the green layer makes it 1.16 wide and 0.63 high, against 1.1 and
 * 0.6 for the bread.
 */
function sandwich() {
  const layer = (color, y, thick, more = 0) => plate(shape => shape.moveTo(-0.55 - more, 0).lineTo(0.55 + more, 0).lineTo(0, 0.6 + more).lineTo(-0.55 - more, 0), thick, paint(color, { rough: 0.75 }), { at: [0, 0, y], bevel: thick * 0.4 })
  return group(layer('#f6e3bf', -0.24, 0.13), layer('#f6e3bf', 0.24, 0.13), layer('#7fb04a', -0.12, 0.05, 0.03), layer('#f0a0a0', -0.04, 0.09), layer('#f7d560', 0.06, 0.09, 0.01), layer('#e2574a', 0.14, 0.05))
}
/**
 * A cone of three.js points upwards, so it is turned over by half a turn. It is 0.85 high round a
 * centre of 0.44 and thus reaches from 0.015 to 0.865. The ice starts at 0.82, inside the wafer,
 * and is 0.28 wide just above that against the cone's 0.24, so it covers the rim. The radii that
 * shrink, grow and shrink again form the tiers of the swirl.
 */
function iceCream() {
  return group(
    solid(new THREE.ConeGeometry(0.24, 0.85, 48), paint('#d99a55', { rough: 0.8, relief: 'weave', repeat: 4, depth: 4 }), [0, 0.44, 0], [Math.PI, 0, 0]),
    turned([[0, 0.82], [0.28, 0.84], [0.3, 0.94], [0.22, 1.02], [0.24, 1.1], [0.16, 1.2], [0.16, 1.26], [0.05, 1.42], [0, 1.46]], paint('#fbf0d6', { rough: 0.45, coat: 0.3 }), { smooth: true }),
  )
}
/**
 * The icing is a second ring, slightly thinner than the dough and 0.035 higher, so it comes out of
 * the dough on top and stays hidden below. The sprinkles lie in five circles from 0.22 to 0.38,
 * with the middle one on the ring's own radius of 0.3. Their height drops by 0.012 for each circle
 * away from the middle, to follow the curve: 0.315 on the crest, 0.291 at the edges. Four colours
 * against five circles keep a circle from having just one colour.
 */
function doughnut(icing = '#f2a0b5') {
  return group(
    ring(0.3, 0.16, paint('#d99a55', { rough: 0.7 }), [0, 0.15, 0], [Math.PI / 2, 0, 0]),
    ring(0.3, 0.155, shiny(icing), [0, 0.185, 0], [Math.PI / 2, 0, 0]),
    many(26, index => block(0.07, 0.022, 0.022, ['#fff', '#f6cf5a', '#7fc4d6', '#e2616f'][index % 4], { round: 0.01 }), index => [Math.cos(index * 2.4) * (0.22 + index % 5 * 0.04), Math.sin(index * 2.4) * (0.22 + index % 5 * 0.04), { y: 0.315 - Math.abs(index % 5 - 2) * 0.012, turn: index * 1.7 }]),
  )
}
/**
 * Twelve balls, 0.5236 radians or 30 degrees apart, make the scalloped edge: they reach out to
 * 0.37 while the body is 0.32 wide, and with a height of 0.005 to 0.215 they stay below its top of
 * 0.23. The six petals on top are stretched along x, so turning each by minus its angle is enough
 * to point it outwards. They end at about 0.185 from the middle, within the raised ring of 0.2.
 */
function mooncake() {
  return group(
    turned([[0, 0], [0.3, 0], [0.32, 0.03], [0.32, 0.2], [0.3, 0.23], [0, 0.23]], paint('#c9803a', { rough: 0.45, coat: 0.3 })),
    many(12, () => ball(0.07, paint('#c9803a', { rough: 0.45, coat: 0.3 }), [0, 0, 0], [1, 1.5, 1]), index => [Math.cos(index * 0.5236) * 0.3, Math.sin(index * 0.5236) * 0.3, { y: 0.11 }]),
    ring(0.2, 0.018, '#d9974f', [0, 0.235, 0], [Math.PI / 2, 0, 0]),
    many(6, () => ball(0.05, '#d9974f', [0, 0, 0], [1.7, 0.4, 0.8]), index => [Math.cos(index * 1.047) * 0.1, Math.sin(index * 1.047) * 0.1, { y: 0.235, turn: -index * 1.047 }]),
  )
}
/**
 * The content is raised to 0.5, just under the rim at 0.62, so that a few things look like a full
 * basket; the space below them is empty. Callers therefore give heights from there and not from
 * the basket's floor. The weave is an open shell whose inside can be seen, which is why both sides
 * are drawn. Without content the basket is left empty.
 */
function basket(content) {
  return group(
    turned([[0, 0], [0.72, 0], [0.8, 0.06], [0.92, 0.62], [0.88, 0.62]], paint('#b9824a', { rough: 0.9, relief: 'weave', repeat: 10, depth: 6, side: THREE.DoubleSide }), { scale: [1.15, 1, 0.85] }),
    ring(0.92, 0.05, wood('#a36f3c'), [0, 0.62, 0], [Math.PI / 2, 0, 0]).translateX(0),
    content && lifted(content, 0.5),
  )
}
/**
 * The profile goes up the outside, over the rim at 0.3 and down to a floor at 0.12; the content is
 * put 0.02 above that. The inner wall is at 0.8, which limits what fits: the outer buns of 6232
 * are 0.54 from the middle and about 0.24 wide to each side, so they end at 0.78. Unlike the
 * basket, it expects content in each call.
 */
function steamer(content) {
  return group(
    turned([[0, 0], [0.84, 0], [0.86, 0.02], [0.86, 0.3], [0.8, 0.3], [0.8, 0.12], [0, 0.12]], paint('#d6a869', { rough: 0.8, relief: 'weave', repeat: 3 })),
    ring(0.865, 0.025, wood('#b98248'), [0, 0.08, 0], [Math.PI / 2, 0, 0]),
    lifted(content, 0.14),
  )
}
/**
 * The yellow label is a piece of an open cylinder, not a texture. It spans 1.5 radians, from -0.75
 * to 0.75, and since three.js counts that angle from the z axis, it faces the front. It has the
 * slope of the cup and is widened by 1.5 percent to lie just outside it: at its lower edge, at
 * height 0.3, the cup's radius is about 0.4025 and the label's 0.406. Without the widening it
 * would sink into the cup there.
 */
function cupNoodles() {
  return group(
    turned([[0, 0], [0.34, 0], [0.36, 0.03], [0.5, 0.92], [0.53, 0.94], [0.52, 0.97]], paint('#c8342a', { rough: 0.45 })),
    turned([[0.505, 0.9], [0.515, 0.93], [0, 0.955]], metal('#eceae4')),
    solid(new THREE.CylinderGeometry(0.47, 0.4, 0.4, 48, 1, true, -0.75, 1.5), paint('#f6c64a', { rough: 0.45 }), [0, 0.5, 0], [0, 0, 0], [1.015, 1, 1.015]),
  )
}
/**
 * The leaves start on the stem, since a leaf's own origin is its stem end. They sit at 0.55, 0.68,
 * 0.81 and 0.94 of the height, which is 0.275 to 0.47 for the default, and 1.7 radians apart, so
 * the four point in different directions. Their length doesn't follow `height`: a shorter sprout
 * looks bushier, not smaller. Use `size` to shrink the whole plant.
 */
const sprout = (height = 0.5, color = '#6fa544') => group(tube([[0, 0, 0], [0.02, height * 0.6, 0], [0, height, 0]], 0.025, color), many(4, () => food.leaf(0.34, color), index => [0, 0, { y: height * (0.55 + index * 0.13), turn: index * 1.7, tilt: 0.5 }]))
/**
 * The soil is a disc 0.04 thick round height 0.58, so it fills the pot from its inner floor at
 * 0.56 up to 0.6. That is how far the content is raised: a plant built from height 0 stands right
 * on the soil. These three numbers change together. The rim ends at 0.66 and hides the foot of the
 * plant a little.
 */
const planter = (content, color = '#c9744a') => group(turned([[0, 0], [0.34, 0], [0.45, 0.55], [0.49, 0.56], [0.49, 0.66], [0.43, 0.66], [0.42, 0.56], [0, 0.56]], paint(color, { rough: 0.85 })), rod(0.42, 0.04, paint('#4a3426', { rough: 1 }), [0, 0.58, 0]), lifted(content, 0.6))
/**
 * The flowers form a dome. Flower `index` is at √(index / 19) * 0.62 from the middle, so the area
 * for each is about equal; the last one is 0.6 away and, at 1.3 - 18 * 0.012 = 1.084, still above
 * the paper's edge at 1.05. The lean grows with the distance, from 0 to about 0.39, so the outer
 * flowers look outwards. Every third is a plain flower, which makes 6 of them and 13 roses. The
 * leaves point outwards round the edge. `colors` must not be empty, as it is indexed by remainder.
 */
function bouquet(colors) {
  return group(
    turned([[0, 0], [0.12, 0], [0.16, 0.3], [0.66, 1.05]], paint('#efe2cd', { rough: 0.8, side: THREE.DoubleSide })),
    ring(0.15, 0.035, '#d97a8a', [0, 0.3, 0], [Math.PI / 2, 0, 0]),
    many(26, () => food.leaf(0.5, '#6f9a5a'), index => [Math.cos(index * 2.4) * 0.34, Math.sin(index * 2.4) * 0.34, { y: 1.02, turn: -index * 2.4, tilt: 0.55 }]),
    many(19, index => index % 3 === 1 ? ware.flower({ color: colors[index % colors.length], size: 0.22, petals: 9 }) : ware.rose({ color: colors[index % colors.length], size: 0.24 }), index => [Math.cos(index * 2.4) * Math.sqrt(index / 19) * 0.62, Math.sin(index * 2.4) * Math.sqrt(index / 19) * 0.62, { y: 1.3 - index * 0.012, tilt: -Math.cos(index * 2.4) * 0.4 * Math.sqrt(index / 19), lie: Math.sin(index * 2.4) * 0.4 * Math.sqrt(index / 19) }]),
  )
}
/**
 * The pack's height matters to 6218, which stacks three of them 0.43 apart. The strip on top ends
 * at 0.427, so it just fits under the next pack. The tuft of paper reaches 0.63, but it is
 * narrower than the pack and disappears completely inside the one above, so only the top pack
 * shows it. A taller tuft or a lower pack would break that.
 */
const tissue = (color = '#a9cfe0') => group(block(1.2, 0.42, 0.66, paint(color, { rough: 0.5 }), { round: 0.06 }), ball(0.2, paint('#fff', { rough: 1 }), [0, 0.45, 0], [1.4, 0.9, 0.4]), block(0.5, 0.01, 0.12, '#f4f8fa', { at: [0, 0.422, 0] }))
/**
 * Body, band and tip are stacked along y: the body ends at 0.62, the band covers 0.5 to 0.7 and
 * the tip 0.7 to 0.75. The band is 0.002 wider than the body, because two surfaces at the same
 * radius would flicker where they overlap. The body's radius of 0.12 is used again in 6220 as the
 * height of the battery that lies on its side.
 */
const battery = () => group(rod(0.12, 0.62, paint('#2f3b45', { rough: 0.3, coat: 0.6 }), [0, 0.31, 0]), rod(0.122, 0.2, metal('#e09a3c'), [0, 0.6, 0]), rod(0.045, 0.05, metal(), [0, 0.725, 0]))
/**
 * A roll is built round the origin and would be half sunk in the board, so it is raised. Called
 * without a colour, as in 6051, it passes on undefined, and `food.roll` then uses its own default.
 */
const shrimpRoll = color => at(food.roll(color), 0, 0, { y: 0.18 })
/**
 * Six places as [x, z], in two rows of three, in spite of the name. The middle ones are moved
 * outwards by 0.02 to 0.04, so the rows aren't quite straight. The x steps of about 0.6 have to
 * suit the width of the fruit.
 */
const fiveApples = [[-0.6, 0.3], [0, 0.34], [0.6, 0.3], [-0.58, -0.3], [0, -0.32], [0.58, -0.3]]
/**
 * Fills one layer of a crate, with one thing for each place in `fiveApples`. The fruit gets a
 * different turn each time and one of three tilts: -0.2, 0 or 0.2 for the left, middle and right
 * place of a row. Height 0.26 lifts them off the crate's floor. `make` is called once per place,
 * since one model can't stand in two places.
 */
const boxed = make => fiveApples.map(([x, z], index) => at(make(index), x, z, { y: 0.26, turn: index * 2.1, tilt: index % 3 * 0.2 - 0.2 }))
/**
 * One material, made when the module loads and shared by the parts of the three ornaments in 6303.
 * A change made to it for one of them would show on all.
 */
const gold = metal('#d8b66c')

/**
 * `things` is a function, so importing the table builds no scene and each call makes new models.
 * Its arrays may be nested, as `many` and `scattered` return arrays. The other keys are optional.
 * Round arrangements share one formula: an angle of index * 2.4 and a distance that grows with
 * √index, which gives each thing about the same area. In 6026 the factors are 0.15 in x and 0.12
 * in z, an oval that reaches at most 0.69 and 0.55 from the middle, while the height falls from
 * 0.16 to -0.008, so the berries form a mound.
 */
const specialties = {
  6001: { wall: '#cfdcc4', things: () => [at(tin('云雾绿茶', { place: '桐庐' }), -0.5, 0, { turn: 0.15 }), at(bowl(heap(food.tealeaf('#5f7a35'), 420, 0.42, 0.12)), 0.45, 0.45, { size: 0.72 })] },
  6002: { things: () => [at(pouch('嫩笋干', { place: '天目山', paper: '#f3ead2', accent: '#6a8a3a', icon: 'herb' }), -0.5, 0), at(dish(heap(food.strip('#d9b96c', 0.05), 60, 0.5, 0.2)), 0.45, 0.75, { size: 0.85 })] },
  6003: { wall: '#e6d9b0', things: () => [at(bottle('山茶油', { place: '开化', fill: '#d6a21e', height: 1.9, radius: 0.32 }), -0.35, 0), at(bottle('山茶油', { fill: '#d6a21e', height: 1.5 }), 0.35, -0.35), at(ware.flower({ color: '#fffaf0', heart: '#f2b93a', size: 0.34, petals: 7 }), 0.42, 0.5, { y: 0.12 }), scattered(() => food.seed('#4a3020', 0.1, [1, 1, 1]), [[0.05, 0.75], [0.25, 0.95], [0.8, 0.6]]).map(nut => lifted(nut, 0.1))] },
  6004: { things: () => [at(basket(many(9, index => food.mushroom({ size: 0.26 + index % 3 * 0.03 }), index => [Math.cos(index * 2.4) * 0.2 * Math.sqrt(index), Math.sin(index * 2.4) * 0.16 * Math.sqrt(index), { tilt: Math.sin(index) * 0.3, turn: index }])), 0, 0), at(food.mushroom({ size: 0.3 }), 0.65, 1.05, { tilt: 0.4 }), at(food.mushroom({ size: 0.26 }), 0.1, 1.15)] },
  6005: { wall: '#d9c3a3', kind: 'window', things: () => [at(tin('岩茶肉桂', { place: '武夷', color: '#4a2a1c', height: 1, radius: 0.44 }), -0.5, -0.1), at(teapot('#8a4a30'), 0.55, 0.1, { size: 0.95 }), at(teaCup('#b5561c'), 0, 0.65), at(teaCup('#b5561c'), 0.55, 0.85)] },
  6006: { wall: '#dfe0d6', things: () => [at(pouch('秋木耳', { place: '青川', paper: '#3c3a38', accent: '#b8442e', icon: 'mushroom' }), -0.5, -0.2), at(bowl(many(24, () => food.fungus({ size: 0.22 }), index => [Math.cos(index * 2.4) * 0.1 * Math.sqrt(index), Math.sin(index * 2.4) * 0.1 * Math.sqrt(index), { y: 0.1 - index * 0.004, turn: index, lie: Math.sin(index * 3) * 0.6, tilt: Math.cos(index * 5) * 0.6 }]), { color: '#f0ede4' }), 0.45, 0.5)] },
  6011: { wall: '#e8cfc0', things: () => [board([at(dish(many(9, () => group(rod(0.27, 0.03, shiny('#a8323a'), [0, 0, 0]), ring(0.265, 0.028, '#f3d9c4', [0, 0, 0], [Math.PI / 2, 0, 0]), [-0.1, 0.06].map(x => block(0.02, 0.01, 0.3, '#e6b0a4', { at: [x, 0.018, 0], turn: [0, x * 4, 0] }))), index => [Math.cos(index * 0.698) * 0.4, Math.sin(index * 0.698) * 0.4, { y: 0.06, turn: -index * 0.698, tilt: 0.16 }])), -0.35, 0, { size: 0.82 }), at(box('宣威火腿', { color: '#8f2a24', width: 0.75, height: 0.95, depth: 0.3 }), 0.72, -0.15, { turn: -0.25 })], { width: 2.3 })] },
  6012: { wall: '#f3dca8', kind: 'sun', things: () => [at(crate('洛川苹果', boxed(() => food.apple())), 0, 0), at(food.apple(), 0.45, 1.1, { turn: 1 }), at(food.apple(), -0.45, 1.15, { turn: 3 })] },
  6013: { things: () => [at(jar('天麻', { fill: null, content: lifted(heap(food.chunk('#d9b98a', [0.2, 0.1, 0.13]), 60, 0.3, 0.5), 0.1), height: 1.15 }), -0.35, -0.1), at(dish(many(7, () => food.potato({ length: 0.42, radius: 0.11, color: '#cfa877' }), index => [Math.cos(index) * 0.35, Math.sin(index) * 0.35, { turn: index * 2 }])), 0.55, 0.55, { size: 0.8 })] },
  6014: { wall: '#c9dfe8', things: () => [at(jar('湖盐', { place: '茶卡', fill: '#f6f8f8', lid: paint('#3a3f44'), radius: 0.36, height: 1.1, full: 0.8 }), -0.4, 0), at(bowl(heap(food.pebble('#f4f6f8', 0.05), 300, 0.4, 0.14), { color: '#8fb4c2' }), 0.45, 0.35, { size: 0.75 }), scattered(() => food.pebble('#eef2f5', 0.07), [[0.1, 0.85], [-0.1, 0.7], [0.85, 0.95]]).map(salt => lifted(salt, 0.05))] },
  6015: { wall: '#e9c9a6', things: () => [at(pouch('牦牛肉干', { place: '红原', paper: '#5a2a1e', accent: '#c8742c', icon: 'ox' }), -0.42, -0.15, { turn: 0.2 }), at(board(heap(food.chunk('#5f281a', [0.4, 0.09, 0.12], { coat: 0.2 }), 26, 0.34, 0.22), { width: 1.1, depth: 0.9 }), 0.5, 0.55)] },
  6016: { things: () => [at(podium(many(5, index => food.mushroom({ size: 0.2 + index % 2 * 0.05, cap: '#b08a5c', cracks: null, stem: 0.3 }), index => [(index - 2) * 0.36, index % 2 * 0.3 - 0.1, { tilt: (index - 2) * -0.12 }]), { color: '#f1ebdd' }), 0, 0), at(box('松茸', { place: '香格里拉', color: '#3f5a4a', width: 0.8, height: 0.62, depth: 0.4 }), 0, -1.2, { size: 1.2 })] },
  6021: { wall: '#f6dfb4', kind: 'spot', things: () => [at(food.orange(), -0.62, 0), at(food.orange(), 0.1, -0.3, { turn: 2 }), at(food.citrusHalf(), -0.05, 0.55, { lie: 0.75 }), at(food.orange(), 0.75, 0.15, { turn: 4 }), at(food.orange(), 0.08, 0, { y: 0.55, turn: 1 })] },
  6022: { wall: '#d6e2c2', things: () => [at(tin('铁观音', { place: '安溪', color: '#caa24a', lid: metal('#f0e2c0') }), -0.55, -0.1), at(group(turned([[0, 0], [0.3, 0], [0.34, 0.05], [0.42, 0.1], [0.4, 0.12], [0, 0.08]], shiny('#fff')), turned([[0, 0.08], [0.16, 0.1], [0.34, 0.34], [0.4, 0.48], [0.385, 0.48], [0.3, 0.34], [0, 0.16]], shiny('#fff')), rod(0.36, 0.01, shiny('#d9b23c'), [0, 0.41, 0]), heap(food.tealeaf('#53702c'), 16, 0.2, 0.02).translateY(0.42)), 0.4, 0.3)] },
  6023: { things: () => [at(food.orange({ radius: 0.44, color: '#f2c230' }), -0.5, 0), at(food.orange({ radius: 0.42, color: '#f2c230' }), 0.42, -0.15, { turn: 2 }), at(food.citrusHalf({ radius: 0.4, color: '#f2c230', flesh: '#f7dc72' }), 0.05, 0.6, { lie: 0.7 })] },
  6024: { wall: '#f6d3d0', kind: 'arch', things: () => [podium([at(food.peach(), -0.4, 0.1), at(food.peach(), 0.4, 0.05, { turn: 0.6 }), at(food.peach(), 0, -0.32, { turn: -0.4 }), at(food.peach({ radius: 0.34 }), 0, 0.02, { y: 0.62, turn: 0.3 })], { color: '#fff5ee', radius: 0.95 })] },
  6025: { wall: '#cde0c4', kind: 'table', things: () => [at(food.glass('#dfe6a0', { height: 1.1, radius: 0.32 }), -0.1, 0.2), at(tin('信阳毛尖', { color: '#7a9a4a', height: 0.95, radius: 0.4 }), 0.65, -0.2), at(lifted(heap(food.tealeaf('#6f8f3a'), 90, 0.3, 0.08), 0.02), -0.8, 0.35), many(9, () => food.tealeaf('#7fa03c'), index => [-0.1 + Math.cos(index) * 0.15, 0.2 + Math.sin(index) * 0.15, { y: 0.12 + index * 0.07, tilt: 1.2, turn: index }])] },
  6026: { wall: '#e6cfe0', things: () => [at(basket(many(22, index => food.bayberry({ color: ['#7d1230', '#951a36', '#6a0f2a'][index % 3] }), index => [Math.cos(index * 2.4) * 0.15 * Math.sqrt(index), Math.sin(index * 2.4) * 0.12 * Math.sqrt(index), { y: 0.16 - index * 0.008 }])), 0, 0), at(food.bayberry(), 0.5, 1.0), at(food.bayberry({ color: '#951a36' }), 0.1, 1.1), at(food.leaf(0.5), -0.5, 0.95, { y: 0.1 })] },
  6031: { wall: '#dbe6bd', kind: 'sun', things: () => [at(food.half({ flesh: '#a8c84a', core: '#f6e7c4' }), -0.45, 0.35, { lie: 0.6 }), at(food.half({ flesh: '#d9495a', core: '#f8eec8', radius: 0.34 }), 0.35, 0.45, { lie: 0.6 }), many(4, () => ball(0.32, paint('#8f6c3e', { rough: 1, relief: 'pores', repeat: 5, depth: 3 }), [0, 0.32, 0], [1, 1, 1.15]), index => [[-0.8, 0, 0.78, 0.1][index], [-0.3, -0.35, -0.2, -0.3][index], { y: index === 3 ? 0.52 : 0 }])] },
  6032: { wall: '#f2c4a4', things: () => [at(jar('豆瓣酱', { place: '郫都', fill: '#a3241a', lid: paint('#8f2a1e', { coat: 0.5 }), radius: 0.54, accent: '#a3241a' }), -0.3, 0), at(cutout('hot-pepper', 0.7, { depth: 8 }), 0.6, 0.45, { turn: -0.3 }), at(cutout('hot-pepper', 0.6, { depth: 8 }), 0.25, 0.8, { turn: 0.5 })] },
  6033: { things: () => [at(jar('花椒', { place: '汉源', fill: null, content: lifted(heap(food.pebble('#8f2f28', 0.045), 620, 0.3, 0.55), 0.16), radius: 0.38, height: 1.1, full: 0.8 }), -0.4, -0.1), at(bowl(heap(food.pebble('#9c3830', 0.05), 380, 0.4, 0.14), { color: '#f5efe2' }), 0.5, 0.4, { size: 0.78 })] },
  6034: { wall: '#f7e7a1', kind: 'window', things: () => [at(food.lemon(), -0.5, 0.35, { turn: 0.4 }), at(food.lemon(), 0.15, -0.1, { turn: -0.5 }), at(food.citrusHalf({ radius: 0.27, color: '#f6cf1e', flesh: '#fbe88a' }), 0.15, 0.65, { lie: 0.8 }), at(food.glass('#f9efb0', { height: 0.95, radius: 0.3 }), 0.8, -0.1), at(food.lemon(), -0.35, -0.25, { turn: 1.2, y: 0 })] },
  6035: { things: () => [at(pouch('榨菜丝', { place: '涪陵', paper: '#f4d58a', accent: '#3f7a3a', icon: 'leafy-green', width: 1 }), -0.55, -0.1, { turn: 0.2 }), at(bowl([food.soup('#fbf7ea', 0.6), at(heap(food.strip('#b9a23c', 0.035), 40, 0.24, 0.14), 0, 0, { size: 0.8, y: 0.02 })], { color: '#7a9fb0', inside: '#f6f3ea' }), 0.5, 0.35, { size: 0.9 })] },
  6036: { wall: '#e3dcc0', things: () => [dish([at(heap(food.raisin('#93a83f'), 170, 0.42, 0.2), -0.4, 0), at(heap(food.raisin('#4a2a38'), 170, 0.42, 0.2), 0.4, 0.05)], { radius: 1.05, color: '#c98f5a' }), at(food.grapes(), 0, -0.75, { size: 0.8 })] },
  6041: { wall: '#ead9b8', kind: 'table', things: () => [at(sack('稻花香', { place: '五常', accent: '#b8442e' }), -0.5, -0.25), at(bowl(heap(food.seed('#fdfbf4', 0.034, [2.2, 1, 1]), 900, 0.5, 0.24), { color: '#4a6f8a', inside: '#f3efe6' }), 0.5, 0.4, { size: 0.85 }), at(cutout('sheaf-of-rice', 0.9, { depth: 3 }), 0.62, -0.55, { turn: -0.2 })] },
  6042: { things: () => [board([many(5, index => food.potato({ length: 1.7, radius: 0.085, color: ['#b99a6c', '#a8845a'][index % 2], bend: 0.1 - index % 3 * 0.07 }), index => [-0.1, -0.5 + index * 0.23, { turn: index * 0.09 - 0.18 }]), many(5, () => group(rod(0.12, 0.06, paint('#fdfaf2'), [0, 0.03, 0]), ring(0.12, 0.012, '#a8845a', [0, 0.03, 0], [Math.PI / 2, 0, 0])), index => [0.2 + index * 0.16, 0.72, { lie: 0.2, y: 0.02 * index }])], { width: 2.2, depth: 1.8 })], from: [0, 0.9, 1] },
  6043: { wall: '#e8cdb4', things: () => [at(sack('灰枣', { place: '新郑', content: heap(food.date({ color: '#8a3420' }), 70, 0.42, 0.16), height: 1.15, width: 1.2 }), -0.2, -0.1), scattered(() => lifted(food.date({ color: '#8a3420' }), 0.12), [[0.55, 0.5], [0.75, 0.2], [0.3, 0.75], [0.85, 0.65]])] },
  6044: { wall: '#dfe3b4', kind: 'arch', things: () => [at(food.pear(), -0.55, 0), at(food.pear(), 0.15, -0.3, { turn: 2, tilt: 0.08 }), at(food.pear(), 0.7, 0.15, { turn: 4 }), at(food.pear({ radius: 0.33 }), 0.02, 0.55, { tilt: 1.25, y: 0.28 })] },
  6045: { wall: '#cfe2e0', things: () => [at(dish([at(food.eggHalf(), -0.42, 0.06, { turn: 0.3, size: 1.3 }), at(food.eggHalf(), 0.36, 0.3, { turn: -0.4, size: 1.3 }), at(food.eggHalf(), 0.12, -0.42, { turn: 1, size: 1.3 })], { color: '#7fa3ad' }), 0, 0.2), at(food.egg({ color: '#cfe0dc', radius: 0.3 }), 0.7, -0.9), at(food.egg({ color: '#d5e4e0', radius: 0.3 }), -0.35, -1, { turn: 1 })] },
  6051: { wall: '#d9e3c4', things: () => [board([at(food.steak(), -0.5, 0.12, { turn: 0.15 }), many(5, () => shrimpRoll(), index => [0.35 + index % 3 * 0.28, index < 3 ? -0.1 : 0.25, { y: 0 }]), at(cutout('herb', 0.5, { depth: 3 }), -0.05, -0.5)], { width: 2.2, color: '#7a5236' })] },
  6052: { wall: '#f1e2c0', things: () => [at(pouch('奶酪条', { place: '呼伦贝尔', paper: '#fbf1d6', accent: '#4d8fc0', icon: 'cow-face' }), -0.45, -0.15), at(heap(food.chunk('#f8e3a8', [0.44, 0.1, 0.1]), 24, 0.34, 0.24), 0.5, 0.5, { y: 0.05 })] },
  6053: { wall: '#efdca6', kind: 'spot', things: () => [at(sack('黄小米', { place: '敖汉', content: heap(food.seed('#f2c23c', 0.03, [1, 1, 1]), 900, 0.4, 0.14), width: 1.15, height: 1.2 }), -0.35, -0.15), at(bowl(food.soup('#f5cf5a', 0.64), { color: '#f7f1e4' }), 0.62, 0.5, { size: 0.72 })] },
  6054: { wall: '#f4d9a0', kind: 'sun', things: () => [at(jar('百花蜜', { place: '那拉提' }), -0.35, 0), at(jar('百花蜜', { fill: '#c9690c' }), 0.6, -0.35, { size: 0.82 }), at(ware.flower({ color: '#a98fd0', size: 0.2 }), 0.35, 0.55, { y: 0.06 }), at(ware.flower({ color: '#f2b6c4', size: 0.17 }), 0.72, 0.45, { y: 0.05 })] },
  6055: { things: () => [at(box('咸奶茶', { place: '东乌珠穆沁', color: '#b9793f', width: 0.95, height: 1.15, depth: 0.4, icon: 'goat' }), -0.45, -0.2, { turn: 0.2 }), at(bowl(food.soup('#d9ac7c', 0.63), { color: '#7a3f2a', inside: '#8f4d34' }), 0.5, 0.4, { size: 0.85 })] },
  6061: { wall: '#efd0b6', things: () => [at(bowl(heap(food.date({ color: '#7c2416' }), 90, 0.55, 0.3), { radius: 0.85, color: '#efe4d0' }), 0, 0), scattered(() => lifted(food.date(), 0.12), [[0.75, 0.75], [0.4, 0.95], [-0.65, 0.85]])] },
  6062: { wall: '#f5cdb8', kind: 'window', things: () => [at(jar('枸杞', { place: '中宁', fill: null, content: lifted(heap(food.seed('#d8341f', 0.045), 520, 0.32, 0.5), 0.16), height: 1.1, radius: 0.42 }), -0.42, -0.1), at(group(heap(food.seed('#d8341f', 0.05), 260, 0.36, 0.12)), 0.5, 0.45, { y: 0.04 }), at(food.leaf(0.4), 0.3, 0.85, { y: 0.08 })] },
  6063: { things: () => [at(sack('', { content: heap(food.walnut(), 46, 0.42, 0.16), width: 1.25, height: 0.95 }), -0.25, -0.1), scattered(() => lifted(food.walnut(), 0.16), [[0.65, 0.35], [0.4, 0.75], [0.9, 0.05], [0.95, 0.65]])] },
  6064: { wall: '#f7d9ae', things: () => [at(dish(heap(food.pebble('#ef9a34', 0.13), 50, 0.55, 0.26), { color: '#f6efe0' }), -0.15, 0.1), at(food.glass('#e8932f', { height: 0.95 }), 0.85, -0.5)] },
  6065: { wall: '#e6e0ae', kind: 'arch', things: () => [at(food.melon({ color: '#dcc04e' }), -0.4, -0.15), at(food.half({ radius: 0.5, rind: '#d9bc4a', flesh: '#f6b36a', core: '#e89a4a', seeds: null }), 0.6, 0.35, { lie: 0.7 })] },
  6071: { wall: '#c4dbe4', kind: 'spot', things: () => [board([at(food.crab({ color: '#4a7482' }), -0.15, -0.28, { size: 0.85, turn: 0.1 }), at(food.crab({ color: '#56808c' }), 0.2, 0.72, { size: 0.8, turn: -0.25 })], { width: 2, depth: 2.2, color: '#c9a06c' })], from: [0, 1.1, 1] },
  6072: { things: () => [at(pouch('淡菜干', { place: '嵊泗', paper: '#2f5a78', accent: '#e08a3a', icon: 'oyster' }), -0.5, -0.15), at(dish(heap(food.mussel(), 46, 0.52, 0.24)), 0.5, 0.6, { size: 0.8 })] },
  6073: { wall: '#cddccf', things: () => [at(group([0, 1, 2].map(index => rod(0.72, 0.07, paint(index % 2 ? '#2c2438' : '#241d2e', { rough: 0.95, relief: 'pores', repeat: 5, depth: 5 }), [index * 0.03, 0.04 + index * 0.075, 0]))), -0.15, 0.25), at(pouch('头水紫菜', { place: '霞浦', paper: '#efe6f2', accent: '#5a3f7a', icon: 'water-wave' }), 0.35, -0.75)] },
  6074: { wall: '#cfe8dc', kind: 'sun', things: () => [at(food.coconut(), -0.45, 0), at(food.half({ radius: 0.46, rind: '#6b4a30', flesh: '#fffdf6', core: '#eef4f4', seeds: null }), 0.5, 0.3, { lie: 0.65 })] },
  6075: { wall: '#c9d9e6', things: () => [dish([many(6, () => food.oyster(), index => [Math.cos(index * 1.047) * 0.68, Math.sin(index * 1.047) * 0.68, { y: 0.13, turn: -index * 1.047, size: 0.78 }]), at(food.citrusHalf({ radius: 0.2, color: '#f6cf1e', flesh: '#fbe88a' }), 0, 0, { y: 0.05 })], { radius: 1.25, color: '#51636e' })], from: [0, 0.9, 1] },
  6076: { things: () => [at(bowl(many(16, () => food.knot('#3f6a34'), index => [Math.cos(index * 2.4) * 0.13 * Math.sqrt(index), Math.sin(index * 2.4) * 0.13 * Math.sqrt(index), { y: 0.14 - index * 0.006, turn: index, tilt: Math.sin(index) * 0.4 }])), 0.35, 0.35), at(pouch('海带结', { place: '荣成', paper: '#dff0ea', accent: '#2f6a4a', icon: 'herb' }), -0.5, -0.35)] },
  6081: { wall: '#d4e0c8', kind: 'table', things: () => [at(steamer([at(food.crab({ color: '#e0702a', claw: '#d8601f', belly: '#f3d9a8' }), -0.02, 0, { size: 0.72 })]), 0, 0.1), at(food.crab({ color: '#e0702a', claw: '#d8601f' }), 0.15, 1.35, { size: 0.68, turn: 0.3 })], from: [0, 0.85, 1] },
  6082: { wall: '#dfe6d6', things: () => [at(bowl(heap(food.seed('#f6ecd2', 0.085, [1.2, 1, 1]), 150, 0.48, 0.24), { color: '#a9c4b4' }), 0, 0.1), at(ware.flower({ color: '#f4b9c6', heart: '#e8d06a', size: 0.5, petals: 10 }), 0.75, -0.45, { y: 0.2, lie: 0.4 }), scattered(() => lifted(food.seed('#f6ecd2', 0.085, [1.2, 1, 1]), 0.08), [[0.6, 0.8], [0.35, 0.95], [-0.6, 0.85]])] },
  6083: { things: () => [at(ware.pot({ color: '#3b3f44', lid: false, radius: 0.95 }), 0, 0), at(group(food.soup('#f7efdc', 0.88), at(cutout('fish', 1.2, { depth: 10 }), 0.02, 0.5, { lie: -1.25, y: 0.16 }), many(7, () => rod(0.07, 0.03, '#7fae4a'), index => [Math.cos(index * 0.9) * 0.62, Math.sin(index * 0.9) * 0.62, { y: 0.02 }])), 0, 0, { y: 0.46 })], from: [0, 0.95, 1] },
  6084: { wall: '#f3c9a0', things: () => [at(dish(many(9, () => food.crayfish(), index => [Math.cos(index * 2.4) * 0.2 * Math.sqrt(index), Math.sin(index * 2.4) * 0.2 * Math.sqrt(index), { y: 0.28 - index * 0.022, turn: index * 2.2, size: 0.78 }]), { radius: 1.15 }), 0, 0), at(food.leaf(0.3, '#5a9a3a'), 0.3, 0.3, { y: 0.5 })], from: [0, 0.8, 1] },
  6085: { wall: '#d3e2ea', things: () => [at(dish(many(22, () => food.fish({ length: 0.55 }), index => [(index % 3 - 1) * 0.24, -0.4 + index * 0.038, { y: 0.02 + index % 3 * 0.05, turn: (index % 5 - 2) * 0.12 }]), { color: '#3f6d86' }), 0, 0.2), at(food.egg(), 0.85, -0.6), at(food.egg({ color: '#eccba8' }), 0.4, -0.75, { turn: 1 })] },
}

/**
 * The colours of the five sorts in the bowl of 6101. Their heaps have the same size and the same
 * place, so each gets a seed of its own, 3 to 7, from its position in this list. A further colour
 * adds a further heap of 26 pieces to the bowl.
 */
const nuts = ['#c98f4f', '#f0dcb0', '#b9793f', '#e6c48a', '#8a4a2a']
/**
 * Some entries pack several rows into one formula. The towels of 6112 form a pyramid: 0 to 2 are
 * at z -0.4, 0 and 0.4 on the ground, 3 and 4 at -0.2 and 0.2 on height 0.33, and 5 on top at
 * 0.66. The step of 0.4 leaves 0.02 between rolls with a radius of 0.19. The capsules of 6104
 * stand in rows of three; the seventh would start a new row on the left, so 0.42 is added to put
 * it in the middle column, at x 0.77.
 */
const mall = {
  6101: { wall: '#e6d3b2', things: () => [at(box('每日坚果', { color: '#3f6f5a', width: 0.95, height: 1.15, depth: 0.35, icon: 'chestnut' }), -0.45, -0.3, { turn: 0.15 }), at(bowl([...nuts.map((color, index) => heap(food.nut(color), 26, 0.5, 0.22, { seed: index + 3 })), heap(food.raisin('#7a2338'), 22, 0.5, 0.28)], { color: '#f8f4ea' }), 0.45, 0.4)] },
  6102: { wall: '#cfe0ea', things: () => [at(turned([[0, 0], [0.85, 0], [0.86, 0.02], [0.86, 0.34], [0.82, 0.34], [0.82, 0.06], [0, 0.05]], paint('#3f6a8f', { rough: 0.3, coat: 0.8, side: THREE.DoubleSide })), 0, 0), many(11, () => cookie(), index => [Math.cos(index * 2.4) * 0.19 * Math.sqrt(index), Math.sin(index * 2.4) * 0.19 * Math.sqrt(index), { y: 0.26 - index * 0.006, tilt: Math.sin(index) * 0.3 }]), at(cookie(), 0.9, 0.85), at(cookie('#c98f4f'), 0.55, 1.05, { y: 0.02 })], from: [0, 0.75, 1] },
  6103: { things: () => [at(block(1.5, 0.34, 1, paint('#2f2a28', { rough: 0.4 }), { round: 0.08 }), 0, 0.1), at(heap(food.seed('#fdfbf4', 0.035, [2.2, 1, 1]), 700, 0.34, 0.12), -0.36, 0.1, { y: 0.36 }), at(group(rod(0.34, 0.04, shiny('#c2471f')), heap(food.chunk('#8a3d22', [0.16, 0.13, 0.15]), 12, 0.26, 0.08), heap(food.chunk('#e2502c', [0.14, 0.1, 0.13]), 7, 0.24, 0.12)), 0.36, 0.1, { y: 0.36 }), at(box('自热米饭', { color: '#d9502e', width: 1.3, height: 1.5, depth: 0.3, icon: 'fire' }), 0, -0.75)] },
  6104: { wall: '#e4cdb4', kind: 'window', things: () => [at(group(food.glass('#a86a38', { height: 1.15, radius: 0.34 }), rod(0.3, 0.3, shiny('#f0dcbc'), [0, 0.2, 0]), many(4, () => block(0.17, 0.17, 0.17, paint('#f4e6d2', { rough: 0.1, coat: 1 })), index => [Math.cos(index * 1.6) * 0.13, Math.sin(index * 1.6) * 0.13, { y: 0.84, turn: index, tilt: 0.3 }])), -0.35, 0), many(7, index => group(turned([[0, 0], [0.13, 0], [0.16, 0.2], [0.19, 0.21]], shiny(['#c8603a', '#e0b04a', '#5f8a7a', '#7a6aa8', '#d98a9a', '#4f7fae', '#8a5a3a'][index])), rod(0.19, 0.015, metal(), [0, 0.215, 0])), index => [0.35 + index % 3 * 0.42 - (index > 5 ? -0.42 : 0), 0.35 - Math.floor(index / 3) * 0.42])] },
  6105: { wall: '#f4e3bb', things: () => [at(bowl([food.soup('#f8edc8', 0.66), many(22, () => ball(0.085, shiny('#fffdf8')), index => [Math.cos(index * 2.4) * 0.12 * Math.sqrt(index), Math.sin(index * 2.4) * 0.12 * Math.sqrt(index), { y: 0.05 }]), heap(food.seed('#f0a021', 0.018), 50, 0.55, 0).translateY(0.1)], { radius: 0.85, color: '#7fa8a0', inside: '#f4f0e4' }), 0, 0), at(ware.spoon('#f4efe4'), 1.05, 0.2, { turn: 0.3 })], from: [0, 0.8, 1] },
  6106: { things: () => [at(group(slices(() => toast(), 6, 0)), 0, 0).translateY(0), many(7, () => toast(), index => [-0.1, -0.8 + index * 0.2, { turn: 0.5, y: 0 }]), at(toast(), 0.85, 0.4, { turn: -0.2, lie: -0.35 })] },
  6111: { wall: '#dbe2e6', kind: 'window', things: () => [at(ware.pot({ color: '#6f95b3' }), -0.1, 0), at(ware.pot({ color: '#c8553a', radius: 0.5 }), 0.95, -0.65, { size: 0.9 })] },
  6112: { things: () => [many(6, index => ware.rolled(['#f2e6cf', '#cfe0d6', '#f0cfc4', '#c9d8e6', '#e8dca8', '#ddd0e6'][index], { length: 0.95, radius: 0.19 }), index => [0, (index < 3 ? index - 1 : index < 5 ? index - 3.5 : 0) * 0.4, { y: index < 3 ? 0 : index < 5 ? 0.33 : 0.66 }])], turn: 0.9 },
  6113: { wall: '#d5dde3', kind: 'window', things: () => [ware.bed('#7f9cb5')] },
  6114: { wall: '#e3dcea', things: () => [at(ware.pillow('#fbfaf6'), 0, 0), at(ware.pillow('#e9edf2'), 0.1, -0.15, { y: 0.4, turn: 0.22 })] },
  6115: { things: () => [at(ware.storageBox([at(ware.folded(['#e2a28a', '#8fb0c4', '#e9d8a6'], { width: 1.2, depth: 0.75, thick: 0.2 }), 0, 0, { y: 0.08 })]), 0, 0), at(ware.storageBox([at(ware.folded(['#a9c4a4', '#f0e6d4'], { width: 1.2, depth: 0.75, thick: 0.2 }), 0, 0, { y: 0.08 })], { height: 0.65 }), 0, 0, { y: 0.95, turn: 0.05 })] },
  6116: { wall: '#e9ddd0', kind: 'arch', things: () => [at(ware.diffuser(), -0.2, 0), at(ware.flower({ color: '#fffaf4', heart: '#e8c05a', size: 0.24 }), 0.5, 0.4, { y: 0.07 }), at(food.leaf(0.45, '#7f9a6a'), 0.35, 0.55, { y: 0.1, turn: 0.7 })] },
  6117: { wall: '#d8cbb9', kind: 'table', things: () => [at(ware.mug({ color: '#efe7d8' }), -0.55, 0.15, { turn: 0.5 }), at(ware.mug({ color: '#b5603f' }), 0.35, -0.35, { turn: -0.4 }), at(ware.mug({ color: '#4f6f78' }), 0.5, 0.6, { turn: -0.2 })] },
  6118: { wall: '#d3e8de', kind: 'sun', things: () => [at(ware.thermos({ color: '#9fd0bd' }), 0, 0.2), at(ware.thermos({ color: '#f4efe4', cap: '#d9b98a' }), -0.68, -0.2), at(ware.thermos({ color: '#f2c0cc' }), 0.68, -0.2)] },
  6119: { wall: '#5a5470', kind: 'spot', things: () => [at(ware.lamp(), 0, 0), at(ware.book('#8a93b8', ''), 0.1, 0.1, { y: -0.12 })] },
  6120: { wall: '#cfc2b4', kind: 'spot', things: () => [at(ware.candle('#f0e2cc'), -0.35, 0.1), at(ware.candle('#c9d6cc', '#d8ead8'), 0.5, -0.25, { size: 0.85 }), at(food.leaf(0.4, '#7f8f6a'), 0.3, 0.5, { y: 0.08 })] },
  6131: { wall: '#f4dcc8', things: () => [at(ware.ricePot(), 0, 0), at(bowl([food.soup('#f3d7a0', 0.62), heap(food.strip('#f6d987', 0.03), 30, 0.35, 0.08)]), -0.35, 1.0, { size: 0.62 })] },
  6132: { wall: '#f7d3d8', kind: 'arch', things: () => [at(ware.juicer(), 0, 0), scattered(() => at(cutout('strawberry', 0.34, { depth: 14 }), 0, 0), [[0.6, 0.35, 0.2], [-0.6, 0.3, -0.3]]), at(food.half({ radius: 0.2 }), 0.35, 0.65, { lie: 0.6 })] },
  6133: { things: () => [at(ware.kettle(), 0.1, 0), at(teaCup('#c98a2c'), -0.6, 0.65, { size: 1.1 })] },
  6134: { wall: '#f3d6ba', kind: 'window', things: () => [at(ware.heater(), 0, 0, { turn: -0.25 }), at(ware.rolled('#d98f6a', { length: 0.8, radius: 0.12 }), -0.2, 0.65, { turn: 0.2 })] },
  6135: { wall: '#ead9e0', things: () => [at(ware.hairdryer(), 0, 0, { turn: 0.35 })] },
  6136: { wall: '#cfe3ea', things: () => [at(ware.humidifier(), 0, 0), at(planter(sprout(0.4), '#f4efe6'), 0.85, -0.2, { size: 0.7 })] },
  6141: { wall: '#d9dfe8', kind: 'spot', things: () => [ware.earbuds()] },
  6142: { wall: '#e6dccb', things: () => [at(ware.headphones(), 0, 0, { turn: 0.45 })] },
  6143: { wall: '#d8d3ec', kind: 'spot', things: () => [at(ware.powerBank(), -0.25, 0, { turn: 0.25 }), at(ware.powerBank({ color: '#cdbfe6' }), 0.6, -0.45, { turn: -0.15 })] },
  6144: { wall: '#cfddd8', things: () => [at(ware.keyboard(), 0, 0, { turn: -0.2 })], from: [0, 0.95, 1] },
  6145: { wall: '#dfe6c4', things: () => [at(ware.notebook({ color: '#8fae5a' }), -0.45, 0.1, { turn: 0.2 }), at(ware.notebook({ color: '#e58a5b', name: '落日', pen: false }), 0.75, -0.25, { turn: -0.25, size: 0.9 })], from: [0, 1.1, 1] },
  6151: { wall: '#d7e0e6', things: () => [at(ware.clothes('t-shirt', '#fbfaf6'), 0, 0), at(ware.folded(['#6f93ad', '#7d8a5a', '#fbfaf6'], { width: 1.1, depth: 0.7, thick: 0.13 }), 0, 0.75)] },
  6152: { wall: '#f6dde0', kind: 'arch', things: () => [at(ware.clothes('dress', '#e2708a', { size: 1.7 }), 0, 0), many(5, index => ware.flower({ color: ['#f7c3cc', '#fff4ee', '#f2a0b0'][index % 3], size: 0.17 }), index => [-0.7 + index * 0.35, 0.45 + index % 2 * 0.12, { y: 0.05 }])] },
  6153: { things: () => [at(ware.clothes('coat', '#d9bd94', { size: 1.5 }), 0, 0), at(ware.folded(['#b9793f', '#e9ddc6'], { width: 1, depth: 0.7, thick: 0.18 }), 0.25, 0.7)] },
  6154: { wall: '#d4e6ea', kind: 'spot', things: () => [at(cutout('running-shoe', 1.5, { depth: 16 }), -0.1, 0.25, { turn: 0.25 }), at(cutout('running-shoe', 1.5, { depth: 16 }), 0.3, -0.55, { turn: 0.1 })] },
  6155: { things: () => [at(cutout('backpack', 1.6, { depth: 12, look: { rough: 0.85, coat: 0 } }), 0, 0, { turn: -0.25 })] },
  6156: { wall: '#e6d5c3', things: () => [at(ware.folded(['#b58a5c', '#8f8f92', '#b58a5c'], { width: 1.3, depth: 0.8, thick: 0.16 }), 0, 0), at(ware.rolled('#8c2f3a', { length: 1.05, radius: 0.2 }), 0, 0, { y: 0.48, turn: 0.25 })] },
  6161: { wall: '#dcebe6', things: () => [at(ware.lotion('洁面慕斯', { cap: '#a9cfc2' }), -0.1, 0), many(9, index => ball(0.13 + index % 3 * 0.05, paint('#ffffff', { rough: 0.15, coat: 1 })), index => [0.42 + Math.cos(index * 2.4) * 0.1 * Math.sqrt(index), 0.4 + Math.sin(index * 2.4) * 0.1 * Math.sqrt(index), { y: 0.12 + (index < 3 ? 0.12 : 0) }])] },
  6162: { wall: '#cfe4f0', kind: 'spot', things: () => [at(box('补水面膜', { color: '#7fb4d6', width: 1, height: 1.25, depth: 0.3, icon: 'droplet' }), -0.35, -0.1, { turn: 0.2 }), at(pouch('玻尿酸', { width: 0.8, height: 1.05, thick: 0.05, paper: '#eef7fb', accent: '#5a9cc6', icon: 'droplet' }), 0.55, 0.3, { lie: -0.15 })] },
  6163: { things: () => [at(ware.lotion('生姜洗发', { color: '#e9c98a', cap: '#8a5a2c', height: 1.3 }), -0.3, 0), at(ware.lotion('护发', { color: '#f3e6cc', cap: '#8a5a2c', height: 1.05, pump: false }), 0.42, -0.2), at(food.potato({ length: 0.4, radius: 0.12, color: '#d9b06a' }), 0.2, 0.6, { turn: 0.4 })] },
  6164: { wall: '#ecc6c0', kind: 'arch', things: () => [row(['#b5574a', '#a3281f', '#c98a6a', '#e58a78'].map(color => ware.lipstick(color)), 0.42), at(ware.lipstick('#a3281f', { open: false }), 0.1, 0.55, { tilt: 1.57, y: 0.12 })] },
  6171: { wall: '#f3e2b8', things: () => [ware.toyBlocks()] },
  6172: { wall: '#f2d6c8', kind: 'sun', things: () => [at(ware.bear(), 0, 0)] },
  6173: { wall: '#f7ecc4', things: () => [at(bowl([heap(food.chunk('#f08a3c', [0.12, 0.1, 0.12]), 14, 0.4, 0.1), heap(food.seed('#7fb04a', 0.06, [1, 1, 1]), 24, 0.42, 0.08)], { color: '#f2c64a', inside: '#f9dc84' }), 0, 0), at(ware.spoon('#8fb0c9'), 0.95, 0.25, { turn: 0.35 }), at(ware.spoon('#f2c64a'), 1.2, 0.05, { turn: 0.2 })] },
  6174: { things: () => [at(ware.clothes('t-shirt', '#f2cf7a', { size: 1.2 }), -0.2, 0), at(ware.bear({ scarf: null }), 0.75, 0.15, { size: 0.45 })] },
  6181: { wall: '#ded6ea', things: () => [at(ware.mat(), 0, 0), at(ball(0.36, shiny('#e9c6a0'), [0, 0.36, 0]), 0.9, -0.1)], turn: 0.2 },
  6182: { wall: '#cfe0c0', kind: 'sun', things: () => [at(ware.tent(), 0, 0), at(ware.lamp({ color: '#4a4a44' }), 1.15, 0.5, { size: 0.36 })] },
  6183: { wall: '#dfd6bd', things: () => [at(ware.chair(), 0, 0, { turn: -0.45 }), at(ware.mug({ color: '#f4f1e8' }), 0.85, 0.65, { size: 0.5 })] },
  6184: { wall: '#d8e0e4', kind: 'spot', things: () => [at(ware.helmet(), 0, 0, { turn: 0.7 })] },
}

/**
 * Counts and angles belong together here too. In 6232 bun 0 is in the middle and the other seven
 * are 0.8976 radians apart, a seventh of a circle; a ninth bun would need a new angle. The eggs of
 * 6216 come in two rows of five: the remainder by 5 gives x from -0.67 to 0.67, and indexes from 5
 * on go to the front row. The chocolate of 6209 is a grid of 4 by 3, where subtracting 1.5 and 1
 * centres it on the origin before the group is turned.
 */
const convenience = {
  6201: { wall: '#c9e2f2', kind: 'spot', things: () => [row([bottle('山泉水', { fill: '#d8eef8', opacity: 0.55, cap: paint('#3f8fc9'), icon: 'snow-capped-mountain', accent: '#3f8fc9' }), bottle('山泉水', { fill: '#d8eef8', opacity: 0.55, cap: paint('#3f8fc9'), accent: '#3f8fc9' })], 0.72)] },
  6202: { wall: '#e9efcf', things: () => [bottle('茉莉花茶', { fill: '#d9c25a', cap: paint('#5f9a4a'), accent: '#5f9a4a', icon: 'cherry-blossom', radius: 0.33 }), at(ware.flower({ color: '#fffdf6', heart: '#f2d86a', size: 0.22, petals: 6 }), 0.5, 0.35, { y: 0.06 })] },
  6203: { wall: '#d4e6f4', things: () => [at(milkCarton(), -0.25, 0, { turn: 0.3 }), at(food.glass('#fffdf8', { height: 0.8 }), 0.6, 0.3)] },
  6204: { wall: '#fbe0ae', kind: 'sun', things: () => [at(bottle('鲜橙汁', { fill: '#f79a1c', cap: paint('#f7f4ea'), radius: 0.34, height: 1.35 }), -0.25, 0), at(food.citrusHalf({ radius: 0.28 }), 0.45, 0.3, { lie: 0.8 })] },
  6205: { wall: '#ead6a8', things: () => [at(can('小麦白', { color: '#e0a63a', icon: 'sheaf-of-rice', height: 1.3 }), -0.4, 0), at(group(food.glass('#efb63c', { height: 1.05, radius: 0.32, full: 0.72 }), heap(ball(0.08, '#fffaf0'), 40, 0.24, 0.06).translateY(0.86)), 0.42, 0.15)] },
  6206: { wall: '#f8d4d4', kind: 'arch', things: () => [at(can('白桃苏打', { color: '#f0909c', icon: 'peach' }), -0.3, 0), at(can('白桃苏打', { color: '#f0909c', icon: 'peach' }), 0.42, -0.2, { turn: 0.3 }), at(food.peach({ radius: 0.26 }), 0.25, 0.5)] },
  6207: { wall: '#cfe2ea', things: () => [at(pouch('海盐薯片', { paper: '#3f7fae', accent: '#f2c64a', icon: 'potato', thick: 0.36, shiny: 0.5 }), -0.2, -0.1), many(9, () => at(solid(new THREE.SphereGeometry(0.3, 24, 8, 0, 6.2832, 0, 0.8), paint('#f4cf72', { rough: 0.6, side: THREE.DoubleSide }), [0, -0.2, 0], [0, 0, 0], [1.2, 1, 0.85]), 0, 0), index => [0.2 + index % 4 * 0.22, 0.6 + index % 3 * 0.16, { y: 0.03 + index % 2 * 0.05, turn: index, size: 0.75 }])] },
  6208: { things: () => [at(pouch('海苔脆片', { paper: '#2f5a48', accent: '#e8b04a', icon: 'rice-ball', width: 0.95, height: 1.3 }), -0.35, -0.1), many(5, () => block(0.42, 0.03, 0.3, paint('#1f3a2a', { rough: 0.6, relief: 'pores' }), { round: 0.01 }), index => [0.5, 0.35, { y: index * 0.04, turn: index * 0.35 }])] },
  6209: { wall: '#ddc7b4', things: () => [at(group(Array.from({ length: 12 }, (_, index) => block(0.3, 0.12, 0.3, paint('#4a2618', { rough: 0.3, coat: 0.4 }), { round: 0.04, at: [(index % 4 - 1.5) * 0.31, 0.07, (Math.floor(index / 4) - 1) * 0.31] }))), 0.2, 0.25, { turn: 0.25 }), at(box('黑巧 72%', { color: '#7a3322', width: 1.15, height: 0.75, depth: 0.14 }), -0.1, -0.6, { lie: -0.12 })] },
  6210: { wall: '#f4d9ec', kind: 'spot', things: () => [at(jar('', { fill: null, content: lifted(group(['#e8505a', '#f2a03c', '#f2d34a', '#6fb85a', '#9a6ac4'].map((color, index) => heap(ball(0.085, paint(color, { rough: 0.2, coat: 0.8, emissive: color, emissiveIntensity: 0.12 }), [0, 0, 0], [1, 0.8, 1]), 34, 0.36, 0.6, { seed: index + 1 }))), 0.14), lid: paint('#e88aa0'), radius: 0.5, height: 1.05 }), -0.15, 0), scattered(index => lifted(ball(0.09, shiny(['#e8505a', '#f2d34a', '#6fb85a', '#9a6ac4'][index])), 0.08), [[0.6, 0.3], [0.5, 0.6], [0.85, 0.5], [0.25, 0.75]])] },
  6211: { wall: '#f6d2a6', things: () => [at(cupNoodles(), -0.35, 0), at(bowl([food.soup('#c9762c', 0.6), heap(food.strip('#f4d27a', 0.035), 46, 0.4, 0.1), heap(food.chunk('#8a4326', [0.2, 0.07, 0.18]), 5, 0.3, 0.16)], { color: '#b5402f', inside: '#f4ede0' }), 0.6, 0.45, { size: 0.78 })] },
  6212: { wall: '#d9e6d0', kind: 'arch', things: () => [at(riceBall(), -0.32, 0.1, { turn: 0.2 }), at(riceBall(), 0.45, -0.25, { turn: -0.3 })] },
  6213: { things: () => [at(sandwich(), -0.15, 0.2, { turn: 0.35, size: 1.15 }), at(sandwich(), 0.3, -0.55, { turn: 0.1, size: 1.15 })] },
  6214: { wall: '#ecd8c0', things: () => [at(bowl([food.soup('#e2b46c', 0.62), many(3, () => rod(0.2, 0.2, paint('#f7ecd0', { rough: 0.4 })), index => [Math.cos(index * 2.1) * 0.32, Math.sin(index * 2.1) * 0.32, { y: 0.1 }]), many(4, () => ball(0.13, paint('#f8f1e2')), index => [Math.cos(index * 1.5 + 1) * 0.3, Math.sin(index * 1.5 + 1) * 0.3, { y: 0.16 }]), at(block(0.3, 0.2, 0.24, '#e0ac5c'), 0, 0, { y: 0.08 }), many(3, () => rod(0.015, 0.9, wood('#d9b98a')), index => [-0.2 + index * 0.2, 0, { y: 0.42, tilt: -0.3 + index * 0.2 }])], { color: '#5a4a42', inside: '#7a6656' }), 0, 0)] },
  6215: { things: () => [at(dish([at(group(ball(0.42, paint('#d9924a', { rough: 0.45, coat: 0.3 }), [0, 0.22, 0], [1.35, 0.62, 0.85]), at(heap(food.seed('#c07a3a', 0.02, [4, 0.7, 0.7]), 420, 0.42, 0.13), 0, 0, { y: 0.36 })), -0.15, 0.05)]), 0, 0)] },
  6216: { wall: '#e8dcc4', things: () => [at(group(block(1.75, 0.18, 0.85, paint('#b9a88f', { rough: 1 }), { round: 0.06 }), Array.from({ length: 10 }, (_, index) => turned([[0, -0.2], [0.12, -0.17], [0.185, -0.02], [0.14, 0.14], [0.06, 0.23], [0, 0.25]], paint(index % 3 ? '#dba67a' : '#eac9a4', { rough: 0.5 }), { smooth: true, at: [(index % 5 - 2) * 0.335, 0.3, index < 5 ? -0.19 : 0.2] }))), 0, 0, { turn: 0.3 })], from: [0, 0.7, 1] },
  6217: { wall: '#cfe3da', kind: 'sun', from: [0, 0.9, 1], things: () => [at(food.bananas(), 0, 0, { turn: -0.6 })] },
  6218: { things: () => [at(tissue('#9fc8dc'), 0, 0), at(tissue('#f2c9cf'), 0.06, 0, { y: 0.43, turn: 0.12 }), at(tissue('#d9dfae'), -0.02, 0, { y: 0.86, turn: -0.1 })] },
  6219: { wall: '#d0ebe4', things: () => [at(tubeOf('薄荷牙膏', { color: '#f4fbf9', accent: '#2f9a86', cap: '#4fb8a4' }), -0.2, 0), at(cutout('toothbrush', 1.3, { depth: 6 }), 0.55, 0.1)] },
  6220: { wall: '#f0ddb8', kind: 'spot', things: () => [row([battery(), battery(), battery()], 0.34), at(battery(), 0.1, 0.5, { tilt: 1.57, y: 0.12, turn: 0.3 })] },
  6221: { wall: '#c9d8e4', kind: 'spot', things: () => [at(ware.umbrella(), 0, 0, { tilt: 0.35, y: 0.2 })] },
  6222: { wall: '#fbe6d2', kind: 'arch', things: () => [at(iceCream(), -0.28, 0), at(iceCream(), 0.32, -0.1, { tilt: -0.12 })] },
  6231: { things: () => [at(paperCup('#f8f3e6', '#c9a468'), -0.3, 0), at(bowl(heap(food.seed('#e8c684', 0.07, [1, 1, 1]), 170, 0.45, 0.2), { color: '#8a9a6a' }), 0.55, 0.35, { size: 0.65 })] },
  6232: { wall: '#e9d3b6', things: () => [at(steamer(many(8, () => bun(), index => index ? [Math.cos(index * 0.8976) * 0.54, Math.sin(index * 0.8976) * 0.54, { size: 0.88 }] : [0, 0, { size: 0.88 }])), 0, 0), at(group(turned([[0, 0], [0.2, 0], [0.3, 0.12], [0.28, 0.12], [0, 0.04]], shiny('#fff')), rod(0.26, 0.01, shiny('#4a2014'), [0, 0.09, 0])), 1.05, 0.65)], from: [0, 0.75, 1] },
  6233: { wall: '#dcc9b6', kind: 'window', things: () => [at(paperCup('#fbf8f1', '#8a5a3c', '#3a2c26'), -0.25, 0), heap(food.seed('#4a2a1a', 0.055), 46, 0.3, 0.06).translateX(0.5).translateZ(0.4).translateY(0.04)] },
  6234: { wall: '#f7d0da', kind: 'sun', things: () => [at(doughnut(), -0.3, 0.25, { turn: 0.3 }), at(doughnut('#7a4226'), 0.45, 0.1), at(doughnut('#fbf1dc'), 0.05, 0.15, { y: 0.34, lie: 0.1 })] },
  6235: { wall: '#cfe6c9', kind: 'spot', things: () => [at(food.watermelon(), 0, 0, { lie: 0.55 }), at(ware.spoon('#d9d9dc', 0.8), 0.95, 0.5, { turn: 0.3 })] },
  6236: { things: () => [row(['#5a6a78', '#7fa89a', '#c9a06c'].map(color => group(rod(0.24, 0.8, paint(color, { rough: 0.3, coat: 0.4 }), [0, 0.4, 0]), rod(0.08, 0.81, '#e6d9c0', [0, 0.4, 0]))), 0.54)] },
}

/**
 * Several scenes rest one thing on another by plain numbers, so heights have to be changed
 * together. In 6301 the tins stand at 0.3, the height of the box. In 6325 six books of 0.17 are
 * 0.175 apart, so the pile ends at 5 * 0.175 + 0.17 = 1.045 and the bear sits at 1.05. In 6303 the
 * place, height and turn of each ornament are looked up by index, so a fourth needs a fourth value
 * in each of the three lists.
 */
const gifts = {
  6301: { wall: '#f2dcd2', kind: 'window', things: () => [at(box('', { color: '#7a3a42', width: 2.1, height: 0.3, depth: 1.1 }), 0, 0), row([['玫瑰', '#e0788a'], ['茉莉', '#a9c48a'], ['金丝菊', '#ecb83a'], ['洛神花', '#a8324a']].map(([name, color]) => tin(name, { radius: 0.22, height: 0.55, color })), 0.5, { y: 0.3 })] },
  6302: { things: () => [at(group(plate(shape => shape.moveTo(-0.85, 0.1).bezierCurveTo(-0.8, 0.5, -0.25, 0.42, 0, 0.4).bezierCurveTo(0.25, 0.42, 0.8, 0.5, 0.85, 0.1).bezierCurveTo(0.8, -0.45, 0.25, -0.4, 0, -0.12).bezierCurveTo(-0.25, -0.4, -0.8, -0.45, -0.85, 0.1), 0.16, paint('#a58fc4', { rough: 0.35, coat: 0.2 })), tube([[-0.84, 0.1, 0], [-0.95, 0.6, -0.1], [0, 0.85, -0.15], [0.95, 0.6, -0.1], [0.84, 0.1, 0]], 0.03, paint('#c9b8de'))), -0.15, 0.3, { lie: -1.1, y: 0.35 }), at(sack('', { width: 0.55, height: 0.7, color: '#e8c4c8' }), 0.85, -0.35), at(ware.flower({ color: '#a98fd0', size: 0.16 }), 0.9, 0.55, { y: 0.05 })] },
  6303: { wall: '#e3d8b8', kind: 'spot', things: () => [many(3, () => group(plate(shape => shape.moveTo(0, 0).quadraticCurveTo(-0.15, 0.5, -0.62, 0.62).quadraticCurveTo(-0.4, 0.98, -0.05, 0.92).lineTo(0, 0.72).lineTo(0.05, 0.92).quadraticCurveTo(0.4, 0.98, 0.62, 0.62).quadraticCurveTo(0.15, 0.5, 0, 0), 0.03, gold), tube([[0, 0.04, 0], [0.02, -0.2, 0], [0.08, -0.42, 0]], 0.018, gold), tube([[0.08, -0.4, 0], [0.2, -0.6, 0], [0.14, -0.85, 0]], 0.03, cloth('#a8383a'))), index => [[-0.55, 0.6, 0.1][index], [0.1, 0.1, -0.75][index], { y: 0.06 + index * 0.01, lie: -1.5, turn: [0.4, -0.5, 0][index] }])], from: [0, 1.5, 1] },
  6304: { wall: '#d3e2d8', kind: 'table', things: () => [at(teapot('#9dc4b2'), -0.15, -0.1, { size: 1.15 }), many(4, () => teaCup('#c9b24a', '#b4d4c4'), index => [-0.75 + index * 0.5, 0.75 + index % 2 * 0.12])] },
  6305: { wall: '#e7c98f', kind: 'sun', things: () => [at(box('中秋流心', { color: '#7a1f2b', width: 1.5, height: 1.35, depth: 0.5, icon: 'full-moon', ink: '#f2d48a', accent: '#f2d48a' }), 0, -0.55), at(dish([at(mooncake(), -0.3, 0.12), at(mooncake(), 0.34, 0.1), at(mooncake(), 0.02, 0.02, { y: 0.24 })], { radius: 0.85, color: '#f4ead6' }), 0, 0.55)] },
  6306: { wall: '#d8e8c4', things: () => [at(basket([at(bottle('', { fill: '#8f2f3a', height: 1.2, radius: 0.17 }), -0.35, 0.1, { tilt: 0.2 }), at(toast(), 0.2, 0, { turn: 0.5, y: -0.05 }), at(food.apple({ radius: 0.26 }), 0.5, 0.25, { y: 0.05 }), at(food.orange({ radius: 0.24 }), -0.02, 0.4, { y: 0.05 })]), 0, 0), tube([[-0.95, 0.6, 0], [-0.8, 1.3, 0], [0, 1.62, 0], [0.8, 1.3, 0], [0.95, 0.6, 0]], 0.05, wood('#a36f3c')), block(2.7, 0.03, 1.9, cloth('#d8605a', 3), { round: 0.01, at: [0, 0.0, 0.1] })] },
  6307: { wall: '#f4dfd8', kind: 'arch', things: () => [at(bouquet(['#f0879a', '#fbe3d6', '#f4b46a', '#e25a6f']), 0, 0, { lie: 0.25 })] },
  6321: { wall: '#f0dcae', things: () => [at(sack('大米', { width: 1.1, height: 1.35 }), -0.45, -0.2), at(bottle('茶油', { fill: '#d6a21e' }), 0.4, -0.15), at(jar('湖盐', { fill: '#f6f8f8', radius: 0.26, height: 0.65, lid: paint('#4d8fc0') }), 0.5, 0.5)] },
  6322: { things: () => [at(ware.folded(['#e9dfc8', '#9fb9cb', '#e9dfc8'], { width: 1.35, depth: 0.9, thick: 0.24 }), 0, 0), at(ware.rolled('#9fb9cb', { length: 0.9, radius: 0.19 }), 0, 0, { y: 0.72, turn: 0.15 })] },
  6323: { wall: '#e2ecec', kind: 'spot', things: () => [at(group(block(1.6, 1.05, 0.6, paint('#d8433c', { rough: 0.5 }), { round: 0.14 }), block(0.5, 0.16, 0.02, '#fff', { round: 0.01, at: [0, 0.52, 0.31] }), block(0.16, 0.5, 0.02, '#fff', { round: 0.01, at: [0, 0.52, 0.31] }), tube([[-0.3, 1.03, 0], [-0.25, 1.22, 0], [0.25, 1.22, 0], [0.3, 1.03, 0]], 0.05, '#8f2a26')), 0, 0, { turn: -0.25 }), at(rod(0.2, 0.24, cloth('#fbf8f0'), [0, 0.12, 0]), 0.95, 0.55), at(block(0.5, 0.03, 0.16, '#e6b98f', { round: 0.07 }), 0.3, 0.85, { turn: 0.4 })] },
  6324: { wall: '#f6d9dc', things: () => [at(group(ball(0.5, paint('#fbf5ea', { rough: 0.4, coat: 0.3 }), [0, 0.5, 0], [1, 1, 0.55]), [-0.14, 0.14].map(x => ball(0.035, '#4a3a34', [x, 0.55, 0.265])), ball(0.05, '#f0a09a', [0, 0.46, 0.275], [1.2, 0.7, 0.4])), -0.3, 0.1, { turn: 0.2 }), at(group(ball(0.5, paint('#f4bcc8', { rough: 0.4, coat: 0.3 }), [0, 0.5, 0], [1, 1, 0.55])), 0.55, -0.3, { turn: -0.3 })] },
  6325: { wall: '#d6e4f0', things: () => [at(group(['#e8705a', '#f2b84a', '#5f9fc9', '#7fb06a', '#a984c4', '#ef9aa8'].map((color, index) => at(ware.book(color, ['小熊回家', '月亮船', '鲸鱼来信', '森林音乐会', '星星面包', '云朵邮局'][index], { height: 0.17, width: 1.5 }), 0, 0, { y: index * 0.175, turn: (index % 3 - 1) * 0.07 }))), 0, 0), at(ware.bear(), 0.05, 0, { y: 1.05, size: 0.42 })] },
  6326: { wall: '#dcebc6', kind: 'arch', things: () => [at(planter([sprout(0.55), at(sprout(0.4), 0.18, 0.05, { turn: 2 }), many(4, () => ball(0.09, shiny('#e2402c')), index => [Math.cos(index * 1.6) * 0.25, Math.sin(index * 1.6) * 0.25, { y: 0.32 + index % 2 * 0.1 }])]), -0.3, 0), at(planter(many(8, () => food.leaf(0.4, '#8fc04a'), index => [0, 0, { turn: index * 0.785, tilt: 0.7, y: 0.02 }]), '#7f9fae'), 0.65, 0.2, { size: 0.75 })] },
  6327: { wall: '#cbe3bf', kind: 'spot', things: () => [at(ware.football(), 0, 0, { turn: 0.4 })] },
}

/**
 * The four tables use separate ranges of ids: 6001 to 6085, 6101 to 6184, 6201 to 6236 and 6301 to
 * 6327. Keep them apart, because an id that occurs twice raises no error: the later table silently
 * replaces the whole entry of the earlier one. As the ids are whole numbers, JavaScript lists them
 * in ascending order, wherever an entry stands in its table.
 */
export const GOODS = { ...specialties, ...mall, ...convenience, ...gifts }
