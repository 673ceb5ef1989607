/*
 * Shows the title of the bid form, with a spinner beside it while the listing is being read again.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { FormTitle } from '../../components/ui/text/FormTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'

interface Props {
  listingId: string
  /** It is read all the time, which is no news. */
  isWatched: boolean
}

export const BidTitle = ({ listingId, isWatched }: Props) => {
  // In the closing phase useAuction asks for a read every second, and the spinner would flicker
  // all the while without the second condition.
  const isReading = useSelector(state => state.listingScreen.refreshing[listingId]) && !isWatched
  return (
    <View style={styles.row}>
      <FormTitle start={t('screen:listing:PlaceYour')} strong={t('screen:listing:MaxBid')} />
      {isReading && <ActivityIndicator size="small" color={materialTheme.COLORS.PRIMARY} />}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 } })
