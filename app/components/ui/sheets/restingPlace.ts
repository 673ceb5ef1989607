/** How fast a finger flings a sheet, in points a millisecond. */
const quick = 0.5

interface Pulled {
  /** How far its top is from where it can go at most, and how fast it goes down. */
  readonly at: number
  readonly speed: number
  /** Where it lies at first, by the same measure. */
  readonly low: number
  readonly height: number
}

/** Where a sheet goes that was pulled and let go: all the way up, to where it lay at first, or away. */
export function restingPlace({ at, speed, low, height }: Pulled): 'up' | 'low' | 'away' {
  const isFlungDown = speed > quick
  if (at > low + Math.min(150, (height - low) / 3) || (isFlungDown && at > low)) return 'away'
  if (isFlungDown) return 'low'
  return speed < -quick || at < low / 2 ? 'up' : 'low'
}
