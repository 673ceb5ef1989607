import { useState } from 'react'

/**
 * For a FlashList that loses rows. It throws when that happens before it has measured its first ones: then it is made
 * anew. Later it keeps its place, unless others than those that it had are left.
 */
export function useListKey(rows: readonly unknown[]) {
  const [last, setLast] = useState({ rows, key: 0, isMeasured: false })
  if (rows.length !== last.rows.length) {
    const keepsPlace = rows.length > last.rows.length || (last.isMeasured && isPartOf(rows, last.rows))
    setLast(keepsPlace ? { ...last, rows } : { rows, key: last.key + 1, isMeasured: false })
  }
  return { key: last.key, onLoad: () => setLast(now => ({ ...now, isMeasured: true })) }
}

function isPartOf(rows: readonly unknown[], before: readonly unknown[]) {
  const had = new Set(before)
  return rows.every(row => had.has(row))
}
