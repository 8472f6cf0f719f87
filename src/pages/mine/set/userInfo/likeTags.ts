import { handover } from '@/kit/screen/handover'

/** The user's current interests. Ids and names have the same order. */
export const likeTags = handover<{ ids: string[], names: string[] }>('likeTag')
