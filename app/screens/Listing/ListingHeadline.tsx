import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import {
  selectAuctionDate,
  selectIsOffSale,
  selectIsQuickSell,
  selectListingType,
} from '../../store/listings/listingSelectors.ts'
import { ListingTitle } from './ListingTitle.tsx'
import { OwnPrice } from './OwnPrice.tsx'
import { QuickInvoiceNote } from './QuickInvoiceNote.tsx'
import { ShippingBadge } from './ShippingBadge.tsx'
import { useBuyBar } from './useBuyBar.ts'
import { useStock } from './useStock.ts'

const { COLORS } = materialTheme

interface Props {
  listingId: string
  /** With what the page was opened. */
  params: ListingPage
}

/** The name of the plant, and what a buyer must know first. */
export const ListingHeadline = ({ listingId, params }: Props) => {
  const isOffSale = useSelector(selectIsOffSale(listingId))
  const stock = useStock(listingId)
  const isAuction = useSelector(selectListingType(listingId)) === 'auction'
  const endsAt = useSelector(selectAuctionDate(listingId))
  const isInvoice = useSelector(selectIsQuickSell(listingId))
  const isSoldOut = stock !== undefined && stock <= 0
  // What was won or agreed on is still there for whoever is to pay it, and an invoice is for one buyer alone.
  const { kind } = useBuyBar(listingId, params)
  const isTheirs = kind === 'buy' || kind === 'paid'

  return (
    <View style={styles.headline}>
      <ListingTitle listingId={listingId} />
      {kind === 'none' && !params?.isFromLiveSession && <OwnPrice listingId={listingId} />}
      {(isOffSale || isSoldOut) && !isTheirs && (
        <AppText h6 color={COLORS.ERROR}>
          {t(isOffSale ? 'screen:listing:Closed' : 'screen:listing:SoldOut').toUpperCase()}
        </AppText>
      )}
      {!isOffSale && <ShippingBadge listingId={listingId} />}
      {isInvoice && <QuickInvoiceNote />}
      {isAuction && endsAt && (
        <View style={styles.line}>
          <Icon family="Feather" name="clock" />
          <AppText>{t('screen:listing:BidEndsAt', { date: dateTimeInUserZone(endsAt).format('LLL') })}</AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  headline: { gap: BASE / 2 },
  line: { gap: BASE / 2, flexDirection: 'row', alignItems: 'center' },
})
