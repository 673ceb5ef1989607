import { previewOffer } from '../../api/buying/pricePreview.ts'
import { renewSession } from '../../api/renewSession.ts'
import { selectSavedRate } from '../../store/buying/checkoutSelectors.ts'
import { fetchLineItems, lineItemsFailed, lineItemsLoaded, resetLineItems } from '../../store/buying/pricePreview.ts'
import type { AppWatcher } from '../watcher.ts'
import { purchaseError, systemError } from './purchaseError.ts'

/** So long somebody may take from one digit to the next. */
const pause = 300

export const pricePreviewWatcher: AppWatcher = ({ latest }, { client, tokenStore }) => {
  // An answer about an older amount, or for a form that was left, is dropped.
  latest(
    [fetchLineItems, resetLineItems],
    async (task, request) => {
      if (!('payload' in request)) return
      const { listingId, amount } = request.payload
      await task.wait(new Promise(resolve => setTimeout(resolve, pause)))
      // Our own backend renews no session.
      await task.run(renewSession(client))
      const rate = selectSavedRate(task.state(), listingId)
      const token = await task.wait(tokenStore.getToken())
      const answer = await task.run(previewOffer({ listingId, amount, rate }, token))
      task.put(
        answer.ok ? lineItemsLoaded(answer.transformed) : lineItemsFailed(purchaseError(task, answer, 'NoPrice')),
      )
    },
    () => lineItemsFailed(systemError('NoPrice')),
  )
}
