import type { CSSProperties } from 'vue'
import type { Numeric } from './common'
import type { PromotedCard } from './goods'

// The blocks in a `ContentText`. Lengths are texts such as "28rpx"; the screen is 750rpx wide.

interface Block<Type extends string> {
  /** Unique in the content. */
  id: string
  type: Type
  /** The name that the author sees. */
  name: string
}

/** The position of one picture in a collage. */
interface CollageCell { style: CSSProperties, mode: 'aspectFill' | 'widthFix' }

/** `data` holds the settings of the editor's tool. Readers don't need it. */
interface Choices {
  text: { link: string, quote: boolean, style: CSSProperties }
  crossline: { style: CSSProperties }
  image: { imgNum: number, tabIcon: string, parentStyle: CSSProperties, imageList: CollageCell[] }
}
export type Choice<Type extends keyof Choices> = Choices[Type]

export interface TitleBlock extends Block<'title'> { title: string, style: CSSProperties }
/** A tap opens `link`. */
export interface TextBlock extends Block<'text'> { text: string, style: CSSProperties, link?: string, data: Partial<Choice<'text'>> }
/** A line, drawn as the upper border of an empty box. */
export interface LineBlock extends Block<'crossline'> { style: CSSProperties, data: Partial<Choice<'crossline'>> }
interface FilmBlock extends Block<'video'> { url: string }
/** `styles` has one entry per picture. */
export interface CollageBlock extends Block<'image'> { urls: string[], parentStyle: CSSProperties, styles: CollageCell[], data: Partial<Choice<'image'>> }
export interface VoiceBlock extends Block<'audio'> { url: string }
/** `goodsIds` are `shopId`s. `goodsList` is a copy from the time when the author chose the goods. */
export interface GoodsBlock extends Block<'goods'> { goodsIds: Numeric[], goodsList: PromotedCard[] }

export type ImgTextBlock = TitleBlock | TextBlock | LineBlock | FilmBlock | CollageBlock | VoiceBlock | GoodsBlock
export type BlockOf<Type extends ImgTextBlock['type']> = Extract<ImgTextBlock, { type: Type }>
