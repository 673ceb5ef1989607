import { StyleSheet, View } from 'react-native'
import { VideoSurface } from '../../../device/live/videoEngine'
import type { RenderMode } from '../../../device/live/videoEngineApi.ts'
import { ToggleState, type UidEntry } from '../../../domain/live/callState.ts'
import { Icon } from '../../ui/Icon.tsx'
import { materialTheme } from '../../ui/theme.ts'

const { COLORS } = materialTheme

export interface TileProps {
  user: UidEntry
  mode: RenderMode
}

/** Somebody's picture fills the space that it is given. */
export const MaxTileView = ({ user: { uid, video }, mode }: TileProps) =>
  video === ToggleState.disabled ? (
    <View style={[styles.tile, styles.dark]}>
      <Icon family="Feather" name="video-off" size={50} color={COLORS.WHITE} style={styles.icon} />
    </View>
  ) : (
    <VideoSurface uid={uid === 'local' ? 0 : uid} renderMode={mode} style={styles.tile} />
  )

const styles = StyleSheet.create({
  tile: { flex: 1 },
  dark: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.TRUE_BLACK },
  icon: { opacity: 0.5 },
})
