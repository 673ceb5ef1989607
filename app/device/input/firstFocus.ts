import type { RefObject } from 'react'

/** Props of a field in which one can type as soon as its page opens. */
export const useFirstFocus = (_field: RefObject<unknown>) => ({ autoFocus: true })
