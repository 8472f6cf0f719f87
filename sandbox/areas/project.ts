import { get } from '../route'
import { PROJECT_TYPES } from '../seed/projectTypes'

export default [
  get('/app/project/projectCategory/selectList', () => PROJECT_TYPES),
]
