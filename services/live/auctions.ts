import type { LiveAuctionEvent, LiveListingEvent } from '../../app/domain/live/events.ts'
import type { Data } from '../../app/domain/records/records.ts'
import type { Step } from '../clock.ts'
import { saveListing } from '../marketplace/keep.ts'
import type { Listing, Show, ShowAuction } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'
import { tellOfPlant } from './plants.ts'
import { sellToWinner } from './shellOrders.ts'
import { hostOf } from './shows.ts'

/** Bids may still be on their way when the time is up. */
const grace = 1000

const auctionOf = ({ auctions }: Show, id: string) => auctions.find(({ listingId }) => listingId === id)
const amountOf = (bid?: Data) => Number(bid?.bidAmount ?? 0)

/** Whoever is there can bid; the plant goes to somebody who can buy it. */
const isBuyer = (store: Store, show: Show, userId = '') =>
  userId !== hostOf(store, show) && store.get('users', userId) !== undefined

/** The show after something was said about bids, which are kept as they were sent. */
export const hearAuction = (store: Store, show: Show, said: LiveAuctionEvent, payload: Data, now: number): Show => {
  const { type, listingId, bidAmount = 0, bidTimestamp = now, userId } = said
  if (type === 'pin' || type === 'start') return { ...show, onScreen: listingId, bids: [] }
  const auction = auctionOf(show, listingId)
  const isLate = auction && bidTimestamp > auction.finishedAt && now > auction.finishedAt
  if (type === 'end' || isLate) return show

  const isListed = show.onScreen === listingId && show.bids.at(-1)?.type !== 'end'
  const leads = bidAmount > amountOf(auction?.bid) && isBuyer(store, show, userId)
  return {
    ...show,
    bids: isListed ? [...show.bids, payload] : show.bids,
    auctions: leads ? show.auctions.map(one => (one === auction ? { ...one, bid: payload } : one)) : show.auctions,
  }
}

/** The show after something was said about a plant, which may be that its auction begins. */
export const hearPlant = (store: Store, show: Show, said: LiveListingEvent, payload: Data): Show => {
  const { type, listingId, finishedAt } = said
  const isOnScreen = show.onScreen === listingId
  if (type === 'pin') return isOnScreen ? show : { ...show, onScreen: listingId, bids: [] }
  if (type === 'unpin') return isOnScreen ? { ...show, onScreen: undefined, bids: [] } : show
  const isOurs = store.get('listings', listingId)?.authorId === hostOf(store, show)
  if (type !== 'start-auction' || !finishedAt || !isOurs || auctionOf(show, listingId)) return show
  const auction = { listingId, finishedAt, plant: { ...payload, listingId } }
  return { ...show, onScreen: listingId, bids: [], auctions: [...show.auctions, auction] }
}

const sell = (services: Services, show: Show, listing: Listing, bid: Data): Data => {
  const { store } = services
  const price = Math.round(amountOf(bid) * 100)
  const {
    id: orderId,
    listingId,
    customerId: userId,
  } = sellToWinner(services, show, listing, String(bid.userId), price)
  const sold = store.get('listings', listingId)!
  if (!sold.stock)
    saveListing(store, { ...sold, publicData: { ...sold.publicData, closedAuction: true, closedAuctionInt: 1 } })

  const payload = { ...bid, type: 'end', createdAt: services.clock.iso() }
  const bids = show.onScreen === listingId ? [...show.bids, payload] : show.bids
  store.save('shows', { ...show, bids, sales: [...show.sales, { orderId, listingId, userId }] })
  services.channels.send({ topic: show.id, event: 'auctions', payload })
  return { price, buyerDisplayName: bid.displayName, buyerAvatarUrl: bid.avatarUrl }
}

const end = (services: Services, running: Show, { listingId, finishedAt, bid, plant }: ShowAuction) => {
  const { store } = services
  const auctions = running.auctions.filter(one => one.listingId !== listingId)
  const show = store.save('shows', { ...running, auctions })
  const listing = store.get('listings', listingId)
  // The host has taken it out of the show.
  if (listing?.state !== 'published') return
  // Its winner is named first: after the second word the auction is over.
  const sale = bid && listing.stock ? sell(services, show, listing, bid) : undefined
  const known = show.plants.find(one => one.listingId === listingId) ?? plant
  tellOfPlant(services, show.id, known, { ...sale, type: 'end-auction', finishedAt })
}

/** Every auction of a show ends by itself. */
export const endingAuctions = (services: Services): Step[] =>
  services.store
    .all('shows')
    .flatMap(show =>
      show.auctions.map(auction => ({ at: auction.finishedAt + grace, take: () => end(services, show, auction) })),
    )
