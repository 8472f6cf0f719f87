/*
 * Draws a share poster on a mounted canvas and reports what could not be loaded. createPoster
 * shows the loading cover while draw makes the QR code, loads the pictures side by side and paints
 * what it has. If something is missing, the user may have the poster drawn again. The user can
 * leave during the waits, so the cover and the prompt depend on isClosed and loading.
 */
import type { Ref } from 'vue'
import type { PosterElement, ShareParams } from '@/app/share'
import type { Numeric } from '@/records/common'
import { toDataURL } from 'qrcode'
import { onMounted, ref } from 'vue'
import { hideLoading, showLoading } from '@/platform/feedback'
import { loadForCanvas } from '@/platform/loadForCanvas'
import { drawPoster } from './poster'

/** Pixels per layout unit; saved posters also appear on larger screens. */
const SHARPNESS = 1.5
/**
 * Cuts the fraction before scaling, as the drawing does: "100.9" gives 150 pixels, not 151.35.
 */
const pixels = (length: Numeric = 0) => Math.trunc(Number(length)) * SHARPNESS

type Picture = Extract<PosterElement, { type: 'image' }>

/** Draws the poster when its canvas is mounted. */
export function usePoster({ canvas: size = {}, qrCode = {}, poster = [] }: ShareParams, paper: Readonly<Ref<HTMLCanvasElement | null>>) {
  const loading = ref(false)
  const isClosed = useIsClosed()

  async function getQrCode(): Promise<Picture> {
    const { x, y, size, qrCodeText = '' } = qrCode
    const url = await toDataURL(qrCodeText, { width: pixels(size), margin: 0, errorCorrectionLevel: 'H', color: { dark: '#000000', light: '#ffffff' } })
    return { type: 'image', label: '二维码', url, x, y, width: size, height: size }
  }

  /** Returns an empty drawing context that uses layout units. */
  function resetCanvas(paper: HTMLCanvasElement) {
    // Setting the size empties the canvas and resets its transform, so the scale below does not
    // add up when the poster is drawn again.
    paper.width = pixels(size.width)
    paper.height = pixels(size.height)
    const context = paper.getContext('2d')!
    context.scale(SHARPNESS, SHARPNESS)
    return context
  }

  /** Draws the poster and returns the names of the pictures that failed to load. */
  async function draw() {
    const missing: string[] = []
    // A failed code leaves `code` undefined, and the rest of the poster is still drawn.
    const code = await getQrCode().catch(() => void missing.push('二维码'))
    const elements = code ? [...poster, code] : poster

    const pictures = new Map<string, CanvasImageSource>()
    await Promise.all(elements.map(async (element) => {
      if (element.type !== 'image' || !element.url)
        return
      const { url, label = url.split(/[?#]/)[0].split('/').at(-1)! } = element
      // Handling the failure here keeps Promise.all from rejecting, so one missing picture does
      // not stop the others.
      await loadForCanvas(url).then(picture => pictures.set(url, picture), () => missing.push(label))
    }))

    if (paper.value)
      drawPoster(resetCanvas(paper.value), elements, pictures)
    return missing
  }

  async function createPoster() {
    loading.value = true
    showLoading('海报生成中', { mask: true })
    let missing: string[]
    try {
      missing = await draw()
    }
    finally {
      // If the screen closed during the drawing, onUnload has already hidden the cover.
      if (!isClosed())
        hideLoading()
      loading.value = false
    }
    if (isClosed() || !missing.length)
      return
    await $toolTipBox({ title: '海报不完整', content: `${missing.join('、')}加载失败`, cancelVal: '就这样', confirmVal: '重新生成' })
    await createPoster()
  }

  onMounted(() => paper.value && createPoster())
  onUnload(() => {
    if (loading.value)
      hideLoading()
  })

  return { loading, toPicture: () => paper.value!.toDataURL() }
}
