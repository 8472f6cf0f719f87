import type { Film, Show } from '@/records/films'
import { handover } from '@/kit/handover'

/** The show that the buyer has chosen, with what its film is called and looks like. */
interface ChosenShow extends Show {
  name: string
  filmPic: string
  filmGrade: Film['grade']
}

/** Stays until another show is chosen. */
export const movieData = handover<ChosenShow>('movieData')
