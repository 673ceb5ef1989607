import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { PriceText } from '../../components/ui/text/PriceText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { type ListingCardData, shipsFree } from '../../domain/listings/listingCard.ts'
import type { Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  listing: ListingCardData
  price?: Money
}

/** At the edge of the photo; light blue with verified sellers. */
export const FeedListingPrice = ({ listing, price }: Props) => {
  const { authorIsVerified } = listing
  return (
    <View style={styles.block}>
      {shipsFree(listing) && (
        <AppText bold center size={10} color={COLORS.TRUE_BLACK} style={styles.free}>
          {t('screen:listing:FreeShipping')}
        </AppText>
      )}
      <View style={[styles.price, authorIsVerified ? styles.verified : styles.dark]}>
        <PriceText bold noFractions size={16} price={price} color={authorIsVerified ? COLORS.BLACK : COLORS.WHITE} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignSelf: 'flex-end', minWidth: 75, borderTopLeftRadius: 8, borderBottomLeftRadius: 8, overflow: 'hidden' },
  free: { paddingVertical: 2, backgroundColor: COLORS.WHITE },
  price: { paddingVertical: 2, paddingHorizontal: 10, alignItems: 'center' },
  verified: { backgroundColor: COLORS.VERIFIED_VEIL },
  dark: { backgroundColor: COLORS.DARK_VEIL },
})
