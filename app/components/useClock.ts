import { useSyncExternalStore } from 'react'
import { now } from '../device/clock'

const listeners = new Set<() => void>()
let timer: ReturnType<typeof setInterval> | undefined
let time = 0

const tick = () => {
  time = now()
  for (const tell of listeners) tell()
}
const subscribe = (tell: () => void) => {
  listeners.add(tell)
  if (!timer) {
    time = now()
    timer = setInterval(tick, 1000)
  }
  return () => {
    listeners.delete(tell)
    if (listeners.size > 0) return
    clearInterval(timer)
    timer = undefined
  }
}

/**
 * Reads something off the services' clock every second: the time left, or whether a time has passed. One timer serves
 * the whole app, and a component draws again only when what it reads changes, so read no more than it shows.
 */
export const useClock = <T extends string | number | boolean>(read: (now: number) => T): T =>
  useSyncExternalStore(subscribe, () => read(timer ? time : now()))
