import { useState } from 'react'

/** A list that says it has loaded goes on drawing for a moment. */
const moment = 500

/**
 * For a FlashList that loses rows. It throws when that happens before it has measured its first ones: then it is made
 * anew. Later it keeps its place, unless others than those that it had are left; one that `goesOn` keeps it anyway.
 */
export function useListKey(rows: readonly unknown[], goesOn = false) {
  const [last, setLast] = useState({ rows, key: 0, isMeasured: false })
  if (rows.length !== last.rows.length) {
    const keepsPlace = rows.length > last.rows.length || (last.isMeasured && (goesOn || isPartOf(rows, last.rows)))
    setLast(keepsPlace ? { ...last, rows } : { rows, key: last.key + 1, isMeasured: false })
  }
  const { key } = last
  const note = () => setLast(now => (now.key === key ? { ...now, isMeasured: true } : now))
  return { key, onLoad: () => void setTimeout(note, moment) }
}

function isPartOf(rows: readonly unknown[], before: readonly unknown[]) {
  const had = new Set(before)
  return rows.every(row => had.has(row))
}
