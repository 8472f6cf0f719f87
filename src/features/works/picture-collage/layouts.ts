import type { Choice } from '@/records/blocks'
import grids from './layouts.json'

/** An arrangement of pictures. `tabIcon` is its preview and its id. */
export type Layout = Omit<Choice<'image'>, 'imgNum'>

const WIDTH = 750
const GAP = 10
const rpx = (length: number) => `${length}rpx`

/** Position and size between two fractions of a side, with a gap after it. */
const span = (side: number, from: number, to: number) => ({ at: rpx((side + GAP) * from), size: rpx((side + GAP) * (to - from) - GAP) })

/** The letters of a grid are the pictures in their order: "aab aac" is one large picture and two small ones. */
function cells(grid: string, height: number): Layout['imageList'] {
  const rows = grid.split(' ')
  const columns = rows[0].length
  return [...new Set(grid.replaceAll(' ', ''))].sort().map((letter) => {
    const covered = rows.flatMap((row, index) => row.includes(letter) ? [index] : [])
    const row = rows[covered[0]]
    const x = span(WIDTH, row.indexOf(letter) / columns, (row.lastIndexOf(letter) + 1) / columns)
    const y = span(height, covered[0] / rows.length, (covered.at(-1)! + 1) / rows.length)
    return { mode: 'aspectFill', style: { position: 'absolute', left: x.at, top: y.at, width: x.size, height: y.size } }
  })
}

const layouts = Object.entries(grids).map(([name, { height, grid }]): Layout => ({
  tabIcon: `/static/puzzleScheme/type/${name}.png`,
  parentStyle: { position: 'relative', width: rpx(WIDTH), ...height && { height: rpx(height) } },
  // A single picture keeps its aspect ratio.
  imageList: height ? cells(grid, height) : [{ mode: 'widthFix', style: { width: rpx(WIDTH) } }],
}))

/** The first layout of each number of pictures is the default. */
const puzzleLayoutTable = Array.from({ length: 9 }, (_, index) => ({
  num: index + 1,
  tabsList: layouts.filter(({ imageList }) => imageList.length === index + 1),
}))

export const layoutsFor = (count: number) => puzzleLayoutTable.find(({ num }) => num === count)?.tabsList ?? []
