import type { Service } from '@/records/services'
import type { Numeric } from '@/records/user'
import { handover } from '@/kit/screen/handover'

/** The service that a detail screen leaves for its checkout. */
export const serveOrderServeInfo = handover<Service & { id: Numeric }>('serveOrderServeInfo')
