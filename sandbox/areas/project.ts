import type { World } from '../world'
import { projectCard, projectRecord } from '../records/projects'
import { find, get, post } from '../route'
import { PROJECT_TYPES } from '../seed/projectTypes'

const projects = (world: World) => world.goods.filter(({ kind }) => kind === 'project')

export default [
  get('/app/project/projectCategory/selectList', () => PROJECT_TYPES),
  get('/app/project/projectInfoGroup/projectInfoGroupList', ({ world, input, page }) =>
    page(projects(world).filter(({ categoryId }) => `${categoryId}` === input.projectCategoryId).map(projectCard))),
  get('/app/project/projectInfoGroup/projectInfoGroupById', ({ world, input }) => projectRecord(world, find(projects(world), input.id, '项目'))),
  post('/app/project/projectInfoGroup/addCareerProject', ({ world, user, input }) => {
    const { id: projectId } = find(projects(world), input.projectId, '项目')
    if (!world.jointProjects.some(joint => joint.userId === user.id && joint.projectId === projectId))
      world.jointProjects.push({ userId: user.id, projectId })
  }),
]
