import { md5 } from 'hash-wasm'
import { expect, it } from 'vitest'
import { DAY, HOUR } from './time'
import { createWorld } from './world'

function post(path: string, token: string, fields: Record<string, string | Blob>) {
  const body = new FormData()
  Object.entries(fields).forEach(([name, value]) => body.append(name, value))
  return new Request(`http://sandbox.test${path}`, { method: 'POST', headers: { Authorization: token }, body })
}

it('a file sent in parts comes back whole, and needn\'t be sent again', async () => {
  const world = createWorld()
  const { token } = world.signIn()
  const parts = ['first half, ', 'second half'].map(text => new Blob([text]))
  const whole = await md5('first half, second half')
  const announce = async () => {
    const query = new URLSearchParams({ md5: whole, fileNum: '2', fileSize: '23', fileName: 'film.mp4' })
    const reply = await world.fetch(new Request(`http://sandbox.test/file/file/getUploadId?${query}`, { headers: { Authorization: token } }))
    return (await reply.json()).data
  }
  const send = async (uploadId: string, number: number, sum?: string) => {
    const part = parts[number - 1]
    const fields = { uploadId, partNumber: `${number}`, partSize: `${part.size}`, md5: sum ?? await md5(await part.text()), file: part }
    return (await world.fetch(post('/file/file/partUpload', token, fields))).json()
  }

  const { uploadId } = await announce()
  expect(await send(uploadId, 1, whole)).toMatchObject({ code: 500, msg: '分片校验失败' })
  expect((await send(uploadId, 1)).data).toEqual({})
  const { url } = (await send(uploadId, 2)).data
  expect(await (await world.fetch(new Request(url))).text()).toBe('first half, second half')
  expect(await announce()).toEqual({ paths: url })
})

it('a session is renewed now and then, and ends', async () => {
  const world = createWorld()
  const { token, user } = world.signIn()
  const ask = (token: string) => world.fetch(new Request(`http://sandbox.test/app/user/userinfo?userid=${user.id}`, { headers: { Authorization: token } }))
  expect((await ask(token)).headers.get('Authorization')).toBeNull()
  world.advanceClock(2 * HOUR)
  const renewed = (await ask(token)).headers.get('Authorization')!
  expect(await (await ask(renewed)).json()).toMatchObject({ code: 200, data: { id: user.id } })
  world.advanceClock(40 * DAY)
  expect(await (await ask(renewed)).json()).toMatchObject({ code: 402 })
})
