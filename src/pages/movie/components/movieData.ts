import type { Film, Show } from '@/records/films'
import { sameId } from '@/app/api/readers'
import { handover } from '@/kit/screen/handover'

interface ChosenShow extends Show {
  filmId: Film['id']
  name: string
  filmPic: string
  filmGrade: Film['grade']
}

export const movieData = handover<ChosenShow>('movieData')

/** Returns the current data of the show, or the old data if it is no longer sold. */
export async function reloadShow(chosen: ChosenShow): Promise<ChosenShow> {
  const { cinemaId, filmId, showId } = chosen
  const days = await $API.movie.getcinemaSchedule.http({ cinemaId, filmId })
  return { ...chosen, ...days?.flatMap(({ schedules }) => schedules ?? []).find(show => sameId(show.showId, showId)) }
}
