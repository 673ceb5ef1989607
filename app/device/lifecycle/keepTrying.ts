import { retryLater } from './retryLater'

/** How long to wait after a failure, in milliseconds, by the last such pause. */
export const pauseAfter = (last = 0) => Math.min(Math.max(2 * last, 2000), 60_000)

interface Patience {
  /** Before the second try, in milliseconds. */
  pause?: number
  tries?: number
}

/** Does the work again until it succeeds, less and less often while it fails; the last try may fail for good. */
export async function keepTrying<T>(
  work: () => Promise<T>,
  { pause = pauseAfter(), tries = Infinity }: Patience = {},
): Promise<T> {
  try {
    return await work()
  } catch (error) {
    if (tries <= 1) throw error
    await new Promise<void>(resolve => {
      retryLater(pause, () => resolve())
    })
    return keepTrying(work, { pause: pauseAfter(pause), tries: tries - 1 })
  }
}
