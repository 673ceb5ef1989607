import { useWindowDimensions } from 'react-native'

/** On a small phone, too, what one can do about the first show stands above the button that floats over the page. */
export const useHeroHeight = () => Math.min(420, Math.max(300, useWindowDimensions().height - 280))

/** How wide a card is with the room beside it: its neighbours look in from the edges. */
export const useHeroSide = () => Math.min(useWindowDimensions().width - 52, 400)
