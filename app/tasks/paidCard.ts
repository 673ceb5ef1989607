import { createCustomer } from '../api/cards.ts'
import { showAlert } from '../device/alert'
import { t } from '../i18n/t.ts'
import { selectMyUser } from '../store/currentUserSelectors.ts'
import type { Task } from '../store/runner.ts'
import { keepCard } from './cards.ts'
import type { Services } from './watcher.ts'

/** The provider keeps cards only of those whom it knows. The card itself is kept once it has paid. */
export async function canKeepCard(task: Task, { client }: Services) {
  const { stripeCustomerId, email } = selectMyUser(task.state())
  return stripeCustomerId !== undefined || (await task.run(createCustomer(client, email))).ok
}

/** After the purchase, on which it casts no doubt. */
export async function keepPaidCard(task: Task, { client }: Services, cardId: string) {
  const [saved] = selectMyUser(task.state()).cardPaymentMethods ?? []
  if (saved?.stripePaymentMethodId === cardId || !(await keepCard(task, client, cardId))) return
  showAlert({
    title: t('screen:checkout:CardNotKeptTitle'),
    message: t('screen:checkout:CardNotKept'),
    buttons: [{ text: t('screen:form:Ok') }],
  })
}
