/*
 * Requests a price preview for the current amount and shows the breakdown, a skeleton while it
 * loads, or the failure with a way out. Request and result meet in the store's bookingScreen
 * slice, which OfferForm reads as well to enable its button. That sharing is why the slice is
 * emptied when the amount goes missing and again on leaving.
 */
import { useCallback, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { useChooseRate } from '../../components/buying/useChooseRate.ts'
import { BookingBreakdown } from '../../components/orders/BookingBreakdown.tsx'
import { BreakdownSkeleton } from '../../components/orders/BreakdownSkeleton.tsx'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { convertMoneyToNumber, type Money } from '../../domain/money.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { isRateRefused } from '../../domain/orders/purchase.ts'
import { label, t } from '../../i18n/t.ts'
import { fetchLineItems, resetLineItems } from '../../store/buying/pricePreview.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectTitle } from '../../store/listings/listingSelectors.ts'

interface Props {
  listingId: string
  /** Nothing while no sound amount is typed. */
  offered?: Money
  /** Whose side of the price it is. */
  role: TxRole
  /** A buyer who has named no price yet sees what the plant costs as it is. */
  isFirst: boolean
}

/** What the offer would cost its buyer, or bring its seller, if it is accepted. */
export const OfferPrice = ({ listingId, offered, role, isFirst }: Props) => {
  const dispatch = useDispatch()
  const title = useSelector(selectTitle(listingId)) ?? ''
  const { lineItems, payinTotal, payoutTotal, isLoadingLineItems, errorOnLineItems } = useSelector(
    state => state.bookingScreen,
  )
  // A plain number, or null for no amount. OfferForm builds a new Money object at each render, but
  // equal numbers compare as equal, so the callback below stays the same while the price does.
  const dollars = offered ? convertMoneyToNumber(offered) : null
  // With no amount, a first offer still asks, with null in place of dollars. An initiated one
  // resets instead, so that the totals of an erased price do not stay on show.
  const isAsked = dollars !== null || isFirst
  const ask = useCallback(
    () => void dispatch(isAsked ? fetchLineItems(listingId, dollars) : resetLineItems()),
    [dispatch, listingId, isAsked, dollars],
  )
  // A refused rate is hidden from useFresh, as asking again with the same rate is not the remedy.
  // The bar below offers to choose another rate in that case, and a plain retry for other errors.
  useFresh(ask, { every: 300_000, error: isRateRefused(errorOnLineItems) ? null : errorOnLineItems })
  // Runs on unmount. Line items left behind would make the next form count as priced before its
  // own preview has come.
  useEffect(() => () => void dispatch(resetLineItems()), [dispatch])

  const chooseRate = useChooseRate(listingId)

  const isSeller = role === 'provider'
  return (
    <View style={styles.price}>
      {errorOnLineItems && (
        <FailureBar
          text={label(errorOnLineItems.message)}
          {...(isRateRefused(errorOnLineItems)
            ? { action: t('screen:form:Select'), tryAgain: chooseRate }
            : { tryAgain: ask })}
        />
      )}
      {isLoadingLineItems && <BreakdownSkeleton lines={isSeller ? 2 : 3} />}
      <BookingBreakdown
        alwaysOpen
        primary
        hideTitle
        transaction={{ attributes: { lineItems, payinTotal, payoutTotal } }}
        currentUserIsProvider={isSeller}
        listingTitle={offered ? t('screen:listing:YourOffer') : title}
      />
    </View>
  )
}

const styles = StyleSheet.create({ price: { marginTop: 'auto' } })
