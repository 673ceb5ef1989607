import type { Data } from '../records/records.ts'
import type { LiveStretch, ShowData } from '../records/showData.ts'
import { twoDigits } from '../time/clockText.ts'

/** One sign of life of a show, from its host's device. */
interface Sign {
  readonly at: number
  readonly deviceId?: string
  /** When its host went on air, this time. */
  readonly startAt?: number
  readonly hasLeft?: boolean
  /** How many watch. */
  readonly audience?: number
}

const withSign = (history: readonly LiveStretch[], startAt: number, sign: Partial<LiveStretch>) =>
  history.some(stretch => stretch.startAt === startAt)
    ? history.map(stretch => (stretch.startAt === startAt ? { ...stretch, ...sign } : stretch))
    : [...history, { startAt, ...sign }]

/** How long a show has been on air so far; a stretch that has just begun counts for nothing yet. */
export const calculateTotalSeconds = (history: readonly LiveStretch[]) =>
  history.reduce((sum, { startAt, lastAt = startAt }) => sum + (lastAt - startAt) / 1000, 0)

export function convertSecondsToHoursAndMinutes(seconds: number) {
  const all = Math.floor(seconds / 60)
  return { hours: twoDigits(Math.floor(all / 60)), minutes: twoDigits(all % 60) }
}

/** What a show then says of its time on air. */
export function airTimeAfter(
  { liveTimeHistory = [], audienceMax = 0 }: ShowData,
  { at, deviceId, startAt, hasLeft = false, audience = 0 }: Sign,
): Data {
  const sign = { ...(startAt !== at && { lastAt: at }), ...(!hasLeft && deviceId && { deviceId }) }
  const history = startAt === undefined ? liveTimeHistory : withSign(liveTimeHistory, startAt, sign)
  return {
    ...onAir({ at, deviceId, hasLeft }),
    liveTimeHistory: history,
    totalTime: calculateTotalSeconds(history),
    ...(audience > 0 && { audience }),
    ...(audience > audienceMax && { audienceMax: audience }),
  }
}

/** The part of it that a host's profile says, too. */
export const onAir = ({ at, deviceId, hasLeft }: Pick<Sign, 'at' | 'deviceId' | 'hasLeft'>): Data => ({
  liveAt: at,
  liveAtWith: hasLeft ? null : { liveAt: at, ...(deviceId && { deviceId }) },
})
