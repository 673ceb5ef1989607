/** A phone's screen readers go to a new dialog by themselves. */
export const useDialogFocus = () => undefined
