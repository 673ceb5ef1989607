import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { ToldAvatar } from '../../../components/live/ToldAvatar.tsx'
import { useLast } from '../../../components/ui/hooks/useLast.ts'
import { formatMoneyWithoutCurrency } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { CongratulationSheet } from '../CongratulationSheet.tsx'

type Sold = NonNullable<ReturnType<typeof useLive>['soldListing']>

function newsOf({ buyerDisplayName: displayName = '', listingTitle: title, amount, isAuction }: Sold) {
  if (!isAuction) return t('screen:live:HostBuyingCongratulation', { displayName, title })
  const dollars = formatMoneyWithoutCurrency({ amount }, true)
  return t('screen:live:HostAuctionCongratulation', { displayName, title, amount: `$${dollars}` })
}

/** Who has just bought or won which plant. */
export const HostCongratulationSheet = () => {
  const { successModal, closeSuccessModal, soldListing } = useLive()
  const { buyerDisplayName, buyerAvatarUrl } = useLast(soldListing) ?? {}
  return (
    <CongratulationSheet
      text={successModal && soldListing ? newsOf(soldListing) : undefined}
      close={closeSuccessModal}
      picture={<ToldAvatar aria-hidden size="medium" firstName={buyerDisplayName} profilePicture={buyerAvatarUrl} />}
    />
  )
}
