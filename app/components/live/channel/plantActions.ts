import { showAlert } from '../../../device/alert'
import { now } from '../../../device/clock'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import {
  nextRecord,
  type Plant,
  type PlantEdit,
  type PlantNews,
  type SaidPlant,
  withEdit,
} from '../../../domain/live/nextRecord.ts'
import { getPlantState } from '../../../domain/live/plantState.ts'
import { t } from '../../../i18n/t.ts'
import type { LiveRoom } from './roomOf.ts'
import type { BroadcastMessage } from './useRoom.ts'

/** The word comes back to its sender within this time. */
const moment = 1000

/** What went out may be known to have done so before it has come back. */
const hearStart = (room: LiveRoom, finishedAt: number) =>
  new Promise<void>(resolve => {
    const isHeard = () => Object.values(room.state().plants).some(plant => plant.finishedAt === finishedAt)
    const end = () => {
      stop()
      clearTimeout(timer)
      resolve()
    }
    const timer = setTimeout(end, moment)
    const stop = room.listen(() => isHeard() && end())
    if (isHeard()) end()
  })

interface Channel {
  readonly room: LiveRoom
  readonly broadcastMessage: BroadcastMessage
  readonly isInPracticeMode?: boolean
}

/** What hosts and moderators do with the plants of a room. Each tells whether it went out. */
export function plantActions(
  { room, broadcastMessage, isInPracticeMode: isPractice = false }: Channel,
  save: (record: SaidPlant) => void,
) {
  const find = (id: string) => room.state().plants[id]
  const stateOf = (plant: LiveListingEvent) => getPlantState(plant, now(), isPractice)
  let lastSave: Promise<unknown> = Promise.resolve()
  let isStarting = false

  const tell = (plant: Plant, news: PlantNews) => {
    const record = nextRecord(room.state(), plant, news, now(), isPractice)
    const isSent = broadcastMessage('listings', record)
    // What has become of the plant itself holds, heard or not.
    const isItsOwn = news.type === 'add' || news.type === 'update'
    // Latecomers find things in the order in which they happened.
    lastSave = Promise.all([isSent, lastSave]).then(([isHeard]) => {
      if (isPractice ? news.type === 'add' : isHeard || isItsOwn) save(record)
    })
    return isSent
  }
  /** The same for what somebody has just pressed: they learn of it where nobody else has. */
  const tellPressed: typeof tell = async (...news) => {
    const isSent = await tell(...news)
    if (!isSent) showAlert({ title: t('screen:live:PlantLost'), buttons: [{ text: t('screen:form:Ok') }] })
    return isSent
  }

  /** Nothing comes on screen or leaves it while an auction runs. */
  const isHeldUp = () => {
    const isRunning = isStarting || Object.values(room.state().plants).some(one => stateOf(one) === 'running')
    if (isRunning) showAlert({ title: t('screen:live:AuctionCantStart'), buttons: [{ text: t('screen:form:Ok') }] })
    return isRunning
  }
  const isFree = (id: string) => {
    const known = find(id)
    return !known || stateOf(known) === 'free'
  }

  const pinListing = async (plant: Plant) => {
    const { listingId, isAuction } = plant
    if (isHeldUp() || !isFree(listingId)) return false
    const isSent = tellPressed(plant, { type: 'pin', isPinned: true })
    if (isAuction) void broadcastMessage('auctions', { type: 'pin', listingId })
    return isSent
  }

  return {
    pinListing,
    unpinListing: async (plant: Plant) => !isHeldUp() && tellPressed(plant, { type: 'unpin', isPinned: false }),
    addListing: async (plant: Plant, isPinned = false) => {
      const isSent = tell(plant, { type: 'add', isPinned: false })
      return isPinned ? pinListing(plant) : isSent
    },
    /** Its photo has come. What latecomers find of it stays as it was saved: its auction may begin at this moment. */
    tellPhoto: async (listingId: string) => {
      const known = find(listingId)
      return !!known && broadcastMessage('listings', { ...known, type: 'add' })
    },
    updateListing: async (listingId: string, edit: PlantEdit) => {
      const known = find(listingId)
      return !!known && tell(withEdit(known, edit), { type: 'update' })
    },
    soldListing: async (listingId: string, soldBy: string) => {
      const known = find(listingId)
      return !!known && tell(known, { type: 'sold', soldBy })
    },
    /** A second press would wipe the bids: it sends nothing, also before the first is heard. */
    startAuction: async (plant: Plant) => {
      const { listingId, isAuction, auctionTimer = 0 } = plant
      if (!isAuction || auctionTimer <= 0 || isHeldUp() || !isFree(listingId)) return false
      const finishedAt = now() + auctionTimer * 1000
      isStarting = true
      void broadcastMessage('auctions', { type: 'start', listingId, finishedAt })
      const isSent = await tellPressed(plant, { type: 'start-auction', isPinned: true, finishedAt })
      if (isSent) await hearStart(room, finishedAt)
      isStarting = false
      return isSent
    },
  }
}
