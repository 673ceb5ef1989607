/*
 * Shows the amount to beat under a label that follows the bid history: the starting price while
 * nobody has bid, the current bid from the first one on. The amount itself is left to StandingBid.
 */
import { View } from 'react-native'
import { StandingBid } from '../../components/listings/StandingBid.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectBidHistory } from '../../store/listings/listingSelectors.ts'

/** The amount above which the next bid has to be. */
export const BidToBeat = ({ listingId }: { listingId: string }) => {
  const hasBids = useSelector(selectBidHistory(listingId)).length > 0
  return (
    <View>
      <AppText muted size={13}>
        {t(hasBids ? 'screen:listing:CurrentBid' : 'screen:listing:StartingBidPriceLabel')}
      </AppText>
      <StandingBid listingId={listingId} />
    </View>
  )
}
