/*
 * Answers a chat request with a fixed writing outline that quotes the last message, streamed in
 * small pieces like a live reply.
 */
import type { Hono } from 'hono'
import { streamText } from 'hono/streaming'

/** A simulated writing assistant that streams a fixed answer. */
export function addAssistantRoutes(app: Hono) {
  app.post('/chat', async (c) => {
    const { messages } = await c.req.json<{ messages: { role: string, content: string }[] }>()
    const question = messages.at(-1)?.content ?? ''
    const answer = `关于“${question}”，可以从三个方面来写：\n1. 先说清楚它是什么；\n2. 再讲一个身边的故事；\n3. 最后告诉读者可以怎么做。`
    return streamText(c, async (stream) => {
      // Sends four characters every 40 ms and stops early once the client has disconnected.
      for (let position = 0; position < answer.length && !stream.aborted; position += 4) {
        await stream.write(answer.slice(position, position + 4))
        await stream.sleep(40)
      }
    })
  })
}
