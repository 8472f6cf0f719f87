import { handover } from '@/kit/screen/handover'

/** The interests that the person has so far; the names stand in the order of the ids. */
export const likeTags = handover<{ ids: string[], names: string[] }>('likeTag')
