// Renders things on a table with soft light.
import * as THREE from 'three'

const SHADOWS = 1024

/** A Halton sequence: evenly spread numbers from 0 to 1, the same on every run. */
function halton(index, base) {
  // Mirrors the digits of `index` in `base` behind the point. Index 6 in base 2 has the digits 0,
  // 1, 1 from the lowest up, which add 0, 0.25 and 0.125, so the result is 0.375. Index 0 gives 0.
  let [fraction, sum] = [1, 0]
  for (let rest = index; rest > 0; rest = Math.floor(rest / base)) {
    fraction /= base
    sum += fraction * (rest % base)
  }
  return sum
}

/**
 * One renderer and one canvas serve all photographs. The drawing buffer is preserved so that the
 * canvas can still be read after the browser has shown the frame.
 */
const renderer = new THREE.WebGLRenderer({ preserveDrawingBuffer: true })
renderer.shadowMap.enabled = true
renderer.shadowMap.type = THREE.PCFShadowMap

/** The reflections on shiny things: a dim room with large soft boxes. */
function reflections() {
  const room = new THREE.Scene()
  const panel = (size, at, power, color = '#fff') => {
    // Both sides are drawn because the room is seen from inside its largest box. A power above 1
    // makes a panel brighter than white, which gives strong highlights.
    const material = new THREE.MeshBasicMaterial({ color: new THREE.Color(color).multiplyScalar(power), side: THREE.DoubleSide })
    room.add(new THREE.Mesh(new THREE.BoxGeometry(...size), material).translateX(at[0]).translateY(at[1]).translateZ(at[2]))
  }
  panel([22, 14, 22], [0, 5, 0], 0.62, '#fff6ec')
  panel([22, 0.1, 22], [0, -1.8, 0], 0.2, '#ffe9d2')
  panel([7, 0.1, 6], [-3, 10, 2], 9)
  panel([0.1, 7, 4], [-10, 5, 3], 8)
  panel([0.1, 6, 2], [10, 4, 2], 4, '#fff1e0')
  panel([7, 1.6, 0.1], [0, 7, 10], 2.4)
  return new THREE.PMREMGenerator(renderer).fromScene(room, 0.015).texture
}

const surroundings = reflections()
const outline = new THREE.MeshBasicMaterial({ colorWrite: false, side: THREE.DoubleSide })

function pass(fragment, uniforms, options) {
  // The vertex shader ignores the camera, as a plane of 2 by 2 already spans the screen from -1 to
  // 1. `options` comes last so that it can replace the settings above it.
  return new THREE.ShaderMaterial({
    uniforms,
    vertexShader: 'varying vec2 place; void main() { place = uv; gl_Position = vec4(position.xy, 0., 1.); }',
    fragmentShader: `varying vec2 place; uniform sampler2D frame; uniform float part;\n${fragment}`,
    depthTest: false,
    depthWrite: false,
    ...options,
  })
}

/** Keeps colours neutral and only compresses highlights, as product photos need it. */
const DEVELOP = `
vec3 hold(vec3 color) {
  float low = min(color.r, min(color.g, color.b));
  color -= low < .08 ? low - 6.25 * low * low : .04;
  float peak = max(color.r, max(color.g, color.b));
  if (peak < .76) return color;
  float held = 1. - .0576 / (peak - .52);
  return mix(color * held / peak, vec3(held), 1. - 1. / (.15 * (peak - held) + 1.));
}
void main() {
  vec3 color = hold(texture2D(frame, place).rgb);
  gl_FragColor = vec4(mix(12.92 * color, 1.055 * pow(max(color, 0.), vec3(1. / 2.4)) - .055, step(.0031308, color)), 1.);
}`

function lamp(color) {
  const light = new THREE.DirectionalLight(color)
  light.castShadow = true
  light.shadow.mapSize.set(SHADOWS, SHADOWS)
  Object.assign(light.shadow, { bias: -0.0004, normalBias: 0.006, radius: 2.5 })
  return light
}

/** Creates a camera that shows all things, or only the one named "focus". `lift` and `aside` move it out of the centre. */
export function createCamera(things, { width, height, from = [0, 0.42, 1], fill = 0.84, lift = 0, aside = 0, narrow = 1 }) {
  // The points below are taken in world space, and things that were not rendered yet still have
  // old matrices.
  things.updateMatrixWorld(true)
  const camera = new THREE.PerspectiveCamera(22, width / height, 0.1, 100)
  const direction = new THREE.Vector3(...from).normalize()
  const edges = []
  const focus = things.getObjectByName('focus') ?? things
  focus.traverse(({ geometry, matrixWorld }) => {
    const position = geometry?.attributes.position
    // Takes at most 400 points per mesh: 1000 vertices give a step of 3 and 334 points. Objects
    // without geometry count as 0 and are skipped.
    for (let index = 0; index < (position?.count ?? 0); index += Math.ceil(position.count / 400))
      edges.push(new THREE.Vector3().fromBufferAttribute(position, index).applyMatrix4(matrixWorld))
  })
  let distance = 4
  const middle = new THREE.Box3().setFromPoints(edges).getCenter(new THREE.Vector3())
  // Closes in on the framing step by step, because in perspective the visible outline changes
  // whenever the camera moves.
  for (let step = 0; step < 24; step++) {
    camera.position.copy(middle).addScaledVector(direction, distance)
    camera.lookAt(middle)
    camera.updateMatrixWorld()
    const seen = edges.map(edge => edge.clone().project(camera))
    const [left, right, low, high] = [Math.min(...seen.map(({ x }) => x)), Math.max(...seen.map(({ x }) => x)), Math.min(...seen.map(({ y }) => y)), Math.max(...seen.map(({ y }) => y))]
    // Half the visible height at the middle's distance, which turns screen units into world units.
    // At distance 4 it is about 0.78, so a subject 0.2 too high moves the middle up by about 0.16.
    const half = distance * Math.tan(camera.fov * Math.PI / 360)
    middle.addScaledVector(new THREE.Vector3().setFromMatrixColumn(camera.matrixWorld, 0), ((left + right) / 2 - aside) * half * camera.aspect)
    middle.addScaledVector(new THREE.Vector3().setFromMatrixColumn(camera.matrixWorld, 1), ((low + high) / 2 - lift) * half)
    // The screen is 2 units wide and high, so half the span is the filled share. A share of 0.42
    // with a fill of 0.84 gives the factor 0.75, and a share of 0.84 gives 1, where the distance
    // settles. Averaging with 1 avoids overshooting. A `narrow` above 1 leaves more room at the
    // sides.
    distance *= 0.5 + 0.5 * Math.max((right - left) * narrow, high - low) / 2 / fill
  }
  return camera
}

/** Renders many exposures with slightly moved lights, which gives soft shadows and smooth edges. */
export function photograph(things, backdrop, camera, { width, height, exposures }) {
  renderer.setSize(width, height, false)
  const scene = new THREE.Scene()
  scene.environment = surroundings
  scene.environmentIntensity = 0.42
  scene.background = backdrop.picture
  scene.add(things)
  // This material shows nothing but the shadows, so the backdrop stays visible through the floor.
  // Things have to stand on height 0.
  const floor = new THREE.Mesh(new THREE.PlaneGeometry(60, 60).rotateX(-Math.PI / 2), new THREE.ShadowMaterial({ color: backdrop.shadow, opacity: 0.62 }))
  floor.receiveShadow = true
  scene.add(floor, new THREE.HemisphereLight('#ffffff', backdrop.bounce, 0.7))

  const box = new THREE.Box3().setFromObject(things)
  const middle = box.getCenter(new THREE.Vector3())
  // Half the diagonal plus a margin, so the shadow cameras cover the things from whichever side
  // the light comes.
  const radius = box.getSize(new THREE.Vector3()).length() / 2 + 0.3
  const [key, sky] = [lamp('#fff1de'), lamp('#eef3ff')]
  for (const { shadow, target } of [key, sky]) {
    Object.assign(shadow.camera, { left: -radius, right: radius, top: radius, bottom: -radius, near: 0.5, far: radius * 8 })
    target.position.copy(middle)
  }
  // The targets must be in the scene too, or their world matrices would not follow their
  // positions.
  scene.add(key, key.target, sky, sky.target)

  // Floats keep the small shares exact: with 64 exposures, a value of 0.1 adds 0.0016, less than
  // one step of an 8-bit channel.
  const frame = new THREE.WebGLRenderTarget(width, height, { type: THREE.FloatType })
  const sum = new THREE.WebGLRenderTarget(width, height, { type: THREE.FloatType, depthBuffer: false })
  const screen = new THREE.Mesh(new THREE.PlaneGeometry(2, 2))
  const flat = new THREE.Camera()
  // Adds 1 / exposures of each frame, so the sum is their mean. The cap of 8 keeps a single
  // glaring pixel from outweighing the other exposures.
  const add = pass('void main() { gl_FragColor = vec4(min(texture2D(frame, place).rgb, 8.) * part, 1.); }', { frame: { value: frame.texture }, part: { value: 1 / exposures } }, { blending: THREE.CustomBlending, blendSrc: THREE.OneFactor, blendDst: THREE.OneFactor })
  const develop = pass(DEVELOP, { frame: { value: sum.texture } })
  const show = (material, target) => {
    screen.material = material
    renderer.setRenderTarget(target)
    renderer.render(screen, flat)
  }

  const seeThrough = []
  scene.traverse(part => part.material?.transparent && seeThrough.push(part))
  // Without this, rendering to `sum` would wipe the earlier exposures, and the second render of a
  // frame would lose the depth of the first.
  renderer.autoClear = false
  renderer.setRenderTarget(sum)
  renderer.clear()
  const sun = new THREE.Vector3(-0.55, 0.95, 0.55).normalize()
  for (let index = 1; index <= exposures; index++) {
    const [a, b, c, d] = [2, 3, 5, 7].map(base => halton(index, base))
    // The square root spreads the points evenly over the disc instead of crowding them in its
    // centre.
    const [spread, turn] = [0.28 * Math.sqrt(a), 2 * Math.PI * b]
    key.position.copy(sun).add({ x: Math.cos(turn) * spread, y: Math.sin(turn) * spread * 0.5, z: Math.sin(turn) * spread }).normalize().multiplyScalar(radius * 4).add(middle)
    key.intensity = 2.85
    // Keeps the sky light between 0.15 and 1 above the horizon. `side` then completes a vector of
    // length 1: 0.53 up leaves 0.85 sideways.
    const [up, round] = [0.15 + 0.85 * Math.sqrt(c), 2 * Math.PI * d]
    const side = Math.sqrt(1 - up * up)
    sky.position.set(Math.cos(round) * side, up, Math.sin(round) * side).multiplyScalar(radius * 4).add(middle)
    sky.intensity = 1.2
    // Shifts the picture by up to half a pixel each way, so the mean has smooth edges.
    camera.setViewOffset(width, height, a - 0.5, b - 0.5, width, height)
    renderer.setRenderTarget(frame)
    renderer.clear()
    // Draws the depth first, so that hidden parts aren't lit.
    renderer.shadowMap.enabled = false
    scene.overrideMaterial = outline
    // Transparent parts, the floor among them, must not leave depth here, or what lies behind them
    // would be missing from the second render.
    seeThrough.forEach(mesh => mesh.visible = false)
    renderer.render(scene, camera)
    renderer.shadowMap.enabled = true
    scene.overrideMaterial = null
    seeThrough.forEach(mesh => mesh.visible = true)
    renderer.render(scene, camera)
    show(add, sum)
  }
  // The null target is the canvas. The shader does the sRGB encoding itself, so this has to stay
  // the last step.
  show(develop, null)
  for (const used of [frame, sum, key.shadow, sky.shadow, add, develop, backdrop.picture])
    used.dispose()
  things.traverse(({ geometry, material }) => {
    geometry?.dispose()
    material?.map?.dispose()
  })
  // The next call draws over this same canvas, so the caller has to copy or save the picture
  // first.
  return renderer.domElement
}
