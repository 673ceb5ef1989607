import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { PriceText } from '../../components/PriceText.tsx'
import { materialTheme } from '../../components/theme.ts'
import { useBuyerPrice } from '../../components/useBuyerPrice.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsQuickSell, selectListingPrice, selectReserveIsMet } from '../../store/listingSelectors.ts'
import { StockLine } from './StockLine.tsx'

const { COLORS } = materialTheme

/** What one plant costs this buyer, and how many there are. */
export const ListingPrice = ({ listingId }: { listingId: string }) => {
  const price = useBuyerPrice(listingId)
  const isQuickSell = useSelector(selectIsQuickSell(listingId))
  return (
    <View style={styles.column}>
      <PriceText price={price} bold noFractions showUnit />
      {!isQuickSell && <StockLine listingId={listingId} />}
    </View>
  )
}

/** The highest bid, and whether the seller will take it. */
export const StandingBid = ({ listingId }: { listingId: string }) => {
  const price = useSelector(selectListingPrice(listingId))
  const reserveIsMet = useSelector(selectReserveIsMet(listingId))
  return (
    <View style={styles.column}>
      <PriceText price={price} bold noFractions />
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
