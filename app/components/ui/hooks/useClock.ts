import { useSyncExternalStore } from 'react'
import { now } from '../../../device/clock'
import { whileInFront } from '../../../device/lifecycle/inFront'

const listeners = new Set<() => void>()
let stop: (() => void) | undefined
let time = 0

const tick = () => {
  time = now()
  for (const tell of listeners) tell()
}
const run = (isReturn: boolean) => {
  if (isReturn) tick()
  const timer = setInterval(tick, 1000)
  return () => clearInterval(timer)
}
const subscribe = (tell: () => void) => {
  listeners.add(tell)
  if (!stop) {
    time = now()
    stop = whileInFront(run)
  }
  return () => {
    listeners.delete(tell)
    if (listeners.size > 0) return
    stop?.()
    stop = undefined
  }
}

/**
 * Reads something off the services' clock every second: the time left, or whether a time has passed. One timer serves
 * the whole app, and a component draws again only when what it reads changes, so read no more than it shows.
 */
export const useClock = <T extends string | number | boolean>(read: (now: number) => T): T =>
  useSyncExternalStore(subscribe, () => read(stop ? time : now()))
