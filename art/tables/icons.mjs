// Icons of one colour, and small controls.
import { blend, BRIGHT_RED, glyph, GREY, icon, INK, picture, RED } from '../kit.mjs'

const SOFT_INK = '#666666'
/**
 * For the empty circles cancel and radio. Each has a red counterpart of the same size, opt and
 * radio-active.
 */
const PALE = '#CCCCCC'
const MALE = '#358DF4'
const FEMALE = '#F43D35'

/** A white icon on a translucent dark disc, readable on any photo. */
function onPhoto(name, size, share = 0.56) {
  // share is the part of the disc's width that the icon takes, and the rest is split evenly: size
  // 60 with 0.5 puts an icon of 30 at 15. Up to about 0.7 even the corners of the icon's box stay
  // on the disc.
  return picture(size, size, [
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="#000" opacity=".38"/>`,
    glyph(name, { x: size * (1 - share) / 2, y: size * (1 - share) / 2, size: size * share, color: '#fff' }),
  ])
}

/**
 * Shows a play triangle, although the entries that use it are called pause.
 */
function playMark(size) {
  // The ring reaches 0.46 plus half of 0.035 of the size, so its stroke isn't cut off at the edge.
  // The triangle is drawn for a size of 100 and scaled, by 1.4 for 140. Its point lies farther
  // from the middle than its flat side, which balances its weight around the centre.
  return picture(size, size, [
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size * 0.46}" fill="#000" fill-opacity=".38" stroke="#fff" stroke-width="${size * 0.035}"/>`,
    `<path transform="translate(${size / 2} ${size / 2}) scale(${size / 100})" d="M-10-17L18 0L-10 17Z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>`,
  ])
}

/** A white icon with a shadow, readable on bright videos. */
function onVideo(name, color = '#fff') {
  // The shadow is the same icon in black, 2 lower and drawn first so that the clear one covers it.
  // The blur is referred to only by its id, so the finished SVG must define a filter called blur3.
  return picture(80, 80, [
    `<g opacity=".35" filter="url(#blur3)">${glyph(name, { x: 4, y: 6, size: 72, color: '#000' })}</g>`,
    glyph(name, { x: 4, y: 4, size: 72, color }),
  ])
}

/**
 * Takes the icon name without its weight: 'plus' becomes plus-bold. The icon of 22 has a margin of
 * 11 on each side, which centres it in 44.
 */
function stepper(name) {
  return picture(44, 44, [
    `<rect width="44" height="44" rx="10" fill="#F3F4F6"/>`,
    glyph(`${name}-bold`, { x: 11, y: 11, size: 22, color: INK }),
  ])
}

const closeDisc = onPhoto('x-bold', 60, 0.5)

/**
 * sex goes into the file names and gender into the icon names, so gender must be spelled as the
 * icon set spells it. crowd(1, MALE, 'male') gives sex1, sex1-active, sex1-phone and so on, all
 * made from gender-male-bold or in the male colour, except that the active one is white and needs
 * a coloured ground.
 */
function crowd(sex, color, gender) {
  return {
    [`sex${sex}`]: icon(`gender-${gender}-bold`, 48, color),
    [`sex${sex}-active`]: icon(`gender-${gender}-bold`, 48, '#fff'),
    [`sex${sex}-phone`]: icon('phone-fill', 44, color),
    [`sex${sex}-wx`]: icon('chat-circle-dots-fill', 44, color),
    [`sex${sex}-arrow-left`]: icon('arrow-circle-left-fill', 80, color),
    [`sex${sex}-arrow-right`]: icon('arrow-circle-right-fill', 80, color),
  }
}

/**
 * The outer keys are folders below static and the inner keys are file names without .png. A name
 * counts only within its folder: close is a grey cross in commonIcon and a white one on a dark
 * disc in operateCenter/community. Every picture ending in -active has the size of its resting
 * partner, so switching between them doesn't move the layout; keep that when changing one of a
 * pair.
 */
const folders = {
  'commonIcon': {
    'cart-add': icon('plus-circle-fill', 48, RED),
    'cart-del': icon('minus-circle', 48, RED),
    'close': icon('x', 48, GREY),
    'edit': icon('pencil-simple-line', 40, SOFT_INK),
    'like': icon('heart', 48, GREY),
    'like-active': icon('heart-fill', 48, RED),
    'location-grey': icon('map-pin', 36, GREY),
    'map-location': picture(64, 80, [
      `<ellipse cx="32" cy="73" rx="13" ry="4.5" fill="#000" opacity=".25" filter="url(#blur2)"/>`,
      `<path d="M32 74C22 60 6 47 6 29a26 26 0 0 1 52 0c0 18-16 31-26 45Z" fill="${blend(['#FF7A66', RED], { angle: 160 })}" stroke="#fff" stroke-width="3"/>`,
      `<circle cx="32" cy="29" r="10" fill="#fff"/>`,
    ]),
    'message': icon('chat-circle-dots', 40, SOFT_INK),
    'pause': playMark(140),
    'scanCode': icon('scan', 48, INK),
  },
  'commonUse/allSearch': {
    city: icon('map-pin', 32, GREY),
    love: icon('heart-fill', 32, RED),
    right: icon('caret-right', 28, GREY),
  },
  'community/client/crowd': {
    ...crowd(1, MALE, 'male'),
    ...crowd(2, FEMALE, 'female'),
    copy: icon('copy', 36, GREY),
  },
  'creationImgText/audio': {
    'audio-icon': picture(156, 156, [
      `<circle cx="78" cy="78" r="78" fill="${blend(['#FF8A75', '#E8302B'], { angle: 160 })}"/>`,
      glyph('microphone-fill', { x: 38, y: 38, size: 80, color: '#fff' }),
    ]),
    'audio-play': icon('play-circle-fill', 56, RED),
  },
  'creationImgText/detail': {
    'like': icon('heart', 48, SOFT_INK),
    'like-active': icon('heart-fill', 48, RED),
    'share': icon('share-fat', 48, INK),
  },
  'creationImgText/toollist': {
    'tool-text': icon('text-t', 56, SOFT_INK),
    'tool-crossline': icon('split-vertical', 56, SOFT_INK),
    'tool-video': icon('video-camera', 56, SOFT_INK),
    'tool-image': icon('layout', 56, SOFT_INK),
    'tool-audio': icon('microphone', 56, SOFT_INK),
    'tool-goods': icon('handbag', 56, SOFT_INK),
  },
  'goodsDetail': {
    back: onPhoto('caret-left-bold', 60, 0.5),
    share: onPhoto('share-fat-bold', 60, 0.52),
    cart: picture(104, 104, [
      `<circle cx="52" cy="56" r="42" fill="#7A1512" opacity=".28" filter="url(#blur5)"/>`,
      `<circle cx="52" cy="50" r="44" fill="#fff"/>`,
      glyph('shopping-cart-simple', { x: 25, y: 24, size: 52, color: RED }),
    ]),
    icon1: icon('truck', 36, GREY),
    icon2: icon('crown-simple-fill', 36, '#F0A040'),
    icon4: icon('headset', 48, SOFT_INK),
    icon5: icon('storefront', 48, SOFT_INK),
    icon6: icon('squares-four', 36, GREY),
    icon7: icon('shield-check', 36, GREY),
    icon8: icon('prohibit', 36, GREY),
  },
  'mSearch': { search: icon('magnifying-glass-bold', 44, RED) },
  'mine/cart': {
    add: stepper('plus'),
    del: stepper('minus'),
    opt: icon('check-circle-fill', 44, RED),
    cancel: icon('circle', 44, PALE),
    jy: picture(44, 44, [
      `<circle cx="22" cy="22" r="16.5" fill="#ECEDEF" stroke="#DCDEE2" stroke-width="2.5"/>`,
      `<path d="M15 22H29" stroke="#C3C6CC" stroke-width="3" stroke-linecap="round"/>`,
    ]),
  },
  'operateCenter/community': { close: closeDisc },
  'operateCenter/index': Object.fromEntries(Object.entries({
    project: 'briefcase',
    resourceGoods: 'megaphone-simple',
    community: 'buildings',
  }).flatMap(([name, drawing]) => [
    [name, icon(drawing, 56, GREY)],
    [`${name}-active`, icon(`${drawing}-fill`, 56, RED)],
  ])),
  'operateCenter/project': {
    'addUser': picture(100, 100, [
      `<circle cx="50" cy="50" r="47" fill="#fff" stroke="#FFB0A8" stroke-width="3" stroke-dasharray="9 7"/>`,
      glyph('user-plus', { x: 26, y: 25, size: 50, color: RED }),
    ]),
    'audio': icon('speaker-high', 48, RED),
    'icon-vip2': icon('crown-simple-fill', 36, '#2695FF'),
    'icon-vip3': icon('crown-simple-fill', 36, '#FF4584'),
    'icon-vip4': icon('crown-fill', 36, '#A033FF'),
    'pause': playMark(100),
    'radio': icon('circle', 44, PALE),
    'radio-active': icon('radio-button-fill', 44, RED),
    'type-jia': icon('plus-square', 40, GREY),
    'type-jian': icon('minus-square', 40, GREY),
  },
  'signIn': {
    'sign': icon('seal-check-fill', 80, '#D8DBE1'),
    'sign-active': icon('seal-check-fill', 80, RED),
  },
  'tabbar/hiplay': {
    'jia': picture(48, 48, [
      `<circle cx="24" cy="24" r="22.5" fill="${BRIGHT_RED}" stroke="#fff" stroke-width="3"/>`,
      `<path d="M24 15V33M15 24H33" stroke="#fff" stroke-width="4" stroke-linecap="round"/>`,
    ]),
    'like': onVideo('heart-fill'),
    'like-active': onVideo('heart-fill', BRIGHT_RED),
    'message': onVideo('chat-circle-dots-fill'),
    'share': onVideo('share-fat-fill'),
    'pause': picture(88, 88, [
      `<path d="M28 17L70 44L28 71Z" fill="#000" opacity=".3" filter="url(#blur4)"/>`,
      `<path d="M28 17L70 44L28 71Z" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round" opacity=".9"/>`,
    ]),
  },
  'tabbar/local': {
    'projectScene-close': icon('x-circle', 112, '#fff'),
    'search': icon('magnifying-glass', 52, '#fff'),
  },
  'tabbar/mine/index': {
    set: icon('gear-six', 48, '#fff'),
    manage: icon('squares-four', 48, '#fff'),
    vip: icon('crown-simple-fill', 44, '#FFE3A8'),
    cart: icon('shopping-cart-simple', 48, INK),
  },
  'tabbar/mine/order/callOut': { 'play-icon': icon('play-circle-fill', 44, RED) },
}

/**
 * Flattens the two levels into paths: search in mSearch becomes static/mSearch/search.png. The
 * table in badges.mjs also fills mine/cart, commonUse/allSearch and operateCenter/community. The
 * two tables share no path, so check both before adding a name to one of these folders.
 */
export default Object.fromEntries(Object.entries(folders).flatMap(([folder, pictures]) =>
  Object.entries(pictures).map(([name, drawing]) => [`static/${folder}/${name}.png`, drawing])))
