import { createPlayer } from '@/platform/audio'
import { onPush } from '@/platform/push'
import { sendEvent } from '@/shell/bus'
import { switchTab } from '@/shell/stack'
import { hasUnsavedWork } from './unsaved'

const asked = (content: string) => $toolTipBox({ content, cancelVal: '继续编辑', confirmVal: '查看', stays: true }).then(() => true, () => false)

/** Somebody waits: from the mine tab on, a shop for home services comes to its calls at once, and whoever runs others to the choice among them. */
function showCalls() {
  switchTab('/pages/tabbar/mine')
  const { getSellerInfo, getStoreType, getStoreId } = $store.sellerManage
  if (getStoreId && Number(getStoreType) === 3)
    $navigateToPage('/pages/sellerManage/serve/order/index')
  else if (getSellerInfo.businessId)
    $navigateToPage('/pages/sellerManage/subject/list')
}

/** What the server pushes to this phone: an order only sounds. */
export function listenToPushes() {
  const player = createPlayer()
  const play = (tone: string) => player.play(`/static/audio/${tone}.mp3`)
  return onPush(async (message) => {
    const type = message?.payload?.type
    if (type !== 'callout' && type !== 'order')
      return
    play(type)
    sendEvent(type)
    if (type === 'callout' && (!hasUnsavedWork() || await asked('收到新的服务呼叫。现在查看，已编辑的内容不会保留')))
      showCalls()
  })
}
