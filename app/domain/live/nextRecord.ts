import type { LiveListingEvent } from './events.ts'
import { getPlantState } from './plantState.ts'
import { type LivePlant, titleOf } from './plantValues.ts'
import type { Room } from './room.ts'

/** What a plant is, whatever has happened to it. */
export type Plant = Omit<LiveListingEvent, 'type' | 'isPinned' | 'finishedAt' | 'soldBy'>
/** What happens to it. */
export type PlantNews = Pick<LiveListingEvent, 'type' | 'isPinned' | 'finishedAt' | 'soldBy'>

export type SaidPlant = LiveListingEvent & { readonly createdAt: number }

/** A plant as it is told next. It keeps its end until its auction has ended, and only a sale names a buyer. */
export function nextRecord(
  { plants, currentId }: Pick<Room, 'plants' | 'currentId'>,
  plant: Plant,
  news: PlantNews,
  now: number,
  isPractice: boolean,
): SaidPlant {
  const known = plants[plant.listingId]
  const state = known && getPlantState(known, now, isPractice)
  return {
    ...known,
    ...plant,
    // The clock of whoever told the last one may be ahead, and of two records the newer counts.
    createdAt: Math.max(now, (known?.createdAt ?? 0) + 1),
    isPinned: plant.listingId === currentId,
    finishedAt: state === 'running' || state === 'ending' ? known?.finishedAt : undefined,
    soldBy: undefined,
    buyerDisplayName: undefined,
    buyerAvatarUrl: undefined,
    ...news,
  }
}

/** What a host's form has changed. */
export type PlantEdit = Partial<
  Pick<LivePlant, 'label' | 'amount' | 'quantity' | 'type' | 'auctionTimer' | 'shippingSize'>
>

/** Only that is told: another device may have changed the rest since the form was opened. */
export function changesOfPlant(found: LivePlant, now: LivePlant): PlantEdit {
  const { label, amount, quantity, type, auctionTimer, shippingSize } = now
  const fields = Object.entries({ label, amount, quantity, type, auctionTimer, shippingSize })
  return Object.fromEntries(fields.filter(([name, value]) => value !== found[name as keyof PlantEdit]))
}

export const withEdit = (known: Plant, edit: PlantEdit): Plant => ({
  ...known,
  title: edit.label === undefined ? known.title : titleOf(edit.label),
  price: edit.amount ?? known.price,
  quantity: edit.quantity ?? known.quantity,
  isAuction: edit.type ? edit.type === 'auction' : known.isAuction,
  auctionTimer: edit.auctionTimer === undefined ? known.auctionTimer : Number(edit.auctionTimer),
  shippingSize: edit.shippingSize ?? known.shippingSize,
})
