import type { Company } from '@/records/person'
import { handover } from '@/kit/screen/handover'

/** The company that somebody is about to register, as the server found it. */
export const preBindCompanyInfo = handover<Company>('preBindCompanyInfo')
