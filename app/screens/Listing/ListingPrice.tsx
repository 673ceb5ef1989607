import { StyleSheet, View } from 'react-native'
import { PriceText } from '../../components/PriceText.tsx'
import { useBuyerPrice } from '../../components/useBuyerPrice.ts'
import { getListingPrice } from '../../domain/listingPrice.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsQuickSell } from '../../store/listingSelectors.ts'
import { StockLine } from './StockLine.tsx'
import { useStock } from './useStock.ts'

/** What one plant costs this buyer, and how many there are. */
export const ListingPrice = ({ listingId }: { listingId: string }) => {
  const price = useBuyerPrice(listingId)
  const isQuickSell = useSelector(selectIsQuickSell(listingId))
  if (isQuickSell) return <InvoicePrice listingId={listingId} />
  return (
    <View style={styles.column}>
      <PriceText price={price} bold noFractions showUnit />
      <StockLine listingId={listingId} />
    </View>
  )
}

/** An invoice is paid as a whole. */
const InvoicePrice = ({ listingId }: { listingId: string }) => {
  const listing = useSelector(state => state.entities.listings[listingId])
  const quantity = useStock(listingId) ?? 1
  return <PriceText price={listing && getListingPrice({ ...listing, currentStock: { quantity } })} bold noFractions />
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'flex-start' },
})
