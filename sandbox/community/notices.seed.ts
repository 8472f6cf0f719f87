/*
 * Expands a compact table into the seed notices, which take their image from their community's
 * cover.
 */
import { COMMUNITIES } from './communities.seed'

/**
 * `days` is the notice's age, which the seeding subtracts from the current time.
 */
type Row = [communityId: number, type: 1 | 2, days: number, title: string, about: string[]]

/**
 * Ids count up from 7841 by position, so inserting a row renumbers those after it. Each
 * `communityId` must exist among the communities, because its cover is read without a check.
 */
const ROWS: Row[] = [
  [7801, 2, 1, '周四上午停水两小时', ['文化路 138 弄 3 号到 9 号楼，周四上午九点到十一点检修水管，请提前接一点水。', '家里有老人需要帮忙的，打值班室电话，我们送上去。']],
  [7801, 2, 12, '楼道里的自行车请挪一挪', ['消防检查周末来，车棚还有四十个空位。']],
  [7801, 1, 30, '一条街和它的梧桐', ['文化路的梧桐是一九五八年种下的，夏天走在下面不用打伞。', '街口的书店开了二十六年，老板记得每个常客看到第几页。', '傍晚来，能听见有人在二楼练琴。']],
  [7802, 2, 3, '桂花树修枝', ['周末园林师傅来修枝，树下请不要停车。剪下来的花枝可以领回家。']],
  [7803, 1, 20, '运河边的早晨', ['五点半，第一班水上巴士还没有来，石阶上已经有人在打太极。', '拱宸桥的石头是温的。']],
]

/** `type`: 1 description of the community, 2 notice to residents. */
export const NOTICES = ROWS.map(([communityId, type, days, title, text], index) => ({
  id: 7841 + index,
  communityId,
  type,
  days,
  title,
  text,
  img: COMMUNITIES.find(({ id }) => id === communityId)!.cover,
}))
