import type { ManagerTools } from '@/records/manager'
import { handover } from '@/kit/screen/handover'

/** Passes the chosen group of tools to the next screen. */
export const chooseManagerTool = handover<ManagerTools>('chooseManagerTool')
