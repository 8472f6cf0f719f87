/*
 * Serves a page and JSON endpoints with which a developer can play everyone the app talks to: the
 * merchant, the sender of push messages and the device services. The page is drawn from `world` on
 * each request. Its buttons post to the endpoints, which change the same `world`, and then reload
 * the page to show the result. Apps receive pushes over an open event stream, fed by the endpoint
 * that the push buttons call.
 */
import type { Hono } from 'hono'
import type { World } from '../world'
import { html } from 'hono/html'
import { streamSSE } from 'hono/streaming'
import { nextSellerTransition } from '../orders/shipping'
import { approveListing } from '../projects/listings'
import { find } from '../route'
import { simulateService } from './deviceServices'

/** Button labels for the provider's next step, by the state of a service order. */
const SERVICE_STEPS: Record<number, string> = { 1: 'Take the call', 2: 'Has served', 5: 'Pay back' }

/**
 * Each pair holds the type sent in the message and the label of its button.
 */
const PUSHES = [['order', 'Push a new order'], ['callout', 'Push a call-out']]
const canReceivePushes = ({ phones }: World, id: number) => phones.some(({ userId, receive }) => userId === id && receive)

/**
 * The oldest record of each kind and state. The first user has bought `eCommerce 20` and sold `sold eCommerce 20`.
 * Others: `supermarket refund 90`, `booking 3`, `film paid`, `cart`.
 */
function examples({ users: [user], orders, refunds, serviceOrders, tickets, cart }: World) {
  // Orders of the first user keep their plain kind, and those of all other users count as sold.
  const kindOf = ({ userId, kind }: { userId: number, kind: string }) => userId === user.id ? kind : `sold ${kind}`
  // Refunds carry no kind or buyer in their label of their own, so both are taken from the
  // refund's order.
  const rows = [
    ...orders.map(order => [`${kindOf(order)} ${order.status}`, order]),
    ...refunds.map(refund => [`${kindOf(find(orders, refund.orderId))} refund ${refund.state}`, refund]),
    ...serviceOrders.map(order => [`${kindOf(order)} ${order.state}`, order]),
    ...tickets.map(ticket => [`film ${ticket.state}`, ticket]),
    ...cart.map(line => ['cart', line]),
  ]
  // With equal keys, the last entry wins in `Object.fromEntries`. Reversing the rows puts the
  // earliest record of each label last, so that is the one kept.
  return Object.fromEntries(rows.reverse())
}

/** Endpoints and a page for developers, scripts and the app's simulated device services. */
export function addDeskRoutes(app: Hono, world: World) {
  app.post('/sandbox/play', async c => c.json(simulateService(world, await c.req.json())))

  // An empty number is passed on as undefined, just like a missing one.
  app.get('/sandbox/session', c => c.json(world.signIn(c.req.query('mobile') || undefined)))

  app.get('/sandbox/examples', c => c.json(examples(world)))

  app.post('/sandbox/push', async (c) => {
    // `to` only addresses the message. The rest of the body is delivered as it came.
    const { to, ...payload } = await c.req.json()
    world.pushMessage(to, payload)
    return c.json({})
  })

  app.post('/sandbox/merchant', async (c) => {
    // One field decides the action, tested in the order listing, order, refund. A body without the
    // first two is treated as a refund decision. `order` is an id, and the page sends it for goods
    // and service orders alike.
    const { order, listing, refund, agree } = await c.req.json()
    if (listing)
      approveListing(world, listing)
    else if (order)
      world.merchant.advanceOrder(order)
    else
      world.merchant.decideRefund(refund, agree)
    // The page parses each reply as JSON, so even an action without a result needs a body.
    return c.json({})
  })

  app.get('/sandbox/push', c => streamSSE(c, async (stream) => {
    // `onPush` returns the function that ends the subscription. Without calling it on abort, every
    // closed connection would leave a listener behind.
    const stop = world.onPush(c.req.query('client') ?? '', payload => void stream.writeSSE({ data: JSON.stringify(payload) }))
    stream.onAbort(stop)
    // The first bytes confirm the connection, later ones keep it open.
    while (!stream.aborted) {
      // A line that starts with a colon is a comment in an event stream, so the app sees no
      // message. The loop also matters because the stream closes when this callback returns.
      await stream.write(': here\n\n')
      await stream.sleep(20_000)
    }
  }))

  // `nextSellerTransition` serves as the filter: orders without a next step give undefined and are
  // left out. `filter` and `map` return new arrays, so `reverse` doesn't disturb the order of the
  // lists in `world`. The script shows `msg` from a reply, if there is one, before reloading.
  app.get('/sandbox', c => c.html(html`<!doctype html>
<html lang="en"><meta charset="UTF-8"><meta name="viewport" content="width=device-width"><title>Sandbox server</title>
<style>body{font:15px/1.6 sans-serif;max-width:760px;margin:24px auto;padding:0 16px}td,th{text-align:left;padding:2px 12px 2px 0}button{margin:0 8px 8px 0}</style>
<h1>Sandbox server</h1>
<h2>Codes sent by SMS</h2>
<table>${world.smsCodes.toReversed().map(({ mobile, code }) => html`<tr><td>${mobile}</td><td><b>${code}</b></td></tr>`)}</table>
<h2>Play the merchant</h2>
<table>
${world.orders.filter(nextSellerTransition).reverse().map(({ id, kind, status, lines }) => html`<tr><td>${id}</td><td>${kind} ${status}</td><td>${lines[0].name}</td><td><button onclick="send('/sandbox/merchant', { order: ${id} })">Ship or serve</button></td></tr>`)}
${world.serviceOrders.filter(({ state }) => state in SERVICE_STEPS).reverse().map(({ id, kind, state, serInfo, preTime }) => html`<tr><td>${id}</td><td>${kind} ${state}</td><td>${serInfo || preTime}</td><td><button onclick="send('/sandbox/merchant', { order: ${id} })">${kind === 'demand' && state === 1 ? 'Make an offer' : SERVICE_STEPS[state]}</button></td></tr>`)}
${world.refunds.filter(({ state }) => state === 90).map(({ id, refundNo }) => html`<tr><td>${refundNo}</td><td>refund</td><td></td><td><button onclick="send('/sandbox/merchant', { refund: ${id}, agree: true })">Agree</button><button onclick="send('/sandbox/merchant', { refund: ${id}, agree: false })">Refuse</button></td></tr>`)}
${world.offSale.filter(({ project }) => project?.isInReview).map(({ id, name }) => html`<tr><td>${id}</td><td>listing</td><td>${name}</td><td><button onclick="send('/sandbox/merchant', { listing: ${id} })">Approve</button></td></tr>`)}
</table>
<h2>People</h2>
<table>${world.users.map(({ id, mobile, nickName }) => html`<tr><td>${mobile}</td><td>${nickName}</td><td>${world.subjects.filter(({ ownerId }) => ownerId === id).map(({ name }) => name).join(', ')}</td><td>${canReceivePushes(world, id) ? PUSHES.map(([type, name]) => html`<button onclick="send('/sandbox/push', { to: ${id}, type: '${type}' })">${name}</button>`) : ''}</td></tr>`)}</table>
<script>const send = (path, body) => fetch(path, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) }).then(reply => reply.json()).then(({ msg }) => msg && alert(msg)).catch(alert).finally(() => location.reload())</script>
</html>`))
}
