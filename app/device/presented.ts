import { useCallback, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { isAndroid } from './platform'

/**
 * The overlays that an iPhone shows, the topmost last. It shows one more only on the topmost, and loses any other. One that
 * is to go from beneath another leaves a layer that takes every touch.
 */
let layers: readonly object[] = []
const listeners = new Set<() => void>()
const change = (next: typeof layers) => {
  layers = next
  for (const listener of listeners) listener()
}
const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Runs once no overlay lies on another: whoever closes their screen before closes them all at once. */
export function onceUncovered(run: () => void) {
  if (layers.length < 2) return run()
  const stop = subscribe(() => {
    if (layers.length > 1) return
    stop()
    run()
  })
}

/** The longest that one takes to go, where nothing tells of it. */
const shortly = 500
/** One that has not come by then was lost to a page of the system, such as the photo library. */
const patience = 1500

interface Presented {
  readonly isWanted: boolean
  /** The system has told that it is there. */
  readonly hasCome: boolean
  /** The overlay in which it is drawn. */
  readonly around?: object
}

/**
 * An overlay comes and goes when the phone can do it: `isVisible` is for the system, `isThere` tells whether any of it is
 * left, and `isCovered` whether another one lies on it.
 */
export function usePresented({ isWanted, hasCome, around }: Presented) {
  const [self] = useState(() => ({}))
  /** Stands in its place while the system takes it away. */
  const [rest] = useState(() => ({}))
  const now = useSyncExternalStore(subscribe, () => layers)
  const isUp = now.includes(self)
  const isNext = now.at(-1) === (isUp ? self : around)
  const onDismiss = useCallback(() => {
    if (layers.includes(rest)) change(layers.filter(layer => layer !== rest))
  }, [rest])
  const withdraw = useCallback(() => {
    if (!layers.includes(self)) return
    change(layers.map(layer => (layer === self ? rest : layer)))
    setTimeout(onDismiss, shortly)
  }, [self, rest, onDismiss])

  const isDue = !isAndroid && isWanted !== isUp && isNext
  useLayoutEffect(() => {
    // Another one may have been faster.
    if (!isDue || layers !== now) return
    if (isUp) withdraw()
    else change([...now, self])
  }, [isDue, isUp, now, self, withdraw])
  const isAwaited = isUp && isWanted && !hasCome
  useEffect(() => {
    if (!isAwaited) return
    const timer = setTimeout(withdraw, patience)
    return () => clearTimeout(timer)
  }, [isAwaited, withdraw])
  useEffect(() => withdraw, [withdraw])

  if (isAndroid) return { self, isVisible: isWanted, isThere: isWanted, isCovered: false }
  const isThere = isWanted || isUp || now.includes(rest)
  return { self, isVisible: isUp, isThere, isCovered: isUp && !isNext, onDismiss }
}
