import type { ProjectType } from '../card'

interface Tool {
  name: string
  icon: string
  /** The screen to open for the current community. */
  route?: string
  /** The project type to show instead, with its index on the wheel of the home tab. */
  project?: [type: ProjectType, index: number]
}

const CLIENT = '/pages/community/client'

export const TOOLS: Tool[] = [
  { name: '便利超市', icon: 'supermarket', route: `${CLIENT}/supermarket/store/index` },
  { name: '团购接龙', icon: 'sequence', route: `${CLIENT}/sequence/list` },
  { name: '红娘鹊桥', icon: 'matchmaking', route: `${CLIENT}/activity/list?type=1` },
  { name: '康旅服务', icon: 'travel', project: [{ id: '1685228245321433090', name: '游' }, 6] },
  { name: '抗衰美容', icon: 'beauty', project: [{ id: '1685228386564620289', name: '美' }, 10] },
  { name: '娱乐圈圈', icon: 'leisure', route: `${CLIENT}/activity/list?type=2` },
  { name: '委托代办', icon: 'waitDone', route: `${CLIENT}/waitDone/list` },
]
