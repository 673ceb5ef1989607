/** The one that an iPhone repeats; the ids of all others that lead back to the feed begin with it. */
export const favoriteGenusesNotificationId = 'favorite_genuses'

/** Days between two notifications of the feed. */
export const INTERVAL_FEED_NOTIFICATION = 4

/** When each comes, at its own hour of the person's day, also where summer time begins or ends in between. */
export function feedTimes(hours: readonly number[], start: number): number[] {
  const time = new Date(start)
  return hours.map(hour => {
    time.setDate(time.getDate() + INTERVAL_FEED_NOTIFICATION)
    return time.setHours(hour, 0, 0, 0)
  })
}
