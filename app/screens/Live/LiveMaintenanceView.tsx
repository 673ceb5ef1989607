import { StyleSheet, View } from 'react-native'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { RestingStage } from '../../components/ui/pictures/RestingStage.tsx'

/** In place of all shows while these are being worked on. */
export const LiveMaintenanceView = () => (
  <View style={styles.screen}>
    <EmptyState
      drawing={<RestingStage width={300} height={260} />}
      title={t('screen:live:Resting')}
      text={t('screen:live:RestingText')}
    />
  </View>
)

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: materialTheme.COLORS.WHITE } })
