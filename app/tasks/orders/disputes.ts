import { handleDispute } from '../../api/backendOperations.ts'
import { keepTrying } from '../../device/lifecycle/keepTrying'
import { storableError } from '../../domain/errors.ts'
import { goals } from '../../domain/orders/orderGoals.ts'
import { disputeFailed, disputeOrder, orderDisputed } from '../../store/orders/disputes.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher } from '../watcher.ts'
import { moveOrder } from './moveOrder.ts'

export const disputesWatcher: AppWatcher = ({ once }, services) =>
  once(
    disputeOrder,
    async (task, request) => {
      const { bookingId, disputeReason } = request.payload
      const moved = await moveOrder(task, services, bookingId, goals.dispute, { protectedData: { disputeReason } })
      if (moved.kind !== 'done') return task.put(disputeFailed(failureOf(task, moved.answer), request))

      const tellSupport = async () =>
        handleDispute({ transactionId: bookingId, disputeReason }, await services.tokenStore.getToken())
      task.spawn(() => keepTrying(tellSupport, { tries: 8 }))
      task.put(orderDisputed(request))
    },
    (error, request) => disputeFailed(storableError(error), request),
    ({ payload }) => payload.bookingId,
  )
