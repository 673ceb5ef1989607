import { StyleSheet } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { materialTheme } from '../../components/theme.ts'
import type { Shown } from '../../domain/buyBar.ts'
import { t } from '../../i18n/t.ts'
import { ListingAuctionActions } from './ListingAuctionActions.tsx'
import { ListingBuyActions } from './ListingBuyActions.tsx'
import { ListingOfferButton } from './ListingOfferButton.tsx'
import { ListingPrice, StandingBid } from './ListingPrice.tsx'

interface Props {
  listingId: string
  bar: Shown
  buy: () => void
}

/** From left to right: what it costs or another way to get it, and the way to get it now. */
export const BuyBarContent = ({ listingId, bar, buy }: Props) => (
  <>
    {bar.left === 'price' && <ListingPrice listingId={listingId} />}
    {bar.left === 'standingBid' && <StandingBid listingId={listingId} />}
    {bar.left === 'offer' && <ListingOfferButton listingId={listingId} isEnabled={bar.kind === 'buy'} />}

    {bar.kind === 'buy' && <ListingBuyActions listingId={listingId} hasPrice={bar.left === 'offer'} onPress={buy} />}
    {bar.kind === 'bid' && <ListingAuctionActions listingId={listingId} />}
    {bar.kind === 'soldOut' && <Verdict text={t('screen:listing:SoldOut')} />}
    {bar.kind === 'closed' && <Verdict text={t('screen:listing:Closed')} />}
  </>
)

const Verdict = ({ text }: { text: string }) => (
  <AppText center size={20} numberOfLines={1} color={materialTheme.COLORS.ERROR} style={styles.verdict}>
    {text.toUpperCase()}
  </AppText>
)

const styles = StyleSheet.create({
  verdict: { flex: 1 },
})
