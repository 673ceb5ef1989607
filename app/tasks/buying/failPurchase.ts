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
  const bookingId = purchaseId === listingId ? undefined : purchaseId
  tellNotPaid(selectTitle(listingId)(task.state()), error, { listingId, bookingId, quantity })
}

type Wish = ListingStackParams['Checkout']

export const tellNotPaid = (title = '', error: StoredError, wish: Wish) =>
  tellFailure(t('screen:checkout:NotPaidTitle', { title }), error, wish)

/** `wish` is what can be tried again. */
export const tellFailure = (title: string, { message }: StoredError, wish: Wish) =>
  showAlert({
    title,
    message: label(message),
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      ...(wish ? [{ text: t('screen:form:TryAgain'), onPress: () => navigate('Checkout', wish) }] : []),
    ],
  })
