import { isAndroid } from '@/platform/device'

const env = import.meta.env

/** The sandbox server answers on the page's own address; a build for users names its servers. */
const server = (address: string | undefined, path = '') => address || location.origin + path

export const SERVERS = {
  production: { API_URL: server(env.VITE_API_URL), NOTICE_URL: server(env.VITE_NOTICE_URL, '/notice') },
  test: { API_URL: server(env.VITE_TEST_API_URL), NOTICE_URL: server(env.VITE_TEST_NOTICE_URL, '/notice') },
}

/** Replace missing settings in front of the sandbox server. A build for users does without them. */
const samples = __SANDBOX__ ? { phone: 13800000000, mapKey: '0'.repeat(32), miniProgram: 'gh_sandbox' } : undefined

/** So long after a tap a screen opens or goes, in milliseconds. */
export const SKIP_DELAY = 300

function initial() {
  return {
    ...SERVERS.production,
    MEET_GZH_URL: `${SERVERS.production.API_URL}/meet`,
    /** The writing assistant, a service of its own that never learns who asks. */
    CHAT_URL: env.VITE_CHAT_URL || '/chat',
    /** 2 production, 1 test. */
    SERVER: 2,
    SERVICE_PHONE: Number(env.VITE_SERVICE_PHONE) || samples?.phone,
    AMAP_APP_KEY: isAndroid() ? env.VITE_MAP_APP_KEY || samples?.mapKey : '0',
    AMAP_H5_KEY: env.VITE_MAP_WEB_KEY || samples?.mapKey,
    /** The sibling mini-program, as a share card names it. */
    XCX_TOKER: { ghId: env.VITE_MINI_PROGRAM_ID || samples?.miniProgram, type: 0, webUrl: env.VITE_SITE_URL || location.origin },
    /** Base64 device record of the `sys` header; empty until the first request of a signed-in person. */
    DEVICE_INFO: '',
    CTYPE: 1,
    /** Replaced at start-up by the installed package's version. */
    VERSION: '1.0',
    APP_NAME: 'Velmora',
    /** Requests under way, by what makes two of them the same. */
    REPEAT_REQUEST: {} as Record<string, Promise<any>>,
    /** The one pending navigation, whichever screen asked for it: the last call within `SKIP_DELAY` wins. */
    DEBOUNCE_SKIP: undefined as ReturnType<typeof setTimeout> | undefined,
  }
}

/** One mutable record for everybody; readers take each value at the moment of use. */
export const $CONFIG = initial()

export function resetConfig() {
  clearTimeout($CONFIG.DEBOUNCE_SKIP)
  Object.assign($CONFIG, initial())
}
