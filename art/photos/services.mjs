// Pictures of the sandbox server's home services.
import { SERVICE_CATEGORIES, SERVICE_SHOPS, SERVICES } from '../../sandbox/services/services.seed.ts'
import { at, ball, cutout, paint } from './shapes.mjs'
import { pillow } from './wares.mjs'

const many = (count, make) => Array.from({ length: count }, (_, index) => make(index))
/**
 * Made once at load. The two services that use the suds pass the same meshes, and three.js takes a
 * mesh out of its old parent when it joins a new one, so two scenes cannot hold them at once. The
 * spiral is squeezed to 0.1 in depth, a strip in front of the icons.
 */
const suds = many(16, index => ball(0.07 + index % 4 * 0.03, paint('#ffffff', { rough: 0.25, coat: 0.6 }), [Math.cos(index * 2.4) * 0.28 * Math.sqrt(index) - 0.1, 0.08, 0.75 + Math.sin(index * 2.4) * 0.1]))

/** One large thing with smaller ones at its sides. */
function beside(main, left, right, ...more) {
  // The side icons stand further forward, and their opposite turns face them towards the middle.
  // `more` may hold arrays, so the result can be nested.
  return [
    at(cutout(main, 1.5, { depth: 22 }), 0, -0.15),
    at(cutout(left, 0.72, { depth: 14 }), -1.02, 0.4, { turn: 0.3 }),
    at(cutout(right, 0.72, { depth: 14 }), 1.02, 0.4, { turn: -0.3 }),
    ...more,
  ]
}

/** The models of each service, and the colour of the wall. */
const WORK = {
  8701: [() => beside('broom', 'bucket', 'sponge', suds), '#cfe6ee'],
  8702: [() => beside('cooking', 'sponge', 'soap', suds), '#f3dcb8'],
  8703: [() => beside('baby', 'baby-bottle', 'teddy-bear'), '#f8d6d6'],
  8704: [() => beside('potable-water', 'wrench', 'bucket'), '#cfe0f2'],
  8705: [() => beside('light-bulb', 'screwdriver', 'toolbox'), '#f3dfa4'],
  8706: [() => beside('oncoming-automobile', 'clipboard', 'wrench'), '#d9d3ea'],
  8707: [() => beside('hospital', 'clipboard', 'pill'), '#d6ece6'],
  8708: [() => beside('old-woman', 'sunflower', 'pill', at(pillow('#f6c6b4', { width: 0.9, depth: 0.6, thick: 0.24 }), 0, 0.9)), '#f2e0c8'],
  8709: [() => beside('school', 'backpack', 'pencil'), '#cfe4f4'],
  8710: [() => beside('taxi', 'key', 'umbrella'), '#e0e6c8'],
  8711: [() => beside('delivery-truck', 'couch-and-lamp', 'key'), '#f2d3b8'],
  8712: [() => beside('person-getting-massage', 'herb', 'tulip'), '#dfe8cf'],
}
/**
 * Matched to the categories by position, as LOGOS is to the shops. Neither list wraps: a missing
 * name makes `cutout` throw once the picture is built.
 */
const ICONS = ['broom', 'hammer-and-wrench', 'old-woman', 'hospital', 'backpack', 'baby-bottle', 'delivery-truck', 'person-getting-massage', 'taxi', 'clipboard']
const LOGOS = ['house-with-garden', 'toolbox', 'umbrella', 'delivery-truck', 'herb']
const WALLS = ['#cfe6ee', '#f6d6a8', '#d6ecd6', '#f8d6d6', '#dcd6f0']

const small = (icon, index, more) => ({ things: () => [cutout(icon, 1, { depth: 12 })], wall: WALLS[index % WALLS.length], kind: 'spot', from: [0.2, 0.2, 1], fill: 0.66, ...more })

/**
 * A service needs an entry in WORK, or this throws at load. Services and shops share one key
 * pattern, so their ids must differ; a shop would replace a service with the same id.
 */
export const SERVICE_PICTURES = Object.fromEntries([
  ...SERVICES.map(({ id }, index) => [`services/${id}`, { things: WORK[id][0], wall: WORK[id][1], kind: ['sun', 'table', 'spot'][index % 3], size: [720, 720], from: [0.14, 0.4, 1] }]),
  ...SERVICE_SHOPS.map(({ id }, index) => [`services/${id}`, small(LOGOS[index], index, { size: [240, 240] })]),
  ...SERVICE_CATEGORIES.map(({ id }, index) => [`services/category-${id}`, small(ICONS[index], index + 2, { size: [176, 176], round: true })]),
])
