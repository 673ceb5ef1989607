import { useDrag } from './layers'

/** A sheet is pulled down by the part that gets the `handlers`. */
export const useDragDown = (close: () => void) => useDrag('y', close)
