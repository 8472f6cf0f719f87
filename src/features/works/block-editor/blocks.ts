/*
 * Creates the blocks of a text and applies the choices made in the text and picture tools.
 * `newBlock` joins a fresh id to a copy of the type's initial content. The functions that restyle
 * a block write into the object they are given, and keep the chosen settings in `data` beside the
 * values that follow from them.
 */
import type { Layout } from '@/features/works/picture-collage/layouts'
import type { BlockOf, Choice, CollageBlock, ImgTextBlock, TextBlock } from '@/records/blocks'
import { layoutsFor } from '@/features/works/picture-collage/layouts'

export type BlockType = ImgTextBlock['type']
type Content<Type extends BlockType> = Omit<BlockOf<Type>, 'id' | 'type'>

export const TEXT: Choice<'text'> = {
  link: '',
  quote: false,
  style: { fontSize: '28rpx', color: '#000000', fontWeight: '', textAlign: 'justify', textAlignLast: 'left', letterSpacing: '2rpx' },
}
export const LINE: Choice<'crossline'> = { style: { borderTopStyle: 'solid', borderTopColor: '#999999', borderTopWidth: '2rpx' } }

const NEW_CONTENT: { [Type in BlockType]: () => Content<Type> } = {
  title: () => ({ name: '标题', title: '', style: { ...TEXT.style, fontSize: '36rpx', fontWeight: 'bold', letterSpacing: '4rpx' } }),
  text: () => ({ name: '文本', text: '', style: TEXT.style, link: '', data: TEXT }),
  crossline: () => ({ name: '分割线', style: LINE.style, data: LINE }),
  video: () => ({ name: '视频', url: '' }),
  image: () => ({ name: '拼图', urls: [], parentStyle: {}, styles: [], data: {} }),
  audio: () => ({ name: '语音', url: '' }),
  goods: () => ({ name: '商品', goodsIds: [], goodsList: [] }),
}

/** The random number keeps the id unique: the same index can occur again after a deletion. */
function newId(type: BlockType, index: number, digits = 10) {
  // With ten digits, a fraction of 0.5 and a `first` of 3 give 3500000000. `first` is 1 to 9, so
  // the number has its full length.
  const fraction = Math.random()
  const first = Math.floor(9 * Math.random() + 1)
  return `${type}-${index}-${Math.floor((fraction + first) * 10 ** (digits - 1))}`
}

export function newBlock<Type extends BlockType>(type: Type, index: number) {
  // Without the clone, all new texts would share the objects in `TEXT`. Within one text block,
  // `style` and `data.style` are still the same object.
  return { id: newId(type, index), type, ...structuredClone(NEW_CONTENT[type]()) } as unknown as BlockOf<Type>
}

/** The settings of the text tool. Texts from other editors can lack `data`. */
export const textToolChoice = ({ text, link = '', style, data }: TextBlock): Choice<'text'> => ({ link, quote: /^“.*”$/s.test(text), style, ...data })

/** Adds or removes the quotation marks when `quote` changes. */
export function styleText(block: TextBlock, data: Choice<'text'>) {
  // A stored `quote` wins over the look of the text, so a text with marks typed by hand can still
  // count as unquoted.
  if (data.quote !== textToolChoice(block).quote) {
    const plain = block.text.replace(/^“/, '').replace(/”$/, '')
    block.text = data.quote ? `“${plain}”` : plain
  }
  Object.assign(block, { link: data.link, style: data.style, data })
}

/**
 * The styles are the layout's own objects, which other blocks can share, so replace them rather
 * than change them in place.
 */
export function applyLayout(block: CollageBlock, { tabIcon, parentStyle, imageList }: Layout) {
  Object.assign(block, { parentStyle, styles: imageList, data: { imgNum: block.urls.length, tabIcon, parentStyle, imageList } })
}

/** Applies the default layout for the new number of pictures. */
export function setPictures(block: CollageBlock, urls: string[]) {
  // Has to come first, because `applyLayout` counts `block.urls`. For no pictures, or more than
  // nine, the empty layout applies.
  block.urls = urls
  applyLayout(block, layoutsFor(urls.length)[0] ?? { tabIcon: '', parentStyle: {}, imageList: [] })
}

export function withItemsSwapped<Item>(list: Item[], one: number, other: number) {
  return list.map((item, index) => index === one ? list[other] : index === other ? list[one] : item)
}
