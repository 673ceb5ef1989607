import { type KeyboardEvent, useId, useState } from 'react'

interface Rows {
  readonly items: readonly unknown[]
  readonly first: number
  readonly pick: (index: number) => void
  readonly show: (index: number) => void
}

/**
 * The arrow keys go from row to row while the focus stays in the search field or on the list, and Enter picks.
 * So one can go on typing at any time, and Tab passes the long list by.
 */
export function useRowKeys({ items, first, pick, show }: Rows) {
  const id = useId()
  const [at, setAt] = useState({ items, index: -1 })
  // Other rows may come without a key: by the button that clears the search, or by dictation.
  const active = at.items === items ? at.index : -1
  const setActive = (index: number) => setAt({ items, index })
  const goTo = (index: number) => {
    const next = Math.min(Math.max(index, 0), items.length - 1)
    setActive(next)
    const row = document.getElementById(id + next)
    if (row) row.scrollIntoView({ block: 'nearest' })
    else show(next)
  }

  const press =
    (...picking: readonly string[]) =>
    (event: KeyboardEvent) => {
      const { key } = event
      const isStep = key === 'ArrowDown' || key === 'ArrowUp'
      if (isStep && items.length > 0) goTo(active < 0 ? first : active + (key === 'ArrowDown' ? 1 : -1))
      else if (active >= 0 && picking.includes(key)) pick(active)
      // Whoever types is searching again.
      else return setActive(-1)
      event.preventDefault()
    }

  const current = { 'aria-activedescendant': active < 0 ? undefined : id + active }
  return {
    active,
    field: { ...current, 'aria-controls': id, onKeyPress: press('Enter') as never },
    list: { ...current, id, tabIndex: 0 as const, onKeyDown: press('Enter', ' ') as never },
    rowAt: (index: number) => ({ id: id + index, tabIndex: -1 as const }),
  }
}

/** Where a mouse is at hand, so is a keyboard that covers nothing. */
export const typesAtOnce = globalThis.matchMedia?.('(hover: hover) and (pointer: fine)').matches ?? false
