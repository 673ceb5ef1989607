import { Animated } from 'react-native'

/** Screens that others cover are taken out of the view tree; they keep their place in it. */
export const detachesCovered = true

/** Nothing scrolls a phone's layer. */
export const staysPut = {}

const still = { offset: new Animated.Value(0), handlers: {}, grasp: {} }

/** The stack follows the finger itself. */
export const useDrag = (_axis: 'x' | 'y', _close: () => void) => still

/** A phone's screen readers find their own way back. */
export const useKeptFocus = (_isOpen: boolean) => undefined

/** Phones tell by themselves that a screen has opened. */
export const useReadOut = (_layer: unknown, _isOpen: boolean) => undefined
