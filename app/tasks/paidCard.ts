import { createCustomer } from '../api/cards.ts'
import { showAlert } from '../device/alert'
import { t } from '../i18n/t.ts'
import { selectMyUser } from '../store/currentUserSelectors.ts'
import type { Task } from '../store/runner.ts'
import { keepCard } from './cards.ts'
import type { Services } from './watcher.ts'

/** The provider lets only those charge a card again whom it knows: the first card makes them known. */
export async function canKeepCard(task: Task, { client }: Services, cardId: string) {
  const { stripeCustomerId, email } = selectMyUser(task.state())
  return stripeCustomerId !== undefined || (await task.run(createCustomer(client, cardId, email))).ok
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
