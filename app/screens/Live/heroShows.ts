import { isOffered, type LiveShow } from '../../store/live/shows.ts'

const replays = 2

/** What the carousel shows: what is on air or to come, and the newest replays. One that is over says nothing there. */
export function heroShows(heroes: readonly LiveShow[], replaysLives: readonly LiveShow[]) {
  const shows = [
    ...heroes.filter(show => isOffered(show)),
    ...replaysLives.filter(show => isOffered(show, true)).slice(0, replays),
  ]
  return shows.filter(({ id }, place) => shows.findIndex(other => other.id === id) === place)
}
