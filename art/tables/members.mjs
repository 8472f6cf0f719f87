// Emblems, avatar frames and screen pictures of the four membership levels.
import { blend, glyph, picture, words } from '../kit.mjs'

/**
 * The key of a level becomes the file name in `each`, so renaming one changes its output paths.
 * Order matters in `metal`, `ground` and `card`, because the colours are read by position, light
 * before deep. The last `ground` entry of vip1 to vip3 repeats the deep colour with opacity 0, so
 * the picture fades out without changing hue, while vip4 ends in solid black. `dark` is set on
 * vip4 alone and is undefined for the others, which makes `benefits` pick its light colours.
 */
const LEVELS = {
  vip1: { metal: ['#8FB1FF', '#4A78F5'], mark: 'star-fill', ink: '#fff', rim: '#fff', ground: ['#5C7BFF', '#3048F9', ['#3048F9', 0]], card: ['#DCE7FF', '#AEC6FF'] },
  vip2: { metal: ['#FFC07A', '#F8741B'], mark: 'gift-fill', ink: '#fff', rim: '#fff', ground: ['#FFA452', '#FC7F27', ['#FC7F27', 0]], card: ['#FFF3CF', '#FFDD94'] },
  vip3: { metal: ['#DE8DF2', '#9F33BE'], mark: 'rocket-launch-fill', ink: '#fff', rim: '#fff', ground: ['#CE6DE6', '#B341CE', ['#B341CE', 0]], card: ['#FBE3FF', '#EDB0FB'] },
  vip4: { metal: ['#4A4140', '#171314'], mark: 'crown-fill', ink: '#F6CE8B', rim: '#E9B973', ground: ['#3D3330', '#191413', '#000000'], card: ['#FFEFC5', '#F3C66F'], dark: true },
}

/**
 * Returns the corners as path data without the leading M and the closing Z, which `emblem` adds.
 * The shape is centred on 0 0, so the caller has to move it into place.
 */
function hexagon(radius) {
  return Array.from({ length: 6 }, (_, corner) => {
    // Taking off 90 degrees puts the first corner at the top, since y grows downwards in SVG. With
    // radius 25, corner 0 lies at -90 degrees and gives 0.00 -25.00, and corner 1 at -30 degrees
    // gives 21.65 -12.50.
    const angle = (corner * 60 - 90) * Math.PI / 180
    return `${(radius * Math.cos(angle)).toFixed(2)} ${(radius * Math.sin(angle)).toFixed(2)}`
  }).join('L')
}

function emblem({ metal, mark, ink, rim }, x, y, size) {
  // The emblem is drawn around 0 0 in a box of 64 units, then scaled and moved so that x and y are
  // its centre. The rim reaches 25 plus half its stroke of 13, so 31.5, just inside the 32
  // available; at size 62 that is about 30.5. The thick strokes with round joins give the soft
  // corners. Paint order matters: the metal body covers all but about 3 units of the rim, and the
  // highlight and glyph come on top.
  return `<g transform="translate(${x} ${y}) scale(${size / 64})">
  <path d="M${hexagon(25)}Z" fill="${rim}" stroke="${rim}" stroke-width="13" stroke-linejoin="round"/>
  <path d="M${hexagon(23.5)}Z" fill="${metal[1]}" stroke="${metal[1]}" stroke-width="10" stroke-linejoin="round"/>
  <path d="M${hexagon(23.5)}Z" fill="${blend([[metal[0], 1], [metal[0], 0]], { angle: 160 })}" stroke="${metal[0]}" stroke-opacity=".35" stroke-width="6" stroke-linejoin="round"/>
  ${glyph(mark, { x: -17, y: -17, size: 34, color: ink })}
</g>`
}

/** A frame over a round photo of three quarters of its size. */
function frame(level) {
  // A photo of 180 units has radius 90, and the metal ring covers 90.5 to 105.5, so it starts
  // right at the photo's edge. The two thin circles cover the ring's inner and outer borders and
  // must follow it. The emblem comes last to sit on the ring, and its lowest point is near 234.5,
  // inside the 240.
  return picture(240, 240, [
    `<circle cx="120" cy="120" r="98" fill="none" stroke="${blend([level.metal[0], level.metal[1], level.metal[0]], { angle: 160 })}" stroke-width="15"/>`,
    `<circle cx="120" cy="120" r="91" fill="none" stroke="${level.ink}" stroke-opacity=".85" stroke-width="2.5"/>`,
    `<circle cx="120" cy="120" r="105.5" fill="none" stroke="${level.rim}" stroke-opacity=".7" stroke-width="2"/>`,
    emblem(level, 120, 204, 62),
  ])
}

/** The top of the membership screens. White text lies on it, and the level card covers its lower half. */
function ground({ ground: [light, deep, end] }) {
  // `end` may be a plain colour or a colour with its opacity, and is handed to `blend` as it
  // stands. The pale circles go over the base colour and run past the picture's edges on purpose
  // of their size, so only parts of them show.
  return picture(750, 560, [
    `<rect width="750" height="560" fill="${blend([light, [deep, 1, 0.62], end], { angle: 180 })}"/>`,
    `<circle cx="660" cy="60" r="330" fill="${blend([['#fff', 0.3], ['#fff', 0]], { round: { x: 0.5, y: 0.5, r: 0.5 } })}"/>`,
    `<circle cx="80" cy="330" r="170" fill="none" stroke="#fff" stroke-opacity=".07" stroke-width="44"/>`,
  ], { soft: true })
}

/** The level card. The level's name is shown on its left. */
function card(level) {
  // The first item opens a clipped group and the last one closes it, so new shapes belong between
  // them to get the rounded corners. The emblem reaches about 93.5 units from its centre at size
  // 190, which leaves a pale margin inside the disc of radius 132 behind it.
  return picture(670, 320, [
    `<clipPath id="card"><rect width="670" height="320" rx="28"/></clipPath><g clip-path="url(#card)">`,
    `<rect width="670" height="320" fill="${blend(level.card, { angle: 125 })}"/>`,
    `<path d="M0 250C180 170 380 310 670 190V320H0Z" fill="#fff" opacity=".28"/>`,
    `<circle cx="530" cy="150" r="132" fill="#fff" opacity=".3"/>`,
    emblem(level, 530, 150, 190),
    `</g>`,
  ], { soft: true })
}

/**
 * The keys are the names listed in `PAID` and `JOINT`. A name without an entry here makes
 * `benefits` throw when it unpacks the pair.
 */
const BENEFITS = {
  goods: ['tag-fill', '购物抵扣'],
  promote: ['megaphone-simple-fill', '带货权益'],
  profiles: ['identification-card-fill', '档案查看'],
  card: ['credit-card-fill', '数字一卡通'],
  wealth: ['wallet-fill', '财富账户'],
  credit: ['trend-up-bold', '信用升级'],
  projects: ['handshake-fill', '联营项目'],
  value: ['medal-fill', '贡献值'],
}
/**
 * The order is the reading order on the picture. It also decides what vip1 shows, because that
 * level takes the first three names: goods, promote and profiles.
 */
const PAID = ['goods', 'promote', 'profiles', 'card', 'wealth', 'credit']
const JOINT = ['goods', 'promote', 'card', 'wealth', 'projects', 'value']

/** The benefits of a level, three in a row. `title` is the title that a joint member has reached. */
function benefits({ metal, ink, rim, dark }, names, title) {
  // The top edge of the first row of circles. The title bar ends at 172, so with a title the row
  // starts at 196, 24 units below it.
  const top = title ? 196 : 104
  // A started row counts as a full one. Three names without a title give 104 + 176 + 68 = 348, six
  // give 524, and six with a title give 616. The last 68 units hold the closing line of text.
  const height = top + Math.ceil(names.length / 3) * 176 + 68
  const text = dark ? '#F6DDB4' : '#333333'
  // Without a title the two title items are undefined, and `filter(Boolean)` removes them before
  // `picture` gets the list. The nested array of benefits is kept, because an array counts as
  // true.
  return picture(710, height, [
    `<rect width="710" height="${height}" rx="24" fill="${dark ? '#221D1C' : '#FFFFFF'}"/>`,
    words('会员权益', { x: 355, y: 66, size: 34, color: text }),
    `<path d="M206 54H258M452 54H504" stroke="${dark ? rim : metal[1]}" stroke-opacity=".5" stroke-width="3" stroke-linecap="round"/>`,
    title && `<rect x="40" y="96" width="630" height="76" rx="38" fill="${blend(['#F9DFB0', '#E0AC64'], { angle: 100 })}"/>`,
    title && words(title, { x: 355, y: 146, size: 34, color: '#4A2E12' }),
    names.map((name, index) => {
      const [mark, label] = BENEFITS[name]
      // The columns lie at 130, 355 and 580, symmetric about the middle of the 710 units. Index 4
      // without a title is in the second column and second row, at x 355 and y 104 + 46 + 176 =
      // 326.
      const [x, y] = [130 + (index % 3) * 225, top + 46 + Math.floor(index / 3) * 176]
      // The glyph box of 54 is moved by half its size to centre it on the circle. The label's
      // baseline is 86 below the centre, while the next row's circle starts 130 below it, so the
      // two don't touch.
      return `<circle cx="${x}" cy="${y}" r="46" fill="${blend(metal, { angle: 150 })}" ${dark ? `stroke="${rim}" stroke-width="2"` : ''}/>${
        glyph(mark, { x: x - 27, y: y - 27, size: 54, color: ink })
      }${words(label, { x, y: y + 86, size: 26, color: text })}`
    }),
    words('级别越高·折扣越大·受益越多!', { x: 355, y: height - 32, size: 22, color: dark ? '#A08A6A' : '#999999' }),
  ].filter(Boolean))
}

function each(folder, draw) {
  // Calls `draw` once per level and pairs the result with its path; the folder `vipIcon`, for
  // example, gives static/vipIcon/vip1.png to vip4.png. The folder may contain slashes.
  return Object.fromEntries(Object.entries(LEVELS).map(([name, level]) =>
    [`static/${folder}/${name}.png`, draw(level)]))
}

/**
 * Maps output paths to finished pictures, all drawn when the module loads. A path used twice would
 * silently keep the later picture. The emblem sizes leave a small margin: size 51 reaches about
 * 25.1 from the centre of a 52 unit picture.
 */
export default {
  ...each('vipIcon', level => picture(64, 64, emblem(level, 32, 32, 62))),
  ...each('goodsDetail', level => picture(52, 52, emblem(level, 26, 26, 51))),
  ...each('mine/vip/photo', frame),
  ...each('mine/vip/bg', ground),
  ...each('mine/vip/card', card),
  'static/mine/vip/limit/vip1.png': benefits(LEVELS.vip1, PAID.slice(0, 3)),
  'static/mine/vip/limit/vip2.png': benefits(LEVELS.vip2, PAID),
  'static/mine/vip/limit/vip3.png': benefits(LEVELS.vip3, PAID),
  'static/mine/vip/limit/vip4.png': benefits(LEVELS.vip4, JOINT),
  'static/mine/vip/limit/vip4_2.png': benefits(LEVELS.vip4, JOINT, '社区服务商'),
  'static/mine/vip/limit/vip4_5.png': benefits(LEVELS.vip4, JOINT, '运营总监'),
  'static/mine/vip/limit/vip4_15.png': benefits(LEVELS.vip4, JOINT, '区域董事长'),
  // The steps of a joint member: a line with five marks, the current step in the middle.
  'static/mine/vip/step/line.png': picture(670, 12, `<rect y="3" width="670" height="6" rx="3" fill="${blend([['#E9B973', 0], '#E9B973', ['#E9B973', 0]], { angle: 90 })}"/>`),
  'static/mine/vip/step/mark.png': picture(36, 36, `<circle cx="18" cy="18" r="11" fill="#3A3230" stroke="#E9B973" stroke-width="4"/>`),
  'static/mine/vip/step/mark-active.png': picture(72, 72, emblem(LEVELS.vip4, 36, 36, 68)),
}
