import { within } from '../domain/within.ts'
import type { Answer, QueryConfig } from './query.ts'

const aWhile = 15_000
const underway = new Map<string, Promise<Answer>>()

/**
 * Waits only a while for the answer, so that others get their turn. What takes longer may still get there: another try
 * under the same key waits for it, and asks anew only once it has ended.
 */
export const patiently = <T>(key: string, query: QueryConfig<T>): QueryConfig<T> => ({
  ...query,
  call: () => {
    const request = underway.get(key) ?? query.call().finally(() => underway.delete(key))
    underway.set(key, request)
    return within(aWhile, request)
  },
})
