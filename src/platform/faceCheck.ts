import { registerService } from './registerService'

/** The plugin's reports, by scene; all but two of them are steps on the way. */
export interface FaceReport {
  scene: string
  res: { success: boolean, error?: { reason?: string, domain?: string, desc?: string } }
}

export interface FaceCheckPlugin {
  start: (record: object, told: (report: FaceReport) => void) => Promise<unknown>
}

const faceCheck = registerService<FaceCheckPlugin>('FaceCheck')

/** Rejects when the check can't even begin. */
export const startFaceCheck = (record: object, told: (report: FaceReport) => void) => faceCheck.start(record, told)
