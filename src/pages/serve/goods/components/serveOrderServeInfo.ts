import type { Numeric } from '@/records/common'
import type { Service } from '@/records/services'
import { handover } from '@/kit/screen/handover'

/** The service detail passes the service to the checkout. */
export const serveOrderServeInfo = handover<Service & { id: Numeric }>('serveOrderServeInfo')
