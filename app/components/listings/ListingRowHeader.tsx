/*
 * Draws the heading above a row of cards. With `seeAll` the whole header is one link, so the title
 * and the description can be tapped as well as the words at the end; without it there is just the
 * title.
 */
import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { SectionTitle } from '../ui/text/SectionTitle.tsx'
import { BASE } from '../ui/theme.ts'

export interface RowHeader {
  title: string
  /**
   * Shown only together with `seeAll`.
   */
  description?: string
  /** Opens the whole list, of which the row is the beginning. */
  seeAll?: () => void
}

export const ListingRowHeader = ({ title, description, seeAll }: RowHeader) =>
  seeAll ? (
    <Tap role="link" style={styles.header} onPress={seeAll}>
      <View style={styles.line}>
        <SectionTitle style={styles.title}>{title}</SectionTitle>
        <AppText size={13} style={styles.seeAll}>
          {t('screen:listing:SeeAll')}
        </AppText>
      </View>
      {description && <AppText p>{description}</AppText>}
    </Tap>
  ) : (
    <SectionTitle style={styles.header}>{title}</SectionTitle>
  )

/**
 * The title takes all the width that is left, which pushes the words of the link to the far end.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: BASE },
  line: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  title: { flex: 1 },
  seeAll: { textTransform: 'uppercase' },
})
