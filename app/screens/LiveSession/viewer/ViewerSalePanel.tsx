import { StyleSheet, View } from 'react-native'
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { VideoPill } from '../../../components/live/VideoPill.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { LiveSaleRow } from '../LiveSaleRow.tsx'
import { BuyButtons } from './BuyButtons.tsx'

/** Sells the plant on screen, unless it is auctioned. */
export const ViewerSalePanel = () => {
  const { currentListing, hasSoldCurrentListing } = useListings()
  if (!currentListing || currentListing.isAuction) return null
  return (
    <View style={styles.panel}>
      <LiveSaleRow />
      {hasSoldCurrentListing ? (
        <VideoPill>{t('screen:live:SoldOut')}</VideoPill>
      ) : (
        <BuyButtons plant={currentListing} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ panel: { gap: BASE / 4 } })
