/*
 * Puts a failed payment into the store, then shows an alert unless the payment step of that
 * purchase is open. The alert's second button leads back to a checkout of the same listing and
 * quantity, and is left out where no way to try again is passed.
 */
import { showAlert } from '../../device/alert'
import { label, t } from '../../i18n/t.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { isOpen, navigate } from '../../navigation/service.ts'
import { paymentFailed } from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { selectTitle } from '../../store/listings/listingSelectors.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'

/** Whoever is at the payment reads there why nothing was paid; whoever has left hears of it where they are. */
export function failPurchase(task: Task, purchaseId: string, error: StoredError) {
  task.put(paymentFailed(purchaseId, error))
  if (isOpen('CheckoutPaymentStep', { purchaseId })) return
  const { listingId, quantity } = selectPurchase(task.state(), purchaseId)
  // A purchase whose id is that of its listing has no order yet to name; any other id is passed on
  // as the order's.
  const bookingId = purchaseId === listingId ? undefined : purchaseId
  alertNotPaid(selectTitle(listingId)(task.state()), error, toCheckout({ listingId, bookingId, quantity }))
}

/**
 * Gives back a function, so that it can serve as a button's onPress and navigates only then.
 */
export const toCheckout = (choice: ListingStackParams['Checkout']) => () => navigate('Checkout', choice)

export const alertNotPaid = (title = '', error: StoredError, tryAgain?: () => void) =>
  alertFailure(t('screen:checkout:NotPaidTitle', { title }), error, tryAgain)

export const alertFailure = (title: string, { message }: StoredError, tryAgain?: () => void) =>
  showAlert({
    title,
    message: label(message),
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      ...(tryAgain ? [{ text: t('screen:form:TryAgain'), onPress: tryAgain }] : []),
    ],
  })
