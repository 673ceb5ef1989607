import { StyleSheet, View } from 'react-native'
import { VideoText } from '../../../components/live/VideoText.tsx'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { VerifiedBadge } from '../../../components/users/VerifiedBadge.tsx'
import type { ShownLine } from '../../../domain/live/chatLines.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveModerators } from '../../../store/live/showSelectors.ts'

const { HIGHLIGHT, PALE } = materialTheme.COLORS

/** Who says a line, and what they are here. */
export const Speaker = ({ userId = '', displayName, isVerified }: ShownLine) => {
  // Anybody can call themselves a moderator: only the show's own listing knows.
  const { liveId } = useOpenShow()
  const isModerator = useSelector(state => !!selectLiveModerators(liveId)(state)[userId])
  return (
    <View style={styles.speaker}>
      <VideoText size={12} numberOfLines={1} color={PALE} style={styles.name}>
        {displayName}
      </VideoText>
      {isVerified && <VerifiedBadge size={12} />}
      {isModerator && (
        <Icon family="Ionicons" name="shield" aria-label={t('screen:live:Moderator')} size={12} color={HIGHLIGHT} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  speaker: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  name: { flexShrink: 1 },
})
