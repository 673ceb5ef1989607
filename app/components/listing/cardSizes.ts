import { useWindowDimensions } from 'react-native'
import { BASE } from '../theme.ts'

export type CardLayout = 'carousel' | 'large' | 'column'

const marginHorizontalCard = 4
export const photoHeight = 250
/** That of the card with the most to say: whatever stands in a row stands in line. */
export const textHeight = 108

const widths: Record<CardLayout, (window: number) => number> = {
  carousel: window => window / 1.4 - (3 * BASE + marginHorizontalCard),
  large: window => window - (2 * BASE + marginHorizontalCard),
  column: window => window / 2 - marginHorizontalCard / 2,
}

/** How wide a card is in the window as it is now. */
export const useCardWidth = (layout: CardLayout) => widths[layout](useWindowDimensions().width)
