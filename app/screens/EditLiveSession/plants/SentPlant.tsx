import { StyleSheet, View } from 'react-native'
import { useAnnouncement } from '../../../components/ui/hooks/useAnnouncement.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import type { PlantRoute } from '../../../store/live/plantForms.ts'
import { selectSubmission } from '../../../store/submissions.ts'

const { ERROR, MUTED } = materialTheme.COLORS

export interface Sent {
  readonly route: PlantRoute
  readonly title: string
}

/** What becomes of the last plant, while its host writes the next one in the same sheet. */
export const SentPlant = ({ route, title }: Sent) => {
  const { error, result } = useSelector(selectSubmission(route))
  const state = error ? 'screen:live:PlantWaits' : result ? 'screen:live:PlantAdded' : 'screen:live:PlantBeingAdded'
  const text = t(state, { title })
  useAnnouncement(text)
  return (
    <View role="status" aria-live="polite" style={styles.line}>
      <AppText center size={13} numberOfLines={2} color={error ? ERROR : MUTED}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({ line: { paddingBottom: BASE / 2 } })
