// Backgrounds of share posters. The poster builders place photos, QR codes and names on them, so keep those places free.
import { readFileSync } from 'node:fs'
import { blend, glyph, GREY, INK, picture, RED, words } from '../kit.mjs'

/**
 * The path is resolved from this module, so the working directory doesn't matter. The file is read
 * at import, and a failed read stops the module from loading. `replace` with a string changes the
 * first match alone, and changes nothing if the opening `<rect ` is written differently.
 */
const appIcon = readFileSync(new URL('../app-icon.svg', import.meta.url), 'utf8')
  .replace('<rect ', '<rect rx="232" ')

/**
 * Places the icon as a nested svg element by adding its position and size to the opening tag. The
 * icon's source must therefore not set these attributes on that tag already, as XML forbids
 * duplicates.
 */
const logo = (x, y, size) => appIcon.replace('<svg ', `<svg x="${x}" y="${y}" width="${size}" height="${size}" `)

/** Posters are saved as photos and have small text, so they need more pixels. */
const PRINT = { soft: true, scale: 1.5 }
/**
 * Shared by the referral poster and the lower part of both invitations, so a change here recolours
 * all three.
 */
const RED_GROUND = ['#FF7F6B', '#F04A41', '#D92A22']

/**
 * The colour fades to opacity 0 of the same colour, which leaves no visible edge at `r`. Later
 * shapes cover the glow, so it belongs early in a list.
 */
function spot(x, y, r, color, opacity) {
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="${blend([[color, opacity], [color, 0]], { round: { x: 0.5, y: 0.5, r: 0.5 } })}"/>`
}

/**
 * `y` is the ground line, and the tree grows upwards from it. With size 40 the trunk reaches 28
 * units up and the crown spans 18 to 76, so the crown, painted second, hides the trunk's top.
 */
function tree(x, y, size, color) {
  return `<path d="M${x} ${y}v${-size * 0.7}" stroke="#B98A6E" stroke-width="${size * 0.12}" stroke-linecap="round"/>
  <path d="M${x} ${y - size * 1.9}c${size * 0.6} ${size * 0.3} ${size * 0.7} ${size * 1.3} 0 ${size * 1.45}c${-size * 0.7} ${-size * 0.15} ${-size * 0.6} ${-size * 1.15} 0 ${-size * 1.45}Z" fill="${color}"/>`
}

function block(x, base, width, height, [light, deep], roof) {
  // Reckons 24 units for a window with its gap, after 12 units for the margins. A width of 92
  // gives floor(80 / 24) = 3 columns.
  const columns = Math.floor((width - 12) / 24)
  // The 44 units held back keep the windows at least 40 above the base, clear of the door, which
  // is 35 high. A height of 214 gives floor(170 / 32) = 5 rows.
  const rows = Math.floor((height - 44) / 32)
  // Shares the leftover width equally between the columns and both sides. For width 92 that is (92
  // - 3 * 14) / 4 = 12.5.
  const gap = (width - columns * 14) / (columns + 1)
  // Fills row by row from the top left. In the first block of the street, index 4 is in column 1
  // and row 1, at x 70 + 12.5 + 26.5 = 109 and y -214 + 18 + 32 = -164. Windows whose index
  // divides by 3 are fainter: with three columns that is the whole left column, with four it
  // shifts from row to row.
  const windows = Array.from({ length: columns * rows }, (_, index) =>
    `<rect x="${x + gap + (index % columns) * (14 + gap)}" y="${base - height + 18 + Math.floor(index / columns) * 32}" width="14" height="18" rx="3" fill="#fff" opacity="${index % 3 ? 0.9 : 0.55}"/>`)
  // The optional roof rises 40 units above the wall, overhangs it by 8 on both sides and overlaps
  // it by 2 so that no seam shows. Without a roof the wall gets rounded corners instead. The
  // windows and the door must follow the wall to stay visible.
  return `${roof ? `<path d="M${x - 8} ${base - height + 2}L${x + width / 2} ${base - height - 40}L${x + width + 8} ${base - height + 2}Z" fill="${roof}"/>` : ''}
    <rect x="${x}" y="${base - height}" width="${width}" height="${height}" rx="${roof ? 0 : 8}" fill="${blend([light, deep], { angle: 170 })}"/>${windows.join('')}
    <path d="M${x + width / 2 - 11} ${base}v-24a11 11 0 0 1 22 0v24Z" fill="#fff" opacity=".9"/>`
}

/** A street 560 units wide, with its pavement at `y`. */
function street(x, y, size = 1) {
  // The blocks stand on y 0 inside the group, so their heights are negative coordinates. The two
  // tall blocks come first because the lower ones partly cover them, and the trees stand in front.
  // Scaled by 0.76, the street is about 426 wide, which at x 142 centres it on a poster of 710.
  return `<g transform="translate(${x} ${y}) scale(${size})">
  <ellipse cx="280" cy="4" rx="300" ry="16" fill="#E9B9AE" opacity=".4"/>
  ${block(70, 0, 92, 214, ['#FFCDB2', '#F7A383'])}
  ${block(396, 0, 96, 190, ['#BFD6FF', '#86ADF7'])}
  ${block(12, 0, 84, 128, ['#FFE1A8', '#FFC46B'], '#F28A5B')}
  ${block(164, 0, 104, 158, ['#FF9E92', '#F2645A'])}
  ${block(280, 0, 108, 118, ['#FFF0D6', '#FFD9A0'], '#EE6A5C')}
  ${block(470, 0, 84, 112, ['#C6EBD4', '#8FD0AA'], '#4FAF86')}
  ${tree(2, 2, 38, '#7CC79A')}${tree(274, 2, 28, '#93D3AB')}${tree(396, 2, 34, '#7CC79A')}${tree(562, 2, 40, '#93D3AB')}
</g>`
}

function cloud(x, y, size) {
  // The omitted `cx` and `cy` values count as 0. The two outer circles and the bar all end at y
  // 15, which gives the cloud its flat underside.
  return `<g transform="translate(${x} ${y}) scale(${size})" fill="#fff">
  <circle cx="-22" r="15"/><circle cy="-10" r="21"/><circle cx="23" cy="-1" r="16"/><rect x="-36" y="-1" width="74" height="16" rx="8"/></g>`
}

/** The bottom of an invitation: text on the left, a white area for the QR code on the right. */
function invitation(title, line) {
  // Returns a list, which the callers put last in their own list so that it covers the picture
  // above. The positions are fixed for a poster of 710 by 1300. The white area is 196 square from
  // 498, 954, and the caption is centred on it at x 498 + 98 = 596.
  return [
    `<path d="M0 912C180 872 430 950 710 892V1300H0Z" fill="${blend(RED_GROUND, { angle: 170 })}"/>`,
    spot(120, 1260, 240, '#FFC08A', 0.4),
    words(title, { x: 40, y: 1026, size: 46, color: '#fff', from: 'left' }),
    words(line, { x: 40, y: 1084, size: 28, color: '#FFE3DD', from: 'left' }),
    `<rect x="498" y="954" width="196" height="196" rx="18" fill="#fff"/>`,
    words('长按识别二维码', { x: 596, y: 1190, size: 22, color: '#FFE3DD' }),
    logo(40, 1192, 60),
    words('Velmora', { x: 116, y: 1234, size: 34, color: '#fff', from: 'left' }),
  ]
}

/** A free seat of a business unit. */
function freeSeat(x, y) {
  // The white fill hides the dashed connecting lines that run to the seat's centre, so the seat
  // has to be painted after them.
  return `<circle cx="${x}" cy="${y}" r="58" fill="#fff" stroke="#FFAFA5" stroke-width="4" stroke-dasharray="12 9"/>
  ${glyph('plus-bold', { x: x - 24, y: y - 24, size: 48, color: '#FF7A6B' })}`
}

/**
 * `r` is the radius of the photo that will lie here, not of the ring. For 66, a photo 132 wide,
 * the ring's inner edge is at 70.5, leaving 4.5 units of white around the photo, and the outer
 * glow ends at 108.
 */
function heldSeat(x, y, r) {
  return `<circle cx="${x}" cy="${y}" r="${r + 42}" fill="#fff" opacity=".35"/><circle cx="${x}" cy="${y}" r="${r + 22}" fill="#fff" opacity=".55"/>
  <circle cx="${x}" cy="${y}" r="${r + 7}" fill="#fff" stroke="#F0554B" stroke-width="5"/>`
}

/**
 * Shapes are painted in list order, so backgrounds and connecting lines come before the seats,
 * text and logos. The referral poster's white square starts at 176, 224 and is 356 wide, which
 * leaves 18 units around the QR code at 194, 242. Moving one of them means moving the other. The
 * square picture with the map pin and the strip beside the QR code don't use `PRINT`.
 */
export default {
  // Referral poster: the QR code is at 194, 242 (320 square), name and phone number are white below it.
  'static/commonUse/share/connection.png': picture(710, 1066, [
    `<rect width="710" height="1066" fill="${blend(RED_GROUND, { angle: 165 })}"/>`,
    spot(640, 60, 330, '#FFC58A', 0.6),
    spot(40, 620, 300, '#FF9A86', 0.45),
    logo(214, 62, 76),
    words('Velmora', { x: 308, y: 117, size: 46, color: '#fff', from: 'left' }),
    `<rect x="160" y="208" width="388" height="508" rx="30" fill="#A81612" opacity=".3"/>`,
    `<rect x="176" y="224" width="356" height="356" rx="20" fill="#fff"/>`,
    `<path d="M0 862C170 800 330 850 470 812S650 792 710 806V1066H0Z" fill="#fff" opacity=".16"/>`,
    words('邀请你一起加入', { x: 355, y: 790, size: 48, color: '#fff' }),
    words('长按识别二维码', { x: 355, y: 842, size: 28, color: '#FFE3DD' }),
    street(142, 1040, 0.76),
    `<rect y="1038" width="710" height="28" fill="#FFE9E4"/>`,
  ], PRINT),

  // The top of both invitations. Dark text lies on it, and the inviter's photo on the ring.
  'static/commonUse/share/projectBU-bg.png': picture(710, 1300, [
    `<rect width="710" height="1300" fill="${blend(['#FFFFFF', ['#FFFFFF', 1, 0.2], ['#FFE3DD', 1, 0.62], '#FFD2C9'], { angle: 180 })}"/>`,
    `<path d="M356 436L170 712M356 436L542 712M170 712H542" stroke="#FFB7AD" stroke-width="5" stroke-dasharray="4 14" stroke-linecap="round"/>`,
    spot(356, 436, 230, '#FF8F80', 0.45),
    heldSeat(356, 436, 66),
    freeSeat(170, 712),
    freeSeat(542, 712),
    words('等你加入', { x: 170, y: 816, size: 26, color: RED }),
    words('等你加入', { x: 542, y: 816, size: 26, color: RED }),
    glyph('handshake-duotone', { x: 298, y: 654, size: 116, color: '#F0685D', under: '#FFF' }),
    invitation('加入我的事业部', '共同联营，共同收益！'),
  ], PRINT),
  'static/commonUse/share/community-poster-bg.png': picture(710, 1300, [
    `<rect width="710" height="1300" fill="${blend(['#FFFFFF', ['#FFFFFF', 1, 0.2], ['#FFE6DC', 1, 0.6], '#FFD5C8'], { angle: 180 })}"/>`,
    cloud(130, 430, 1.3),
    cloud(590, 376, 1.5),
    cloud(520, 560, 0.9),
    street(76, 880, 1),
    `<path d="M356 560C336 530 296 504 296 464a60 60 0 0 1 120 0c0 40-40 66-60 96Z" fill="${blend(['#FF7A66', RED], { angle: 160 })}"/>`,
    `<circle cx="356" cy="464" r="36" fill="#fff"/>`,
    invitation('加入我的社区', '共同运营，共同收益！'),
  ], PRINT),
  'static/commonUse/share/community-wxImg.png': picture(400, 400, [
    `<rect width="400" height="400" fill="${blend(['#FFE9E2', '#FFC9BC'], { angle: 180 })}"/>`,
    cloud(80, 92, 0.9),
    cloud(326, 66, 1),
    street(26, 344, 0.62),
    `<rect y="342" width="400" height="58" fill="#F5A394"/>`,
    glyph('map-pin-fill', { x: 146, y: 26, size: 108, color: RED }),
  ]),

  // Shown beside the QR code of a shared work or shop.
  'static/commonUse/share/projectData-icon1.png': picture(468, 156, [
    `<rect width="468" height="156" fill="${blend(['#FFF3F0', '#FFE3DD'], { angle: 120 })}"/>`,
    logo(24, 34, 88),
    words('Velmora', { x: 132, y: 74, size: 36, color: INK, from: 'left' }),
    words('长按识别二维码查看详情', { x: 132, y: 114, size: 24, color: GREY, from: 'left' }),
  ]),

  // The member's photo (132 units wide) lies on the ring in the middle.
  'static/operateCenter/project/BU-edit-bj.png': picture(750, 400, [
    `<rect width="750" height="400" fill="${blend(['#FF8B78', '#F25248', '#DE332B'], { angle: 165 })}"/>`,
    spot(640, 30, 300, '#FFC58A', 0.55),
    spot(90, 380, 260, '#FFA08E', 0.5),
    `<path d="M375 200L150 288M375 200L600 288M375 200L176 94M375 200L582 96" stroke="#fff" stroke-opacity=".5" stroke-width="4" stroke-dasharray="4 12" stroke-linecap="round"/>`,
    [['storefront-fill', 150, 288, 44], ['users-three-fill', 600, 288, 44], ['chart-line-up-bold', 176, 94, 36], ['handshake-fill', 582, 96, 36]]
      .map(([name, x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" opacity=".92"/>${glyph(name, { x: x - r * 0.6, y: y - r * 0.6, size: r * 1.2, color: '#F0554B' })}`),
    heldSeat(375, 200, 66),
  ], PRINT),
}
