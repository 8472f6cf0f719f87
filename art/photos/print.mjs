// Labels, printed packages and backdrops.
import * as THREE from 'three'
import { icons } from './icons.mjs'

/**
 * `stamp` adds a promise for each icon, and `waitForPrints` takes them all out, so a later call
 * waits just for icons added since. Call it after the things are built and before rendering, or
 * labels may lack their icons. One icon that can't be decoded makes the whole wait fail.
 */
const loading = []

/** Waits until all icons are drawn on their packages. */
export const waitForPrints = () => Promise.all(loading.splice(0))

export function canvas(width, height, draw) {
  // The size is set before drawing, because setting it later would clear the canvas.
  const element = Object.assign(document.createElement('canvas'), { width, height })
  draw(element.getContext('2d'))
  const texture = new THREE.CanvasTexture(element)
  // The canvas holds sRGB colours. Without this mark three.js would take them as linear, and
  // labels would look too pale.
  texture.colorSpace = THREE.SRGBColorSpace
  texture.anisotropy = 8
  return texture
}

/** Draws an icon after it has loaded, on top of everything else. */
function stamp(texture, name, x, y, size) {
  // Fails at once with the name, since an unknown icon would otherwise show up later as a less
  // clear error on `body`.
  if (!icons[name])
    throw new Error(`There is no icon "${name}"`)
  const image = new Image()
  // The markup must be encoded, because a `#` in a colour would end the data address. Width and
  // height match the printed size, so the icon is drawn sharp and not scaled up.
  image.src = `data:image/svg+xml;utf8,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 128 128">${icons[name].body}</svg>`)}`
  loading.push(image.decode().then(() => {
    texture.image.getContext('2d').drawImage(image, x - size / 2, y - size / 2, size, size)
    // The texture may have been sent to the graphics card before the icon was ready, so it must be
    // sent again.
    texture.needsUpdate = true
  }))
}

const SERIF = '"Noto Serif CJK SC"'
const SANS = '"Noto Sans CJK SC"'

/** Label styles. Each returns the vertical position and the size of the icon. */
const STYLES = {
  /** A tea label: vertical text in a frame, the place of origin on a red seal. */
  upright({ pen, write, width, height, name, place, ink, accent }) {
    // Takes the smaller of two limits. On a label of 720 by 960, two letters get 194 px from the
    // width, while four get 149 px, so that the column fits the height.
    const size = Math.min(width * 0.27, height * 0.62 / name.length)
    pen.strokeStyle = ink
    pen.lineWidth = width * 0.008
    // The margin is a share of the width on all four sides, so the frame has an even gap on tall
    // labels too.
    pen.strokeRect(width * 0.06, width * 0.06, width * 0.88, height - width * 0.12)
    Array.from(name).forEach((letter, index) => write(letter, width / 2, height * 0.2 + size * (index + 0.6) * 1.08, size, { font: SERIF, heavy: 900 }))
    const [seal, x, y] = [width * 0.1, width * 0.81, height * 0.1]
    pen.fillStyle = accent
    // An empty place gets no seal. Otherwise the seal grows by one unit per letter plus 0.4 as a
    // margin.
    if (place)
      pen.fillRect(x - seal / 2, y, seal, seal * (place.length + 0.4))
    Array.from(place).forEach((letter, index) => write(letter, x, y + seal * (index + 0.7), seal * 0.74, { color: '#fff', font: SERIF, heavy: 700 }))
  },
  /** A snack bag: a picture above a coloured band. */
  band({ pen, write, width, height, name, place, accent }) {
    const size = Math.min(width * 0.84 / name.length, height * 0.17)
    pen.fillStyle = accent
    pen.fillRect(0, height * 0.56, width, height * 0.3)
    write(name, width / 2, height * 0.68, size, { color: '#fff', heavy: 900 })
    write(place, width / 2, height * 0.79, size * 0.34, { color: '#fff' })
    // The icon reaches at most 0.22 of the height up and down from its centre at 0.31, so it ends
    // at 0.53, above the band at 0.56.
    return [height * 0.31, Math.min(width * 0.62, height * 0.44)]
  },
  /** A label of home-made food. */
  plain({ pen, write, width, height, name, place, accent, icon }) {
    // With an icon the name moves down to make room for it, without one it sits near the middle.
    const [size, y] = [Math.min(width * 0.78 / name.length, height * 0.2), height * (icon ? 0.72 : 0.45)]
    write(name, width / 2, y, size, { heavy: 800 })
    write(place, width / 2, y + size, size * 0.36, { color: accent })
    pen.fillStyle = accent
    pen.fillRect(width * 0.44, y + size * 1.5, width * 0.12, height * 0.008)
    return [height * 0.35, Math.min(width * 0.6, height * 0.42)]
  },
  /** A shop sign. */
  sign: ({ write, width, height, name }) => write(name, width / 2, height * 0.52, Math.min(width * 0.86 / name.length, height * 0.62), { heavy: 900 }),
}

/** A package front or label with the name, the place of origin and a picture. */
export function front(name, { ratio = 0.75, paper = '#f6eddb', ink = '#3b2c20', accent = '#c8402f', place = '', icon, style = 'upright' } = {}) {
  // The shorter side has 720 px: a ratio of 0.75 gives 720 by 960, a ratio of 2 gives 1440 by 720.
  const [width, height] = ratio < 1 ? [720, 720 / ratio] : [720 * ratio, 720]
  let spot
  const texture = canvas(width, height, (pen) => {
    pen.fillStyle = paper
    pen.fillRect(0, 0, width, height)
    // The styles count on this: the x and y they pass to `write` are the middle of the text.
    pen.textAlign = 'center'
    pen.textBaseline = 'middle'
    const write = (text, x, y, size, { color = ink, font = SANS, heavy = 500 } = {}) => {
      pen.fillStyle = color
      pen.font = `${heavy} ${size}px ${font}`
      pen.fillText(text, x, y)
    }
    spot = STYLES[style]({ pen, write, width, height, name, place, ink, accent, icon })
  })
  // An icon needs the style `band` or `plain`. The other two return no position and size, and
  // spreading undefined throws.
  if (icon)
    stamp(texture, icon, width / 2, ...spot)
  return texture
}

/** The backdrop: a colour with a darker and a lighter shade. */
export function backdrop(color, kind, { width, height }) {
  const base = new THREE.Color(color)
  // Works on a clone, because `offsetHSL` changes the colour itself. The result has six digits, so
  // two more can be added for opacity, as the table and window do.
  const shade = (lightness, saturation = 0, hue = 0) => `#${base.clone().offsetHSL(hue, saturation, lightness).getHexString()}`
  const picture = canvas(width, height, (pen) => {
    // Six numbers make a round gradient, four a straight one. Stops are spread evenly, so at least
    // two are needed: a single one would divide 0 by 0.
    const fall = (stops, ...line) => {
      const gradient = line.length === 6 ? pen.createRadialGradient(...line) : pen.createLinearGradient(...line)
      stops.forEach((stop, index) => gradient.addColorStop(index / (stops.length - 1), stop))
      return gradient
    }
    const fill = (paint, ...area) => {
      pen.fillStyle = paint
      pen.fillRect(...(area.length ? area : [0, 0, width, height]))
    }
    const horizon = height * 0.56
    // Painted for every kind, so `plain` or an unknown kind ends up with this soft gradient alone.
    fill(fall([shade(-0.03), shade(0.03), shade(0.06)], 0, 0, 0, height))
    if (kind === 'night') {
      fill(fall([shade(-0.07), shade(0.02), shade(0.12, 0.05, -0.03)], 0, 0, 0, height))
      for (let index = 0; index < 60; index++) {
        pen.fillStyle = `rgba(255, 255, 255, ${0.2 + index % 5 * 0.1})`
        pen.beginPath()
        // Multiplying the index and keeping the fraction scatters the stars without chance, so the
        // picture is the same on each run. Star 1 lies at 62 percent of the width and 23 percent
        // of the height. An end angle of 7 is more than a full turn and closes the circle.
        pen.arc(index * 0.618 % 1 * width, index * 0.377 % 1 * height * 0.6, (0.6 + index % 3 * 0.5) * width / 480, 0, 7)
        pen.fill()
      }
    }
    if (kind === 'spot')
      fill(fall([shade(0.1), shade(0.03), shade(-0.08, 0.03)], width * 0.4, height * 0.42, 0, width * 0.5, height * 0.5, height * 0.75))
    if (kind === 'table') {
      fill(fall([shade(-0.05, 0.03), shade(0.02)], 0, 0, width * 0.4, horizon), 0, 0, width, horizon)
      fill(fall([shade(0.05, -0.02), shade(0.1, -0.04)], 0, horizon, 0, height), 0, horizon, width, height)
      fill(fall([`${shade(-0.22)}55`, `${shade(-0.1)}00`], 0, horizon, 0, horizon + height * 0.03), 0, horizon, width, height * 0.03)
    }
    if (kind === 'sun' || kind === 'arch') {
      const [x, y, radius] = [width / 2, horizon, width * 0.4]
      pen.fillStyle = fall([shade(0.09, 0.05), shade(0.02, 0.06)], 0, y - radius, 0, y + radius * 0.4)
      pen.beginPath()
      // The arch draws the upper half from left to right, and the lines below add its legs. The
      // sun is a full circle.
      pen.arc(x, y - (kind === 'arch' ? radius * 0.35 : radius * 0.1), radius, kind === 'arch' ? Math.PI : 0, kind === 'arch' ? 0 : 7)
      if (kind === 'arch') {
        pen.lineTo(x + radius, y + height * 0.1)
        pen.lineTo(x - radius, y + height * 0.1)
      }
      pen.fill()
      if (kind === 'arch')
        fill(fall([shade(0.04), shade(0.08, -0.03)], 0, y + height * 0.1, 0, height), 0, y + height * 0.1, width, height)
    }
    if (kind === 'window') {
      fill(fall([shade(-0.02), shade(0.04)], 0, 0, width, height))
      pen.filter = `blur(${width / 70}px)`
      pen.fillStyle = `${shade(0.14, 0.06)}aa`
      for (const [column, row] of [[0, 0], [1, 0], [0, 1], [1, 1]]) {
        // The right column is 0.12 lower, which continues the slope of the panes' edges, so the
        // four look like one slanted window.
        const [x, y] = [width * (0.1 + column * 0.34), height * (-0.05 + row * 0.36 + column * 0.12)]
        pen.beginPath()
        pen.moveTo(x, y)
        pen.lineTo(x + width * 0.3, y + height * 0.105)
        pen.lineTo(x + width * 0.42, y + height * 0.42)
        pen.lineTo(x + width * 0.12, y + height * 0.315)
        pen.fill()
      }
      // The blur stays on the pen until it is reset, and would soften anything drawn later.
      pen.filter = 'none'
    }
  })
  return { picture, shadow: shade(-0.42, 0.1), bounce: shade(-0.3, 0.1) }
}
