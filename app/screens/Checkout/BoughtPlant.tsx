/*
 * Shows the title and first picture of what is being bought, with a unit price where one makes
 * sense. Title and listing id come from the caller, picture and kind of sale from the listing in
 * the store, and the price from the purchase's preview. While the preview has no line item for
 * units, the price is simply left out.
 */
import { StyleSheet, View } from 'react-native'
import { Picture } from '../../components/ui/Picture.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { formatMoney } from '../../domain/money.ts'
import { LINE_ITEM_UNITS } from '../../domain/records/lineItems.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectImages, selectIsQuickSell, selectListingType } from '../../store/listings/listingSelectors.ts'
import { usePurchase } from './usePurchase.ts'

interface Props {
  listingId: string
  title: string
  /** What was won or agreed on has no price for each. */
  hasUnitPrice: boolean
}

export const BoughtPlant = ({ listingId, title, hasUnitPrice }: Props) => {
  // A listing without images gives undefined here, and the words then have the row to themselves.
  const [cover] = useSelector(selectImages(listingId))
  const isQuickSell = useSelector(selectIsQuickSell(listingId))
  const isAuction = useSelector(selectListingType(listingId)) === 'auction'
  // The price that is charged, which may be newer than the plant's page.
  const units = usePurchase().preview?.attributes.lineItems?.find(({ code }) => code === LINE_ITEM_UNITS)
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <AppText p bold color={materialTheme.COLORS.PRIMARY}>
          {title}
        </AppText>
        {units && hasUnitPrice && !isQuickSell && !isAuction && (
          <AppText>{t('screen:listing:ListingPageHalfDay', { price: formatMoney(units.unitPrice) })}</AppText>
        )}
      </View>
      {cover && <Picture source={cover.url} contentFit="cover" style={styles.cover} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: BASE },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
  cover: { width: 130, height: 90, borderRadius: 8 },
})
