/** The server sends ids, codes and amounts as numbers or as numeric text. */
export type Numeric = number | string

/** The first page is 1. */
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

/** Some lists have their rows in this field instead. */
export interface Records<Row> { records?: Row[] }

export interface Named { id: Numeric, name: string }

/** For example "2024" and "03". */
export interface Month { year: string, month: string }
/** A page of a month's income. */
export type IncomeQuery = Paging & { yearTime: string, monthTime: string }

/** Texts or ids joined by ",". Read it with `commaList`. */
export type Joined = string

/** A list of `Media` as JSON text, with the cover first. Read it with `jsonList<Media>`. */
export type MediaText = string
export interface Media { type: string, url: string }

/** A list of `Block` as JSON text, or an empty text. Read it with `jsonList<Block>`. */
export type BlocksText = string
/** A part of a description. A video block has its address in `img`. */
export interface Block { type: string, text?: string, img?: string }

/** The block editor's content as JSON text, or an empty text. Articles, activities and notices use it. */
export type ContentText = string

/** The ids in their new order after a drag. */
export interface Sorted { ids: Numeric[] }
