const here = new Map<string, number>()

/**
 * Comes to a place, and gives the way to leave it, which tells whether nobody is left: a room that is opened anew may
 * come before the old one has gone.
 */
export function comeTo(place: string) {
  const count = (by: number) => {
    const left = (here.get(place) ?? 0) + by
    here.set(place, left)
    return left
  }
  count(1)
  return () => count(-1) === 0
}
