/*
 * Answers lookups of the app version, picture addresses, share pages and share codes. An unknown
 * picture key gives an empty text, while an unknown page or share code is refused.
 */
import { get, refuse } from './route'

/**
 * The share route refuses a code that is missing here, so a new page needs an entry too.
 */
const PAGES = ['share_1', 'share_2', 'share_3', 'share_4', 'share_5', 'share_6', 'share_7', 'share_pro_1', 'share_career', 'share_ref_user', 'share_community', 'community_sequence', 'agreement_movie', 'login_agree', 'login_policy']

/** The addresses of the platform's pictures by key. */
const PICTURES: Record<string, string | undefined> = { bus_img: '/media/shops/3012-front.webp' }

export default [
  get('/app/app/appNewV', ({ world }) => world.version),

  get('/app/sys/sysConfig/getSysConfig', ({ input: { key } }) => PICTURES[key] ?? ''),

  get('/app/h5/share', ({ input: { code } }) => PAGES.includes(code) ? `/h5/${code}` : refuse('页面不存在')),

  get('/app/sys/sysShare/getByCode', ({ world, input: { code } }) => world.shareCodes[code] ?? refuse('分享口令已失效')),
]
