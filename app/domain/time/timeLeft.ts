const MINUTE = 60
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

/** What is left until a time, in whole units; zeros once it has passed. */
export function getTimeLeft(end: number, now: number) {
  const left = Math.max(0, Math.floor((end - now) / 1000)) || 0
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: left % MINUTE,
  }
}

export const hasAuctionEnded = (auctionDate: string | undefined, now: number) => now > Date.parse(auctionDate ?? '')
