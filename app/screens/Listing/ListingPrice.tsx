import { StyleSheet, View } from 'react-native'
import { useBuyerPrice } from '../../components/listings/useBuyerPrice.ts'
import { PriceText } from '../../components/ui/text/PriceText.tsx'
import { useSelector } from '../../store/hooks.ts'
import { selectIsQuickSell } from '../../store/listings/listingSelectors.ts'
import { StockLine } from './StockLine.tsx'

/** What one plant costs this buyer, and how many there are; an invoice is paid as a whole. */
export const ListingPrice = ({ listingId }: { listingId: string }) => {
  const price = useBuyerPrice(listingId)
  const isInvoice = useSelector(selectIsQuickSell(listingId))
  return (
    <View style={styles.column}>
      <PriceText price={price} bold noFractions showUnit={!isInvoice} />
      {!isInvoice && <StockLine listingId={listingId} />}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'flex-start' },
})
