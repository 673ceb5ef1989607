import type { TextStyle, ViewStyle } from 'react-native'
import { materialTheme } from './theme.ts'

const { COLORS } = materialTheme

const { PRIMARY, PRIMARY_INVERT, INFO, GREY, MUTED, PLACEHOLDER } = materialTheme.COLORS

export interface ButtonLook {
  /** The look; the first that is set wins, solid without any. */
  circleSecondary?: boolean
  secondary?: boolean
  clear?: boolean
  /** Border and title of the outlined looks, title of the link. */
  color?: string
  /** The solid look: its filling, its title, and the two changed about. */
  primaryColor?: string
  primaryTextColor?: string
  invertColor?: boolean
  /** A disabled solid button keeps its colours. */
  disableWithPrimayStyle?: boolean
  noPadding?: boolean
}

interface Look {
  readonly frame: ViewStyle
  readonly title: TextStyle
}

const pill = { borderWidth: 1, borderRadius: 30 }

const outlined = ({ color, noPadding }: ButtonLook): Look => ({
  frame: {
    ...pill,
    borderColor: color || PRIMARY,
    backgroundColor: COLORS.WHITE,
    padding: noPadding ? 0 : 10,
  },
  title: { color: color || PRIMARY },
})

const solid = ({
  primaryColor = PRIMARY,
  primaryTextColor = PRIMARY_INVERT,
  invertColor,
  noPadding,
}: ButtonLook): Look => ({
  frame: {
    ...pill,
    borderColor: primaryColor,
    backgroundColor: invertColor ? PRIMARY_INVERT : primaryColor,
    padding: noPadding ? 0 : 10,
  },
  title: { color: invertColor ? primaryColor : primaryTextColor },
})

/** Frame and title of a button; `width` matters to the round one only. */
export const buttonLook = (look: ButtonLook, width?: number | string): Look => {
  if (look.circleSecondary) {
    const { frame, title } = outlined(look)
    const side = width as number
    return {
      frame: { ...frame, width: side, height: side, borderRadius: side, borderColor: PRIMARY, padding: 17 },
      title,
    }
  }
  if (look.secondary) return outlined(look)
  if (look.clear) return { frame: {}, title: { color: look.color || INFO, textDecorationLine: 'underline' } }
  return solid(look)
}

/** What a disabled button puts over its look. */
export const disabledLook = (look: ButtonLook): Look => {
  const isOutlined = look.circleSecondary || look.secondary
  if (isOutlined || look.clear) return { frame: { borderColor: GREY }, title: { color: PLACEHOLDER } }
  if (look.disableWithPrimayStyle) return { frame: {}, title: {} }
  return { frame: { borderColor: GREY, backgroundColor: GREY }, title: { color: MUTED } }
}
