import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { IntlBadge } from '../../components/users/IntlBadge.tsx'
import { StarterBadge } from '../../components/users/StarterBadge.tsx'
import { VerifiedBadge } from '../../components/users/VerifiedBadge.tsx'
import { getTileTitle } from '../../domain/discovery/tileTitle.ts'
import type { ListingCardData } from '../../domain/listings/listingCard.ts'

const { COLORS } = materialTheme

/** Which plant it is, and whose kind of shop. Auctions stand out by their light ground. */
export const FeedListingTitle = ({ listing }: { listing: ListingCardData }) => {
  const { title, listingType, authorIsVerified, authorIsIntl, authorIsStarter } = listing
  const isAuction = listingType === 'auction'
  const color = isAuction ? COLORS.BLACK : COLORS.WHITE
  const { first, rest } = getTileTitle(title, authorIsVerified)
  return (
    <View style={[styles.band, isAuction ? styles.light : styles.dark]}>
      <AppText size={12} color={color} numberOfLines={2} style={styles.title}>
        <AppText bold size={12} color={color}>
          {first}
        </AppText>
        {` ${rest}`}
      </AppText>
      {authorIsVerified && <VerifiedBadge size={16} />}
      {authorIsIntl && <IntlBadge size={16} />}
      {authorIsStarter && <StarterBadge size={16} />}
    </View>
  )
}

const styles = StyleSheet.create({
  band: { minHeight: 40, paddingVertical: 2, paddingHorizontal: 8, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  light: { backgroundColor: COLORS.LIGHT_VEIL },
  dark: { backgroundColor: COLORS.DARK_VEIL },
})
