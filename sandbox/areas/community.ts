import { get } from '../route'

export default [
  // No community has announced anything yet.
  get('/app/community/communityActivity/communityActivityUserList', ({ page }) => page([])),
]
