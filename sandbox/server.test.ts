/*
 * Tests file uploads and session renewal through whole requests to the sandbox server. Each test
 * signs in to a fresh world. The upload test sends a file in two parts with MD5 hashes, and the
 * session test moves the world's clock instead of waiting.
 */
import { md5 } from 'hash-wasm'
import { expect, it } from 'vitest'
import { DAY, HOUR } from './time'
import { createWorld } from './world'

function post(path: string, token: string, fields: Record<string, string | Blob>) {
  const body = new FormData()
  Object.entries(fields).forEach(([name, value]) => body.append(name, value))
  // No content type is set, because Request derives it from the FormData together with the part
  // boundary.
  return new Request(`http://sandbox.test${path}`, { method: 'POST', headers: { Authorization: token }, body })
}

it('joins the parts of an upload, and reuses a file that was uploaded before', async () => {
  const world = createWorld()
  const { token } = world.signIn()
  const parts = ['first half, ', 'second half'].map(text => new Blob([text]))
  const fileHash = await md5('first half, second half')
  const requestUpload = async () => {
    // The parts have 12 and 11 bytes, 23 together.
    const query = new URLSearchParams({ md5: fileHash, fileNum: '2', fileSize: '23', fileName: 'film.mp4' })
    const reply = await world.fetch(new Request(`http://sandbox.test/file/file/getUploadId?${query}`, { headers: { Authorization: token } }))
    return (await reply.json()).data
  }
  const sendPart = async (uploadId: string, number: number, partHash?: string) => {
    const part = parts[number - 1]
    const fields = { uploadId, partNumber: `${number}`, partSize: `${part.size}`, md5: partHash ?? await md5(await part.text()), file: part }
    return (await world.fetch(post('/file/file/partUpload', token, fields))).json()
  }

  const { uploadId } = await requestUpload()
  // The hash of the whole file does not fit part 1. After this failure the part can be sent again
  // under the same upload id.
  expect(await sendPart(uploadId, 1, fileHash)).toMatchObject({ code: 500, msg: '分片校验失败' })
  expect((await sendPart(uploadId, 1)).data).toEqual({})
  const { url } = (await sendPart(uploadId, 2)).data
  expect(await (await world.fetch(new Request(url))).text()).toBe('first half, second half')
  // The hash is known now, so the reply holds the finished file's address instead of an upload id.
  expect(await requestUpload()).toEqual({ paths: url })
})

it('renews a session after two hours, and ends it after 40 days', async () => {
  const world = createWorld()
  const { token, user } = world.signIn()
  const requestUser = (token: string) => world.fetch(new Request(`http://sandbox.test/app/user/userinfo?userid=${user.id}`, { headers: { Authorization: token } }))
  expect((await requestUser(token)).headers.get('Authorization')).toBeNull()
  world.advanceClock(2 * HOUR)
  // The new token comes in a reply header, and the later requests use it.
  const renewed = (await requestUser(token)).headers.get('Authorization')!
  expect(await (await requestUser(renewed)).json()).toMatchObject({ code: 200, data: { id: user.id } })
  world.advanceClock(40 * DAY)
  expect(await (await requestUser(renewed)).json()).toMatchObject({ code: 402 })
})
