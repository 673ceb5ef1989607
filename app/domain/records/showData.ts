import { flag, id, list, moment, needed, number, oneOf, record, table, text, timestamp } from '../shape.ts'

/** May pin, mute and block in a show. */
export interface LiveModerator {
  readonly id: string
  /** The username, twice. */
  readonly key?: string
  readonly label?: string
  readonly profileImage?: string
  readonly type?: 'user'
}
/** By their ids. */
export type LiveModerators = Readonly<Record<string, LiveModerator | undefined>>

/** A time on air without a break, in milliseconds. */
export interface LiveStretch {
  readonly startAt: number
  /** When its host's device last said that the show goes on. */
  readonly lastAt?: number
  readonly deviceId?: string
}

/** What everybody may know of a live show, and of the plants that are sold in one. */
export interface ShowData {
  /** When it is to begin: ISO-8601, and the same in milliseconds. */
  readonly liveDate?: string
  readonly liveDateTimestamp?: number
  /** When its host's device last said that it goes on, in milliseconds. */
  readonly liveAt?: number
  /** Which device that was; none once the host has left. */
  readonly liveAtWith?: { readonly liveAt?: number; readonly deviceId?: string }
  readonly liveTimeHistory?: readonly LiveStretch[]
  /** On air, in seconds. */
  readonly totalTime?: number
  readonly isFinished?: boolean
  /** How many watch, and the most that ever did. */
  readonly audience?: number
  readonly audienceMax?: number
  readonly canContainVulgarLanguage?: boolean
  readonly moderators?: LiveModerators

  /** A plant that is sold in the show of `liveId`. */
  readonly isLiveListing?: boolean
  readonly liveId?: string
  /** How long its auction lasts, in seconds. */
  readonly auctionTimer?: string | number
}

export const showFields = {
  liveDate: moment,
  liveDateTimestamp: timestamp,
  liveAt: timestamp,
  liveAtWith: record({ liveAt: timestamp, deviceId: text }),
  liveTimeHistory: list(record<LiveStretch>({ startAt: needed(timestamp), lastAt: timestamp, deviceId: text })),
  totalTime: number,
  isFinished: flag,
  audience: number,
  audienceMax: number,
  canContainVulgarLanguage: flag,
  moderators: table(
    record<LiveModerator>({ id: needed(id), key: text, label: text, profileImage: text, type: oneOf('user') }),
  ),
  isLiveListing: flag,
  liveId: id,
  auctionTimer: (value: unknown) => text(value) ?? number(value),
}
