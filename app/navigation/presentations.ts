import {
  CardStyleInterpolators,
  type StackCardInterpolationProps,
  type StackNavigationOptions,
  TransitionPresets,
  TransitionSpecs,
} from '@react-navigation/stack'
import { materialTheme } from '../components/ui/theme.ts'
import { detachesCovered, staysPut } from '../device/input/layers'
import { isAndroid } from '../device/platform'
import type { Row } from './table.ts'

const { COLORS } = materialTheme

/** How a screen comes into view: a sheet and a side screen leave the one below in sight. */
export type Presentation = 'card' | 'modal' | 'modalCard' | 'sheet' | 'side'

const spring = { open: TransitionSpecs.TransitionIOSSpec, close: TransitionSpecs.TransitionIOSSpec }
const glide = { open: TransitionSpecs.BottomSheetSlideInSpec, close: TransitionSpecs.BottomSheetSlideOutSpec }

const fromBelow = (card: StackCardInterpolationProps) => ({
  ...CardStyleInterpolators.forVerticalIOS(card),
  overlayStyle: { opacity: card.current.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.5] }) },
})

/** The surface of these moves by itself, on top of its own shade. */
const seeThrough = {
  presentation: 'transparentModal',
  cardStyleInterpolator: () => ({}),
  transitionSpec: spring,
  gestureEnabled: true,
} as const

const forms: Record<Presentation, StackNavigationOptions> = {
  card: TransitionPresets.SlideFromRightIOS,
  modal: {
    presentation: 'modal',
    gestureDirection: 'vertical',
    cardStyleInterpolator: fromBelow,
    cardOverlayEnabled: true,
    transitionSpec: isAndroid ? glide : spring,
  },
  modalCard: { presentation: 'modal', ...TransitionPresets.ModalPresentationIOS, cardOverlayEnabled: true },
  sheet: { ...seeThrough, gestureDirection: 'vertical' },
  side: { ...seeThrough, gestureDirection: 'horizontal' },
}

export const isSeeThrough = (as: Presentation) => forms[as].presentation === 'transparentModal'

export const optionsOf = (row: Row, as: Presentation): StackNavigationOptions => ({
  ...forms[as],
  ...(row.spring ? { transitionSpec: spring } : {}),
  ...(row.swipe === false ? { gestureEnabled: false } : {}),
  ...(detachesCovered ? {} : { detachPreviousScreen: false }),
  cardStyle: {
    flex: 1,
    ...staysPut,
    backgroundColor: isSeeThrough(as) ? 'transparent' : row.black ? COLORS.TRUE_BLACK : COLORS.WHITE,
  },
})
