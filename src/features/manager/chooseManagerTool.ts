import type { ManagerTools } from '@/records/manager'
import { handover } from '@/kit/screen/handover'

/** The group of a manager's tools that was tapped last. */
export const chooseManagerTool = handover<ManagerTools>('chooseManagerTool')
