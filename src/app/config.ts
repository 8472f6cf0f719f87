import { isAndroid } from '@/platform/device'

const env = import.meta.env

/** Without a setting, the server has the same address as the page, as in development. */
const serverAddress = (address: string | undefined, path = '') => address || location.origin + path

export const SERVERS = {
  production: { API_URL: serverAddress(env.VITE_API_URL), NOTICE_URL: serverAddress(env.VITE_NOTICE_URL, '/notice') },
  test: { API_URL: serverAddress(env.VITE_TEST_API_URL), NOTICE_URL: serverAddress(env.VITE_TEST_NOTICE_URL, '/notice') },
}

/** Values for missing settings in development. A build for users has none. */
const developmentValues = __SANDBOX__ ? { phone: 13800000000, mapKey: '0'.repeat(32), miniProgram: 'gh_sandbox' } : undefined

/** The delay between a tap and the change of the screen, in milliseconds. */
export const SKIP_DELAY = 300

function createConfig() {
  return {
    ...SERVERS.production,
    MEET_GZH_URL: `${SERVERS.production.API_URL}/meet`,
    /** The writing assistant. It is a separate service and gets no token. */
    CHAT_URL: env.VITE_CHAT_URL || '/chat',
    /** 2 production, 1 test. */
    SERVER: 2,
    SERVICE_PHONE: Number(env.VITE_SERVICE_PHONE) || developmentValues?.phone,
    AMAP_APP_KEY: isAndroid() ? env.VITE_MAP_APP_KEY || developmentValues?.mapKey : '0',
    AMAP_H5_KEY: env.VITE_MAP_WEB_KEY || developmentValues?.mapKey,
    /** The mini-program on share cards. */
    XCX_TOKER: { ghId: env.VITE_MINI_PROGRAM_ID || developmentValues?.miniProgram, type: 0, webUrl: env.VITE_SITE_URL || location.origin },
    /** The `sys` header: Base64 of the device record. Empty until the first request of a signed-in user. */
    DEVICE_INFO: '',
    CTYPE: 1,
    /** `startUp` sets the version of the installed app. */
    VERSION: '1.0',
    APP_NAME: 'Velmora',
    /** Pending requests. Identical calls have the same key. */
    REPEAT_REQUEST: {} as Record<string, Promise<any>>,
    /** The timer of the pending navigation. A new navigation replaces it. */
    DEBOUNCE_SKIP: undefined as ReturnType<typeof setTimeout> | undefined,
  }
}

/** Values can change at any time, so read them only when you need them. */
export const $CONFIG = createConfig()

export function resetConfig() {
  clearTimeout($CONFIG.DEBOUNCE_SKIP)
  Object.assign($CONFIG, createConfig())
}
