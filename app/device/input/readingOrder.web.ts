import { type Ref, type RefObject, useLayoutEffect } from 'react'

const places = new WeakMap<Element, number>()
const placeOf = (row: Element) => places.get(row) ?? -1

/** Newer browsers keep the focus of what they move. */
interface Movable {
  moveBefore?: (row: Element, next: Element | null) => void
}

/** A list reuses its rows in any order; browsers read them, and lead the keyboard through them, as the page has them. */
export function useReadingOrder(row: Ref<unknown> | undefined, index: number) {
  useLayoutEffect(() => {
    const own = (row as RefObject<Element | null> | undefined)?.current
    const list = own?.parentElement as (HTMLElement & Movable) | null | undefined
    if (!own || !list) return
    places.set(own, index)
    const rows = [...list.children]
    if (rows.every((one, at) => at === 0 || placeOf(rows[at - 1]!) <= placeOf(one))) return
    const move = (list.moveBefore ?? list.insertBefore).bind(list)
    let next: Element | null = null
    for (const one of rows.sort((a, b) => placeOf(b) - placeOf(a))) {
      if (one.nextElementSibling !== next) move(one, next)
      next = one
    }
  }, [row, index])
}
