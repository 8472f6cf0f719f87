/*
 * Claiming the reward uses up one watched ad and books 50 to the user's `use` balance.
 */
import { move } from '../books/wallets'
import { post, refuse } from '../route'

export default [
  post('/app/data/appUserSign/lookMoney', ({ world, user }) => {
    if (!world.adsWatched)
      refuse('请完整观看视频后再领取奖励')
    world.adsWatched--
    move(world, user, 'use', 50, '观看视频奖励')
  }),
]
