// The studio page. art/photos.mjs opens it and requests pictures by name.
import { Box3, Vector3 } from 'three'
import { CATEGORIES } from '../../sandbox/goods/categories.seed.ts'
import { GOODS as SEEDS } from '../../sandbox/goods/goods.seed.ts'
import { VIDEOS } from '../../sandbox/works/works.seed.ts'
import { GOODS } from './goods.mjs'
import { loadIcons } from './icons.mjs'
import { PEOPLE } from './people.mjs'
import { PLACES } from './places.mjs'
import { POSTERS } from './posters.mjs'
import { backdrop, waitForPrints } from './print.mjs'
import { PROJECT_PICTURES } from './projects.mjs'
import { SERVICE_PICTURES } from './services.mjs'
import { at, group } from './shapes.mjs'
import { createCamera, photograph } from './studio.mjs'

/**
 * The index walks this list in steps of 7, which shares no factor with its length of 10, so ten
 * goods in a row get ten different walls. Changing the length can break that.
 */
const WALLS = ['#f1d3b0', '#cfe0d0', '#f2c9bd', '#cddcec', '#f3dfa4', '#ddd2ec', '#e9e2d6', '#bfdcd8', '#f5cfd6', '#d9d3c4']
const KINDS = ['spot', 'table', 'sun', 'window', 'arch']

const CATEGORY_WALLS = ['#fbe3c0', '#d3e9cf', '#f9d3cd', '#cfe2f4', '#e6dcf4', '#f8ecb4']
/** The goods in a category's picture, if not its first goods. */
const FIRST = { 5100: 6234, 5101: 6207, 5102: 6063, 5103: 6211, 5104: 6233, 5200: 6326, 5300: 6133, 5400: 6142, 5500: 6153, 5600: 6162, 5700: 6172, 5800: 6183, 5900: 6021, 5903: 6004, 5906: 6054, 5950: 6203 }

/**
 * Values stay as functions or plain data here, so nothing is modelled until a picture is taken.
 * For goods at index 4 the defaults are wall 28 % 10 = 8 and kind 12 % 5 = 2, 'sun'; the second
 * picture takes wall 31 % 10 = 1, always three places on from the default.
 */
const table = new Map([
  ...Object.entries(GOODS).flatMap(([id, { things, wall, kind, ...view }], index) => [
    [`goods/${id}`, { things, wall: wall ?? WALLS[index * 7 % WALLS.length], kind: kind ?? KINDS[index * 3 % KINDS.length], ...view }],
    // A second picture for the description, from closer and higher.
    [`goods/${id}-2`, { things, ...view, wall: WALLS[(index * 7 + 3) % WALLS.length], kind: 'spot', size: [480, 480], turn: (view.turn ?? 0) - 0.5, from: [0, 0.8, 1], fill: 0.94 }],
  ]),
  ...CATEGORIES.flatMap(category => [category, ...category.sub]).map(({ id }, index) => {
    // A category needs a FIRST entry or a seed that lists it, and that id must be in GOODS.
    // Otherwise this throws while the module loads.
    const { things, turn, from } = GOODS[FIRST[id] ?? SEEDS.find(({ categoryIds }) => categoryIds.includes(id)).id]
    return [`categories/${id}`, { things: () => things()[0], turn, from, wall: CATEGORY_WALLS[index % CATEGORY_WALLS.length], kind: 'spot', size: [176, 176], round: true, fill: 0.72 }]
  }),
  ...Object.entries(PEOPLE).map(([id, portrait]) => [`people/${id}`, portrait]),
  ...Object.entries(PLACES),
  ...Object.entries(POSTERS),
  ...Object.entries(PROJECT_PICTURES),
  ...Object.entries(SERVICE_PICTURES),
])

// The list appears only after the icons have loaded, so a caller that waits for it can't build
// things from an empty icon table.
loadIcons().then(() => globalThis.list = () => ({
  pictures: [...table.keys()],
  films: VIDEOS.map(({ id, goodsIds }) => ({ name: `videos/${id}`, goodsId: goodsIds[0] })),
}))

/** Chooses the picture size and the camera angle: portrait for slim things, a higher angle for flat ones. */
function frameFor(stage, { size, from, ...view }, draft) {
  const { x, y, z } = new Box3().setFromObject(stage).getSize(new Vector3())
  // Depth counts in part because a raised camera also sees the top. A thing 1 wide, 1 high and 0.5
  // deep gives 1.2 and gets 720 by 960.
  const slim = (y + z * 0.4) / x
  const [width, height] = (size ?? (slim > 1.15 ? [720, 960] : slim > 0.85 ? [720, 900] : [720, 720])).map(side => side * (draft ? 0.5 : 1))
  return { width, height, from: from ?? [0, y / Math.max(x, z) < 0.42 ? 0.85 : 0.42, 1], ...view }
}

globalThis.take = async (name, draft) => {
  const { things, wall, kind, turn = 0, round, words, ...view } = table.get(name)
  const stage = at(group(things()), 0, 0, { turn })
  // Building the things is what asks for prints, so the wait has to come after it and before the
  // photograph.
  await waitForPrints()
  // A picture with words keeps its full size as a draft and only loses exposures.
  const frame = frameFor(stage, view, draft && !words)
  const { width, height } = frame
  const picture = Object.assign(document.createElement('canvas'), { width, height })
  const pen = picture.getContext('2d')
  // The clip must be set before the photo is drawn. An angle of 7 is more than a full turn, so the
  // circle closes, and the corners stay transparent in the PNG.
  if (round) {
    pen.arc(width / 2, height / 2, width / 2, 0, 7)
    pen.clip()
  }
  pen.drawImage(photograph(stage, backdrop(wall, kind, frame), createCamera(stage, frame), { width, height, exposures: draft ? 6 : 24 }), 0, 0)
  words?.(pen, width, height)
  return picture.toDataURL('image/png')
}

/** Renders goods for a portrait video. The goods turn, the camera stays. */
globalThis.takeTurned = async (goodsId, turn) => {
  const { things, wall = WALLS[goodsId % WALLS.length], from } = GOODS[goodsId]
  const [width, height] = [450, 800]
  const stage = group(things())
  await waitForPrints()
  // Framing is fixed before the turn, so each angle of the same goods gets the same camera. The
  // stage is new on each call, which makes the turn absolute.
  const camera = createCamera(stage, { width, height, from, fill: 0.74 })
  stage.rotation.y = turn
  return photograph(stage, backdrop(wall, 'sun', { width, height }), camera, { width, height, exposures: 8 }).toDataURL('image/png')
}
