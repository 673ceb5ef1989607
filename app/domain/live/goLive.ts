import type { MyUser } from '../records/records.ts'
import type { ShowData } from '../records/showData.ts'
import { hostReadiness, type Readiness } from './hostReadiness.ts'

const minute = 60_000
/** A device that has been silent for so long is no longer on air. */
const silence = 1.5 * minute

/** What a host finds who wants to go on air: what stands in the way, or that they are ready. */
export type GoLive =
  | { readonly kind: 'tooEarly'; readonly opensAt: number }
  | { readonly kind: 'onOtherDevice' }
  | { readonly kind: 'finished' }
  | { readonly kind: Readiness }

interface Situation {
  readonly show: ShowData
  readonly host: MyUser
  readonly now: number
  /** This one. */
  readonly deviceId: string | null
  /** A host was in the room and is there no more: their last sign of life says nothing then. */
  readonly hasHostLeft: boolean
  /** They have said that they go on with a show that they had finished. */
  readonly isAgain: boolean
}

/** From when a show can go on air; always, while no time is known for it. */
export const opensAt = ({ liveDateTimestamp = 0 }: ShowData) => liveDateTimestamp && liveDateTimestamp - minute

export function checkGoLive(situation: Situation): GoLive {
  const { show, host, now, isAgain } = situation
  if (now < opensAt(show)) return { kind: 'tooEarly', opensAt: opensAt(show) }
  if (isOnOtherDevice(situation)) return { kind: 'onOtherDevice' }
  const readiness = hostReadiness(host)
  return { kind: readiness === 'ready' && show.isFinished && !isAgain ? 'finished' : readiness }
}

function isOnOtherDevice({ show, now, deviceId, hasHostLeft }: Situation) {
  const { liveAt, deviceId: last } = show.liveAtWith ?? {}
  return !hasHostLeft && liveAt !== undefined && last !== undefined && last !== deviceId && now < liveAt + silence
}
