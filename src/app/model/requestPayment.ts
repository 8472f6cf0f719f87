import { isChatAppInstalled } from '@/platform/chatApp'
import { toast } from '@/platform/feedback'
import { pay } from '@/platform/payment'

const NO_CHAT_APP = '系统未安装微信，无法完成支付，请安装微信继续操作'

/** Pays an order that the server has signed. A failed or cancelled payment resolves with `state` false. */
export async function $requestPayment(provider: 'wxpay' | 'alipay', params: unknown) {
  if (provider === 'wxpay' && !await isChatAppInstalled()) {
    toast(NO_CHAT_APP)
    return Promise.reject(NO_CHAT_APP)
  }
  return pay(provider, params).then(
    res => ({ state: true, tip: '支付成功', res }),
    res => ({ state: false, tip: '支付失败', res }),
  )
}
