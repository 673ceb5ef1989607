import { StyleSheet, View } from 'react-native'
import { LogoLoader } from '../../../components/ui/page/LogoLoader.tsx'
import { Skeleton } from '../../../components/ui/Skeleton.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { Shown } from '../Shown.tsx'

export const Loading = () => (
  <>
    <Shown as="LogoLoader: small, still, large">
      <View style={styles.row}>
        <LogoLoader small />
        <LogoLoader small noEffect />
      </View>
      <LogoLoader />
    </Shown>
    <Shown as="Skeleton: a row of a list">
      <View style={styles.row}>
        <Skeleton round height={48} />
        <View style={styles.lines}>
          <Skeleton width="70%" />
          <Skeleton width="45%" height={12} />
        </View>
      </View>
    </Shown>
    <Shown as="Skeleton: a card">
      <Skeleton height={180} radius={16} />
    </Shown>
  </>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE, paddingVertical: BASE / 2 },
  lines: { flex: 1, gap: BASE / 2 },
})
