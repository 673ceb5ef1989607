import { use } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { VideoButton } from '../../components/live/VideoButton.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation } from '../../navigation/service.ts'

const { SECONDARY, WHITE } = materialTheme.COLORS

interface Props {
  /** Nothing comes any more. */
  isInVain?: boolean
  children?: React.ReactNode
}

/** Before a room can open: one can always leave. `children` say what is in the way. */
export const RoomWaiting = ({ isInVain = false, children }: Props) => {
  const { top = 0 } = use(SafeAreaInsetsContext) ?? {}
  return (
    <View style={styles.page}>
      <VideoButton
        aria-label={t('screen:form:Close')}
        style={[styles.close, { top: Math.max(top, BASE / 2) }]}
        onPress={goBackNavigation}
      >
        <Icon family="Feather" name="minus" size={23} color={WHITE} />
      </VideoButton>
      {!isInVain && <ActivityIndicator size="large" color={SECONDARY} />}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  close: { position: 'absolute', right: 20 },
})
