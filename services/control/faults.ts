import type { Decline } from '../records.ts'

export interface FaultOrder {
  method?: string
  path?: string
  match?: string
  status?: number
  body?: unknown
  times?: number
  skip?: number
  delayMs?: number
  /** The request waits until tests let it go on. */
  held?: boolean
  drop?: 'before' | 'after'
  /** The bank refuses the payment or the card that the request is to confirm. */
  decline?: Decline
}

/** `*` stands for any run of characters. */
export const pathPattern = (path: string) =>
  new RegExp(`^${path.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`)

/** Faults that tests order in advance. The oldest one that fits a request is used up first. */
export const createFaults = () => {
  let waiting: { order: FaultOrder; path?: RegExp; skip: number; times: number }[] = []
  let gate = Promise.withResolvers<void>()

  /** Also those that are still on their way here are held no more. */
  const release = () => {
    for (const { order } of waiting) order.held = false
    gate.resolve()
    gate = Promise.withResolvers()
  }

  return {
    order(order: FaultOrder) {
      const { path, skip = 0, times = 1 } = order
      waiting.push({ order, path: path === undefined ? undefined : pathPattern(path), skip, times })
    },
    clear() {
      release()
      waiting = []
    },
    release,
    untilReleased: () => gate.promise,
    take(method: string, path: string, content: unknown): FaultOrder | undefined {
      let text: string | undefined
      const fits = waiting.filter(fault => {
        if (fault.order.method && fault.order.method.toUpperCase() !== method) return false
        if (fault.path && !fault.path.test(path)) return false
        return !fault.order.match || (text ??= JSON.stringify(content) ?? '').includes(fault.order.match)
      })
      for (const fault of fits) {
        if (fault.skip > 0) fault.skip -= 1
        else {
          fault.times -= 1
          waiting = waiting.filter(({ times }) => times > 0)
          return fault.order
        }
      }
      return undefined
    },
  }
}

export type Faults = ReturnType<typeof createFaults>
