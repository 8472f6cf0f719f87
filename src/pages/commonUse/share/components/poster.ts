import type { PosterElement } from '@/app/share'
import type { Numeric } from '@/records/user'

type Of<Type> = Extract<PosterElement, { type: Type }>

/** Lengths count in whole layout units: "24.9" is 24. */
function whole(length: Numeric | undefined, missing = 0) {
  const units = Number.parseInt(`${length}`)
  return Number.isNaN(units) ? missing : units
}

const textOf = ({ content }: Of<'text'>) => content === 0 ? '0' : `${content || '···'}`

/** As many lines as the box holds; the last one tells when there would be more. */
export function wrapLines(element: Of<'text'>, measure: (text: string) => number) {
  const size = whole(element.size, $pxToRpx(14))
  const width = whole(element.width)
  const lines = ['']
  for (const letter of textOf(element)) {
    const line = lines.at(-1)!
    if (line && measure(line + letter) > width)
      lines.push(letter)
    else
      lines[lines.length - 1] = line + letter
  }
  const room = Math.floor(whole(element.height) / whole(element.lineHeight, size))
  if (lines.length <= room)
    return lines
  const cut = measure('...') < size ? 1 : 2
  return lines.slice(0, room).map((line, index) => index < room - 1 ? line : `${[...line].slice(0, -cut).join('')}...`)
}

type Pen = CanvasRenderingContext2D

function drawText(pen: Pen, element: Of<'text'>) {
  const size = whole(element.size, $pxToRpx(14))
  pen.font = `${element.bold ? 'bold ' : ''}${size}px sans-serif`
  pen.fillStyle = element.color ?? '#333'
  pen.textAlign = element.align ?? 'left'
  pen.textBaseline = 'bottom'
  wrapLines(element, text => pen.measureText(text).width).forEach((line, index) =>
    pen.fillText(line, whole(element.x), whole(element.y) + whole(element.lineHeight, size) * (index + 1)))
}

function drawBox(pen: Pen, element: Of<'fill' | 'image'>, picture?: CanvasImageSource) {
  const missing = element.type === 'image' ? $pxToRpx(50) : 0
  const box = [whole(element.x), whole(element.y), whole(element.width, missing), whole(element.height, missing)] as const
  pen.beginPath()
  pen.roundRect(...box, Math.max(whole(element.radius), 0))
  pen.clip()
  if (picture) {
    pen.drawImage(picture, ...box)
  }
  else if (element.type === 'fill') {
    pen.fillStyle = element.color ?? '#333'
    pen.fillRect(...box)
  }
}

/** In the order of the list. A picture that isn't among the `pictures` leaves its place empty. */
export function drawPoster(pen: Pen, elements: PosterElement[], pictures: Map<string, CanvasImageSource>) {
  for (const element of elements) {
    pen.save()
    if (element.type === 'text')
      drawText(pen, element)
    else if (element.type === 'image' || element.type === 'fill')
      drawBox(pen, element, element.type === 'image' ? pictures.get(element.url) : undefined)
    pen.restore()
  }
}
