/** The phone's screen readers have buttons instead. */
export const useArrowKeys = (_turn: (by: 1 | -1) => void) => undefined
