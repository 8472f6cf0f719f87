/*
 * Runs the upload component against a simulated server and checks two records: the events it emits
 * and the requests that reach the file paths. Most tests choose files, hold or spoil a reply at a
 * known moment, and then compare both records. Sizes around `SLICE` decide whether a file travels
 * whole or in parts.
 */
import type { World } from '@sandbox/world'
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { answer, expectMessage } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { toChosenFile } from '@/platform/files'
import { pressBack } from '@/shell/backPress'
import MUpload from './m-upload.vue'

/**
 * Must equal the slice size in `storeFile`, because the expected part counts and sizes are derived
 * from it.
 */
const SLICE = 5_242_880
/**
 * The fill byte changes the MD5 sum. Files of equal size and content count as the same file to the
 * server.
 */
const file = (size: number, content = 1) => new File([new Uint8Array(size).fill(content)], `${content}.mp4`, { type: 'video/mp4' })

async function openUploader() {
  // Holds names and, after a successful batch, the array of addresses. Strings have a length too:
  // 'start' has 5 and 'cancel' 6, so a length check on the last entry is unambiguous only for
  // other batch sizes.
  const events: unknown[] = []
  const uploader = ref()
  const world = await visitHost(() => h(MUpload, {
    ref: uploader,
    onUploadStart: () => events.push('start'),
    onUploadCancel: () => events.push('cancel'),
    onUploadEnd: (urls: string[]) => events.push(urls),
  }), { signedIn: true })
  await expect.poll(() => uploader.value).toBeTruthy()
  // Hands the files straight to the component's callback, so no file chooser has to open.
  const choose = (...files: File[]) => {
    uploader.value.initData()
    uploader.value.chooseFileEnd(files.map(toChosenFile), { type: 'video' })
  }
  return { world, events, uploader, choose }
}

/** The requests to the file server, each with its number of parts or the size of its file. */
function fileRequests(world: World) {
  return world.requests.filter(({ path }) => path.startsWith('/file/'))
    .map(({ path, input }) => `${path.split('/').at(-1)} ${input.fileNum ?? input.file}`)
}

it('sends files above 5 MiB in parts, and known files not at all', async () => {
  const { world, events, choose } = await openUploader()
  choose(file(SLICE), file(2 * SLICE + 1), file(2 * SLICE + 1))
  await expect.poll(() => events.at(-1)).toHaveLength(3)

  // A file of exactly `SLICE` bytes is not above the limit and goes whole. The next one needs
  // three parts, the last of 1 byte. Its twin stops after `getUploadId`, which already returns the
  // address.
  expect(fileRequests(world)).toEqual([`upload ${SLICE}`, 'getUploadId 3', `partUpload ${SLICE}`, `partUpload ${SLICE}`, 'partUpload 1', 'getUploadId 3'])
  const urls = events.at(-1) as string[]
  expect(events).toEqual(['cancel', 'start', 'start', 'start', 'cancel', urls])
  // The third address must lead to a complete file, too, although none of its bytes were sent
  // again.
  expect(urls.map(url => world.files.find(({ path }) => url.endsWith(path))?.blob.size)).toEqual([SLICE, 2 * SLICE + 1, 2 * SLICE + 1])
})

it('a back press cancels the upload, and a late reply changes nothing', async () => {
  const { world, events, choose } = await openUploader()
  // Has to be in place before the files are chosen, so that the upload is still waiting when back
  // is pressed.
  const releaseReply = world.holdReply('/file/file/partUpload')
  choose(file(2 * SLICE))
  await expect.element(screen().getByText('上传中(1/1)')).toBeVisible()
  await expect.poll(() => fileRequests(world)).toContain(`partUpload ${SLICE}`)

  pressBack()
  releaseReply()
  await expect.element(screen().getByText('上传中')).not.toBeInTheDocument()
  expect(events).toEqual(['cancel', 'start', 'cancel'])
  // These are `getUploadId` and the first part. A third request would mean that the second part
  // was sent after the cancellation.
  expect(fileRequests(world)).toHaveLength(2)
})

it('asks the user before a pushed service call interrupts the upload', async () => {
  const { world, events, choose } = await openUploader()
  const [{ id }] = world.users
  // The message is addressed to this user, so a phone with that user id must be listed before it
  // is pushed.
  await expect.poll(() => world.phones.some(({ userId }) => userId === id)).toBe(true)
  const releaseReply = world.holdReply('/file/file/partUpload')
  choose(file(SLICE + 1))
  await expect.poll(() => fileRequests(world)).toContain(`partUpload ${SLICE}`)
  world.pushMessage(id, { type: 'callout' })
  await answer('继续编辑')
  releaseReply()
  await expect.poll(() => events.at(-1)).toHaveLength(1)
})

it('retries an interrupted part a few times', async () => {
  // Shortens the retry delays, but not the timeout of a transfer.
  const originalSetTimeout = setTimeout
  // Waits of 500, 2000 and 5000 ms shrink to 5, 20 and 50 ms, while those of a minute or more keep
  // their length. The stub calls the saved function, since calling `setTimeout` by name would call
  // itself.
  vi.stubGlobal('setTimeout', (run: () => void, time = 0) => originalSetTimeout(run, time < 60_000 ? time / 100 : time))
  const { world, events, choose } = await openUploader()
  world.fault('/file/file/partUpload', { lost: true }, 2)
  choose(file(SLICE + 1))
  await expect.poll(() => events.at(-1)).toHaveLength(1)
  // Two lost attempts and a successful third make three requests for part 1, and then part 2
  // follows with its single byte.
  expect(fileRequests(world)).toEqual(['getUploadId 2', ...Array.from({ length: 3 }).fill(`partUpload ${SLICE}`), 'partUpload 1'])

  world.requests.length = 0
  world.fault('/file/file/partUpload', { lost: true }, 99)
  // Other content is needed here: the file stored above would be recognised by its MD5 sum and no
  // part would be sent.
  choose(file(SLICE + 1, 2))
  // The toast disappears faster, too.
  await expectMessage('上传错误')
  // One `getUploadId` and four attempts at the first part, one for each entry in `RETRY_DELAYS`.
  expect(fileRequests(world)).toHaveLength(5)
  expect(events.at(-1)).toBe('cancel')
})

it('a failed file ends the whole batch', async () => {
  const { world, events, choose } = await openUploader()
  // The first three are replies that `storeFile` refuses: a wrong code, no code at all, and a
  // status of 400 that outweighs code 200 and an address. The last is a lost connection, which
  // isn't retried for a file sent whole.
  for (const fault of [{ code: 500 }, { body: '<html>' }, { body: '{"code":200,"status":400,"data":"/1.png"}' }, { lost: true }]) {
    // Emptied in place, because the event handlers keep pushing to this same array.
    events.length = 0
    const releaseReply = world.holdReply('/file/file/upload')
    choose(file(1), file(2), file(3))
    await expect.poll(() => fileRequests(world).length).toBe(1)
    world.fault('/file/file/upload', fault)
    releaseReply()
    // Three files were chosen, but only two starts are expected, and no addresses follow.
    await expect.poll(() => events).toEqual(['cancel', 'start', 'start', 'cancel'])
    world.requests.length = 0
  }
})

it('asks the user to sign in when the session has expired', async () => {
  const { world, choose } = await openUploader()
  world.fault(/upload$|userinfo$/, { code: 402, msg: '登录已过期' }, 2)
  choose(file(1))
  await expect.element(page.getByRole('button', { name: '去登录' })).toBeVisible()
})

it('restarts the batch when the network returns', async () => {
  const { world, events, choose } = await openUploader()
  world.holdReply('/file/file/partUpload')
  choose(file(1), file(SLICE + 1))
  // The small file's upload, then `getUploadId` and the first part of the large one, whose reply
  // is held. The network thus fails in the middle of the second file.
  await expect.poll(() => fileRequests(world).length).toBe(3)

  dispatchEvent(new Event('offline'))
  await expectMessage('上传已中断，请检查网络')
  dispatchEvent(new Event('online'))
  await expect.poll(() => events.at(-1)).toHaveLength(2)
  // Two files give four starts because the whole batch runs again, including the file that was
  // already sent.
  expect(events.slice(0, -1)).toEqual(['cancel', 'start', 'start', 'start', 'start', 'cancel'])
})

it('refuses files without a type, and opens no chooser while offline', async () => {
  const { world, events, uploader } = await openUploader()
  uploader.value.chooseFileEnd([{ path: 'blob:gone', size: 1 }])
  dispatchEvent(new Event('offline'))
  // Waits for the store to notice the event, so that `chooseFile` runs when the app knows it is
  // offline.
  await expect.poll(() => $store.sysConfig.getNetworkType).toBe('none')
  uploader.value.chooseFile({ type: 'video' })
  await expectMessage('请检查网络')
  expect(events).toEqual([])
  expect(fileRequests(world)).toEqual([])
})
