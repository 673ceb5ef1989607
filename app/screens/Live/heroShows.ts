import { isOffered, type LiveShow } from '../../store/live/shows.ts'

const replays = 2

interface Lists {
  readonly heroes: readonly LiveShow[]
  /** The heroes lack a show that has begun more than a day late. */
  readonly onAir: readonly LiveShow[]
  readonly replaysLives: readonly LiveShow[]
}

/** What the carousel shows: what is on air or to come, and the newest replays. One that is over says nothing there. */
export function heroShows({ heroes, onAir, replaysLives }: Lists) {
  const shows = [
    ...[...heroes, ...onAir].filter(show => show.isLive && isOffered(show)),
    ...heroes.filter(show => isOffered(show)),
    ...replaysLives.filter(show => isOffered(show, true)).slice(0, replays),
  ]
  return shows.filter(({ id }, place) => shows.findIndex(other => other.id === id) === place)
}
