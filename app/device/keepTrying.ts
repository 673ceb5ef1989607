import { nextChance } from './nextChance'

const longest = 60_000

interface Patience {
  /** Before the second try, in milliseconds. */
  pause?: number
  tries?: number
}

/** Does the work again until it succeeds, less and less often while it fails; the last try may fail for good. */
export async function keepTrying<T>(
  work: () => Promise<T>,
  { pause = 2000, tries = Infinity }: Patience = {},
): Promise<T> {
  try {
    return await work()
  } catch (error) {
    if (tries <= 1) throw error
    await new Promise<void>(resolve => {
      nextChance(pause, resolve)
    })
    return keepTrying(work, { pause: Math.min(2 * pause, longest), tries: tries - 1 })
  }
}
