import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Button } from '../Button.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE } from '../theme.ts'

interface Props {
  /** Placeholders for rows that are on their way. */
  loading?: React.ReactNode
  /** The next rows did not come. */
  tryAgain?: () => void
}

/** Below the rows of a list; it keeps its room, so that nothing moves when it has something to say. */
export const ListFooter = ({ loading, tryAgain }: Props) => (
  <View style={styles.footer}>
    {loading}
    {tryAgain && (
      <>
        <AppText muted center style={styles.failed}>
          {t('screen:form:Error')}
        </AppText>
        <Button secondary title={t('screen:form:TryAgain')} width={160} height={44} onPress={tryAgain} />
      </>
    )}
  </View>
)

const styles = StyleSheet.create({
  footer: { minHeight: 76, paddingBottom: BASE, gap: BASE / 2, alignItems: 'center', justifyContent: 'center' },
  failed: { paddingTop: BASE, paddingHorizontal: BASE },
})
