import type { SearchResult } from '@/records/works'

export type Kind = keyof SearchResult

/** The tab '' shows the first results of all kinds. */
export const TABS: { name: string, type: '' | Kind, icon?: string }[] = [
  { name: '全部', type: '' },
  { name: '特产', type: 'local', icon: 'tc' },
  { name: '影院', type: 'film_cinema', icon: 'yy' },
  { name: '电影', type: 'film', icon: 'dy' },
  { name: '头条', type: 'head', icon: 'tt' },
  { name: '购物', type: 'shop', icon: 'gw' },
]
