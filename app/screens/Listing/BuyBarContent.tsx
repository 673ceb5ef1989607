import { StyleSheet } from 'react-native'
import { StandingBid } from '../../components/listings/StandingBid.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import type { KnownBar } from '../../domain/buying/buyBar.ts'
import { t } from '../../i18n/t.ts'
import { AgreedPrice } from './AgreedPrice.tsx'
import { ListingAuctionActions } from './ListingAuctionActions.tsx'
import { ListingBuyActions } from './ListingBuyActions.tsx'
import { ListingOfferButton } from './ListingOfferButton.tsx'
import { ListingPrice } from './ListingPrice.tsx'
import { ListingShowButton } from './ListingShowButton.tsx'

const { COLORS } = materialTheme

interface Props {
  listingId: string
  bar: KnownBar
  buy: () => void
}

/** From left to right: what it costs or another way to get it, and the way to get it now. */
export const BuyBarContent = ({ listingId, bar, buy }: Props) => (
  <>
    {bar.left === 'price' && <ListingPrice listingId={listingId} />}
    {bar.left === 'standingBid' && <StandingBid listingId={listingId} noFractions />}
    {bar.left === 'agreedPrice' && bar.kind === 'buy' && <AgreedPrice bookingId={bar.bookingId} />}
    {bar.left === 'offer' && <ListingOfferButton listingId={listingId} isEnabled={bar.kind === 'buy'} />}
    <Way listingId={listingId} bar={bar} buy={buy} />
  </>
)

/** A state that is not drawn here does not compile. */
const Way = ({ listingId, bar, buy }: Props): React.JSX.Element | null => {
  switch (bar.kind) {
    case 'buy':
      return <ListingBuyActions listingId={listingId} hasPrice={bar.left === 'offer'} onPress={buy} />
    case 'bid':
      return <ListingAuctionActions listingId={listingId} />
    case 'inShow':
      return <ListingShowButton liveId={bar.liveId} />
    case 'paid':
      return <Verdict text={t('screen:myQuickListings:purchased')} color={COLORS.SUCCESS_DARK} />
    case 'soldOut':
      return <Verdict text={t('screen:listing:SoldOut')} />
    case 'closed':
      return <Verdict text={t('screen:listing:Closed')} />
    case 'unavailable':
      return null
  }
}

const Verdict = ({ text, color = COLORS.ERROR }: { text: string; color?: string }) => (
  <AppText center size={20} numberOfLines={1} color={color} style={styles.verdict}>
    {text.toUpperCase()}
  </AppText>
)

const styles = StyleSheet.create({
  verdict: { flex: 1 },
})
