import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Button } from '../Button.tsx'
import { useAnnouncement } from '../hooks/useAnnouncement.ts'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Props {
  text?: string
  /** Where another try needs something first, what that is. */
  action?: string
  tryAgain: () => void
}

/** Says in a line what could not be done, and offers another try. */
export const FailureBar = ({ text = t('screen:form:Error'), action = t('screen:form:TryAgain'), tryAgain }: Props) => {
  useAnnouncement(text)
  return (
    <View role="alert" aria-live="polite" style={styles.bar}>
      <AppText size={13} color={COLORS.URGENT} style={styles.text}>
        {text}
      </AppText>
      <Button secondary noPadding title={action} fontSize={12} width={90} height={35} onPress={tryAgain} />
    </View>
  )
}

/** The same at the bottom of the window, over a list: seen from wherever one is in it. */
export const FailureOfList = ({ tryAgain }: Pick<Props, 'tryAgain'>) => (
  <View style={styles.atBottom}>
    <FailureBar tryAgain={tryAgain} />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    backgroundColor: COLORS.ERROR_GROUND,
  },
  text: { flex: 1 },
  atBottom: { position: 'absolute', zIndex: 1, bottom: 0, left: 0, right: 0, backgroundColor: COLORS.WHITE },
})
