import { createPlayer } from '@/platform/audio'
import { onPush } from '@/platform/push'
import { sendEvent } from '@/shell/bus'
import { switchTab } from '@/shell/stack'
import { hasUnsavedWork } from './unsaved'

const confirmLeaving = (content: string) => $toolTipBox({ content, cancelVal: '继续编辑', confirmVal: '查看', stays: true }).then(() => true, () => false)

/** Opens the mine tab, then the list of calls (shops for home services) or the list of companies (other sellers). */
function showCalls() {
  switchTab('/pages/tabbar/mine')
  const { getSellerInfo, getStoreType, getStoreId } = $store.sellerManage
  if (getStoreId && Number(getStoreType) === 3)
    $navigateToPage('/pages/sellerManage/serve/order/index')
  else if (getSellerInfo.businessId)
    $navigateToPage('/pages/sellerManage/subject/list')
}

/** Plays a sound for each pushed order or call. A call also opens its list. */
export function listenToPushes() {
  const player = createPlayer()
  const play = (tone: string) => player.play(`/static/audio/${tone}.mp3`)
  return onPush(async (message) => {
    const type = message?.payload?.type
    if (type !== 'callout' && type !== 'order')
      return
    play(type)
    sendEvent(type)
    if (type === 'callout' && (!hasUnsavedWork() || await confirmLeaving('收到新的服务呼叫。现在查看，已编辑的内容不会保留')))
      showCalls()
  })
}
