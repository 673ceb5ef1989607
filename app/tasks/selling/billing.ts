import { logPublishInvoice } from '../../device/monitoring/analytics'
import { storableError } from '../../domain/errors.ts'
import { billedBy, getInvoiceWrite } from '../../domain/selling/invoiceLines.ts'
import type { ActionOf } from '../../store/actions.ts'
import type { Task } from '../../store/runner.ts'
import { publishQuickListing, quickListingPublished, quickListingPublishFailed } from '../../store/selling/billing.ts'
import { dropInvoiceLines, sendInvoiceLines } from '../../store/selling/invoiceLines.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { publishListing } from './publishListing.ts'
import { rememberShipFrom } from './rememberListing.ts'
import { withPosition } from './withPosition.ts'

/**
 * Publishes an invoice. An earlier try whose answer got lost may have billed some of its lines: then that invoice
 * counts, and only what came to the buyer since gets another one.
 */
async function bill(task: Task, services: Services, request: ActionOf<typeof publishQuickListing>) {
  const { invoice, imagesData } = request.payload
  const { values } = await withPosition(task, { values: request.payload.values })
  let { lines } = invoice
  for (;;) {
    task.put(sendInvoiceLines(lines))
    const ids = new Set(lines.map(({ id }) => id))
    const placed = await publishListing(task, services, getInvoiceWrite({ ...invoice, lines }, values, imagesData), {
      isOurs: listing => billedBy(listing).some(id => ids.has(id)),
    })
    if ('error' in placed) return task.put(quickListingPublishFailed(placed.error, request))
    const { listingId } = placed
    const billed = billedBy(task.state().entities.listings[listingId]!)
    const rest = lines.filter(({ id }) => !billed.includes(id))
    const isPart = rest.length > 0 && rest.length < lines.length
    task.put(dropInvoiceLines(isPart ? lines.filter(line => !rest.includes(line)) : lines, [listingId]))
    lines = rest
    if (isPart) continue
    logPublishInvoice(listingId)
    task.put(rememberShipFrom(values))
    return task.put(quickListingPublished(request, listingId))
  }
}

export const quickListingWatcher: AppWatcher = ({ inTurn }, services) =>
  inTurn(
    publishQuickListing,
    (task, request) => bill(task, services, request),
    (error, request) => quickListingPublishFailed(storableError(error), request),
  )
