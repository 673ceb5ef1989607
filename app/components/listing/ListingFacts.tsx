import { StyleSheet, View } from 'react-native'
import type { ListingCardData } from '../../domain/listingCard.ts'
import { boundEnd } from '../../domain/text.ts'
import { AppText } from '../AppText.tsx'
import { Icon } from '../Icon.tsx'
import { IntlBadge } from '../IntlBadge.tsx'
import { materialTheme } from '../theme.ts'
import { StarterBadge } from '../StarterBadge.tsx'
import { VerifiedBadge } from '../VerifiedBadge.tsx'

interface Props {
  listing: ListingCardData
  isResult: boolean
}

/** What a card says below the price: which plant, from where and from whom. */
export const ListingFacts = ({ listing, isResult }: Props) => {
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

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flexShrink: 1 },
})
