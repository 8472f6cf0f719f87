import type { Service } from '@/app/api/types/services'
import { handover } from '@/composables/handover'

/** The service that a detail screen leaves for its checkout. */
export const serveOrderServeInfo = handover<Service>('serveOrderServeInfo')
