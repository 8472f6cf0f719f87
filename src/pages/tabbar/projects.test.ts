/*
 * Drives the project list at `/pages/tabbar/local` against a simulated world, whose replies a test
 * can hold back and whose requests and data it can read. The tests cover a race between two
 * replies, the popup with a project's scenes, joining a project, and the height computed for a
 * picture.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, sheet } from '@tests/person'
import { expect, it } from 'vitest'
import { slideHeight } from './components/local/slideHeight'

const LIST = '/app/project/projectInfoGroup/projectInfoGroupList'

const type = (name: string) => screen().getByRole('button', { name, exact: true })
const project = (name: string) => screen().getByRole('article').filter({ hasText: name })
/** Calls click() directly, because the wheel keeps turning. */
async function choose(name: string) {
  await expect.element(type(name)).toBeVisible()
  ;(type(name).element() as HTMLElement).click()
}

it('shows the projects of the newest type despite a late reply', async () => {
  const world = createWorld()
  const releaseReply = world.holdReply(LIST)
  await visit('/pages/tabbar/local', { world })
  await choose('餐饮')
  // Once this request is out, the held reply belongs to 餐饮, and the later request for 民宿 gets its
  // answer first.
  await expect.poll(() => world.requestInputs(LIST)).toHaveLength(1)
  // The wheel ignores taps while it turns.
  await new Promise(done => setTimeout(done, 750))
  await choose('民宿')
  await expect.element(project('石头房子')).toBeVisible()
  // Lets the older reply arrive last. Without `settled`, the check below could pass before the app
  // had handled it.
  releaseReply()
  await settled()
  expect(project('柴火灶').elements()).toEqual([])

  await project('石头房子').click()
  await expect.poll(route).toBe('pages/login/login')
})

it('shows the scenes of a project and joins it', async () => {
  const world = await visit('/pages/tabbar/local', { signedIn: true })
  await choose('餐饮')
  await project('柴火灶').getByRole('button', { name: '项目实景' }).click()
  const popup = sheet('项目实景')
  const number = (name: string) => popup.getByRole('button', { name, exact: true })
  await expect.element(number('厨房里的三口灶')).toHaveAttribute('aria-current', 'true')
  await number('葡萄架下的院子').click()
  const scene = popup.getByRole('region', { name: '葡萄架下的院子' })
  await expect.poll(() => scene.element().getBoundingClientRect().top - scene.element().parentElement!.getBoundingClientRect().top).toBeLessThan(2)
  await expect.element(number('葡萄架下的院子')).toHaveAttribute('aria-current', 'true')
  history.back()
  await expect.element(popup).not.toBeInTheDocument()
  expect(route()).toBe('pages/tabbar/local')

  await project('柴火灶').getByRole('button', { name: '加入联营' }).click()
  await answer('完成')
  // Fails if the project was not joined, and also if it was added twice.
  expect(world.units[0].projects.filter(({ projectId }) => projectId === 8401)).toHaveLength(1)
})

// The first two rows fit a width of 710 units: 710 × 500 / 1000 = 355, and 710 × 80 / 60 ≈ 946.7,
// rounded to 947. A 0 × 0 canvas gives `data:,`, which holds no picture, so the last row expects a
// fixed height.
it.each([
  [1000, 500, 355],
  [60, 80, 947],
  [0, 0, 576],
])('shows a picture of %i × %i pixels %i units high', async (width, height, expected) => {
  const url = Object.assign(document.createElement('canvas'), { width, height }).toDataURL()
  expect(Math.round(await slideHeight(JSON.stringify([{ type: 'image', url }])))).toBe(expected)
})
