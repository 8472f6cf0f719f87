import ad from './ad'
import address from './address'
import cart from './cart'
import city from './city'
import eCommerce from './eCommerce'
import historyRecord from './historyRecord'
import login from './login'
import movie from './movie'
import project from './project'
import search from './search'
import serve from './serve'
import supermarket from './supermarket'
import sysConfig from './sysConfig'
import user from './user'
import welfare from './welfare'

/** Every answer under /app/, one file per area, named as in the app's catalog. */
export const areas = [ad, address, cart, city, eCommerce, historyRecord, login, movie, project, search, serve, supermarket, sysConfig, user, welfare].flat()
