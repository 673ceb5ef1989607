import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Grown } from '../../components/ui/Grown.tsx'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { AppLogo } from '../../components/ui/pictures/AppLogo.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { Pulse } from '../../device/appearance/Pulse'

const { PRIMARY, SHADOW, WHITE } = materialTheme.COLORS

interface Props {
  /** Nothing once it is over. */
  text?: string
  close: () => void
  /** Whom it is about. */
  picture?: React.ReactNode
  /** What there is to do next. */
  action?: React.ReactNode
}

/**
 * Good news for some seconds, or until it is tapped. It lies on the picture, above an open store: whoever has bought one
 * plant wants the next, and the buttons for that stand at the bottom.
 */
export const CongratulationSheet = ({ text, close, picture, action }: Props) => {
  const { top = 0 } = use(SafeAreaInsetsContext) ?? {}
  useAnnouncement(text)
  return (
    <View role="status" aria-live="polite" style={[styles.place, { top: top + 112 }]}>
      {text !== undefined && (
        <Grown>
          <View style={styles.card}>
            <Tap style={styles.news} onPress={close}>
              {picture}
              <AppText p bold color={PRIMARY} numberOfLines={5} style={styles.text}>
                {text}
              </AppText>
              <Pulse kind="grow" duration={500}>
                <AppLogo aria-hidden width={46} height={36} />
              </Pulse>
            </Tap>
            {action}
          </View>
        </Grown>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: BASE / 2, right: BASE / 2, zIndex: 99, pointerEvents: 'box-none' },
  card: {
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderRadius: 15,
    backgroundColor: WHITE,
    boxShadow: `0 2px 12px ${SHADOW}`,
  },
  news: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: BASE },
  text: { flex: 1 },
})
