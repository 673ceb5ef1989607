/*
 * Lays out the texts under a card's price: the title on up to two lines, then the place and the
 * seller, each on a line of its own with an icon. Lines without data are left out, so the height
 * of the block depends on the listing.
 */
import { StyleSheet, View } from 'react-native'
import type { ListingCardData } from '../../domain/listings/listingCard.ts'
import { boundEnd } from '../../domain/text.ts'
import { Icon } from '../ui/Icon.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'
import { IntlBadge } from '../users/IntlBadge.tsx'
import { StarterBadge } from '../users/StarterBadge.tsx'
import { VerifiedBadge } from '../users/VerifiedBadge.tsx'

interface Props {
  listing: ListingCardData
  isResult: boolean
}

/** What a card says below the price: which plant, from where and from whom. */
export const ListingFacts = ({ listing, isResult }: Props) => {
  // The place needs both parts: 'Miami' and 'FL' give 'Miami, FL', while a city alone shows
  // nothing. The seller's badges hang on the name, and without one none of them appears. Two of
  // the three are kept for search results.
  const { title, city, state, authorUserName, authorIsVerified, authorIsIntl, authorIsStarter } = listing
  return (
    <>
      <AppText bold size={12} numberOfLines={2}>
        {boundEnd(title)}
      </AppText>
      {city && state && <Fact icon="map-pin" text={`${city}, ${state}`} />}
      {authorUserName && (
        <Fact icon="user" text={authorUserName}>
          {authorIsVerified && <VerifiedBadge size={16} />}
          {isResult && authorIsIntl && <IntlBadge size={16} />}
          {isResult && authorIsStarter && <StarterBadge size={16} />}
        </Fact>
      )}
    </>
  )
}

interface FactProps {
  icon: 'map-pin' | 'user'
  text: string
  children?: React.ReactNode
}
const Fact = ({ icon, text, children }: FactProps) => (
  <View style={styles.fact}>
    <Icon family="Feather" name={icon} size={11} color={materialTheme.COLORS.MUTED} />
    <AppText muted size={12} numberOfLines={1} style={styles.words}>
      {text}
    </AppText>
    {children}
  </View>
)

/**
 * The words may shrink and are cut after one line, so a long name gives way to the badges behind
 * it.
 */
const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flexShrink: 1 },
})
