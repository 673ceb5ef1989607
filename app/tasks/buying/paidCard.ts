import { createCustomer } from '../../api/buying/cards.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { showAlert } from '../../device/alert'
import { readPayment } from '../../device/payments/payments'
import { intentOf } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import type { ActionOf } from '../../store/actions.ts'
import type { keepPaidCard as request } from '../../store/buying/checkout.ts'
import type { Task } from '../../store/runner.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import type { Services } from '../watcher.ts'
import { keepCard, noteCardKept } from './cards.ts'

/** The provider keeps cards only of those whom it knows. The card itself is kept once it has paid. */
export async function canKeepCard(task: Task, { client }: Services) {
  const { stripeCustomerId, email } = selectMyUser(task.state())
  return stripeCustomerId !== undefined || (await task.run(createCustomer(client, email))).ok
}

/** Another device may have taken away what was to pay; the provider keeps no word of that. */
export async function isCardGone(task: Task, { client }: Services, cardId: string) {
  await task.run(fetchMyUser(client))
  return !selectMyUser(task.state()).cardPaymentMethods?.some(saved => saved.stripePaymentMethodId === cardId)
}

/** After the purchase, on which it casts no doubt. */
export async function keepPaidCard(
  task: Task,
  { client }: Services,
  { order, cardId }: ActionOf<typeof request>['payload'],
) {
  const [saved] = selectMyUser(task.state()).cardPaymentMethods ?? []
  const isSaved = saved?.stripePaymentMethodId === cardId
  if (isSaved || ((await hasPaid(task, order, cardId)) && !(await keepCard(task, client, cardId))))
    return noteCardKept(task)
  showAlert({
    title: t('screen:checkout:CardNotKeptTitle'),
    message: t('screen:checkout:CardNotKept'),
    buttons: [{ text: t('screen:form:Ok') }],
  })
}

/** Another device may have paid meanwhile: nobody knows then whether this card would have. */
async function hasPaid(task: Task, order: Booking, cardId: string) {
  const payment = await task.wait(readPayment(intentOf(order).secret ?? ''))
  return payment?.cardId === cardId
}
