import type { Company } from '@/records/person'
import { handover } from '@/kit/screen/handover'

/** The company to register, as found by the server. */
export const preBindCompanyInfo = handover<Company>('preBindCompanyInfo')
