import { ref } from 'vue'
import { closeOnBackPress } from '@/kit/screen/closeOnBackPress'
import { hideLoading, showLoading } from '@/platform/feedback'

type FaceParams = Parameters<typeof $checkFaceSDK>[0]

/**
 * Runs the face check and reports the result to the server. Back is blocked during the report, because leaving
 * would void the check.
 */
export function useFaceCheck(begin: () => Promise<FaceParams>, finish: (passed: { orderNo: string }) => Promise<unknown>) {
  const isFinishing = ref(false)
  closeOnBackPress(() => isFinishing.value, () => {})

  return async () => {
    const params = await begin()
    await $checkFaceSDK(params)
    isFinishing.value = true
    showLoading('正在认证', { mask: true })
    try {
      await finish({ orderNo: params.orderNo })
    }
    finally {
      isFinishing.value = false
      hideLoading()
    }
  }
}
