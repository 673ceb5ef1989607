import type { LiveShow } from '../../store/live/shows.ts'

const replays = 2

/** What the carousel shows: what is on air or to come, and the newest replays. One that is over says nothing there. */
export function heroShows(heroes: readonly LiveShow[], replaysLives: readonly LiveShow[]) {
  const isOpen = ({ isFinished, isClosed, isPastAndNeverStarted }: LiveShow) =>
    !isFinished && !isClosed && !isPastAndNeverStarted
  const shows = [...heroes.filter(isOpen), ...replaysLives.slice(0, replays)]
  return shows.filter(({ id }, place) => shows.findIndex(other => other.id === id) === place)
}
