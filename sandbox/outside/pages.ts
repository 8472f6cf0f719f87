/*
 * Serves the small web pages that open outside the app's own screens: confirmations, invitations,
 * agreements and notices. Each interactive page pairs a GET that shows a form with a POST to the
 * same address that changes the shared `world` and answers with a result page. The exported
 * function registers the routes, and their order matters because one of them matches a whole level
 * of `/h5`.
 */
import type { Hono } from 'hono'
import type { User } from '../people/users'
import type { World } from '../world'
import { html } from 'hono/html'
import { takeSeat } from '../joint/units'
import { find, refuse } from '../route'
import { findInvitedApplication, registerCompany } from '../selling/registration'

/**
 * The `html` tag escapes plain strings such as `title`. Pass a `body` that was itself built with
 * `html`, or its markup shows up as text.
 */
function page(title: string, body: unknown) {
  return html`<!doctype html>
<html lang="zh-CN"><meta charset="UTF-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title>
<style>body{font:16px/1.8 sans-serif;color:#333;margin:0 auto;max-width:640px;padding:16px}h1{font-size:20px}h2{font-size:17px}</style>
<h1>${title}</h1>${body}</html>`
}

const AGREEMENTS: Record<string, [title: string, ...paragraphs: string[]]> = {
  login_agree: ['用户协议', '欢迎使用 Velmora。注册、登录和使用本应用，即表示您同意本协议。', '请妥善保管您的账号和验证码，不要转告他人。账号下的下单、支付和发布行为由您本人负责。', '您发布的文章、视频和评论须遵守法律法规，不得侵犯他人的权利。'],
  login_policy: ['隐私政策', '我们只收集提供服务所需的信息：手机号用于登录，位置用于推荐附近的商品和服务，收货地址用于配送。', '未经您的同意，我们不会向第三方提供您的个人信息。您可以随时在设置中修改资料或注销账号。'],
  agreement_movie: ['电影票购票协议', '电影票售出后不支持退换，请在支付前核对影院、影片、场次和座位。', '出票成功后，请凭取票码在影院自助机取票。'],
}

/** The legal person of a company opens this page on another phone to confirm the application. */
function legalPersonPage(app: Hono, world: World) {
  const render = (body: unknown) => page('法人核验', body)
  app.get('/h5/legalPerson/:code', (c) => {
    const application = findInvitedApplication(world, c.req.param('code'))
    return c.html(render(application
      ? html`<p>${application.name} 正在申请商家入驻，请法人 ${application.legalPerson} 本人完成核验。</p><form method="post"><button style="font:inherit;padding:8px 24px">开始人脸核验</button></form>`
      : html`<p>链接已失效，请联系申请人重新发起核验。</p>`))
  })
  app.post('/h5/legalPerson/:code', (c) => {
    // Looks the application up again, because it may have changed between opening the page and
    // pressing the button.
    const application = findInvitedApplication(world, c.req.param('code'))
    if (application)
      registerCompany(world, application)
    return c.html(render(html`<p>${application ? `核验通过，${application.name} 已入驻。` : '链接已失效，请联系申请人重新发起核验。'}</p>`))
  })
}

/** The page behind an invitation link. The user enters a phone number and joins. */
function invitationPage(app: Hono, world: World, path: string, invitation: string, accept: (user: User, query: Record<string, string>) => string) {
  const render = (body: unknown) => page('成员邀请', body)
  // The form has no `action`, so the browser posts to the current address with its query string.
  // That is how `groupId`, `role` or `communityId` reach `accept`.
  app.get(path, c => c.html(render(html`<form method="post"><p>您的手机号</p><input name="mobile" inputmode="numeric" style="font:inherit"> <button style="font:inherit">${invitation}</button></form>`)))
  app.post(path, async (c) => {
    const { mobile } = await c.req.parseBody()
    const user = world.users.find(user => user.mobile === mobile)
    try {
      // `refuse` throws inside the `try`, so an unregistered number ends on the same kind of page
      // as a refusal from `accept`.
      return c.html(render(html`<p>${accept(user ?? refuse('请先在应用中注册'), c.req.query())}</p>`))
    }
    catch (refusal) {
      return c.html(render(html`<p>${(refusal as Error).message}</p>`))
    }
  })
}

/** Makes the user a steward of the community. */
function addSteward(world: World, user: User, id: string) {
  const community = find(world.communities, id, '社区')
  const resident = world.residents.find(({ userId, communityId }) => userId === user.id && communityId === community.id)
  // The lower role number wins: 1 stays 1, while 3 becomes 2. An invitation therefore never
  // demotes a resident or adds a second entry for the same community.
  if (resident)
    resident.role = Math.min(resident.role, 2) as 1 | 2
  else
    world.residents.push({ communityId: community.id, userId: user.id, role: 2 })
  return community
}

/** Web pages that the app opens or links in QR codes. */
export function addPageRoutes(app: Hono, world: World) {
  legalPersonPage(app, world)
  invitationPage(app, world, '/h5/share_career', '加入事业部', (user, { groupId, role }) => `您已加入 ${takeSeat(world, user, groupId, Number(role)).name}。`)
  invitationPage(app, world, '/h5/share_community', '加入社区', (user, { communityId }) => `您已成为 ${addSteward(world, user, communityId).communityName} 的服务管家。`)
  app.get('/h5/trail', c => c.html(page('物流轨迹', html`<p>运单 ${c.req.query('number')} 正在运输途中。</p>`)))
  // Has to follow `/h5/trail`: Hono tries handlers in the order of registration, and `trail` would
  // match `:code` too.
  app.get('/h5/:code', (c) => {
    // The first element is the title and the rest are paragraphs. A code without an entry, such as
    // `about`, gets the general page.
    const [title, ...paragraphs] = AGREEMENTS[c.req.param('code')] ?? ['Velmora', '在 Velmora 应用中打开，查看更多内容。']
    return c.html(page(title, paragraphs.map(text => html`<p>${text}</p>`)))
  })
  app.get('/meet', c => c.html(page('会Orlix', html`<p>近期没有会议。</p>`)))
  app.get('/notice/*', c => c.html(page('消息通知', html`<p>暂时没有新的通知。</p>`)))
}
