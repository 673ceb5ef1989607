import { action } from '../actions.ts'
import { byId, reducer } from '../reducer.ts'
import type { RootState } from '../root.ts'

/** An auction that somebody has won in a show: its plant, and which of their wins of that plant it is. */
export interface Win {
  readonly listingId: string
  readonly place: number
}
export const keyOfWin = ({ listingId, place }: Win) => `${listingId} ${place}`

/** This device has not congratulated on these yet. */
export const winsFound = action('LIVE_WINS_FOUND', (liveId: string, wins: readonly Win[]) => ({ liveId, wins }))
/** Nobody hears of it a second time. */
export const winTold = action('LIVE_WIN_TOLD', (liveId: string, win: Win) => ({ liveId, win }))

interface Wins {
  readonly found: readonly Win[]
  readonly told: readonly string[]
}
const none: Wins = { found: [], told: [] }

const wins = reducer(none, ({ on }) => [
  on(winsFound, (_, { wins: found }) => ({ found })),
  on(winTold, ({ told }, { win }) => ({ told: [...told, keyOfWin(win)] })),
])

/** By the id of the show. */
export const liveWins = byId('liveId', wins)

/** The next auction on which this person is to be congratulated. */
export const selectNewWin =
  (liveId: string) =>
  ({ liveScreen }: RootState) => {
    const { found, told } = liveScreen.wins[liveId] ?? none
    return found.find(win => !told.includes(keyOfWin(win)))
  }
