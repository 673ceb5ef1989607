import { useWindowDimensions } from 'react-native'

export const heroHeight = 420

/** How wide a card is with the room beside it: its neighbours look in from the edges. */
export const useHeroSide = () => Math.min(useWindowDimensions().width - 52, 400)
