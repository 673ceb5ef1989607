import { isPlainObject } from '../records/merge.ts'
import { id, list, record, text } from '../shape.ts'
import {
  auctionShape,
  guestShape,
  type LiveAuctionEvent,
  type LiveChatMessage,
  type LiveEvent,
  type LiveGuest,
  type LiveListingEvent,
  plantShape,
} from './events.ts'
import { hearAuction } from './hearBid.ts'
import { chatFrom, type ChatLine, hearLine, keptLine } from './hearLine.ts'
import { hearPlant } from './hearPlant.ts'
import { hearUsers, withGuest } from './hearUsers.ts'
import { readSales } from './readSales.ts'

/** What a show's room shows: what the live service kept of it, with all that was said since on top. */
export interface Room {
  /** Lines of people and of the system, oldest first. */
  readonly chat: readonly ChatLine[]
  readonly pinnedMessage?: LiveChatMessage
  /** The newest record of each plant. */
  readonly plants: Readonly<Record<string, LiveListingEvent>>
  /** The plant on screen. */
  readonly currentId?: string
  /** For the plant on screen since its auction began, in the order in which they came in. */
  readonly bids: readonly LiveAuctionEvent[]
  /** Names the winner of the last auction, also when the next plant is on screen already. */
  readonly end?: LiveAuctionEvent
  readonly guest?: LiveGuest
  /** Whom nobody can mute or block. */
  readonly hostId?: string
  /** Whom the host would have on video; nobody keeps it for them. */
  readonly invitedUsers: readonly string[]
  readonly mutedUsers: readonly string[]
  readonly blockedUsers: readonly string[]
  readonly note?: string
}

/** What the live service answers, read as far as it can be. */
export interface LiveRoomData {
  readonly hostId?: string
  readonly note?: string
  readonly listings: readonly LiveListingEvent[]
  readonly chat: readonly LiveChatMessage[]
  readonly pinnedChat?: LiveChatMessage
  readonly bids: readonly LiveAuctionEvent[]
  readonly guest?: LiveGuest
  readonly blockedUsers: readonly string[]
  readonly mutedUsers: readonly string[]
}

const people = (value: unknown) =>
  (list(record<{ user_id?: string }>({ user_id: id }))(value) ?? []).flatMap(({ user_id }) => user_id ?? [])

export function readRoomData(given: unknown): LiveRoomData {
  const data = isPlainObject(given) ? given : {}
  return {
    hostId: id(data.hostId),
    note: text(data.note),
    listings: list(plantShape)(data.listings) ?? [],
    chat: list(keptLine)(data.chat) ?? [],
    pinnedChat: keptLine(data.pinnedChat),
    bids: list(auctionShape)(data.bids) ?? [],
    guest: guestShape(data.guest),
    blockedUsers: people(data.blockedUsers),
    mutedUsers: people(data.mutedUsers),
  }
}

export const emptyRoom: Room = { chat: [], plants: {}, bids: [], invitedUsers: [], mutedUsers: [], blockedUsers: [] }

/** Where an event was heard, and when. */
export interface Heard {
  readonly event: LiveEvent
  readonly at: number
}

/**
 * How long after an event what is read may lack it, in milliseconds. Senders save most things themselves, after they have
 * told everybody; who is on video the host saves at once, and clears as fast when that device is gone.
 */
function savedWithin({ event, payload }: LiveEvent) {
  if (event === 'auctions') return 0
  if (event !== 'users') return 10_000
  // Nobody saves invitations: the room itself knows them.
  if (payload.action === 'invite') return 0
  return payload.action === 'join' || payload.action === 'leave' ? 1500 : 10_000
}

/** The room as it was read, with what came since the reading began on top of it. `now` is what was shown meanwhile. */
export function roomFrom(data: LiveRoomData, heard: readonly Heard[], askedAt: number, now: Room = emptyRoom): Room {
  const news = heard.filter(({ event, at }) => at >= askedAt - savedWithin(event))
  const plantNews = news.flatMap(({ event, at }) => (event.event === 'listings' ? { plant: event.payload, at } : []))
  const sales = readSales(data, now, plantNews, askedAt)
  const { hostId = now.hostId } = data
  const isOther = (one: string) => one !== hostId
  const read: Room = {
    ...sales,
    hostId,
    chat: chatFrom(data.chat, now.chat, askedAt),
    pinnedMessage: data.pinnedChat,
    guest: data.guest,
    invitedUsers: withGuest(now, data.guest?.userId).invitedUsers,
    mutedUsers: data.mutedUsers.filter(isOther),
    blockedUsers: data.blockedUsers.filter(isOther),
    note: data.note,
  }
  // Bids for a plant that was not on screen here have not counted yet.
  const isToldNow = ({ event }: LiveEvent) =>
    event === 'auctions' ? now.currentId !== sales.currentId : event !== 'listings'
  return news.filter(({ event }) => isToldNow(event)).reduce((room, { event, at }) => receive(room, event, at), read)
}

/** In milliseconds: no clock is further behind that of the services. */
const lag = 2000

/**
 * Anybody can say that an auction has ended before it has, and then bid alone. Nothing of that counts until the live
 * service has it, too.
 */
export const endsEarly = ({ plants }: Room, { event, payload }: LiveEvent, at: number) => {
  if (event !== 'auctions' && event !== 'listings') return false
  const { [payload.listingId]: plant } = plants
  const isEnd = payload.type === 'end' || payload.type === 'end-auction'
  return isEnd && !!plant && at + lag < (plant.finishedAt ?? Infinity)
}

/** The room after something was said there, at the time when it came in. Said twice, it counts once. */
export function receive(room: Room, said: LiveEvent, at: number): Room {
  if (endsEarly(room, said, at)) return room
  const { event, payload } = said
  switch (event) {
    case 'chat':
      return hearLine(room, payload, at)
    case 'auctions':
      return hearAuction(room, payload, at)
    case 'listings':
      return hearPlant(room, payload, at)
    case 'users':
      return hearUsers(room, payload)
    case 'note':
      return { ...room, note: payload.message || undefined }
  }
}
