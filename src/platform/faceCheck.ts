import { registerService } from './registerService'

/** The plugin reports every step. Only two scenes end the check. */
export interface FaceReport {
  scene: string
  res: { success: boolean, error?: { reason?: string, domain?: string, desc?: string } }
}

export interface FaceCheckPlugin {
  start: (record: object, onReport: (report: FaceReport) => void) => Promise<unknown>
}

const faceCheck = registerService<FaceCheckPlugin>('FaceCheck')

/** Rejects if the check can't start. */
export const startFaceCheck = (record: object, onReport: (report: FaceReport) => void) => faceCheck.start(record, onReport)
