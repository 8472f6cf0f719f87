import type { FaceReport } from '@/platform/faceCheck'
import { startFaceCheck } from '@/platform/faceCheck'
import { toast } from '@/platform/feedback'

/** What the server issues for one check. */
type FaceParams = Record<'appId' | 'nonce' | 'userId' | 'sign' | 'orderNo' | 'licence' | 'faceId', string>

const SETTINGS = {
  showSuccessPage: true,
  showFailurePage: true,
  checkVideo: false,
  recordVideo: false,
  playVoice: true,
  detectCloseEyes: false,
  theme: '1',
  customerTipsLoc: '0',
  customerTipsInLive: '',
  customerTipsInUpload: '',
  customerLongTip: '',
  isEnableLog: false,
  windowLevel: '1',
  manualCookie: true,
  useWindowSecene: false,
}

function startRecord({ appId, nonce, userId, sign, orderNo, licence, faceId }: FaceParams) {
  return { apiVersion: '1.0.0', appId, nonce, userId, sign, orderNo, licence, faceId, faceType: '1', compareType: '0', sdkConfig: SETTINGS }
}

/** How a check ended and what to say about it; nothing for the steps on the way. */
function verdict({ scene, res: { success, error } }: FaceReport) {
  if (scene === 'wb_face_callback_login_failure')
    return { matched: false, text: error?.reason }
  if (scene !== 'wb_face_callback_verify_result')
    return
  if (success)
    return { matched: true, text: '刷脸成功' }
  return { matched: false, text: error?.domain === 'WBFaceErrorDomainCompareServer' ? '对比失败' : error?.desc }
}

/** Resolves when the face is the one on record; otherwise the person has been told. */
export function $checkFaceSDK(params: FaceParams) {
  return new Promise<void>((resolve, reject) => {
    function hear(report: FaceReport) {
      const end = verdict(report)
      if (!end)
        return
      toast(end.text || '刷脸失败')
      end.matched ? resolve() : reject()
    }
    startFaceCheck(startRecord(params), hear).catch(() => {
      toast('当前设备无法进行人脸识别')
      reject()
    })
  })
}
