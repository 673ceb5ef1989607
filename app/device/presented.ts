import { useCallback, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { isAndroid } from './platform'

/**
 * What lies over the app on an iPhone, the topmost last: overlays of ours, and pages of the system. It shows one more only
 * on the topmost, and loses any other. One that is to go from beneath another leaves a layer that takes every touch.
 */
let layers: readonly object[] = []
/** How long something may still be on its way out where nothing tells that it has gone. */
const moment = 500
const listeners = new Set<() => void>()
const change = (next: typeof layers) => {
  layers = next
  for (const listener of listeners) listener()
}
const drop = (gone: object) => change(layers.filter(layer => layer !== gone))
const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/**
 * An overlay comes and goes when the phone can do it, `around` being the one in which it is drawn: `isVisible` is for the
 * system, `isThere` tells whether any of it is left, and `isCovered` whether another one lies on it.
 */
export function usePresented(isWanted: boolean, around?: object) {
  const [self] = useState(() => ({}))
  /** Stands in its place while the system takes it away. */
  const [rest] = useState(() => ({}))
  const now = useSyncExternalStore(subscribe, () => layers)
  const isUp = now.includes(self)
  const isNext = now.at(-1) === (isUp ? self : around)
  const isDue = !isAndroid && isWanted !== isUp && isNext
  useLayoutEffect(() => {
    // Another one may have been faster.
    if (isDue && layers === now) change(isUp ? [...now.slice(0, -1), rest] : [...now, self])
  }, [isDue, isUp, now, self, rest])
  const onDismiss = useCallback(() => drop(rest), [rest])
  useEffect(
    () => () => {
      if (!layers.some(layer => layer === self || layer === rest)) return
      change(layers.map(layer => (layer === self ? rest : layer)))
      setTimeout(onDismiss, moment)
    },
    [self, rest, onDismiss],
  )

  if (isAndroid) return { self, isVisible: isWanted, isThere: isWanted, isCovered: false }
  const isThere = isWanted || isUp || now.includes(rest)
  return { self, isVisible: isUp, isThere, isCovered: isUp && !isNext, onDismiss }
}

/** For pages of the system, which come up over whatever is there. */
export async function presented<Answer>(open: () => Promise<Answer>): Promise<Answer> {
  if (isAndroid) return open()
  const page = {}
  change([...layers, page])
  try {
    return await open()
  } finally {
    setTimeout(() => drop(page), moment)
  }
}
