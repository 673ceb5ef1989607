import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { QueryResult } from '../../api/query.ts'
import { uploadIdentityDocument } from '../../api/selling/identityDocument.ts'
import * as api from '../../api/selling/payoutAccount.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { providerError, storableError } from '../../domain/errors.ts'
import type { BankAccount, PayoutRecord } from '../../domain/selling/payout.ts'
import type { Task } from '../../store/runner.ts'
import * as payout from '../../store/selling/payoutAccount.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../store/users/user.ts'
import type { AppWatcher } from '../watcher.ts'

type Outcome = Pick<QueryResult<unknown>, 'ok' | 'status' | 'body'>

/** Each try has a token of its own: one that was sent may have been used, whatever became of the answer. */
async function replaceBankAccount(task: Task, client: MarketplaceClient, bank: BankAccount): Promise<Outcome> {
  const token = await task.run(api.createBankAccountToken(selectMyUser(task.state()), bank))
  return token.ok ? task.run(api.replaceBankAccount(client, token.transformed)) : token
}

async function createPayoutAccount(task: Task, client: MarketplaceClient, values: PayoutRecord): Promise<Outcome> {
  const me = selectMyUser(task.state())
  const { stripeAccountIndividualInfo: holder, ...bank } = values
  const [bankToken, accountToken] = await task.wait(
    Promise.all([task.run(api.createBankAccountToken(me, bank)), task.run(api.createAccountToken(me, holder))]),
  )
  if (!bankToken.ok) return bankToken
  if (!accountToken.ok) return accountToken
  const tokens = { accountToken: accountToken.transformed, bankAccountToken: bankToken.transformed }
  const answer = await task.run(api.createPayoutAccount(client, tokens, holder.address.country))
  if (answer.ok) return answer
  // Their record knows of an account, but not where its money goes: an earlier try or another device may have said so.
  const { transformed } = await task.run(fetchMyUser(client))
  return transformed?.myUser.stripeConnected ? replaceBankAccount(task, client, bank) : answer
}

export const payoutAccountWatcher: AppWatcher = ({ latest, once }, { client, tokenStore }) => {
  once(
    payout.createStripeAccountMaybe,
    async (task, { payload, form }) => {
      const answer = await createPayoutAccount(task, client, payload.values)
      if (!answer.ok) return task.put(payout.stripeAccountCreationFailed(providerError(answer), form))
      task.put(payout.stripeAccountCreated(form))
      task.put(updateUser({ user: { privateData: { currency: payload.values.currency } } }))
    },
    (error, { form }) => payout.stripeAccountCreationFailed(storableError(error), form),
  )

  once(
    payout.updateStripeAccount,
    async (task, { payload }) => {
      const answer = await replaceBankAccount(task, client, payload.values)
      task.put(answer.ok ? payout.stripeAccountUpdated() : payout.stripeAccountUpdateFailed(providerError(answer)))
    },
    error => payout.stripeAccountUpdateFailed(storableError(error)),
  )

  latest(payout.findPayoutPage, async (task, { open }) => open(api.payoutPage(await task.wait(tokenStore.getToken()))))

  // A load brings what the account can do by now, and finds out whether the session is lost.
  latest(
    [
      payout.stripeAccountCreated,
      payout.stripeAccountUpdated,
      payout.stripeAccountCreationFailed,
      payout.stripeAccountUpdateFailed,
      payout.stripeAccountLinkFailed,
      payout.findPayoutPage,
    ],
    task => task.put(getCurrentUser()),
  )

  once(payout.uploadIdentityDocument, async (task, { photo, done }) => {
    done(await task.wait(uploadIdentityDocument(photo).catch(() => undefined)))
  })

  latest(payout.fetchStripeAccountLink, async task => {
    const answer = await task.run(api.fetchVerificationLink(client))
    const link = answer.transformed
    task.put(link ? payout.stripeAccountLinkLoaded(link) : payout.stripeAccountLinkFailed(storableError(answer)))
  })
}
