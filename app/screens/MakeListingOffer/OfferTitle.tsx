/*
 * Heads both the form and the accepted view with the listing's title and a price. For a buyer it
 * adds that fees come on top, provided that the listing has any.
 */
import { View } from 'react-native'
import { useBuyerPrice } from '../../components/listings/useBuyerPrice.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { FormTitle } from '../../components/ui/text/FormTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice, selectTitle } from '../../store/listings/listingSelectors.ts'

interface Props {
  listingId: string
  /** What it costs as things stand. */
  price?: Money
  /** Whoever sells gets it without the buyer's fees. */
  isForBuyer?: boolean
}

export const OfferTitle = ({ listingId, price, isForBuyer = false }: Props) => {
  const listingPrice = useSelector(selectListingPrice(listingId))?.amount ?? 0
  // Fees are inferred by comparison: a buyer's price of 1080 over a listing price of 1000 means
  // yes. A missing price counts as 0, so with neither loaded 0 > 0 gives no, and no note appears.
  const hasFees = (useBuyerPrice(listingId)?.amount ?? 0) > listingPrice
  const amount = formatMoney(price)
  const title = useSelector(selectTitle(listingId))
  // Empty parts are filtered out before joining, so a title without an amount, or the reverse,
  // shows no stray dot.
  return (
    <View style={{ marginBottom: BASE / 2 }}>
      <FormTitle start={t('screen:listing:MakeYour')} strong={t('screen:listing:Offer')} />
      <AppText bold color={materialTheme.COLORS.PRIMARY}>
        {[title, amount && isForBuyer && hasFees ? t('screen:listing:PlusFees', { amount }) : amount]
          .filter(Boolean)
          .join(' • ')}
      </AppText>
    </View>
  )
}
