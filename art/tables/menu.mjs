// Icons of the workbench tools in the sandbox server's menus.
import { badge, BRIGHT_RED, GREY, icon, tile } from '../kit.mjs'

const SHOPS = {
  eCommerce: badge('handbag-fill', 88, 'red'),
  catering: badge('fork-knife-fill', 88, 'orange'),
  serve: badge('wrench-fill', 88, 'purple'),
  supermarket: badge('storefront-fill', 88, 'green'),
}

/**
 * The keys are file names and need not match the drawing: `goods` uses the package glyph, while
 * `package` uses a shopping bag. These keys share one namespace with `SHOPS` and the tabs.
 */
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
  code: tile('scan-bold', 'pink'),
  money: tile('hand-coins-fill', 'orange'),
  staff: tile('identification-badge-fill', 'blue'),
  account: tile('wallet-fill', 'red'),
  system: tile('gear-six-fill', 'purple'),
  lock: tile('user-minus-fill', 'red'),
  approval: tile('stamp-fill', 'blue'),
  business: tile('briefcase-fill', 'blue'),
  package: tile('shopping-bag-open-fill', 'purple'),
  channel: tile('tree-structure-fill', 'teal'),
  gift: tile('gift-fill', 'pink'),
}

/**
 * These are base names of drawings. The chosen state adds `-fill`, so a drawing used here needs a
 * filled variant as well.
 */
const TABS = { work: 'squares-four', message: 'chat-circle-dots', mine: 'user' }
/**
 * `flatMap` turns each tab into two entries. `work` gives tab-work in grey from squares-four, and
 * tab-work-on in bright red from squares-four-fill.
 */
const tabs = Object.fromEntries(Object.entries(TABS).flatMap(([name, drawing]) =>
  [[`tab-${name}`, icon(drawing, 60, GREY)], [`tab-${name}-on`, icon(`${drawing}-fill`, 60, BRIGHT_RED)]]))

/**
 * When names clash, the later group wins in the merge; the `tab-` prefix keeps the tabs apart from
 * the tools.
 */
export default Object.fromEntries(Object.entries({ ...SHOPS, ...TOOLS, ...tabs }).map(([name, drawing]) => [`../sandbox/media/menu/${name}.png`, drawing]))
