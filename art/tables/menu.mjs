// The tools of a merchant's shops, as the sandbox server names them.
import { badge, tile } from '../kit.mjs'

const SHOPS = {
  eCommerce: badge('handbag-fill', 88, 'red'),
  catering: badge('fork-knife-fill', 88, 'orange'),
  serve: badge('wrench-fill', 88, 'purple'),
  supermarket: badge('storefront-fill', 88, 'green'),
}

const TOOLS = {
  orders: tile('clipboard-text-fill', 'blue'),
  goods: tile('package-fill', 'red'),
  services: tile('wrench-fill', 'purple'),
  categories: tile('squares-four-fill', 'orange'),
  delivery: tile('truck-fill', 'teal'),
  address: tile('map-pin-fill', 'green'),
  store: tile('storefront-fill', 'green'),
  figures: tile('chart-bar-fill', 'purple'),
  hall: tile('lightning-fill', 'yellow'),
  code: tile('scan-bold', 'grey'),
}

export default Object.fromEntries(Object.entries({ ...SHOPS, ...TOOLS }).map(([name, drawing]) => [`../sandbox/media/menu/${name}.png`, drawing]))
