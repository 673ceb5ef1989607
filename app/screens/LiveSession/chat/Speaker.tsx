import { StyleSheet, View } from 'react-native'
import { VideoText } from '../../../components/live/VideoText.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { VerifiedBadge } from '../../../components/users/VerifiedBadge.tsx'
import type { ShownLine } from '../../../domain/live/chatLines.ts'
import { t } from '../../../i18n/t.ts'

const { HIGHLIGHT, PALE } = materialTheme.COLORS

/** Who says a line, and what they are here. */
export const Speaker = ({ displayName, isVerified, isModerator }: ShownLine) => (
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

const styles = StyleSheet.create({
  speaker: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  name: { flexShrink: 1 },
})
