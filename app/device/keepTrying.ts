import { nextChance } from './nextChance'

const longest = 60_000

/** Does the work again until it succeeds, less and less often while it fails. */
export async function keepTrying<T>(work: () => Promise<T>, pause = 2000): Promise<T> {
  try {
    return await work()
  } catch {
    await new Promise<void>(resolve => {
      nextChance(pause, resolve)
    })
    return keepTrying(work, Math.min(2 * pause, longest))
  }
}
