/*
 * Follows a video from the phone to its publication: picking and uploading a file, adding it to
 * the library, filling in the form, and editing it later. Library and form are two screens, and a
 * successful addition to the library opens the form with the video's address in the route. The
 * tests interfere through the world object, by losing or holding replies or by replacing records,
 * and compare the server's data with what the screen shows.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { answer, button, expectMessage, field } from '@tests/person'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

/**
 * Appended to a video's address, this asks for its frame at 1000 milliseconds, the cover that is
 * expected if the user uploads none.
 */
const FIRST = '?x-oss-process=video/snapshot,t_1000,m_fast'

it('uploads a video, retries adding it to the library, and publishes it', async () => {
  const world = await visit('/pages/creationVideo/index', { signedIn: true })
  // Only the request that adds the video to the library loses its reply. The upload itself
  // succeeds, so the retry needs no second file.
  world.fault('/app/head/headToolImgDO/addHeadToolImg', { lost: true })
  willChoose(new File(['1'], '1.mp4', { type: 'video/mp4' }))
  await button('从相册选择视频').click()
  await button('视频已上传，还没有加入视频库，点击重试').click()
  await expect.poll(route).toBe('pages/creationVideo/submit')
  const [{ imgUrl: video }, ...others] = world.library
  expect(others.map(({ imgUrl }) => imgUrl)).not.toContain(video)

  // Spaces, line breaks and emoji are removed.
  await field('点击输入视频简介').fill('三分钟， 什么也🍵不做\n')
  await expect.element(field('点击输入视频简介')).toHaveValue('三分钟，什么也不做')
  // The caret stands at the end. One step left and a Backspace remove 不, and the new text goes in
  // without its space, so 什么也不做 becomes 什么也没有做. This fails if cleaning the text moves the caret.
  await userEvent.keyboard('{ArrowLeft}{Backspace}没 有')
  await expect.element(field('点击输入视频简介')).toHaveValue('三分钟，什么也没有做')
  await screen().getByRole('radio', { name: '仅好友可见' }).click()
  pressBack()
  await answer('继续编辑')
  await button('发布').click()
  await expectMessage('发布成功')
  // The radio 仅好友可见 arrives as privacyType 1, and the text typed before going back is still
  // complete.
  expect(world.requestInputs('/app/video/appVideo/addAppVideo')).toEqual([
    { title: '', describeText: '三分钟，什么也没有做', video, coverImg: video + FIRST, area: '', link: '', towntalk: '', privacyType: 1, status: 1 },
  ])

  await expect.poll(route).toBe('pages/creationVideo/index')
  await expect.element(screen().getByRole('radio').first()).toBeChecked()
})

it('adds a video only once to the library after a lost reply', async () => {
  const world = await visit('/pages/creationVideo/index', { signedIn: true })
  // The world adds the video although the reply is lost, so the retry has to recognize the
  // existing entry. A plain repeat would raise the library to before + 2.
  world.fault('/app/head/headToolImgDO/addHeadToolImg', { lost: true, carriedOut: true })
  const before = world.library.length
  willChoose(new File(['1'], '1.mp4', { type: 'video/mp4' }))
  await button('从相册选择视频').click()
  const retry = button('视频已上传，还没有加入视频库，点击重试')
  await retry.click()
  await expect.poll(route).toBe('pages/creationVideo/submit')
  expect(decodeURIComponent(location.hash)).toContain(world.library[0].imgUrl)
  expect(world.library).toHaveLength(before + 1)
  pressBack()
  await expect.element(screen().getByRole('radio').first()).toBeChecked()
  await expect.element(retry).not.toBeInTheDocument()
})

it('opens nothing when a video is added after the library was closed', async () => {
  const world = await visit('/pages/tabbar/mine', { signedIn: true })
  $navigateToPage('/pages/creationVideo/index')
  const releaseReply = world.holdReply('/app/head/headToolImgDO/addHeadToolImg')
  willChoose(new File(['1'], '1.mp4', { type: 'video/mp4' }))
  const before = world.library.length
  await button('从相册选择视频').click()
  // Waits until the request has reached the world, so that the screen is closed while the reply is
  // still held.
  await expect.poll(() => world.requestInputs('/app/head/headToolImgDO/addHeadToolImg')).toHaveLength(1)
  expect(button(/点击重试/).elements()).toEqual([])
  pressBack()
  await expect.poll(route).toBe('pages/tabbar/mine')
  releaseReply()
  await expect.poll(() => world.library.length).toBe(before + 1)
  // Leaves time for a late navigation. Without this wait the next check could pass before the form
  // had a chance to open.
  await settled()
  expect(route()).toBe('pages/tabbar/mine')
})

it('crops a cover to the shape of the video', async () => {
  const world = await visit('/pages/creationVideo/submit?url=/media/1.mp4', { signedIn: true })
  // The picture is twice as high as wide, so the equal sides checked below can come only from the
  // cropping.
  willChoose(await picture(400, 800))
  await button('上传封面').click()
  await button('完成').click()
  await expect.element(button('恢复默认封面')).toBeVisible()
  const { width, height } = await createImageBitmap(world.files[0].blob)
  expect(width).toBe(height)
})

it('saves only changed fields, and refuses a deleted video', async () => {
  const world = await visit('/pages/tabbar/mine', { signedIn: true })
  // The video needs at least one linked goods, because the second half of the test removes one.
  const video = world.videos.find(({ userId, specIds }) => userId === $userInfo().id && specIds.length)!
  const record = () => JSON.parse(JSON.stringify(video).replaceAll(location.origin, ''))
  const before = record()
  $navigateToPage(`/pages/creationVideo/submit?id=${video.id}`)
  await expect.poll(route).toBe('pages/creationVideo/submit')
  await field('点击输入视频标题').fill('一杯茶')
  await button('发布').click()
  await expect.poll(route).toBe('pages/tabbar/mine')
  expect(record()).toEqual({ ...before, title: '一杯茶' })

  // A new price of the goods is no conflict with the user's choice.
  $navigateToPage(`/pages/creationVideo/submit?id=${video.id}`)
  await button(/^删除/).first().click()
  world.goods.flatMap(({ specs }) => specs).forEach(spec => spec.price += 100)
  await button('发布').click()
  await expect.poll(route).toBe('pages/tabbar/mine')
  // slice(1) leaves out the goods whose delete button was tapped first. The others keep their
  // order despite the higher prices.
  expect(video.specIds).toEqual(before.specIds.slice(1))

  $navigateToPage('/pages/creationVideo/submit?id=1')
  await expect.poll(route).toBe('pages/creationVideo/submit')
  await expect.element(screen().getByText('加载失败')).toBeVisible()
  await expect.element(button('发布')).not.toBeInTheDocument()
})

it('restores the form after the phone has closed the app, and asks before leaving', async () => {
  const SUBMIT = '/pages/creationVideo/submit?url=/media/1.mp4'
  // The key joins the user id, the form's name and the video's address, so the draft belongs to
  // this one video. Its privacyType 2 must select the radio 私密.
  const stored = { VLM_UNFINISHED: { '1001/video//media/1.mp4': { mine: { title: '一杯茶', privacyType: 2 }, was: {} } } }
  await visit('/pages/tabbar/mine', { signedIn: true, stored })
  $navigateToPage(`${SUBMIT}&backNum=2`)
  await answer('继续编辑')
  await expect.element(field('点击输入视频标题')).toHaveValue('一杯茶')
  await expect.element(screen().getByRole('radio', { name: '私密' })).toBeChecked()
  pressBack()
  await answer('离开')
  await expect.poll(route).toBe('pages/tabbar/mine')
  // The same address now opens with an empty title, which shows that 离开 discarded the stored
  // draft.
  $navigateToPage(SUBMIT)
  await expect.element(field('点击输入视频标题')).toHaveValue('')
})

it('loads all other videos after one is deleted', async () => {
  const world = createWorld()
  const [film] = world.library
  // Thirty copies with the ids 90001 to 90030 are more than the 20 that are loaded first.
  world.library = Array.from({ length: 30 }, (_, index) => ({ ...film, id: 90_001 + index }))
  await visit('/pages/creationVideo/index', { world, signedIn: true })
  const films = screen().getByRole('radio')
  await expect.poll(() => films.elements().length).toBe(20)

  button('播放视频').first().element().dispatchEvent(new MouseEvent('contextmenu', { bubbles: true }))
  await page.getByText('删除', { exact: true }).click()
  await expect.poll(() => world.library.length).toBe(29)
  // Scrolling is repeated in each attempt to load the rest. After the deletion 19 films are shown
  // and 29 exist; continuing at position 20 would skip one and end at 28.
  await expect.poll(() => {
    films.last().element().scrollIntoView()
    return films.elements().length
  }).toBe(29)
})
