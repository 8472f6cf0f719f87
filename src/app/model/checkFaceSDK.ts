/*
 * Runs one face check and turns its reports into a promise. The server's parameters and the fixed
 * settings form the start record, and each report is then reduced to a result with a text. Reports
 * without a result leave the promise pending.
 */
import type { FaceReport } from '@/platform/faceCheck'
import { startFaceCheck } from '@/platform/faceCheck'
import { toast } from '@/platform/feedback'

/** The parameters of one check, issued by the server. */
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

/** Returns undefined while the check is still running. */
function checkResult({ scene, res: { success, error } }: FaceReport) {
  if (scene === 'wb_face_callback_login_failure')
    return { matched: false, text: error?.reason }
  // Any other scene is no final result, so the caller keeps waiting.
  if (scene !== 'wb_face_callback_verify_result')
    return
  if (success)
    return { matched: true, text: '刷脸成功' }
  // A failed comparison gets a fixed text, other errors show their own description.
  return { matched: false, text: error?.domain === 'WBFaceErrorDomainCompareServer' ? '对比失败' : error?.desc }
}

/** Resolves if the face matches. Otherwise it shows the reason and rejects. */
export function $checkFaceSDK(params: FaceParams) {
  return new Promise<void>((resolve, reject) => {
    function handleReport(report: FaceReport) {
      const result = checkResult(report)
      if (!result)
        return
      // A failure may come without a description, so there is a general text.
      toast(result.text || '刷脸失败')
      // Rejects without an `Error`, which `$throw` ignores, because the user has already seen the
      // toast.
      result.matched ? resolve() : reject()
    }
    // If the check can't start, this settles the promise in place of a report.
    startFaceCheck(startRecord(params), handleReport).catch(() => {
      toast('当前设备无法进行人脸识别')
      reject()
    })
  })
}
