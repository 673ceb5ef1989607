import type { Ref } from 'react'

/** Phones read a list by where its rows are. */
export const useReadingOrder = (_row: Ref<unknown> | undefined, _index: number) => {}
