import { useWindowDimensions } from 'react-native'
import { BASE } from '../ui/theme.ts'

/** The results of a search stand in columns, too, and say more of the sale and the seller. */
export type CardLayout = 'carousel' | 'large' | 'column' | 'result'

/** Those reach to the edge of the window, where their texts keep away from it. */
export const isInColumn = (layout: CardLayout) => layout === 'column' || layout === 'result'

const marginHorizontalCard = 4
export const photoHeight = 250
/** That of the card with the most to say: whatever stands in a row stands in line. */
export const textHeight = 108

const column = (window: number) => window / 2 - marginHorizontalCard / 2
const widths: Record<CardLayout, (window: number) => number> = {
  carousel: window => window / 1.4 - (3 * BASE + marginHorizontalCard),
  large: window => window - (2 * BASE + marginHorizontalCard),
  column,
  result: column,
}

/** How wide a card is in the window as it is now. */
export const useCardWidth = (layout: CardLayout) => widths[layout](useWindowDimensions().width)
