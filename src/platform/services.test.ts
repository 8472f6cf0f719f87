/*
 * Tests sign-in, scanning and transfers in a browser, with a handler inside the page taking the
 * server's place. `open` installs a sandbox world that decides how a sign-in ends, while the
 * transfer test installs its own handlers and keeps the last request for inspection. A handler has
 * to be in place before the call that it answers, and the hook after each test resets it.
 */
import type { Outcome } from '@sandbox/outside/deviceServices'
import { createWorld } from '@sandbox/world'
import { willChoose } from '@tests/files'
import { toCanvas } from 'qrcode'
import { afterEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { carrierLogin } from './carrierLogin'
import { sendRequest, useInPageServer } from './network'
import { scan } from './scanner'
import { download, upload } from './transfer'

afterEach(() => useInPageServer())

const PAGE = { numberColor: '#333333', loginColor: '#E22018', other: { title: '其他手机号登录', color: '#E22018' } }

function open(outcome: Outcome | 'ask') {
  const world = createWorld({ outcome })
  useInPageServer(world.fetch)
  return world
}

it('reports only successes that the service confirms', async () => {
  const world = open('success')
  const { accessToken } = await carrierLogin(PAGE)
  expect(world.grants.map(({ code }) => code)).toEqual([accessToken])

  const refused = open('fail')
  await expect(carrierLogin(PAGE)).rejects.toMatchObject({ code: '30006' })
  // `requestOutcome` treats a status other than 200 as a failure, so a broken server must give the
  // same code as a refusal.
  refused.fault('/sandbox/play', { status: 500 })
  await expect(carrierLogin(PAGE)).rejects.toMatchObject({ code: '30006' })
  expect(refused.grants).toEqual([])
})

it('asks the developer for the outcome', async () => {
  open('ask')
  const choose = async (label: string) => {
    // Not awaited here, because the login settles only after the click below. Turning a rejection
    // into its code at once also keeps it from going unhandled.
    const answer = carrierLogin(PAGE).then(() => 'signed in', ({ code }) => code)
    await expect.element(page.getByText('沙盒 · 本机号码一键登录')).toBeVisible()
    await page.getByRole('button', { name: label, exact: true }).click()
    // The next round looks for the same texts, so this sheet has to be gone first.
    await expect.element(page.getByText('沙盒')).not.toBeInTheDocument()
    return answer
  }
  expect([await choose('成功'), await choose('失败'), await choose('取消')]).toEqual(['signed in', '30006', '30002'])
})

it('reads a code from a picture without a camera', async () => {
  const canvas = await toCanvas('https://example.com/码?id=1')
  const picture = await new Promise<Blob | null>(done => canvas.toBlob(done))
  willChoose(new File([picture!], 'code.png', { type: 'image/png' }))
  const scanned = scan(['qrCode'])
  await page.getByRole('button', { name: '从相册选择' }).click()
  expect(await scanned).toMatchObject({ result: 'https://example.com/码?id=1', scanType: 'qr_code' })

  // A double tap.
  const bothRejected = Promise.all([scan(['barCode']), scan(['barCode'])].map(scanned => expect(scanned).rejects.toBeDefined()))
  // One tap rejects both promises, because the second `scan` received the promise of the first. A
  // second scanner would leave its dialog open.
  await page.getByRole('button', { name: '取消' }).click()
  await bothRejected
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})

it('sends and receives texts and files', async () => {
  let lastRequest!: Request
  const answer = (make: () => Response) => useInPageServer(async (request) => {
    lastRequest = request.clone()
    return make()
  })
  answer(() => new Response('not json', { status: 502, headers: { Authorization: 'token' } }))
  const reply = await sendRequest({ url: '/app/a?x=1', query: { name: '甲&乙', none: undefined, page: 0 } })
  expect(reply).toMatchObject({ status: 502, data: 'not json', headers: { authorization: 'token' } })
  // The query is added to the one in the address: `undefined` is left out, but 0 is sent.
  expect([...new URL(lastRequest.url).searchParams]).toEqual([['x', '1'], ['name', '甲&乙'], ['page', '0']])

  answer(() => Response.json({ code: 200 }))
  const sent: number[] = []
  const file = new File(['12345'], 'a.txt')
  // `upload` has to drop this content type. It lacks the form's boundary, without which
  // `formData()` below couldn't parse the body.
  const message = { url: '/file', headers: { 'Content-type': 'application/json', 'v': '1' }, file, fields: { partNumber: 2 }, onProgress: (bytes: number) => sent.push(bytes) }
  expect((await upload(message)).data).toEqual({ code: 200 })
  const form = await lastRequest.formData()
  expect([await (form.get('file') as File).text(), form.get('partNumber'), lastRequest.headers.get('v'), sent]).toEqual(['12345', '2', '1', [5]])

  useInPageServer(() => Promise.reject(new TypeError('gone')))
  await expect(upload(message)).rejects.toMatchObject({ name: 'NetworkError' })
  // `upload` checks the signal before it calls the server, so the caller's abort wins over the
  // broken connection.
  await expect(upload({ ...message, signal: AbortSignal.abort() })).rejects.toMatchObject({ name: 'AbortError' })

  answer(() => new Response('package', { headers: { 'content-length': '7' } }))
  const received: number[][] = []
  const { file: got } = await download({ url: '/package', onProgress: (...bytes) => received.push(bytes) })
  // The first report comes before any byte is read, the second after the single chunk of 7 bytes.
  expect([await got.text(), received]).toEqual(['package', [[0, 7], [7, 7]]])
})
