import { useState } from 'react'

/**
 * For a FlashList, which throws when its rows become fewer while it still measures the others: then it is made anew.
 * As long as they only grow, it keeps its place.
 */
export function useListKey(length: number) {
  const [last, setLast] = useState({ length, key: 0 })
  if (length !== last.length) setLast({ length, key: last.key + (length < last.length ? 1 : 0) })
  return last.key
}
