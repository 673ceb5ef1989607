/** Hosts pay for their time on air in pods of half an hour. */
const minute = 60_000
const pod = 30 * minute
/** Nobody pays for so little of one, be it before a half hour or after. */
const grace = 10 * minute
const day = 24 * 60 * minute
/** Cents. */
const price = 599

export const convertSecondsToPods = (seconds: number) => Math.max(0, Math.ceil((seconds * 1000 - grace) / pod))

interface FreeTime {
  /** On that day of the week only; Sunday is 0. */
  readonly weekday?: number
  /** Minutes since midnight. */
  readonly from: number
  readonly until: number
}
const mondays: FreeTime = { weekday: 1, from: 2 * 60, until: 23 * 60 }
const evenings: FreeTime = { from: 20 * 60, until: 23 * 60 + 30 }

/** Each comes once in a show: the one of the day on which it begins, or else its next. */
function nextFreeTime({ weekday, from, until }: FreeTime, startAt: number) {
  const date = new Date(startAt)
  const wait = weekday === undefined ? 0 : (weekday - date.getUTCDay() + 7) % 7
  const midnight = date.setUTCHours(0, 0, 0, 0) + wait * day
  return { from: midnight + from * minute, until: midnight + until * minute }
}

function costOf(startAt: number, pods: number, freePods: number) {
  const freeTimes = [mondays, evenings].map(time => nextFreeTime(time, startAt))
  const isFree = (at: number) => freeTimes.some(({ from, until }) => from <= at && at < until)
  const charged = Array.from({ length: pods }, (_, place) => startAt + place * pod).filter(at => !isFree(at))
  return Math.max(0, charged.length - freePods) * price
}

/**
 * What a show has cost its host so far, and what the next pod will, in cents. The host's own clock says which pods are
 * free, on the date that it is in UTC; pods begin with the half hours.
 */
export function getPodCosts(
  startAt: number,
  pods: number,
  freePods: number,
  minutesAhead = -new Date(startAt).getTimezoneOffset(),
) {
  const time = (startAt + minutesAhead * minute) % day
  const start = Math.floor((startAt - (startAt % day) + time + grace) / pod) * pod
  return { live: costOf(start, pods, freePods), next: costOf(start + pods * pod, 1, 0) }
}
