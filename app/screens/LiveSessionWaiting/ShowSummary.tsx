import { StyleSheet, View } from 'react-native'
import { LiveSessionCover } from '../../components/live/cards/LiveSessionCover.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { LiveShow } from '../../store/live/shows.ts'

interface Props {
  show: LiveShow
  coverHeight: number
  /** The page has another title. */
  isPart?: boolean
}

/** A show with its cover, its name and its host. */
export const ShowSummary = ({ show, coverHeight, isPart }: Props) => (
  <>
    <View style={{ height: coverHeight, aspectRatio: 5 / 7 }}>
      <LiveSessionCover show={show} />
    </View>
    <View style={styles.words}>
      <AppText semiBold center role="heading" aria-level={isPart ? 2 : 1} size={18} numberOfLines={2}>
        {show.title}
      </AppText>
      {show.authorDisplayName && (
        <AppText center size={12} numberOfLines={1} color={materialTheme.COLORS.PRIMARY}>
          {`By ${show.authorDisplayName}`}
        </AppText>
      )}
    </View>
  </>
)

const styles = StyleSheet.create({ words: { maxWidth: '100%', gap: 2, paddingHorizontal: BASE } })
