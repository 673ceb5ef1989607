/** Rows of about as many cells as there are rows, along the longer side of the view; the last one may be shorter. */
export function arrange<Entry>(entries: readonly Entry[], isLandscape: boolean): Entry[][] {
  const side = Math.round(Math.sqrt(entries.length))
  const columns = isLandscape ? Math.ceil(entries.length / side) : side
  const rows: Entry[][] = []
  for (let start = 0; start < entries.length; start += columns) rows.push(entries.slice(start, start + columns))
  return rows
}
