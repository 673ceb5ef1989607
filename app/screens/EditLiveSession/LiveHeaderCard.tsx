import { StyleSheet, View } from 'react-native'
import { BASE } from '../../components/ui/theme.ts'
import { GoLiveButton } from './goLive/GoLiveButton.tsx'
import { GoLiveNotice } from './goLive/GoLiveNotice.tsx'
import { ShowPlan } from './goLive/ShowPlan.tsx'

/** The show as it is planned, the way to change that, and the button that goes on air. */
export const LiveHeaderCard = ({ liveId }: { liveId: string }) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <ShowPlan liveId={liveId} />
      <GoLiveButton liveId={liveId} />
    </View>
    <GoLiveNotice liveId={liveId} />
  </View>
)

const styles = StyleSheet.create({
  card: { gap: BASE / 2 },
  row: { flexDirection: 'row', gap: BASE / 2 },
})
