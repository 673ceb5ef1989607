import type { ShowData } from '../records/showData.ts'

/** A host's device says every little while that its show goes on. */
const SILENCE = 2 * 60_000

/** A show, or a person who may be in one. */
interface Live {
  readonly publicData?: { readonly liveAt?: unknown; readonly isFinished?: unknown }
}

export const isCurrentlyLive = (record: Live | undefined, now: number) => {
  const { liveAt, isFinished } = record?.publicData ?? {}
  const last = Number(liveAt ?? 0)
  return isFinished !== true && last > 0 && now < last + SILENCE
}

const HOUR = 60 * 60_000

/** A show that was to begin more than an hour ago. */
export const isPastLive = (record: { readonly publicData?: Pick<ShowData, 'liveDate'> } | undefined, now: number) =>
  now > Date.parse(record?.publicData?.liveDate ?? '') + HOUR

interface Filed extends Pick<ShowData, 'isFinished' | 'liveDate'> {
  readonly isLive?: boolean
}

/** A show that its host files away: finished, or of yesterday, unless it has begun since. */
export const isOverLive = ({ isFinished, liveDate, isLive }: Filed, now: number) =>
  isFinished === true || (!isLive && now > Date.parse(liveDate ?? '') + 24 * HOUR)
