/*
 * Shows what is known about the saved shipping rate, as the first case that fits: a rate that no
 * longer holds, a failed request, a placeholder while the answer is out, or the amount.
 */
import { useChooseRate } from '../../components/buying/useChooseRate.ts'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { retryNow } from '../../device/lifecycle/retryLater'
import { formatMoney, getMoneyToCents, usd } from '../../domain/money.ts'
import { label, t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOwnPlatformShipping } from '../../store/listings/listingSelectors.ts'
import type { useSavedRate } from './useSavedRate.ts'

type Props = { listingId: string } & ReturnType<typeof useSavedRate>

/** What the chosen rate adds to the price; nothing where the seller pays it, or sends the plant. */
export const BidShipping = ({ listingId, rate, isHeld, error }: Props) => {
  const chooseRate = useChooseRate(listingId)
  const isFree = useSelector(selectOwnPlatformShipping(listingId))
  if (!rate) return null
  // Compared with false, since undefined only means that there is no answer yet. Both failures
  // come before the test for free shipping, so they show even where the buyer pays nothing for it.
  if (isHeld === false)
    return <FailureBar text={t('screen:checkout:RateChanged')} action={t('screen:form:Select')} tryAgain={chooseRate} />
  if (!isHeld && error) return <FailureBar text={label(error.message)} tryAgain={retryNow} />
  // An amount of "12.50" becomes 12.5; "0.00" becomes 0 and unreadable text NaN, which are both
  // falsy and leave the line out.
  const dollars = Number(rate.amount)
  if (isFree || !dollars) return null
  if (!isHeld) return <Skeleton width="55%" height={18} />
  return (
    <AppText muted size={13}>
      {t('screen:listing:BidShipping', { amount: formatMoney(usd(getMoneyToCents(dollars))) })}
    </AppText>
  )
}
