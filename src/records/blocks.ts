import type { CSSProperties } from 'vue'
import type { PromotedCard } from './goods'
import type { Numeric } from './user'

// The list that travels as `ContentText`. Lengths are texts such as "28rpx", 750 to the screen's width.

interface Block<Type extends string> {
  /** Tells it from all others, wherever it stands. */
  id: string
  type: Type
  /** What its author sees it called. */
  name: string
}

/** How one picture lies in a collage. */
interface CollageCell { style: CSSProperties, mode: 'aspectFill' | 'widthFix' }

/** `data` is what the editor's tool was set to: no matter for readers. */
interface Choices {
  text: { link: string, quote: boolean, style: CSSProperties }
  crossline: { style: CSSProperties }
  image: { imgNum: number, tabIcon: string, parentStyle: CSSProperties, imageList: CollageCell[] }
}
export type Choice<Type extends keyof Choices> = Choices[Type]

export interface TitleBlock extends Block<'title'> { title: string, style: CSSProperties }
/** `link` is the address that a tap opens. */
export interface TextBlock extends Block<'text'> { text: string, style: CSSProperties, link?: string, data: Partial<Choice<'text'>> }
/** A box that shows nothing but its upper border. */
export interface LineBlock extends Block<'crossline'> { style: CSSProperties, data: Partial<Choice<'crossline'>> }
interface FilmBlock extends Block<'video'> { url: string }
/** As many `styles` as `urls`. */
export interface CollageBlock extends Block<'image'> { urls: string[], parentStyle: CSSProperties, styles: CollageCell[], data: Partial<Choice<'image'>> }
export interface VoiceBlock extends Block<'audio'> { url: string }
/** `goodsIds` are their `shopId`; `goodsList` is what they were like when they were chosen. */
export interface GoodsBlock extends Block<'goods'> { goodsIds: Numeric[], goodsList: PromotedCard[] }

export type ImgTextBlock = TitleBlock | TextBlock | LineBlock | FilmBlock | CollageBlock | VoiceBlock | GoodsBlock
export type BlockOf<Type extends ImgTextBlock['type']> = Extract<ImgTextBlock, { type: Type }>
