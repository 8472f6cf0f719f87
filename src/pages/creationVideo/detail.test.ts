/*
 * Checks the screen that plays a video: playback stops while the share screen lies on top and
 * resumes afterwards, and an unknown id gives a message in place of a player.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { makeFilm } from '@tests/film'
import { button } from '@tests/person'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const VIDEO = '/pages/creationVideo/detail?id=7201'
/**
 * Gives undefined if there is no video element, so a result of false also proves that a player
 * exists.
 */
const isPaused = () => document.querySelector('video')?.paused

it('pauses under the share poster and counts the share', async () => {
  const world = createWorld()
  const [video] = world.videos
  // The test needs a film that really plays. The empty title makes the share use 视频分享.
  Object.assign(video, { video: await makeFilm(), coverImg: '/media/works/7101.webp', title: '' })
  await visit(VIDEO, { world, signedIn: true })
  await expect.poll(isPaused).toBe(false)
  await button('分享').click()
  await expect.poll(route).toBe('pages/commonUse/share/share')
  expect(isPaused()).toBe(true)
  expect($getShareParams()).toMatchObject({ page: { title: '视频分享' }, wx: { title: '视频分享', href: expect.stringMatching(/share_2\?videoId=7201$/) } })
  pressBack()
  await expect.poll(isPaused).toBe(false)
  await expect.element(button('分享')).toHaveTextContent(`${video.seededMarks.forward! + 1}`)
})

it('shows a message if the video was taken down', async () => {
  await visit('/pages/creationVideo/detail?id=1')
  await expect.element(screen().getByText('视频已下架')).toBeVisible()
  expect(document.querySelector('video')).toBeNull()
})
