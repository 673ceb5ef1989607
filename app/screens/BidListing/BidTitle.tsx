import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'

const { COLORS } = materialTheme

interface Props {
  listingId: string
  /** It is read all the time, which is no news. */
  isWatched: boolean
}

export const BidTitle = ({ listingId, isWatched }: Props) => {
  const isReading = useSelector(state => state.listingScreen.refreshing[listingId]) && !isWatched
  return (
    <View style={styles.row}>
      <AppText h4 role="heading">
        {t('screen:listing:PlaceYour')}{' '}
        <AppText h4 bold color={COLORS.PRIMARY}>
          {t('screen:listing:MaxBid')}
        </AppText>
      </AppText>
      {isReading && <ActivityIndicator size="small" color={COLORS.PRIMARY} />}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 } })
