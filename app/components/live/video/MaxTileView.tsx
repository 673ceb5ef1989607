import { StyleSheet, View } from 'react-native'
import { VideoSurface } from '../../../device/live/videoEngine'
import type { RenderMode } from '../../../device/live/videoEngineApi.ts'
import { ToggleState, type UidEntry } from '../../../domain/live/callState.ts'
import { t } from '../../../i18n/t.ts'
import { useSettled } from '../../ui/hooks/useSettled.ts'
import { Icon } from '../../ui/Icon.tsx'
import { materialTheme } from '../../ui/theme.ts'

const { COLORS } = materialTheme

export interface TileProps {
  user: UidEntry
  mode: RenderMode
}

/** Somebody's picture fills the space that it is given. */
export const MaxTileView = ({ user: { uid, audio, video }, mode }: TileProps) => {
  const isDark = video === ToggleState.disabled
  const isLocal = uid === 'local'
  // Of others, sound and picture are not known at first.
  const isSilent = useSettled(audio === ToggleState.disabled && (isLocal || !isDark))
  return (
    <View style={styles.tile}>
      {isDark ? (
        <View style={[styles.tile, styles.dark]}>
          <Icon family="Feather" name="video-off" size={50} color={COLORS.WHITE} style={styles.icon} />
        </View>
      ) : (
        <VideoSurface uid={isLocal ? 0 : uid} renderMode={mode} style={styles.tile} />
      )}
      {isSilent && (
        <View style={styles.silent}>
          <Icon
            family="Feather"
            name="mic-off"
            size={22}
            color={COLORS.WHITE}
            aria-label={t('screen:live:MicrophoneOff')}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { flex: 1 },
  dark: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.TRUE_BLACK },
  icon: { opacity: 0.5 },
  silent: {
    position: 'absolute',
    top: '30%',
    alignSelf: 'center',
    padding: 10,
    borderRadius: 21,
    backgroundColor: COLORS.DARK_VEIL,
  },
})
