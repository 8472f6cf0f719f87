/*
 * Turns a project into the data of a goods poster, signed with the current user's info.
 */
import type { PosterData } from '@/features/sharing/sharePoster'
import type { Project } from '@/records/projects'
import { commaList } from '@/app/api/readers'
import { cheapestSpec } from '@/features/goods/cheapestSpec'
import { goodsPoster } from '@/features/sharing/goodsPoster'

/** Shows the price of the cheapest spec. */
export function projectPoster({ projectInfo: heading, projectInfoVoList, labelName }: Project, posterData: PosterData) {
  // The fields after the spread win over any of the same name in the spec.
  return goodsPoster({ ...cheapestSpec(projectInfoVoList), title: '项目分享', heading, tags: commaList(labelName), sign: '一个生活场景的服务系统' }, $userInfo(), posterData)
}
