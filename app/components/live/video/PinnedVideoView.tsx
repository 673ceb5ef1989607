import { ScrollView, StyleSheet, View } from 'react-native'
import type { UidEntry } from '../../../domain/live/callState.ts'
import { MaxTileView, type TileProps } from './MaxTileView.tsx'
import { MinTileView } from './MinTileView.tsx'

interface Props extends Pick<TileProps, 'mode'> {
  viewId: string
  users: readonly UidEntry[]
}

/** One fills the view, the others stand in a row over it. */
export const PinnedVideoView = ({ viewId, users: [large, ...small], mode }: Props) => (
  <View style={styles.fill}>
    {large && <MaxTileView key={large.uid} user={large} mode={mode} />}
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
      {small.map(user => (
        <MinTileView key={user.uid} viewId={viewId} user={user} mode={mode} />
      ))}
    </ScrollView>
  </View>
)

const styles = StyleSheet.create({ fill: { flex: 1 }, strip: { position: 'absolute', top: 15, width: '100%' } })
