import { setTimeout as wait } from 'node:timers/promises'
import type { FaultOrder } from '../control/faults.ts'
import type { Services } from '../services.ts'

/** What a test has ordered for a broadcast or a join: it comes late, or never. Tells whether it gets through. */
export const getsThrough = async ({ faults }: Services, { delayMs, held, drop }: FaultOrder) => {
  if (delayMs) await wait(delayMs)
  if (held) await faults.untilReleased()
  return !drop && Boolean(delayMs || held)
}
