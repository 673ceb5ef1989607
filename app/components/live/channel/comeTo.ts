const here = new Map<string, number>()

/** Whether this device is at a place. */
export const isAt = (place: string) => (here.get(place) ?? 0) > 0

/** Whether this device is on air with another show. */
export const isOnAirBeside = (liveId: unknown) =>
  [...here].some(([place, count]) => count > 0 && place.startsWith('air ') && place !== `air ${String(liveId)}`)

/**
 * Comes to a place, and gives the way to leave it: `then` runs if nobody is left. A room that is opened anew comes just
 * before the old one has gone, or just after.
 */
export function comeTo(place: string) {
  const count = (by: number) => {
    const left = (here.get(place) ?? 0) + by
    here.set(place, left)
    return left
  }
  count(1)
  return (then: () => void) =>
    void setTimeout(() => {
      if (count(-1) === 0) then()
    })
}
