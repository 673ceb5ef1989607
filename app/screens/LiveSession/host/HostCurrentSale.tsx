import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { VideoPill } from '../../../components/live/VideoPill.tsx'
import { t } from '../../../i18n/t.ts'
import { LiveSaleRow } from '../LiveSaleRow.tsx'

/** The plant that everybody can buy now. */
export const HostCurrentSale = () => {
  const { currentListing, hasSoldCurrentListing } = useListings()
  if (!currentListing || currentListing.isAuction) return null
  return (
    <>
      <LiveSaleRow />
      {hasSoldCurrentListing && <VideoPill>{t('screen:live:SoldOut')}</VideoPill>}
    </>
  )
}
