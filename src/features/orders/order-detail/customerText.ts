/** "顾客：小满(13800000001)". */
export const customerText = (name = '', mobile = '') => `顾客：${name}${mobile && `(${mobile})`}`
