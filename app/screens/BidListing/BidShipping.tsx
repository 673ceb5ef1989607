import { AppText } from '../../components/ui/text/AppText.tsx'
import { formatMoney, getMoneyToCents, usd } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { selectSavedRate } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOwnPlatformShipping } from '../../store/listings/listingSelectors.ts'

/** What the chosen rate adds to the price; nothing where the seller pays it, or sends the plant. */
export const BidShipping = ({ listingId }: { listingId: string }) => {
  const rate = useSelector(state => selectSavedRate(state, listingId))
  const isFree = useSelector(selectOwnPlatformShipping(listingId))
  const dollars = Number(rate?.amount)
  if (isFree || !dollars) return null
  const amount = formatMoney(usd(getMoneyToCents(dollars)))
  return (
    <AppText muted size={13}>
      {t('screen:listing:BidShipping', { amount })}
    </AppText>
  )
}
