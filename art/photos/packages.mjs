// Tins, jars, bags, boxes and bottles with printed names.
import * as THREE from 'three'
import { front } from './print.mjs'
import { block, clear, cloth, dented, group, metal, paint, ring, rod, solid, turned } from './shapes.mjs'

/** A label around part of a cylinder. */
function wrap(texture, radius, height, y, width) {
  // Arc length divided by radius gives the angle, so the label keeps its width when bent. The arc
  // is centred on +z, the front. Callers pass a radius slightly above the body's, or the two
  // surfaces would flicker through each other.
  const angle = width / radius
  return solid(new THREE.CylinderGeometry(radius, radius, height, 64, 1, true, -angle / 2, angle), paint('#fff', { map: texture, rough: 0.7, side: THREE.DoubleSide }), [0, y, 0])
}

const face = (texture, width, height, at) => solid(new THREE.PlaneGeometry(width, height), paint('#fff', { map: texture, rough: 0.6 }), at)

/**
 * Options not named here go on to the print, and since they are spread last they can replace even
 * the ratio. The label ends at 0.8 of the height and the lid starts 0.16 below the top, so on tins
 * lower than 0.8 the lid covers the label's upper edge.
 */
export function tin(name, { radius = 0.5, height = 1.2, color = '#2f6b4f', lid = metal('#d8b66c'), ...print } = {}) {
  const width = radius * 1.35
  const tall = height * 0.74
  return group(
    turned([[0, 0], [radius * 0.97, 0], [radius, 0.02], [radius, height - 0.02], [radius * 0.97, height]], paint(color, { rough: 0.4, coat: 0.5 })),
    turned([[radius * 1.03, height - 0.16], [radius * 1.04, height - 0.15], [radius * 1.04, height + 0.05], [radius * 0.99, height + 0.09], [0, height + 0.09]], lid),
    wrap(front(name, { ratio: width / tall, ...print }), radius * 1.004, tall, height * 0.43, width),
  )
}

export function jar(name, { radius = 0.48, height = 1, fill = '#e8920e', lid = metal('#d8b66c'), full = 0.86, content, ...print } = {}) {
  // Glass and filling share this outline. The filling shrinks by 0.03 to stay inside the glass.
  // Its wall runs straight up, so a full well above 0.86 would push it through the narrowing
  // shoulder.
  const shape = (shrink, from, to) => [[0, from], [radius * 0.86 - shrink, from], [radius - shrink, from + 0.1], [radius - shrink, to]]
  const width = radius * 1.25
  return group(
    fill && turned([...shape(0.03, 0.04, height * full), [0, height * full]], paint(fill, { rough: 0.12, coat: 0.8, emissive: fill, emissiveIntensity: 0.18 })),
    content,
    turned([...shape(0, 0, height * 0.86), [radius * 0.8, height * 0.98], [radius * 0.78, height * 1.05]], clear()),
    turned([[radius * 0.84, height], [radius * 0.86, height * 1.01], [radius * 0.86, height * 1.17], [radius * 0.82, height * 1.2], [0, height * 1.2]], lid),
    name && wrap(front(name, { ratio: width / (height * 0.5), style: 'plain', ...print }), radius * 1.01, height * 0.5, height * 0.44, width),
  )
}

/**
 * Shoulder and label are fractions of the height. The neck starts at shoulder + 0.2 and must stay
 * below 0.93, so shoulder has to be under 0.73. With the defaults the label is centred at 0.33 and
 * covers 0.15 to 0.51, below the shoulder at 0.62. The cap is a finished material, not a colour.
 */
export function bottle(name, { radius = 0.3, height = 1.7, neck = 0.1, shoulder = 0.62, fill = '#d8a322', cap = paint('#2d2a26', { rough: 0.35 }), opacity = 0.9, label = 0.36, ...print } = {}) {
  const outline = [[0, 0], [radius * 0.9, 0], [radius, 0.04], [radius, height * shoulder], [radius * 0.86, height * (shoulder + 0.07)], [neck, height * (shoulder + 0.2)], [neck, height * 0.93]]
  const width = radius * 1.5
  return group(
    turned(outline, paint(fill, { rough: 0.08, coat: 1, transparent: opacity < 1, opacity, envMapIntensity: 2, emissive: fill, emissiveIntensity: 0.08 })),
    turned([[neck * 1.25, height * 0.88], [neck * 1.3, height * 0.89], [neck * 1.3, height * 0.99], [neck * 1.2, height], [0, height]], cap),
    name && wrap(front(name, { ratio: width / (height * label), style: 'plain', ...print }), radius * 1.01, height * label, height * (shoulder * 0.5 + 0.02), width),
  )
}

/** A printed stand-up bag. */
export function pouch(name, { width = 1.15, height = 1.6, thick = 0.26, shiny = 0.35, ...print } = {}) {
  const texture = front(name, { ratio: width / height, style: 'band', ...print })
  const side = (direction) => {
    const geometry = new THREE.PlaneGeometry(width, height, 40, 48)
    const { position } = geometry.attributes
    for (let index = 0; index < position.count; index++) {
      // Across runs from -1 to 1 and up from 0 to 1, whatever the bag's size.
      const [across, up] = [position.getX(index) / width * 2, position.getY(index) / height + 0.5]
      // The belly is zero at the side edges and the top, where front and back must meet, and full
      // up to about a quarter of the height. At the middle, halfway up, it is 0.675 ** 0.7, about
      // 0.76. Math.max stops a rounding error at the edge from giving a negative base, whose
      // fractional power is NaN.
      const belly = Math.max(0, 1 - across ** 4) ** 0.6 * THREE.MathUtils.clamp((1 - up) * 1.35, 0, 1) ** 0.7
      // The fold is multiplied by the belly below, so creases die out at the seams and open no
      // gap.
      const fold = 0.012 * Math.sin(across * 9 + up * 7) * (1 - up) + 0.01 * Math.sin(across * 23) * up
      position.setXYZ(index, position.getX(index) * (1 - 0.04 * belly), up * height, direction * (thick * belly + fold * belly))
    }
    // The plane's own normals are all parallel, so without new ones the bulge would be lit as if
    // flat.
    geometry.computeVertexNormals()
    return solid(geometry, paint('#fff', { map: texture, rough: 0.75 - shiny, coat: shiny, side: THREE.DoubleSide }))
  }
  return group(side(1), side(-1))
}

export function box(name, { width = 1.3, height = 1, depth = 0.7, color = '#b8322a', ...print } = {}) {
  const [wide, high] = [width * 0.86, height * 0.86]
  return group(
    block(width, height, depth, paint(color, { rough: 0.6 }), { round: 0.02 }),
    name && face(front(name, { ratio: wide / high, paper: color, ink: '#fff6e4', style: 'plain', ...print }), wide, high, [0, height / 2, depth / 2 + 0.002]),
  )
}

/** An open carton or crate with contents. */
export function crate(name, content, { width = 1.9, height = 0.62, depth = 1.25, color = '#c99a63', ...print } = {}) {
  const wood = paint(color, { rough: 0.85, relief: 'paper', depth: 0.6 })
  // Walls are centred on the crate's edges, so the front one reaches 0.025 past depth / 2. The
  // label sits at 0.028 to stay just in front of it.
  const wall = (w, d, x, z) => block(w, height, d, wood, { round: 0.015, at: [x, height / 2, z] })
  return group(
    wall(width, 0.05, 0, depth / 2),
    wall(width, 0.05, 0, -depth / 2),
    wall(0.05, depth, width / 2, 0),
    wall(0.05, depth, -width / 2, 0),
    block(width, 0.04, depth, wood, { round: 0.01 }),
    name && face(front(name, { ratio: width * 0.7 / (height * 0.72), paper: color, ink: '#4a2d14', accent: '#7a4a1f', style: 'plain', ...print }), width * 0.7, height * 0.72, [0, height / 2, depth / 2 + 0.028]),
    content,
  )
}

export function bowl(content, { radius = 0.7, height = 0.42, color = '#f3efe8', inside = color } = {}) {
  return group(
    turned([[0, 0], [radius * 0.42, 0], [radius * 0.45, 0.04], [radius * 0.78, height * 0.42], [radius, height], [radius * 0.97, height + 0.01]], paint(color, { rough: 0.25, coat: 0.7 }), { smooth: false }),
    turned([[0, 0.07], [radius * 0.4, 0.08], [radius * 0.74, height * 0.46], [radius * 0.97, height]], paint(inside, { rough: 0.25, coat: 0.7, side: THREE.DoubleSide })),
    content && lifted(content, height * 0.62),
  )
}

/**
 * The extra group leaves the thing's own position alone, so the lift adds to it.
 */
export function lifted(thing, y) {
  const holder = group(thing)
  holder.position.y = y
  return holder
}

export function dish(content, { radius = 0.95, color = '#f6f2ea' } = {}) {
  return group(
    turned([[0, 0], [radius * 0.55, 0], [radius * 0.6, 0.03], [radius, 0.11], [radius * 0.99, 0.13], [radius * 0.62, 0.06], [0, 0.05]], paint(color, { rough: 0.25, coat: 0.7, side: THREE.DoubleSide })),
    content && lifted(content, 0.06),
  )
}

export function board(content, { width = 2.2, depth = 1.3, color = '#b98252' } = {}) {
  return group(
    block(width, 0.1, depth, paint(color, { rough: 0.7, relief: 'paper', depth: 0.5 }), { round: 0.05 }),
    content && lifted(content, 0.1),
  )
}

/** A round stone base. */
export function podium(content, { radius = 1.1, height = 0.28, color = '#fff' } = {}) {
  return group(
    turned([[0, 0], [radius, 0], [radius, height - 0.03], [radius - 0.03, height], [0, height]], paint(color, { rough: 0.75 })),
    content && lifted(content, height),
  )
}

export function can(name, { radius = 0.31, height = 1.15, color = '#e9577b', ...print } = {}) {
  // Three layers need growing radii: metal at 1, colour at 1.004, label at 1.01. At height 1.15
  // the colour runs from 0.125 to 1.005, just within the straight wall from 0.12 to 1.01. The
  // label takes off 0.3, so the height must be greater than that.
  return group(
    turned([[0, 0.03], [radius * 0.72, 0], [radius * 0.78, 0.02], [radius, 0.12], [radius, height - 0.14], [radius * 0.8, height - 0.02], [radius * 0.8, height], [radius * 0.74, height - 0.02], [0, height - 0.03]], metal('#e8e8ea', 0.3)),
    solid(new THREE.CylinderGeometry(radius * 1.004, radius * 1.004, height - 0.27, 64, 1, true), paint(color, { rough: 0.3, coat: 0.6 }), [0, height / 2 - 0.01, 0]),
    wrap(front(name, { ratio: radius * 1.8 / (height - 0.3), paper: color, ink: '#fff', accent: '#fff', style: 'plain', ...print }), radius * 1.01, height - 0.3, height / 2 - 0.01, radius * 1.8),
  )
}

export function tubeOf(name, { width = 0.55, height = 1.5, color = '#fff', cap = '#e0e0e0', ...print } = {}) {
  const geometry = new THREE.CylinderGeometry(width / 2, width / 2, height, 64, 24, true)
  const { position } = geometry.attributes
  for (let index = 0; index < position.count; index++) {
    const up = position.getY(index) / height + 0.5
    // The round bottom is pressed into a flat seam: depth falls to 4% at the top while the width
    // grows by 22%.
    position.setZ(index, position.getZ(index) * (1 - up ** 1.6 * 0.96))
    position.setX(index, position.getX(index) * (1 + up * 0.22))
  }
  geometry.computeVertexNormals()
  const texture = front(name, { ratio: Math.PI * width / 2 / height, paper: color, style: 'plain', ...print })
  // The print goes round twice, once per half, which is why its ratio uses half the circumference.
  // The offset brings its middle to the front and the back. Coordinates then run from 0.5 to 2.5,
  // so wrapping must repeat or the edge pixels would smear.
  texture.repeat.set(2, 1)
  texture.offset.set(0.5, 0)
  texture.wrapS = THREE.RepeatWrapping
  return group(
    solid(geometry, paint('#fff', { map: texture, rough: 0.35, coat: 0.4, side: THREE.DoubleSide }), [0, height / 2 + 0.28, 0]),
    rod(width * 0.46, 0.3, cap, [0, 0.15, 0]),
  )
}

/** A cloth sack, tied or open. */
export function sack(name, { width = 1.1, height = 1.4, color = '#e3cfa8', content, ...print } = {}) {
  // With content the top edge rolls outwards and back in as an open rim. Without it the cloth
  // narrows to a neck at 0.9 of the height, where the tie goes, then flares and closes.
  const body = turned([[0, 0], [width * 0.42, 0.01], [width * 0.5, 0.14], [width * 0.5, height * 0.5], [width * 0.44, height * 0.78], content ? [width * 0.47, height * 0.84] : [width * 0.16, height * 0.9], ...(content ? [[width * 0.42, height * 0.8]] : [[width * 0.24, height * 0.99], [width * 0.1, height * 1.01], [0, height]])], cloth(color, 8), { smooth: true })
  // Nine whole waves fit round the sack, so the folds join up where the angle jumps from pi to
  // -pi. They fade out towards the floor, which keeps the base flat.
  dented(body, (direction, { y }) => 0.022 * Math.sin(Math.atan2(direction.z, direction.x) * 9 + y * 3) * Math.min(1, y * 2))
  return group(
    body,
    !content && ring(width * 0.17, 0.04, '#a5482f', [0, height * 0.89, 0], [Math.PI / 2, 0, 0]),
    content && lifted(content, height * 0.74),
    name && wrap(front(name, { ratio: 1, paper: color, style: 'plain', ...print }), width * 0.525, width * 0.62, height * 0.42, width * 0.62),
  )
}
