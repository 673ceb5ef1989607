import { getSetupIntent } from '../../api/backendOperations.ts'
import { addCard, createCustomer, removeCard } from '../../api/buying/cards.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { QueryResult } from '../../api/query.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { reportError } from '../../device/monitoring/crash'
import { confirmCard } from '../../device/payments/cards'
import { isRefusal, storableError } from '../../domain/errors.ts'
import type { Task } from '../../store/runner.ts'
import * as currentUser from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../store/users/user.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const savedCard = (task: Task) => selectMyUser(task.state()).cardPaymentMethods?.[0]
const isUnclear = ({ ok, status }: QueryResult<unknown>) => !ok && !isRefusal(status)
const isSaved = (task: Task, cardId: string) => savedCard(task)?.stripePaymentMethodId === cardId

/** What is refused here may be a fault of ours, and nobody else would hear of it. */
function report(step: string, { status, body }: Pick<QueryResult<unknown>, 'status' | 'body'>) {
  const [problem] = storableError({ body }).apiErrors
  reportError(new Error(`${step}: ${problem?.code ?? status}`))
}

/**
 * Saves a card that its bank has agreed to. It takes the place of the saved one, which is never removed first: where the
 * new one cannot be kept, nobody has lost theirs.
 */
export async function keepCard(task: Task, client: MarketplaceClient, cardId: string) {
  const { stripeCustomerId, email } = selectMyUser(task.state())
  const answer = await task.run(stripeCustomerId ? addCard(client, cardId) : createCustomer(client, email, cardId))
  // It may be saved all the same.
  if (isUnclear(answer)) await task.run(fetchMyUser(client))
  if (isSaved(task, cardId)) return undefined
  report(stripeCustomerId ? 'OnAttachPaymentMethod' : 'OnCreateStripeCustomer', answer)
  return answer
}

/** Live shows only ask whether a card is there: the secret itself is nobody's business any more. */
export function noteCardKept(task: Task) {
  const user = { publicData: { paymentMethodVerified: true }, privateData: { clientSecretSetupIntent: true } }
  task.put(updateUser({ user }, null, false, false, true))
}

/** Says what went wrong, if anything did. */
async function save(task: Task, { client, tokenStore }: Services, cardId: string) {
  // Another device may have changed the card, or an earlier try have got through without an answer.
  const record = await task.run(fetchMyUser(client))
  if (!record.ok) return record
  if (isSaved(task, cardId)) return undefined
  const { data } = await task.wait(getSetupIntent('', await task.wait(tokenStore.getToken())))
  const confirmed = await task.wait(confirmCard(data.setupIntent, cardId))
  if (confirmed.ok) return keepCard(task, client, cardId)
  report('OnConfirmSetupIntent', confirmed)
  return confirmed
}

async function remove(task: Task, { client }: Services, id: string) {
  const record = await task.run(fetchMyUser(client))
  if (!record.ok) return record
  // The services take away whichever card is saved, which may be a newer one.
  if (savedCard(task)?.id !== id) return undefined
  const answer = await task.run(removeCard(client))
  if (isUnclear(answer)) await task.run(fetchMyUser(client))
  return savedCard(task) ? answer : undefined
}

export const cardsWatcher: AppWatcher = ({ inTurn }, services) => {
  inTurn(
    [currentUser.attachPaymentMethod, currentUser.detachPaymentMethod],
    async (task, request) => {
      const { paymentMethodId } = request.payload
      const isNew = currentUser.attachPaymentMethod.match(request)
      const failure = await (isNew ? save : remove)(task, services, paymentMethodId)
      if (failure) return task.put(currentUser.paymentMethodFailed(failureOf(task, failure), request))
      if (!isNew) return task.put(currentUser.paymentMethodDetached(request))
      task.put(currentUser.paymentMethodAttached(request))
      noteCardKept(task)
    },
    (error, request) => currentUser.paymentMethodFailed(storableError(error), request),
  )
}
