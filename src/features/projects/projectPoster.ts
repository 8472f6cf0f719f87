import type { PosterFacts } from '@/features/sharing/sharePoster'
import type { Project } from '@/records/projects'
import { commaList } from '@/app/api/readers'
import { cheapestSpec } from '@/features/goods/cheapestSpec'
import { goodsPoster } from '@/features/sharing/goodsPoster'

/** Recommends a project by the cheapest of its specs. */
export function projectPoster({ projectInfo: heading, projectInfoVoList, labelName }: Project, facts: PosterFacts) {
  return goodsPoster({ ...cheapestSpec(projectInfoVoList), title: '项目分享', heading, tags: commaList(labelName), sign: '一个生活场景的服务系统' }, $userInfo(), facts)
}
