import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { UidEntry } from '../../../domain/live/callState.ts'
import { arrange } from './arrange.ts'
import { MaxTileView, type TileProps } from './MaxTileView.tsx'

interface Props extends Pick<TileProps, 'mode'> {
  users: readonly UidEntry[]
}

/** Everybody has as much room as the others. */
export const GridVideoView = ({ users, mode }: Props) => {
  const [{ width, height }, setSize] = useState<{ width: number; height: number }>(useWindowDimensions())
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {arrange(users, width > height + 100).map(row => (
        <View key={row[0]!.uid} style={styles.row}>
          {row.map(user => (
            <View key={user.uid} style={styles.cell}>
              <MaxTileView user={user} mode={mode} />
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flex: 1, flexDirection: 'row' },
  cell: { flex: 1, margin: 1 },
})
