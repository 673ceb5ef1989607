import { reportError } from '../monitoring/crash'
import { keepTrying } from './keepTrying'

/**
 * Fetches a part of the app, once for all who ask for it. The first failure is reported. Whoever asks after the last
 * try begins anew.
 */
export function fetchPart(load: () => Promise<void>, tries: number): () => Promise<void> {
  let running: Promise<void> | undefined
  let isReported = false

  const tryOnce = async () => {
    try {
      await load()
    } catch (error) {
      if (!isReported) reportError(error)
      isReported = true
      throw error
    }
  }
  return () => (running ??= keepTrying(tryOnce, { tries }).finally(() => (running = undefined)))
}
