import { useWindowDimensions } from 'react-native'

/** Whatever stands in a row of the feed stands in line. */
export const cellHeight = 400
/** Between two cells, below and beside each other. */
export const cellGap = 2

/** One of two columns that reach to the edges of the window. */
export const useCellWidth = () => (useWindowDimensions().width - cellGap) / 2
