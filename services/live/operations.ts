/*
 * Answers the POST requests by which a live show is read and changed. `post` finds the show by the
 * body's `liveId`, hands it to the operation's work and wraps the result as JSON. Changes are
 * saved as a fresh copy of the show, so the record passed in stays as it was read. Saving a plant
 * has a route of its own because there the show's id sits inside the listing.
 */
import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { json } from '../http/answer.ts'
import { withOwnAddresses } from '../http/ownAddresses.ts'
import { invalid } from '../http/refusal.ts'
import { route } from '../http/router.ts'
import type { Show, ShowPlant } from '../records.ts'
import type { Services } from '../services.ts'
import { forgetPlant, savePlant } from './plants.ts'
import { roomData } from './roomData.ts'
import { recordSale, soldListings } from './sales.ts'
import { getShow } from './shows.ts'

const path = '/services/live/api/live/'

/** An operation on one show. The service knows no sessions. */
const post = (name: string, work: (services: Services, show: Show, body: Data) => unknown) =>
  route('POST', path + name, ({ services, body, origin }) => {
    const fields = (body ?? {}) as Data
    // Work that returns nothing is answered with an empty object.
    const answer = work(services, getShow(services.store, fields.liveId), fields) ?? {}
    // The answer passes through text so that addresses can be handled at any depth. Fields that
    // are undefined disappear on the way.
    return json(JSON.parse(withOwnAddresses(JSON.stringify(answer), origin)))
  })

const readUser = ({ userId }: Data) => {
  if (typeof userId === 'string') return userId
  throw invalid('userId: who?')
}

/** Announced there, and without an effect here. */
const notices = ['save-live', 'messages', 'add-listings', 'update-listings']

export const liveRoutes = [
  post('get-live-data', ({ store }, show, { userId }) => roomData(store, show, userId)),
  post('sell-listing', (services, show, { listingId, userId, buyerDisplayName, buyerAvatarUrl }) => {
    recordSale(services, show, { listingId, userId, buyerDisplayName, buyerAvatarUrl })
    // Reached only if `recordSale` has not thrown, as it does for an unpaid order.
    return { soldListings: soldListings(services.store, show, userId) }
  }),
  post('mute-user', ({ store }, show, body) => {
    const userId = readUser(body)
    const others = show.mutedUsers.filter(id => id !== userId)
    // Muting is a switch: with a and b muted, a leaves b, while c leaves both in place and is
    // added.
    const isMuted = others.length < show.mutedUsers.length
    store.save('shows', { ...show, mutedUsers: isMuted ? others : [...others, userId] })
  }),
  post('block-user', ({ store }, show, body) => {
    // Blocking is no switch: the set makes a repeated request harmless.
    store.save('shows', { ...show, blockedUsers: [...new Set([...show.blockedUsers, readUser(body)])] })
  }),
  post('add-guest', ({ store }, show, { data }) => void store.save('shows', { ...show, guest: data as Data })),
  post(
    'save-note',
    ({ store }, show, { note }) => void store.save('shows', { ...show, note: (note as string) || undefined }),
  ),

  route('POST', `${path}save-listing`, ({ services: { store }, body }) => {
    const { listing } = (body ?? {}) as { listing?: ShowPlant }
    const id = idText(listing?.listingId)
    // Refused before the show is looked up, so a plant without a usable id changes nothing.
    if (!listing || !id) throw invalid('listing: a plant of a show.')
    const show = getShow(store, listing.liveId)
    if (listing.type === 'delete') forgetPlant(store, show, id)
    else savePlant(store, show, listing)
    return json({})
  }),
  ...notices.map(name => route('POST', path + name, () => json({}))),
]
