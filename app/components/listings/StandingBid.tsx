import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice, selectReserveIsMet } from '../../store/listings/listingSelectors.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { PriceText } from '../ui/text/PriceText.tsx'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  listingId: string
  noFractions?: boolean
}

/** The highest bid, and whether the seller will take it. */
export const StandingBid = ({ listingId, noFractions }: Props) => {
  const price = useSelector(selectListingPrice(listingId))
  const reserveIsMet = useSelector(selectReserveIsMet(listingId))
  return (
    <View style={styles.column}>
      <PriceText price={price} bold noFractions={noFractions} />
      <AppText
        bold
        italic
        numberOfLines={1}
        color={reserveIsMet ? COLORS.SUCCESS_DARK : COLORS.MUTED}
        style={styles.reserve}
      >
        {t(reserveIsMet ? 'screen:listing:ReserveMet' : 'screen:listing:ReserveNotMet')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'flex-start' },
  // The last letter leans out of its line.
  reserve: { paddingRight: 3 },
})
