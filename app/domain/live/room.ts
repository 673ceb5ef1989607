import { isPlainObject } from '../records/merge.ts'
import { id, list, record, text } from '../shape.ts'
import {
  auctionShape,
  chatShape,
  guestShape,
  type LiveAuctionEvent,
  type LiveChatMessage,
  type LiveEvent,
  type LiveGuest,
  type LiveListingEvent,
  type LiveUsersEvent,
  plantShape,
} from './events.ts'

/** What a show's room shows: what the live service kept of it, with all that was said since on top. */
export interface Room {
  /** Lines of people and of the system, oldest first. */
  readonly chat: readonly LiveChatMessage[]
  readonly pinnedMessage?: LiveChatMessage
  /** The newest record of each plant. */
  readonly plants: Readonly<Record<string, LiveListingEvent>>
  /** The plant on screen. */
  readonly currentId?: string
  /** For the plant on screen, in the order in which they came in. */
  readonly bids: readonly LiveAuctionEvent[]
  /** Names the winner of the last auction on screen. */
  readonly end?: LiveAuctionEvent
  readonly guest?: LiveGuest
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
    chat: list(chatShape)(data.chat) ?? [],
    pinnedChat: chatShape(data.pinnedChat),
    bids: list(auctionShape)(data.bids) ?? [],
    guest: guestShape(data.guest),
    blockedUsers: people(data.blockedUsers),
    mutedUsers: people(data.mutedUsers),
  }
}

export const emptyRoom: Room = { chat: [], plants: {}, bids: [], mutedUsers: [], blockedUsers: [] }

const byId = (plants: readonly LiveListingEvent[]) =>
  Object.fromEntries(plants.filter(({ type }) => type !== 'delete').map(plant => [plant.listingId, plant]))

/** Where an event was heard, and when. */
export interface Heard {
  readonly event: LiveEvent
  readonly at: number
}

/** Senders save these themselves, a moment after they have told everybody. */
const savedLate = 10_000
const isSavedLate = ({ event }: LiveEvent) => event === 'listings' || event === 'users' || event === 'note'

/**
 * The room as it was read, with what came since the reading began on top. `now` is what was shown meanwhile: no newer
 * record of a plant gives way to an older one.
 */
export function roomFrom(data: LiveRoomData, heard: readonly Heard[], askedAt: number, now: Room = emptyRoom): Room {
  const plants = byId(data.listings.map(plant => newer(now.plants[plant.listingId], plant)))
  const bids = data.bids.filter(({ type }) => type !== 'end')
  const read: Room = {
    chat: data.chat,
    pinnedMessage: data.pinnedChat,
    plants,
    currentId: data.listings.find(({ isPinned, type }) => isPinned && type !== 'delete')?.listingId,
    bids,
    end: data.bids.find(({ type }) => type === 'end'),
    guest: data.guest,
    mutedUsers: data.mutedUsers,
    blockedUsers: data.blockedUsers,
    note: data.note,
  }
  return heard
    .filter(({ event, at }) => at >= askedAt - (isSavedLate(event) ? savedLate : 0))
    .reduce((room, { event, at }) => receive(room, event, at), read)
}

const newer = (one: LiveListingEvent | undefined, other: LiveListingEvent) =>
  one && (one.createdAt ?? 0) > (other.createdAt ?? 0) ? one : other

/** The room after something was said there, at the time when it came in. Said twice, it counts once. */
export function receive(room: Room, { event, payload }: LiveEvent, at: number): Room {
  switch (event) {
    case 'chat':
      return hearLine(room, payload)
    case 'auctions':
      return hearAuction(room, payload, at)
    case 'listings':
      return hearPlant(room, payload)
    case 'users':
      return hearUsers(room, payload)
    case 'note':
      return { ...room, note: payload.message || undefined }
  }
}

const isSameLine = (one: LiveChatMessage, other: LiveChatMessage) =>
  one.createdAt === other.createdAt && one.userId === other.userId && one.message === other.message

function hearLine(room: Room, line: LiveChatMessage): Room {
  const { type, userId = '', event } = line
  if (type === 'unpin') return { ...room, pinnedMessage: undefined }
  if (type === 'pinned') return { ...room, pinnedMessage: line }
  const isSilenced = room.mutedUsers.includes(userId) || room.blockedUsers.includes(userId)
  if (isSilenced || (type === 'system' && !event) || room.chat.some(known => isSameLine(known, line))) return room
  return { ...room, chat: [...room.chat, line] }
}

const isSameBid = (one: LiveAuctionEvent, other: LiveAuctionEvent) =>
  one.bidTimestamp === other.bidTimestamp && one.userId === other.userId && one.bidAmount === other.bidAmount

function hearAuction(room: Room, said: LiveAuctionEvent, at: number): Room {
  const { type, listingId } = said
  if (listingId !== room.currentId) return room
  const { finishedAt = Infinity } = room.plants[listingId] ?? {}
  if (type === 'end') return { ...room, end: said }
  if (type === 'pin') return { ...room, bids: [], end: undefined }
  // The plant's own record has begun it already, and bids may have come since.
  if (type === 'start') return room
  // Clocks differ a little: a bid is late only by both its sender's and ours.
  const isLate = (said.bidTimestamp ?? at) > finishedAt && at > finishedAt
  if (isLate || room.bids.some(known => isSameBid(known, said))) return room
  return { ...room, bids: [...room.bids, said] }
}

function hearPlant(room: Room, plant: LiveListingEvent): Room {
  const { listingId, type } = plant
  const { [listingId]: known, ...others } = room.plants
  const isCurrent = room.currentId === listingId
  const fresh = { bids: [], end: undefined }
  if (type === 'delete') return { ...room, plants: others, ...(isCurrent && { currentId: undefined, ...fresh }) }
  if (known && newer(known, plant) === known) return room
  const plants = { ...room.plants, [listingId]: plant }
  switch (type) {
    case 'pin':
      return { ...room, plants, currentId: listingId, ...(!isCurrent && fresh) }
    case 'unpin':
      return { ...room, plants, ...(isCurrent && { currentId: undefined, ...fresh }) }
    case 'start-auction':
      return { ...room, plants, currentId: listingId, ...fresh }
    default:
      return { ...room, plants }
  }
}

function hearUsers(room: Room, { action, users = [], userId, username, avatar }: LiveUsersEvent): Room {
  const without = (known: readonly string[]) => known.filter(one => !users.includes(one))
  switch (action) {
    case 'mute':
      return { ...room, mutedUsers: [...without(room.mutedUsers), ...users] }
    case 'unmute':
      return { ...room, mutedUsers: without(room.mutedUsers) }
    case 'block':
      return { ...room, blockedUsers: [...without(room.blockedUsers), ...users] }
    case 'join':
      return userId ? { ...room, guest: { userId, username, avatar } } : room
    case 'leave':
      return room.guest && users.includes(room.guest.userId) ? { ...room, guest: undefined } : room
    default:
      return room
  }
}
