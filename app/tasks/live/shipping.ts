import { queryHostRates } from '../../api/live/shippingRates.ts'
import type { QueryConfig } from '../../api/query.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { readJson, storage } from '../../device/storage/storage'
import { isRefusal } from '../../domain/errors.ts'
import { selectShipping } from '../../store/live/purchaseSelectors.ts'
import * as shipping from '../../store/live/shipping.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserMembership, selectCurrentUserSavedAddress } from '../../store/users/currentUserSelectors.ts'
import { systemError } from '../buying/purchaseError.ts'
import { ratesError } from '../buying/shippingRates.ts'
import { backoffOf } from '../backoff.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher } from '../watcher.ts'

/** By which the room tells it from failed payments. */
const type = 'shipping'
const keysOf = (liveId: string) => ({
  details: storageKeys.liveShippingDetails + liveId,
  rate: storageKeys.liveShippingRate + liveId,
})

/** One lost answer is no news: the show goes on meanwhile. */
async function askTwice<Found>(task: Task, query: () => QueryConfig<Found>) {
  const answer = await task.run(query())
  if (answer.ok || isRefusal(answer.status)) return answer
  await backoffOf(task)()
  return task.run(query())
}

/** How the buyer has a show's plants sent, also when they come back to it. */
export const liveShippingWatcher: AppWatcher = ({ latest, inTurn }, { client, tokenStore }) => {
  const about = ({ liveId }: { liveId: string }) => liveId

  latest(
    shipping.fetchUserShippingRates,
    async (task, { liveId, payload }) => {
      const fail = (error: StoredError) => task.put(shipping.userShippingRatesFailed(liveId, { ...error, type }))
      // Another device may have changed the address. It also renews the session, which our own backend cannot.
      const read = await askTwice(task, () => fetchMyUser(client))
      if (!read.ok) return fail(ratesError(task, read))
      const addressTo = selectCurrentUserSavedAddress(task.state())
      if (!addressTo) return fail({ message: 'screen:live:MissShippingData' })
      const membership = selectCurrentUserMembership(task.state())
      const token = await task.wait(tokenStore.getToken())
      const answer = await askTwice(task, () =>
        queryHostRates({ ...payload, addressTo, customerMembership: membership }, token),
      )
      if (!answer.ok) return fail(ratesError(task, answer))
      const { shippingAddressFrom, ...rates } = answer.transformed
      const details = { shippingAddressTo: addressTo, shippingAddressFrom }
      task.put(shipping.userShippingRatesLoaded(liveId, { ...rates, membership }, details))
    },
    (_, { liveId }) => shipping.userShippingRatesFailed(liveId, { ...systemError('ShippingRatesError'), type }),
    about,
  )

  inTurn(
    [shipping.userShippingRatesLoaded, shipping.saveShippingRate],
    async (task, { liveId }) => {
      const { shippingDetails, selectedRate } = selectShipping(liveId)(task.state())
      const keys = keysOf(liveId)
      // No rate is ever left beside an address for which it was not chosen.
      if (!selectedRate) await task.wait(storage.remove([keys.rate]))
      await task.wait(storage.set(keys.details, JSON.stringify(shippingDetails)))
      if (selectedRate) await task.wait(storage.set(keys.rate, JSON.stringify(selectedRate)))
    },
    undefined,
    about,
  )

  latest(
    shipping.retrieveShippingRate,
    async (task, { liveId }) => {
      const keys = keysOf(liveId)
      const [rate, details] = await task.wait(Promise.all([readJson(keys.rate), readJson(keys.details)]))
      const chosen = { selectedRate: rate ?? undefined, shippingDetails: details } as shipping.ChosenRate
      task.put(shipping.shippingRateRetrieved(liveId, details ? chosen : {}))
    },
    undefined,
    about,
  )
}
