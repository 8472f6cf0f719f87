import type { Film, Show } from '@/records/films'
import { sameId } from '@/app/api/readers'
import { handover } from '@/kit/screen/handover'

/** The show that the buyer has chosen, with what its film is called and looks like. */
interface ChosenShow extends Show {
  filmId: Film['id']
  name: string
  filmPic: string
  filmGrade: Film['grade']
}

/** Stays until another show is chosen. */
export const movieData = handover<ChosenShow>('movieData')

/** The same show as the cinema plays it by now; as it was, once it is no longer sold. */
export async function reloadShow(chosen: ChosenShow): Promise<ChosenShow> {
  const { cinemaId, filmId, showId } = chosen
  const days = await $API.movie.getcinemaSchedule.http({ cinemaId, filmId })
  return { ...chosen, ...days?.flatMap(({ schedules }) => schedules ?? []).find(show => sameId(show.showId, showId)) }
}
