import type { Numeric } from './user'

/** Pages count from 1. */
export interface Paging { page: number, pageSize: number }

/** An empty or missing `datas` ends the list. */
export interface Page<Row> {
  datas?: Row[]
  page?: Numeric
  /** The number of pages. */
  pageTotal?: Numeric
  /** The number of rows. */
  total?: Numeric
}

/** Some lists keep their rows under this name instead. */
export interface Records<Row> { records?: Row[] }

export interface Named { id: Numeric, name: string }

/** "2024" and "03". */
export interface Month { year: string, month: string }
/** A page of what was earned in a month. */
export type IncomeQuery = Paging & { yearTime: string, monthTime: string }

/** Texts or ids joined by ",": `commaList` reads it. */
export type Joined = string

/** A list of `Media` as JSON text, the cover first: `jsonList<Media>` reads it. */
export type MediaText = string
export interface Media { type: string, url: string }

/** A list of `Block` as JSON text: `jsonList<Block>` reads it. Empty for none. */
export type BlocksText = string
/** A part of a description. A video block keeps its address in `img`, too. */
export interface Block { type: string, text?: string, img?: string }

/** The block editor's list as JSON text: articles, activities and notices. Empty for none. */
export type ContentText = string

/** The new order of a level or list, after a drag. */
export interface Sorted { ids: Numeric[] }
