import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

/** In place of what only the plant's own read tells: that it is on its way, or why it does not come. */
export const DescriptionWaiting = ({ tryAgain }: { tryAgain?: () => void }) =>
  tryAgain ? (
    <View role="alert" aria-live="polite" style={styles.block}>
      <AppText p>{t('screen:listing:Unread')}</AppText>
      <Button secondary noPadding width={140} height={40} title={t('screen:form:TryAgain')} onPress={tryAgain} />
    </View>
  ) : (
    <View style={styles.block}>
      <Skeleton />
      <Skeleton width="70%" />
    </View>
  )

const styles = StyleSheet.create({ block: { paddingVertical: BASE / 2, gap: BASE / 2 } })
