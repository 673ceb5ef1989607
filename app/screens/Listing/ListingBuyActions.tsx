import { StyleSheet, View } from 'react-native'
import { useBuyerPrice } from '../../components/listings/useBuyerPrice.ts'
import { Button } from '../../components/ui/Button.tsx'
import { formatMoney } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { StockLine } from './StockLine.tsx'

interface Props {
  listingId: string
  /** It names price and stock, since nothing beside it does. */
  hasPrice: boolean
  onPress: () => void
}

export const ListingBuyActions = ({ listingId, hasPrice, onPress }: Props) => {
  const price = formatMoney(useBuyerPrice(listingId), true)
  return (
    <View style={styles.part}>
      <Button
        height={48}
        title={hasPrice ? t('screen:listing:buyNowWithPrice', { price }) : t('screen:listing:buyNow')}
        onPress={onPress}
      />
      {hasPrice && (
        <View style={styles.stock}>
          <StockLine listingId={listingId} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  part: { flex: 1 },
  // Outside of the row, so that both buttons stand in one line.
  stock: { position: 'absolute', top: '100%', width: '100%', alignItems: 'center' },
})
