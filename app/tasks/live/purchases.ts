import { payListing, payListingFailed } from '../../store/live/purchase.ts'
import { systemError } from '../buying/purchaseError.ts'
import type { AppWatcher } from '../watcher.ts'
import { payListing as pay } from './payListing.ts'

/** One purchase at a time in each show. */
export const livePurchasesWatcher: AppWatcher = ({ once }, services) =>
  once(
    payListing,
    (task, request) => pay(task, services, request),
    (_, { liveId }) => payListingFailed(liveId, { ...systemError('PaymentError'), type: 'payment' }),
    ({ liveId }) => liveId,
  )
