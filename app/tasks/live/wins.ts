import { findBegunOrders } from '../../api/buying/purchase.ts'
import { isAgreed } from '../../domain/orders/purchase.ts'
import { liveDataLoaded, type ReadRoom } from '../../store/live/room.ts'
import { keyOfWin, type Win, winsFound, winTold } from '../../store/live/wins.ts'
import { backoffOf } from '../backoff.ts'
import { notesUnder } from '../notes.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher } from '../watcher.ts'

const toldWins = notesUnder(storageKeys.toldWin)
const noteOf = (liveId: string, win: Win) => `${liveId} ${keyOfWin(win)}`

/** Of one plant there may be several, each with an auction of its own. */
const winsIn = ({ data, soldListings }: ReadRoom): readonly Win[] => {
  const isAuctioned = (id: string) => data.listings.some(plant => plant.listingId === id && plant.isAuction)
  const ids = soldListings.flatMap(({ listingId = '' }) => (isAuctioned(listingId) ? listingId : []))
  return ids.map((listingId, at) => ({ listingId, place: ids.slice(0, at).filter(id => id === listingId).length }))
}

/** What somebody has won in a show, also while they were away: they hear of it once, and pay it from its order. */
export const winsWatcher: AppWatcher = ({ latest, every }, { client }) => {
  latest(
    liveDataLoaded,
    async (task, { liveId, read }) => {
      const wins = winsIn(read)
      if (wins.length === 0) return
      const told = await toldWins.all(task)
      task.put(
        winsFound(
          liveId,
          wins.filter(win => !told.includes(noteOf(liveId, win))),
        ),
      )
      const hasOrder = ({ listingId }: Win) =>
        Object.values(task.state().entities.bookings).some(order => order.listingId === listingId && isAgreed(order))
      const rest = backoffOf(task)
      while (!wins.every(hasOrder)) {
        const { ok } = await task.run(findBegunOrders(client, 'transition/request-payment-after-bid'))
        if (ok) return
        await rest()
      }
    },
    undefined,
    ({ liveId }) => liveId,
  )
  every(winTold, (task, { liveId, win }) => toldWins.add(task, noteOf(liveId, win)))
}
