/** "顾客：小满(13800000001)". */
export const customer = (name = '', mobile = '') => `顾客：${name}${mobile && `(${mobile})`}`
