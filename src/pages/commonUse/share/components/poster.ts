/*
 * Paints a poster's elements on a canvas, in whole layout units. drawPoster walks the list and
 * hands a text to drawText, which breaks it with wrapLines, and a fill or image to drawBox. Later
 * elements cover earlier ones. Each element is drawn between save and restore, because the helpers
 * change the font, alignment and clip of the shared context.
 */
import type { PosterElement } from '@/app/share'
import type { Numeric } from '@/records/common'

type ElementOf<Type> = Extract<PosterElement, { type: Type }>

/** Rounds down to whole layout units: "24.9" becomes 24. */
function toUnits(length: Numeric | undefined, missing = 0) {
  const units = Number.parseInt(`${length}`)
  return Number.isNaN(units) ? missing : units
}

/**
 * 0 is falsy, so it needs its own case; null, undefined and an empty text show dots instead.
 */
const textOf = ({ content }: ElementOf<'text'>) => content === 0 ? '0' : `${content || '···'}`

/** Wraps the text and ends the last line with "..." if the box is too small. */
export function wrapLines(element: ElementOf<'text'>, measure: (text: string) => number) {
  const size = toUnits(element.size, $pxToRpx(14))
  const width = toUnits(element.width)
  const lines = ['']
  for (const letter of textOf(element)) {
    const line = lines.at(-1)!
    // An empty line takes its letter at any width, so a box narrower than a letter still gets one
    // letter per line.
    if (line && measure(line + letter) > width)
      lines.push(letter)
    else
      lines[lines.length - 1] = line + letter
  }
  const maxLines = Math.floor(toUnits(element.height) / toUnits(element.lineHeight, size))
  if (lines.length <= maxLines)
    return lines
  // A letter is taken to be about as wide as the text size. With size 10, dots 7.5 wide fit in the
  // place of one letter, while dots 30 wide cost two.
  const removedLetters = measure('...') < size ? 1 : 2
  return lines.slice(0, maxLines).map((line, index) => index < maxLines - 1 ? line : `${[...line].slice(0, -removedLetters).join('')}...`)
}

type Context = CanvasRenderingContext2D

function drawText(context: Context, element: ElementOf<'text'>) {
  const size = toUnits(element.size, $pxToRpx(14))
  // wrapLines measures with this font, so it has to be set first.
  context.font = `${element.bold ? 'bold ' : ''}${size}px sans-serif`
  context.fillStyle = element.color ?? '#333'
  context.textAlign = element.align ?? 'left'
  context.textBaseline = 'bottom'
  // The baseline is the bottom of the text, so with y 10 and line height 12 the lines stand at 22
  // and 34.
  wrapLines(element, text => context.measureText(text).width).forEach((line, index) =>
    context.fillText(line, toUnits(element.x), toUnits(element.y) + toUnits(element.lineHeight, size) * (index + 1)))
}

function drawBox(context: Context, element: ElementOf<'fill' | 'image'>, picture?: CanvasImageSource) {
  const missing = element.type === 'image' ? $pxToRpx(50) : 0
  const box = [toUnits(element.x), toUnits(element.y), toUnits(element.width, missing), toUnits(element.height, missing)] as const
  context.beginPath()
  // roundRect throws a RangeError for a negative radius.
  context.roundRect(...box, Math.max(toUnits(element.radius), 0))
  context.clip()
  if (picture) {
    context.drawImage(picture, ...box)
  }
  else if (element.type === 'fill') {
    context.fillStyle = element.color ?? '#333'
    context.fillRect(...box)
  }
}

/** Draws the elements in order. Pictures missing from `pictures` stay blank. */
export function drawPoster(context: Context, elements: PosterElement[], pictures: Map<string, CanvasImageSource>) {
  for (const element of elements) {
    context.save()
    if (element.type === 'text')
      drawText(context, element)
    else if (element.type === 'image' || element.type === 'fill')
      drawBox(context, element, element.type === 'image' ? pictures.get(element.url) : undefined)
    context.restore()
  }
}
