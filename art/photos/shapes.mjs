// Materials and basic shapes. One unit is about ten centimetres.
import * as THREE from 'three'
import { RoundedBoxGeometry } from 'three/addons/geometries/RoundedBoxGeometry.js'
import { SVGLoader } from 'three/addons/loaders/SVGLoader.js'
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js'
import { icons } from './icons.mjs'
import { canvas } from './print.mjs'

/** Pseudo-random numbers from 0 to 1, the same on every run. */
export function dice(seed) {
  // The closure keeps `seed` between calls, so two generators never disturb each other. `| 0`
  // holds it to 32 bits, and dividing by 2 ** 32 keeps the result below 1.
  return () => {
    seed = (seed + 0x6D2B79F5) | 0
    let mixed = Math.imul(seed ^ (seed >>> 15), 1 | seed)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
}

function dots(pen, roll, size) {
  for (let count = 0; count < 9000; count++) {
    pen.fillStyle = roll() < 0.5 ? '#00000022' : '#ffffff22'
    pen.beginPath()
    pen.arc(roll() * 512, roll() * 512, size(), 0, 7)
    pen.fill()
  }
}

const RELIEFS = {
  paper: (pen, roll) => dots(pen, roll, () => 1),
  pores: (pen, roll) => dots(pen, roll, () => 2 + roll() * 2),
  weave(pen) {
    // 64 by 64 squares of 8 pixels fill the 512 tile, and painting 7 of the 8 leaves a grey line
    // between them. Thread 130 is row 2, column 2, an even sum, so it is dark.
    for (let thread = 0; thread < 64 * 64; thread++) {
      const [row, column] = [Math.floor(thread / 64), thread % 64]
      pen.fillStyle = (row + column) % 2 ? '#ffffff55' : '#00000055'
      pen.fillRect(column * 8, row * 8, 7, 7)
    }
  },
}

const grains = {}
/** A fine surface relief for skin, cloth or paper. */
function grain(kind) {
  // Drawn on first use and then kept per kind. The pixels are heights, not colours, so no colour
  // space may be applied, and the grey base is the middle level that marks raise or lower.
  return grains[kind] ??= Object.assign(canvas(512, 512, (pen) => {
    pen.fillStyle = '#808080'
    pen.fillRect(0, 0, 512, 512)
    RELIEFS[kind](pen, dice(1))
  }), { colorSpace: THREE.NoColorSpace, wrapS: THREE.RepeatWrapping, wrapT: THREE.RepeatWrapping })
}

export function paint(color, { rough = 0.55, coat = 0, relief, depth = 1, repeat = 1, ...more } = {}) {
  const material = new THREE.MeshPhysicalMaterial({ color, roughness: rough, clearcoat: coat, clearcoatRoughness: 0.25, ...more })
  if (relief) {
    // A clone, because `repeat` belongs to the texture and setting it on the cached one would
    // change other materials.
    material.bumpMap = grain(relief).clone()
    material.bumpMap.repeat.set(repeat, repeat)
    material.bumpScale = depth
  }
  return material
}

export const metal = (color = '#d9d9dc', rough = 0.3) => paint(color, { metalness: 0.55, rough, coat: 0.6, envMapIntensity: 1.6 })
export const cloth = (color, repeat = 6) => paint(color, { rough: 0.95, relief: 'weave', repeat, depth: 1.5, sheen: 0.5, sheenRoughness: 0.6, sheenColor: new THREE.Color(color) })
/**
 * `depthWrite` is off so that the clear surface does not hide things drawn after it that lie
 * behind.
 */
export const clear = (color = '#e6eef0', opacity = 0.08) => paint(color, { rough: 0.03, coat: 1, transparent: true, opacity, envMapIntensity: 4, side: THREE.DoubleSide, depthWrite: false })

const asMaterial = look => typeof look === 'string' ? paint(look) : look

export function solid(geometry, look, at = [0, 0, 0], turn = [0, 0, 0], scale = [1, 1, 1]) {
  const mesh = new THREE.Mesh(geometry, asMaterial(look))
  mesh.position.set(...at)
  mesh.rotation.set(...turn)
  // Accepts a number or an array: 2 and [2] both become [2, 2, 2], while three values are used as
  // they are.
  mesh.scale.set(...[scale].flat().length === 1 ? [scale, scale, scale].flat() : scale)
  // See-through things below half opacity cast no shadow; at exactly 0.5 they still do.
  mesh.castShadow = !(mesh.material.transparent && mesh.material.opacity < 0.5)
  mesh.receiveShadow = mesh.castShadow
  return mesh
}

export function group(...parts) {
  const whole = new THREE.Group()
  // Flattening and dropping empty values lets callers pass nested arrays and optional parts
  // directly.
  whole.add(...parts.flat(9).filter(Boolean))
  return whole
}

/** Moves, turns and scales a thing. Each thing can be placed only once. */
export function at(thing, x, z, { turn = 0, size = 1, y = 0, tilt = 0, lie = 0 } = {}) {
  // The wrapper leaves the thing's own position and scale untouched, so the centring done in
  // `cutout` survives.
  const holder = group(thing)
  holder.position.set(x, y, z)
  holder.rotation.set(lie, turn, tilt)
  holder.scale.setScalar(size)
  return holder
}

/** Small things get fewer segments, because there are many of them. */
const fineness = size => size < 0.06 ? 7 : size < 0.13 ? 14 : size < 0.2 ? 24 : 40

export function ball(radius, look, at, scale, turn) {
  return solid(new THREE.SphereGeometry(radius, fineness(radius), Math.round(fineness(radius) * 0.7)), look, at, turn, scale)
}
export function block(width, height, depth, look, { round = 0.05, at = [0, height / 2, 0], turn } = {}) {
  // The rounding must stay under half the shortest side, so a block 0.03 thick gets at most about
  // 0.015. The default `at` puts the base at y = 0; a given one sets the centre.
  return solid(new RoundedBoxGeometry(width, height, depth, Math.max(width, height, depth) < 0.5 ? 2 : 5, Math.min(round, width / 2.01, height / 2.01, depth / 2.01)), look, at, turn)
}
export const rod = (radius, length, look, at, turn, top = radius) => solid(new THREE.CylinderGeometry(top, radius, length, fineness(radius)), look, at, turn)
export const ring = (radius, thickness, look, at, turn, arc = Math.PI * 2) => solid(new THREE.TorusGeometry(radius, thickness, 14, 48, arc), look, at, turn)

/** A lathe shape. Points are [distance from the axis, height] from bottom to top. `smooth` rounds the corners. */
export function turned(points, look, { smooth = false, at, turn, scale } = {}) {
  const outline = points.map(([x, y]) => new THREE.Vector2(x, y))
  // The spline can swing past the axis between points, so negative distances are set to 0.
  return solid(new THREE.LatheGeometry(smooth ? new THREE.SplineCurve(outline).getPoints(28).map(point => point.setX(Math.max(0, point.x))) : outline, 56), look, at, turn, scale)
}

export function tube(points, radius, look) {
  const curve = new THREE.CatmullRomCurve3(points.map(point => new THREE.Vector3(...point)))
  return solid(new THREE.TubeGeometry(curve, fineness(curve.getLength() / 6), radius, radius < 0.03 ? 4 : radius < 0.06 ? 7 : 14), look)
}

/** An extruded outline with rounded edges. `draw` gets a THREE.Shape. */
export function plate(draw, depth, look, { bevel = depth / 2, ...place } = {}) {
  const shape = new THREE.Shape()
  draw(shape)
  // The bevel adds half its size at both ends, so the depth is shortened first: 0.4 with a bevel
  // of 0.2 extrudes 0.2 and ends at 0.4 again. The next line centres it on z = 0.
  const geometry = new THREE.ExtrudeGeometry(shape, { depth: Math.max(0.001, depth - bevel), bevelThickness: bevel / 2, bevelSize: bevel / 2, bevelOffset: -bevel / 2, bevelSegments: 4, curveSegments: 16 })
  return solid(geometry.translate(0, 0, -depth / 2 + bevel / 2), look, place.at, place.turn, place.scale)
}

/** Makes a surface uneven. `change` gets a point's direction and returns the outward distance. */
export function dented(mesh, change) {
  const { position } = mesh.geometry.attributes
  const point = new THREE.Vector3()
  for (let index = 0; index < position.count; index++) {
    point.fromBufferAttribute(position, index)
    // The returned value acts as a share of the point's distance from the origin: 0.1 moves it out
    // by a tenth.
    point.multiplyScalar(1 + change(point.clone().normalize(), point))
    position.setXYZ(index, point.x, point.y, point.z)
  }
  mesh.geometry.computeVertexNormals()
  return mesh
}

/** An icon cut out of thick felt. `tint` changes its colour and keeps the shading. */
export function cutout(name, size, { tint, depth = 5, look = {} } = {}) {
  if (!icons[name])
    throw new Error(`There is no icon "${name}"`)
  const { paths } = new SVGLoader().parse(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128">${icons[name].body}</svg>`)
  // The first path is twice as deep and reaches from -depth to depth. Later paths start slightly
  // further forward one by one, so their faces do not coincide and the drawing order shows.
  const layers = paths.flatMap((path, layer) => path.toShapes().map((shape) => {
    const geometry = new THREE.ExtrudeGeometry(shape, { depth: layer ? depth : depth * 2, bevelThickness: 1.8, bevelSize: 1.6, bevelOffset: -1.5, bevelSegments: 3, curveSegments: 7 })
    const color = tint ? new THREE.Color(tint).offsetHSL(0, 0, (path.color.getHSL({}).l - 0.5) * 0.35) : path.color
    return solid(geometry, paint(color, { rough: 0.45, coat: 0.25, ...look }), [0, 0, layer ? layer * Math.min(0.9, 18 / paths.length) : -depth])
  }))
  const whole = group(layers)
  // SVG measures y downwards, hence the minus. The box below must be taken after this scaling,
  // since it sets the base to y = 0.
  whole.scale.set(size / 128, -size / 128, size / 128)
  const box = new THREE.Box3().setFromObject(whole)
  whole.position.set(-(box.min.x + box.max.x) / 2, -box.min.y, -(box.min.z + box.max.z) / 2)
  return group(whole)
}

/** Copies of one shape as a single mesh, placed by `matrices`. Each copy gets its own shade. */
export function copies(mesh, matrices, roll = dice(1)) {
  const parts = matrices.map((matrix) => {
    const part = mesh.geometry.clone().applyMatrix4(matrix)
    const shade = 0.82 + roll() * 0.3
    part.setAttribute('color', new THREE.Float32BufferAttribute(Array.from({ length: part.attributes.position.count * 3 }).fill(shade), 3))
    return part
  })
  // Changes the given mesh's own material, so it should not be shared with other models.
  mesh.material.vertexColors = true
  return solid(mergeGeometries(parts), mesh.material)
}

/** A dome-shaped heap of small things. */
export function heap(mesh, count, radius, height, { seed = 1, vary = 0.2 } = {}) {
  const roll = dice(seed)
  const place = new THREE.Object3D()
  // `copies` reads only the geometry, so the mesh's own position, turn and scale must be in its
  // matrix to be multiplied in below.
  mesh.updateMatrix()
  return group(copies(mesh, Array.from({ length: count }, (_, index) => {
    // The square root spreads the copies evenly over the circle. Height falls off with the square
    // of the distance, so halfway out it is still 75 percent.
    const [away, turn] = [Math.sqrt((index + 0.5) / count) * radius, index * 2.39996]
    place.position.set(Math.cos(turn) * away, height * (1 - (away / radius) ** 2) + (roll() - 0.5) * 0.02, Math.sin(turn) * away)
    place.rotation.set(roll() * 6.3, roll() * 6.3, roll() * 6.3)
    place.scale.setScalar(1 + (roll() - 0.5) * 2 * vary)
    place.updateMatrix()
    return place.matrix.clone().multiply(mesh.matrix)
  }), roll))
}
