// Portraits of the sandbox server's users.
import * as THREE from 'three'
import { ball, cloth, cutout, group, paint, plate, ring, rod, solid, tube, turned } from './shapes.mjs'

/**
 * Calls make with -1 and then 1. Multiplying x by that side mirrors a part, and the pair comes
 * back as an array that can be nested in a group.
 */
const both = make => [-1, 1].map(make)
/**
 * A cap cut from a sphere around the head's centre. Deep is the angle from its pole to its rim,
 * and a negative tilt tips it backwards, baring the forehead and covering the nape. For short hair
 * the front rim ends near y 1.39, above the brows at 1.29.
 */
const dome = (radius, look, deep, tilt, scale = [1, 1, 1]) => solid(new THREE.SphereGeometry(radius, 40, 24, 0, 6.2832, 0, deep), look, [0, 1.1, 0], [tilt, 0, 0], scale)

/** Hair and hats. The head is a ball with radius 0.5 around [0, 1.1, 0]. */
const HAIR = {
  short: look => [dome(0.545, look, 1.42, -0.42, [0.96, 1.03, 0.98]), both(side => ball(0.1, look, [side * 0.455, 1.16, 0.1], [0.5, 1.5, 1]))],
  parted: look => [dome(0.55, look, 1.4, -0.45, [0.97, 1.05, 1]), ball(0.25, look, [0.16, 1.49, 0.3], [1.35, 0.5, 0.8], [0.3, 0, -0.35]), ball(0.16, look, [-0.25, 1.47, 0.28], [1, 0.6, 0.8], [0.3, 0, 0.5])],
  long: look => [dome(0.56, look, 1.45, -0.5, [0.98, 1.03, 1]), ball(0.56, look, [0, 0.82, -0.2], [1, 1.3, 0.66]), both(side => tube([[side * 0.38, 1.36, 0.2], [side * 0.49, 1.1, 0.17], [side * 0.5, 0.7, 0.14], [side * 0.46, 0.4, 0.16]], 0.11, look))],
  bob: look => [dome(0.57, look, 1.45, -0.45, [0.99, 1.03, 1]), ball(0.55, look, [0, 0.98, -0.14], [1.04, 1, 0.8]), both(side => ball(0.2, look, [side * 0.45, 0.88, 0.1], [0.65, 1.6, 1.05])), ball(0.3, look, [0, 1.45, 0.32], [1.25, 0.42, 0.5], [0.75, 0, 0])],
  bun: look => [dome(0.55, look, 1.4, -0.5, [0.97, 1.02, 1]), ball(0.23, look, [0, 1.74, -0.1]), ring(0.13, 0.04, paint('#d9646a'), [0, 1.61, -0.07], [Math.PI / 2, 0, 0])],
  tail: look => [dome(0.55, look, 1.42, -0.46, [0.97, 1.03, 1]), tube([[0.2, 1.5, -0.4], [0.62, 1.5, -0.42], [0.72, 1.05, -0.36], [0.6, 0.7, -0.3]], 0.14, look), ball(0.2, look, [-0.16, 1.5, 0.3], [1.3, 0.5, 0.7], [0.4, 0, 0.4])],
  // No dome here, so the crown is bare and the style relies on a hat. The four knots on each side
  // shrink from 0.11 to 0.086 as they go down.
  braid: look => [both(side => ball(0.17, look, [side * 0.42, 1.12, -0.06], [0.5, 1.2, 1.4])), ball(0.4, look, [0, 1, -0.24], [1, 0.9, 0.7]), both(side => [0, 1, 2, 3].map(knot => ball(0.11 - knot * 0.008, look, [side * (0.46 + knot * 0.01), 0.86 - knot * 0.14, 0.06 + knot * 0.03])))],
  // Curls wind down from the crown in a spiral. Up falls from 1 to about -0.13, so the square root
  // below never gets a negative number. The large turn between neighbours spreads them evenly.
  curly: look => Array.from({ length: 62 }, (_, index) => {
    const [up, turn] = [1 - index / 62 * 1.15, index * 2.39996]
    const side = Math.sqrt(1 - up * up)
    const [x, z] = [Math.cos(turn) * side, Math.sin(turn) * side]
    // Curls in front and below the crown would cover the face, so they become null and are
    // filtered out.
    return z > 0.45 && up < 0.62 ? null : ball(0.15, look, [x * 0.5, 1.14 + up * 0.5, z * 0.48 - 0.03])
  }).filter(Boolean),
  // This style also stands in under hats: person swaps it for any style except long, bob and
  // braid, whose hair hangs below the hat. A fuller dome could poke through.
  thin: look => [both(side => ball(0.17, look, [side * 0.42, 1.12, -0.06], [0.5, 1.2, 1.4])), ball(0.36, look, [0, 1, -0.26], [1, 0.8, 0.7])],
  none: () => [],
}

/**
 * Each hat gets hatColor, but straw and nurse ignore it. The key must match a look's hat exactly,
 * as person calls the entry without a check.
 */
const HATS = {
  straw: () => [solid(new THREE.CylinderGeometry(0.92, 0.95, 0.05, 48), paint('#e3c07a', { rough: 0.95, relief: 'weave', repeat: 8, depth: 4 }), [0, 1.42, 0], [-0.1, 0, 0]), dome(0.53, paint('#e3c07a', { rough: 0.95, relief: 'weave', repeat: 8, depth: 4 }), 1.2, -0.1, [1, 1.25, 1]), ring(0.51, 0.045, paint('#c8483c'), [0, 1.47, -0.01], [Math.PI / 2 - 0.1, 0, 0])],
  knit: color => [dome(0.565, cloth(color), 1.32, -0.25, [1, 1.16, 1]), ring(0.545, 0.075, cloth(color), [0, 1.24, 0.07], [Math.PI / 2 - 0.24, 0, 0]), ball(0.14, cloth('#fbf6ea'), [0, 1.82, -0.12])],
  cap: color => [dome(0.565, paint(color, { rough: 0.8 }), 1.4, -0.28, [1, 1.06, 1]), solid(new THREE.CylinderGeometry(0.42, 0.42, 0.035, 40), paint(color, { rough: 0.8 }), [0, 1.3, 0.45], [0.16, 0, 0], [1.05, 1, 1])],
  nurse: () => [plate(shape => shape.moveTo(-0.34, 0).lineTo(0.34, 0).lineTo(0.42, 0.24).quadraticCurveTo(0, 0.32, -0.42, 0.24).lineTo(-0.34, 0), 0.1, paint('#fbfcfc'), { at: [0, 1.52, 0.2], turn: [-0.25, 0, 0] }), cutout('red-heart', 0.14).translateY(1.6).translateZ(0.3)],
}

/** A person from the chest up. */
export function person({ skin = '#fcdcbc', hair = '#2c2320', style = 'short', hat, hatColor = '#d9645a', shirt = '#5f8fb5', collar = '#fbf7ee', glasses, beard, lips = '#c4574c', old } = {}) {
  const flesh = paint(skin, { rough: 0.55, sheen: 0.5, sheenColor: new THREE.Color('#ffb59a') })
  // Derived from the skin, a little darker, so nose, neck and wrinkles suit any tone.
  const shade = paint(new THREE.Color(skin).offsetHSL(-0.01, 0.05, -0.07), { rough: 0.6 })
  const strands = paint(hair, { rough: 0.55, coat: 0.15 })
  // Features sit on the head's surface, so moving one sideways means changing its z too. At the
  // eyes, x 0.17, the surface is at z 0.434, and the eyeballs at 0.43 are half sunk. Their
  // highlights are unlit and shifted to the same side on both eyes, as one lamp would make them.
  const face = group(
    ball(0.5, flesh, [0, 1.1, 0], [0.95, 1, 0.93]),
    both(side => [
      ball(0.1, flesh, [side * 0.475, 1.07, -0.01], [0.6, 1, 0.8]),
      ball(0.052, paint('#1f1a1a', { rough: 0.08, coat: 1 }), [side * 0.17, 1.12, 0.43], [0.85, 1.2, 0.6]),
      ball(0.015, new THREE.MeshBasicMaterial({ color: '#fff' }), [side * 0.17 + 0.015, 1.145, 0.468]),
      tube([[side * 0.09, 1.265, 0.425], [side * 0.17, 1.29, 0.415], [side * 0.25, 1.262, 0.385]], 0.017, old ? paint('#b9b4ae') : strands),
      ball(0.075, paint('#f0957f', { transparent: true, opacity: 0.55, rough: 0.9 }), [side * 0.28, 1, 0.365], [1, 0.7, 0.3], [0, side * 0.6, 0]),
      old && tube([[side * 0.24, 1.04, 0.395], [side * 0.3, 1.035, 0.36]], 0.007, shade),
    ]),
    ball(0.05, shade, [0, 1.05, 0.465], [0.9, 0.8, 0.8]),
    tube([[-0.11, 0.935, 0.425], [-0.05, 0.895, 0.445], [0.05, 0.895, 0.445], [0.11, 0.935, 0.425]], 0.018, lips),
    glasses && [both(side => ring(0.115, 0.014, paint(glasses, { rough: 0.3 }), [side * 0.17, 1.12, 0.47])), rod(0.012, 0.11, glasses, [0, 1.13, 0.475], [0, 0, Math.PI / 2])],
    beard && [ball(0.3, strands, [0, 0.79, 0.2], [1.15, 0.62, 0.75]), tube([[-0.14, 0.965, 0.44], [0, 0.985, 0.47], [0.14, 0.965, 0.44]], 0.028, strands)],
  )
  // The name covers the face alone. Hair, hat and shoulders join outside this group, so they don't
  // count towards whatever looks up the focus.
  face.name = 'focus'
  // Hair and hats cast no shadow on the face.
  const top = group(HAIR[hat && !['long', 'bob', 'braid'].includes(style) ? 'thin' : style](strands), hat && HATS[hat](hatColor))
  // Runs over the separate top group, so face and body keep their shadow settings.
  top.traverse(part => part.castShadow = false)
  // The neck spans 0.38 to 0.78 and so reaches into both the shoulders, which end at 0.5, and the
  // head, which starts at 0.6. Shortening it could leave a gap.
  return group(
    face,
    top,
    rod(0.16, 0.4, shade, [0, 0.58, 0]),
    turned([[0, -0.9], [0.85, -0.9], [0.84, -0.2], [0.74, 0.18], [0.45, 0.42], [0.19, 0.5], [0, 0.5]], cloth(shirt, 5), { smooth: true, scale: [1, 1, 0.62] }),
    ring(0.19, 0.05, cloth(collar), [0, 0.5, 0.01], [Math.PI / 2 + 0.15, 0, 0]),
  )
}

const GREY = '#cfcac4'
/**
 * The position sets the user id: the first look is 1001 and the last 1022. Add new looks at the
 * end, as inserting one gives everyone after it another portrait. Fields left out take the
 * defaults of person.
 */
const LOOKS = [
  { style: 'long', shirt: '#e58a78' },
  { style: 'thin', hair: GREY, old: true, skin: '#eec09a', hat: 'straw', shirt: '#5a7a5a' },
  { style: 'braid', skin: '#f3c39c', shirt: '#3f7fa8', hat: 'straw' },
  { style: 'short', glasses: '#5a4030', shirt: '#b58a5c', beard: true },
  { style: 'bob', hair: '#5a3524', shirt: '#4a4a50', lips: '#a83a3a' },
  { style: 'short', skin: '#e9b48a', shirt: '#f07a4a', hat: 'cap', hatColor: '#3f4a58' },
  { style: 'bun', hair: GREY, old: true, skin: '#fadabc', shirt: '#a95a78', glasses: '#b58a4a' },
  { style: 'parted', skin: '#f2c8a2', shirt: '#6a8a4a', hat: 'knit', hatColor: '#e0a03c' },
  { style: 'curly', hair: '#6a3f28', shirt: '#f2b8c4' },
  { style: 'parted', skin: '#e0a87e', shirt: '#2f5a9a', collar: '#e0b04a' },
  { style: 'tail', hair: '#3a2a22', shirt: '#8fb8a4' },
  { style: 'curly', skin: '#f6cfa8', shirt: '#5a6a8a', glasses: '#2a2a2c' },
  { style: 'long', hair: '#4a2c1c', skin: '#fad9ba', shirt: '#c8342f', collar: '#f2c64a' },
  { style: 'bob', shirt: '#dfeef4', hat: 'nurse' },
  { style: 'thin', hair: '#a8a39d', old: true, shirt: '#3c3a3c', glasses: '#2a2a2c', beard: true },
  { style: 'short', shirt: '#f2c64a', skin: '#f6d0aa' },
  { style: 'bun', hair: '#1f1a1a', shirt: '#dfe6d6' },
  { style: 'parted', skin: '#cf9468', shirt: '#e25a4a', hat: 'knit', hatColor: '#2f6a8a' },
  { style: 'curly', hair: '#b5683a', shirt: '#fbf1e4', glasses: '#c8574c' },
  { style: 'thin', hair: GREY, old: true, shirt: '#7a8fa0', glasses: '#5a4030' },
  { style: 'bob', hair: '#8a3f3a', shirt: '#f0623c' },
  { style: 'short', shirt: '#7aa8c9', hat: 'cap', hatColor: '#e8e4da' },
]
const WALLS = ['#f7cfc0', '#cfe0c4', '#bfdff0', '#ead9c0', '#d9d3ea', '#c9e6dc', '#f3d9e2', '#f6e3b0']

/**
 * Steps of 5 through eight walls visit each one before repeating, so 1001 and 1009 share a colour.
 * Size and angle are given, so portraits are framed alike whatever the hat or hair.
 */
export const PEOPLE = Object.fromEntries(LOOKS.map((look, index) => [1001 + index, {
  things: () => [person(look)],
  wall: WALLS[index * 5 % WALLS.length],
  kind: 'spot',
  size: [280, 280],
  from: [0.12, 0.06, 1],
  fill: 0.6,
  lift: 0.06,
}]))
