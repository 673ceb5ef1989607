import {
  flag,
  id,
  list,
  moment,
  needed,
  number,
  oneOf,
  record,
  type Shape,
  text as anyText,
  timestamp,
} from '../shape.ts'

// What travels on the channel of a show. Anybody there can send anything: it is read here, once.

/** Nobody types more, and a phone draws no book in a line of its chat. */
const longest = 2000
const text: Shape<string> = value => anyText(value)?.slice(0, longest)
/** Milliseconds, or a text of the same. */
const time: Shape<number> = value => {
  const written = moment(value)
  return written === undefined ? timestamp(value) : Date.parse(written)
}
/** No more than a screen can show, nor than anybody pays. */
const upTo =
  (most: number): Shape<number> =>
  value =>
    number(value) !== undefined && (value as number) >= 0 && (value as number) <= most ? number(value) : undefined
const dollars = upTo(1_000_000)
const cents = upTo(100_000_000)
/** A host may have more of a plant, and without a number it would be sold out. */
const units: Shape<number> = value => {
  const count = upTo(Infinity)(value)
  return count && Math.min(count, 10_000)
}
const seconds: Shape<number> = value => upTo(3600)(typeof value === 'string' && value.trim() ? Number(value) : value)

/** Who says it. */
interface Speaker {
  readonly userId?: string
  readonly displayName?: string
  readonly avatarUrl?: string
  readonly isVerified?: boolean
}
const speaker = { userId: id, displayName: text, avatarUrl: text, isVerified: flag }

export interface LiveChatMessage extends Speaker {
  readonly type: 'user' | 'system' | 'pinned' | 'unpin'
  readonly message?: string
  readonly isModerator?: boolean
  /** Of a system line: somebody came, or bought. */
  readonly event?: 'join' | 'buy'
  readonly liveId?: string
  /** When it was sent. */
  readonly createdAt?: number
}
export const chatShape = record<LiveChatMessage>({
  ...speaker,
  type: needed(oneOf('user', 'system', 'pinned', 'unpin')),
  message: text,
  isModerator: flag,
  event: oneOf('join', 'buy'),
  liveId: id,
  createdAt: time,
})

export interface LiveAuctionEvent extends Speaker {
  readonly type: 'bid' | 'start' | 'pin' | 'end'
  readonly listingId: string
  /** Dollars. */
  readonly bidAmount?: number
  /** The order behind the bid. */
  readonly txId?: string
  readonly bidTimestamp?: number
  readonly finishedAt?: number
  readonly createdAt?: number
}
export const auctionShape = record<LiveAuctionEvent>({
  ...speaker,
  type: needed(oneOf('bid', 'start', 'pin', 'end')),
  listingId: needed(id),
  bidAmount: dollars,
  txId: id,
  bidTimestamp: time,
  finishedAt: time,
  createdAt: time,
})

/** A plant of the show as it is from now on, with what has happened to it. */
export interface LiveListingEvent {
  readonly type: 'add' | 'update' | 'sold' | 'pin' | 'unpin' | 'start-auction' | 'end-auction' | 'delete'
  readonly listingId: string
  readonly liveId?: string
  readonly title?: string
  readonly desc?: string
  /** Cents. */
  readonly price?: number
  readonly quantity?: number
  readonly isAuction?: boolean
  /** Seconds. */
  readonly auctionTimer?: number
  readonly shippingSize?: string
  readonly isPinned?: boolean
  /** When this was said: the newest record of a plant holds. */
  readonly createdAt?: number
  /** While an auction runs or waits for its outcome: when it ends. */
  readonly finishedAt?: number
  readonly coverUrl?: string
  readonly soldBy?: string
  /** Only where somebody has bought. */
  readonly buyerDisplayName?: string
  readonly buyerAvatarUrl?: string
}
export const plantShape = record<LiveListingEvent>({
  type: needed(oneOf('add', 'update', 'sold', 'pin', 'unpin', 'start-auction', 'end-auction', 'delete')),
  listingId: needed(id),
  liveId: id,
  title: text,
  desc: text,
  price: cents,
  quantity: units,
  isAuction: flag,
  auctionTimer: seconds,
  shippingSize: text,
  isPinned: flag,
  createdAt: time,
  finishedAt: time,
  coverUrl: text,
  soldBy: text,
  buyerDisplayName: text,
  buyerAvatarUrl: text,
})

/** The viewer who is on video with the host. */
export interface LiveGuest {
  readonly userId: string
  readonly username?: string
  readonly avatar?: string
}
const guest = { username: text, avatar: text }
export const guestShape = record<LiveGuest>({ userId: needed(id), ...guest })

export interface LiveUsersEvent extends Partial<LiveGuest> {
  readonly action:
    | 'invite'
    | 'join'
    | 'leave'
    | 'add-moderator'
    | 'rm-moderator'
    | 'mute'
    | 'unmute'
    | 'block'
    | 'finished-live'
  /** Whom it concerns. */
  readonly users?: readonly string[]
  readonly createdAt?: number
}
export const usersShape = record<LiveUsersEvent>({
  userId: id,
  ...guest,
  action: needed(
    oneOf('invite', 'join', 'leave', 'add-moderator', 'rm-moderator', 'mute', 'unmute', 'block', 'finished-live'),
  ),
  users: list(id),
  createdAt: time,
})

export interface LiveNoteEvent extends Speaker {
  readonly type?: 'user'
  /** Nothing removes the note. */
  readonly message?: string
  readonly createdAt?: number
}
export const noteShape = record<LiveNoteEvent>({ ...speaker, type: oneOf('user'), message: text, createdAt: time })

/** What each device in the room tells of itself. */
export interface LivePresenceEntry extends Omit<Speaker, 'avatarUrl'> {
  readonly isHost?: boolean
  readonly profilePicture?: string
  readonly onlineAt?: string
  /** A visitor of the web site, whatever the value. */
  readonly isAnonymous?: unknown
}
export const presenceShape = record<LivePresenceEntry>({
  userId: id,
  displayName: text,
  isVerified: flag,
  isHost: flag,
  profilePicture: text,
  onlineAt: text,
  isAnonymous: value => value ?? undefined,
})

const shapes = {
  chat: chatShape,
  auctions: auctionShape,
  listings: plantShape,
  users: usersShape,
  note: noteShape,
}
export type LiveEventName = keyof typeof shapes
export type LivePayload<Name extends LiveEventName> = NonNullable<ReturnType<(typeof shapes)[Name]>>
/** One thing said on the channel. */
export type LiveEvent = {
  [Name in LiveEventName]: { readonly event: Name; readonly payload: LivePayload<Name> }
}[LiveEventName]

/** Nothing for what cannot be read. */
export function readEvent(event: string, given: unknown): LiveEvent | undefined {
  if (!Object.hasOwn(shapes, event)) return undefined
  const payload = shapes[event as LiveEventName](given)
  return payload && ({ event, payload } as LiveEvent)
}
