import { ad } from './ad'
import { address } from './address'
import { article } from './article'
import { cart } from './cart'
import { city } from './city'
import { community } from './community'
import { eCommerce } from './eCommerce'
import { historyRecord } from './historyRecord'
import { login } from './login'
import { manager } from './manager'
import { merchant } from './merchant'
import { movie } from './movie'
import { project } from './project'
import { resourceGoods } from './resourceGoods'
import { search } from './search'
import { serve } from './serve'
import { supermarket } from './supermarket'
import { sysConfig } from './sysConfig'
import { user } from './user'
import { video } from './video'
import { welfare } from './welfare'

/** Every operation of the server, by area: `$API.cart.addCart.http(line)`. */
export const $API = {
  ad,
  address,
  article,
  cart,
  city,
  community,
  eCommerce,
  historyRecord,
  login,
  manager,
  merchant,
  movie,
  project,
  resourceGoods,
  search,
  serve,
  supermarket,
  sysConfig,
  user,
  video,
  welfare,
}
