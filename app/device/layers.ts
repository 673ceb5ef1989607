import { Animated } from 'react-native'

/** Screens that others cover are taken out of the view tree; they keep their place in it. */
export const detachesCovered = true

const still = { offset: new Animated.Value(0), handlers: {}, grasp: {} }

/** The stack follows the finger itself, and the back button closes what is on top. */
export const useWaysOut = (_axis: 'x' | 'y', _close: () => void, _isOpen: boolean) => still
