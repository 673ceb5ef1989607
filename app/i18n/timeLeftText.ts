import { getTimeLeft } from '../domain/time/timeLeft.ts'
import { t } from './t.ts'

/** How long it is until then: to the second on the last day, else to the minute. */
export function timeLeftText(end: number, now: number) {
  const left = getTimeLeft(end, now)
  return t(left.days > 0 ? 'screen:listing:CountdownDay' : 'screen:listing:CountdownHour', left)
}
