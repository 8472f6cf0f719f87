import type { Service } from '@/records/services'
import type { Numeric } from '@/records/user'
import { handover } from '@/kit/screen/handover'

/** The service detail passes the service to the checkout. */
export const serveOrderServeInfo = handover<Service & { id: Numeric }>('serveOrderServeInfo')
