interface Rows {
  readonly items: readonly unknown[]
  /** Where the arrow keys begin. */
  readonly first: number
  readonly pick: (index: number) => void
  /** Brings a row into sight that is not drawn yet. */
  readonly show: (index: number) => void
}

/** Phones lead a keyboard from row to row themselves. */
export const useRowKeys = (_rows: Rows) => ({ active: -1, field: {}, list: {}, rowAt: (_index: number) => ({}) })

/** A keyboard on the screen would cover half of the list. */
export const typesAtOnce = false
