import type { Hono } from 'hono'
import { streamText } from 'hono/streaming'

/** The writing assistant, as far as a developer needs one: it says what it would do, a few letters at a time. */
export function assistant(app: Hono) {
  app.post('/chat', async (c) => {
    const { messages } = await c.req.json<{ messages: { role: string, content: string }[] }>()
    const question = messages.at(-1)?.content ?? ''
    const answer = `关于“${question}”，可以从三个方面来写：\n1. 先说清楚它是什么；\n2. 再讲一个身边的故事；\n3. 最后告诉读者可以怎么做。`
    return streamText(c, async (stream) => {
      for (let at = 0; at < answer.length && !stream.aborted; at += 4) {
        await stream.write(answer.slice(at, at + 4))
        await stream.sleep(40)
      }
    })
  })
}
