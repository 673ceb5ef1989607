import { StyleSheet, View, type ViewProps } from 'react-native'
import { useAnnouncement } from './hooks/useAnnouncement.ts'
import { AppText } from './text/AppText.tsx'
import { BASE, materialTheme } from './theme.ts'

const { COLORS } = materialTheme

/** The text is darker than the plain red and green, which are hard to read on their own pale ground. */
const tones = {
  error: { ink: COLORS.URGENT, border: COLORS.ERROR_BORDER, ground: COLORS.ERROR_GROUND },
  success: { ink: COLORS.PRIMARY, border: COLORS.SUCCESS_BORDER, ground: COLORS.SUCCESS_GROUND },
}

export interface BannerProps extends ViewProps {
  icon?: React.ReactNode
  text: string
  /** Takes little room: the icon stands beside small words. */
  slim?: boolean
}

interface Props extends BannerProps {
  tone: keyof typeof tones
  bold?: boolean
}

/** How something ended, read out as soon as it shows. */
export const Banner = ({ tone, icon, text, bold, slim = false, style, children, ...rest }: Props) => {
  const { ink, border, ground } = tones[tone]
  useAnnouncement(text)
  return (
    <View
      role="alert"
      aria-live="polite"
      {...rest}
      style={[styles.banner, slim && styles.slim, { borderColor: border, backgroundColor: ground }, style]}
    >
      {icon && <View style={!slim && styles.icon}>{icon}</View>}
      <AppText p={!slim} center={!slim} bold={bold} color={ink} style={slim && styles.words}>
        {text}
      </AppText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    alignItems: 'center',
    paddingHorizontal: 2 * BASE,
    paddingVertical: BASE,
    borderWidth: 1,
    borderRadius: BASE / 2,
  },
  slim: {
    alignSelf: 'stretch',
    gap: BASE / 2,
    flexDirection: 'row',
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
  },
  words: { flexShrink: 1 },
  icon: { paddingBottom: BASE / 2 },
})
