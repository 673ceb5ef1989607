export class TimedOut extends Error {
  override name = 'TimedOut'
}

export const REQUEST_TIMEOUT = 60_000
export const UPLOAD_TIMEOUT = 600_000

/** Rejects when the work takes longer; what comes after that is dropped. */
export function within<T>(ms: number, work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new TimedOut(`No answer within ${ms / 1000} s`)), ms)
  })
  return Promise.race([work, late]).finally(() => clearTimeout(timer))
}
