// Pictures that only one screen uses.
import { blend, glyph, picture, RED, words } from '../kit.mjs'

function spot(x, y, r, color, opacity) {
  // Both ends of the fade use the same colour, so the glow thins out without a tint or an edge.
  // The centre may lie outside the picture, as with y -20 on the withdrawal card.
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="${blend([[color, opacity], [color, 0]], { round: { x: 0.5, y: 0.5, r: 0.5 } })}"/>`
}

/** A pill-shaped button with an icon and text. */
function pill(width, height, [name, text], { ground, color, size = height * 0.42 }) {
  // Estimates the text's width as one `size` per character, which suits the full-width Chinese
  // labels used here. Latin text is narrower and would sit off centre. `Array.from` counts a
  // character made of two code units once, which `length` on the string would not.
  const length = Array.from(text).length * size
  // Centres the icon and text as one group. The icon takes 1.15 sizes and the gap 0.2, together
  // 1.35. For the sign-in pill, 104 wide with two characters of size 23, the start is (104 - 46 -
  // 31.05) / 2 = 13.475. A text too long for the pill makes this negative, so it would run over
  // both ends.
  const start = (width - length - size * 1.35) / 2
  // The icon is centred by its box, while the text is placed by its baseline, which lies 0.37
  // sizes below the middle so that the characters look centred.
  return picture(width, height, [
    `<rect width="${width}" height="${height}" rx="${height / 2}" fill="${ground}"/>`,
    glyph(name, { x: start, y: (height - size * 1.15) / 2, size: size * 1.15, color }),
    words(text, { x: start + size * 1.35, y: height / 2 + size * 0.37, size, color, from: 'left' }),
  ])
}

/**
 * Shared by the first two buttons of the project list. The third sets its own red ground and white
 * text to stand out.
 */
const onWhite = { ground: '#FFFFFF', color: RED }

/** Marks the chosen one of several round icons of 80 units. */
const ring = picture(92, 92, [
  `<circle cx="46" cy="46" r="43.5" fill="none" stroke="${blend(['#FF8A75', RED])}" stroke-width="4.5"/>`,
])

/** The top of the joint-operation home. It fades into the page, and dark text lies on it. */
function levelHead([pale, tint, strong]) {
  // The colours are listed as pale, tint and strong, but the fade starts with the tint at the top,
  // turns pale and ends in pale with opacity 0. Keeping the hue while the opacity drops avoids a
  // dirty edge where the page shows through. The strong colour is used for one faint glow.
  return picture(750, 520, [
    `<rect width="750" height="520" fill="${blend([tint, [pale, 1, 0.55], [pale, 0]], { angle: 180 })}"/>`,
    spot(640, 110, 300, strong, 0.28),
    spot(70, 40, 260, '#fff', 0.7),
    `<circle cx="650" cy="150" r="150" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="36"/>`,
    `<path d="M0 300C200 230 420 360 750 250V330C430 420 210 310 0 372Z" fill="#fff" opacity=".35"/>`,
  ], { soft: true })
}

/**
 * `tones` runs from light to deep. The deep one also colours the shadow, so the pair must keep
 * this order.
 */
function creation(name, text, tones) {
  // The shadow is the same rounded square, moved 10 units down and painted first. Its blur refers
  // to the id `blur8`, which the surrounding picture has to define. The glyph of 92 starts at 94,
  // 48 and so shares the tile's centre at 140, 94.
  return picture(280, 260, [
    `<rect x="60" y="24" width="160" height="160" rx="52" fill="${tones[1]}" opacity=".3" filter="url(#blur8)"/>`,
    `<rect x="60" y="14" width="160" height="160" rx="52" fill="${blend(tones, { angle: 150 })}"/>`,
    glyph(name, { x: 94, y: 48, size: 92, color: '#fff' }),
    words(text, { x: 140, y: 232, size: 32, color: '#333333' }),
  ])
}

/**
 * `ring` serves two paths, so changing it alters both screens. In the voice picture the bars are
 * centred on y 36 and fade from opacity 0.75 to 0.3 over eleven steps. In the scan picture the
 * widths and the offsets are parallel lists: a new bar needs an entry in both, or its x becomes
 * NaN. Where a clipped group is opened, its closing tag has to stay last. The update panel ends in
 * a white wave so that it joins the white notes below.
 */
export default {
  // Home tab
  'static/tabbar/local/signIn.png': pill(104, 40, ['calendar-check-fill', '签到'], { ground: 'rgba(255,255,255,.24)', color: '#fff', size: 23 }),
  'static/tabbar/local/tabs/tabs-bg.png': ring,
  'static/tabbar/higo/serveType-bg.png': ring,
  'static/tabbar/local/projectTypeArrow.png': picture(48, 32, [
    `<path d="M10 24L24 9L38 24" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`,
  ]),
  'static/tabbar/local/project-list-bg.png': picture(710, 116, [
    `<rect width="710" height="116" fill="${blend([['#1B0B0A', 0], ['#1B0B0A', 0.62]], { angle: 180 })}"/>`,
  ], { soft: true }),
  'static/tabbar/local/project-list-btn1.png': pill(206, 68, ['image-fill', '项目实景'], onWhite),
  'static/tabbar/local/project-list-btn2.png': pill(206, 68, ['article-fill', '项目详情'], onWhite),
  'static/tabbar/local/project-list-btn3.png': pill(206, 68, ['handshake-fill', '加入联营'], { ground: blend(['#FF7F6B', RED]), color: '#fff' }),
  // A cloud of fruit for the specialties on the home tab.
  'static/cloudWarehouse/specialty-cloud-icon.png': picture(152, 152, [
    `<path d="M92 62C84 40 98 26 112 30C124 34 122 52 118 64Z" fill="#7CC46B"/>`,
    `<circle cx="58" cy="62" r="34" fill="${blend(['#FFC14D', '#FF8A1F'], { angle: 150 })}"/><path d="M57 30c2-12 14-18 26-15c-2 12-13 18-26 15Z" fill="#5DB55E"/><ellipse cx="46" cy="50" rx="8" ry="5" fill="#fff" opacity=".5" transform="rotate(-35 46 50)"/>`,
    `<path d="M101 46c14-10 34 0 33 22c0 18-14 30-25 30S78 88 80 68c1-20 13-28 21-22Z" fill="${blend(['#FF7B6E', '#E2312B'], { angle: 150 })}"/><path d="M102 48q0-12 8-18" fill="none" stroke="#7A4A36" stroke-width="4" stroke-linecap="round"/><ellipse cx="92" cy="62" rx="5" ry="8" fill="#fff" opacity=".45" transform="rotate(20 92 62)"/>`,
    `<path d="M36 134a25 25 0 0 1-4-49a33 33 0 0 1 60-8a28 28 0 0 1 40 22a18 18 0 0 1-6 35Z" fill="${blend(['#FFFFFF', '#DCE9FF'], { angle: 180 })}"/>`,
  ]),
  // The background of a cloud warehouse's white title and search.
  'static/cloudWarehouse/top-bg.png': picture(750, 320, [
    `<rect width="750" height="320" fill="${blend(['#2A63EE', '#4E95FF', '#86C2FF'], { angle: 170 })}"/>`,
    spot(660, 30, 240, '#fff', 0.28),
    `<g fill="#fff" opacity=".16"><path d="M430 320a74 74 0 0 1 30-142a104 104 0 0 1 190-18a82 82 0 0 1 122 66V320Z"/></g>`,
    `<g fill="#fff" opacity=".2"><path d="M-20 320V236a62 62 0 0 1 92-38a88 88 0 0 1 160 22a58 58 0 0 1 40 100Z"/></g>`,
  ], { soft: true }),

  // Sign-in
  'static/signIn/ad-btn.png': pill(710, 88, ['play-circle-fill', '看视频领奖励'], { ground: blend(['#FFB45C', '#FF7A24'], { angle: 120 }), color: '#fff', size: 34 }),

  // Community
  'static/commonIcon/official-sign.png': picture(144, 144, [
    `<g transform="rotate(-14 72 72)">`,
    glyph('seal-fill', { size: 144, color: blend(['#FF7F6B', RED]) }),
    `<circle cx="72" cy="72" r="41" fill="none" stroke="#fff" stroke-opacity=".75" stroke-width="2.5"/>`,
    words('官方', { x: 72, y: 80, size: 32, color: '#fff' }),
    glyph('star-fill', { x: 64, y: 88, size: 16, color: '#fff' }),
    glyph('star-fill', { x: 64, y: 38, size: 16, color: '#fff' }),
    `</g>`,
  ]),

  // Voice calls: the play icon and the time lie on the left part.
  'static/tabbar/mine/order/callOut/voice-bg.png': picture(360, 72, [
    `<rect width="360" height="72" rx="36" fill="${blend(['#FFE7E3', '#FFD6CF'], { angle: 100 })}"/>`,
    Array.from([14, 26, 38, 22, 32, 44, 28, 18, 34, 24, 14], (height, index) =>
      `<rect x="${222 + index * 10}" y="${36 - height / 2}" width="5" height="${height}" rx="2.5" fill="${RED}" opacity="${0.75 - index * 0.045}"/>`),
  ]),

  // Seller and project desks
  'static/sellerManage/supermarket/scanCode.png': picture(320, 320, [
    `<rect width="320" height="320" rx="36" fill="${blend(['#FF8A75', '#E8302B'], { angle: 155 })}"/>`,
    glyph('corners-out-bold', { x: 40, y: 40, size: 240, color: '#fff' }),
    Array.from([9, 5, 12, 5, 7, 14, 5, 9], (width, index) =>
      `<rect x="${98 + [0, 16, 28, 47, 59, 73, 94, 106][index]}" y="112" width="${width}" height="96" rx="2" fill="#fff"/>`),
    `<rect x="74" y="156" width="172" height="8" rx="4" fill="#FFE08A"/>`,
  ]),
  'static/sellerManage/supermarket/success.png': picture(280, 240, [
    `<circle cx="140" cy="124" r="104" fill="#E4F7EE"/>`,
    `<circle cx="140" cy="124" r="76" fill="${blend(['#5FD9A2', '#19B374'], { angle: 150 })}"/>`,
    `<path d="M104 126L130 152L178 100" fill="none" stroke="#fff" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/>`,
    `<g fill="#FFC44D"><circle cx="26" cy="66" r="8"/><circle cx="252" cy="176" r="7"/></g><g fill="${RED}"><circle cx="246" cy="52" r="9"/><circle cx="40" cy="196" r="6"/></g>`,
    `<g fill="#74AEFF"><rect x="54" y="22" width="13" height="13" rx="3" transform="rotate(24 60 28)"/><rect x="216" y="214" width="12" height="12" rx="3" transform="rotate(-18 222 220)"/></g>`,
  ]),
  'static/project/withdraw/bg.png': picture(710, 280, [
    `<clipPath id="card"><rect width="710" height="280" rx="24"/></clipPath><g clip-path="url(#card)">`,
    `<rect width="710" height="280" fill="${blend(['#FF8270', '#EE443B', '#D4241D'], { angle: 125 })}"/>`,
    spot(610, -20, 320, '#FFC58A', 0.55),
    `<circle cx="612" cy="236" r="150" fill="none" stroke="#fff" stroke-opacity=".1" stroke-width="42"/>`,
    `<path d="M0 230C190 150 400 280 710 170V280H0Z" fill="#fff" opacity=".08"/>`,
    `</g>`,
  ], { soft: true }),
  'static/operateCenter/project/bg-vip1.png': levelHead(['#FFF0EE', '#FFD0C9', '#FF6A5C']),
  'static/operateCenter/project/bg-vip2.png': levelHead(['#EDF6FF', '#C4E1FF', '#2695FF']),
  'static/operateCenter/project/bg-vip3.png': levelHead(['#FFEFF5', '#FFC9DB', '#FF4584']),
  'static/operateCenter/project/bg-vip4.png': levelHead(['#F7EFFF', '#E0C6FF', '#A033FF']),

  // The top of the update panel. Its title lies in the middle, white notes follow below.
  'static/updateApp/updateApp.png': picture(670, 300, [
    `<clipPath id="head"><path d="M0 32A32 32 0 0 1 32 0H638A32 32 0 0 1 670 32V300H0Z"/></clipPath><g clip-path="url(#head)">`,
    `<rect width="670" height="300" fill="${blend(['#FF8A75', '#F04A41', '#D92A22'], { angle: 150 })}"/>`,
    spot(560, 20, 280, '#FFC58A', 0.6),
    `<g fill="#fff"><circle cx="86" cy="70" r="5" opacity=".7"/><circle cx="196" cy="44" r="3.5" opacity=".6"/><circle cx="600" cy="168" r="5" opacity=".6"/><circle cx="430" cy="52" r="4" opacity=".6"/><circle cx="58" cy="176" r="4" opacity=".5"/></g>`,
    glyph('rocket-launch-fill', { x: 486, y: 28, size: 120, color: blend(['#fff', ['#fff', 0.7]]) }),
    `<path d="M0 252C110 214 190 268 310 246S540 208 670 250V300H0Z" fill="#fff" opacity=".35"/>`,
    `<path d="M0 274C130 240 230 288 350 268S560 236 670 272V300H0Z" fill="#fff"/>`,
    `</g>`,
  ]),

  // The publish panel
  'static/write/image.png': creation('article-fill', '发布文章', ['#FFB566', '#FF7A24']),
  'static/write/video.png': creation('video-camera-fill', '发布视频', ['#FF94B5', '#F0437C']),
}
