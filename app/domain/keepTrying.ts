const pause = 2000

/** Does the work again until it succeeds, as when a connection comes back. */
export async function keepTrying<T>(work: () => Promise<T>): Promise<T> {
  try {
    return await work()
  } catch {
    await new Promise(resolve => setTimeout(resolve, pause))
    return keepTrying(work)
  }
}
