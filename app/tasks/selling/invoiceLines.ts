import { findBilledLines } from '../../api/selling/listingWrites.ts'
import { readJson, storage } from '../../device/storage/storage'
import type { InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import type { ActionOf } from '../../store/actions.ts'
import { billingForm } from '../../store/selling/billing.ts'
import * as lines from '../../store/selling/invoiceLines.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher } from '../watcher.ts'

const { readInvoiceLines, keepInvoiceLine, dropInvoiceLines, sendInvoiceLines, chooseInvoiceFee } = lines
const requests = [readInvoiceLines, keepInvoiceLine, dropInvoiceLines, sendInvoiceLines, chooseInvoiceFee]
type Request = ActionOf<(typeof requests)[number]>

/** Where a person's lines are kept, and what they chose for them. */
const placesOf = (userId: string) => {
  const own = `${storageKeys.invoiceLine}${userId}_`
  return { own, lineOf: (id: string) => own + id, fee: storageKeys.invoiceFee + userId }
}

async function read(userId: string) {
  const { own, fee } = placesOf(userId)
  const keys = (await storage.keys()).filter(key => key.startsWith(own))
  const [hasFullFees, ...kept] = await Promise.all([storage.get(fee), ...keys.map(readJson)])
  return { hasFullFeesForSeller: hasFullFees === 'true', lines: kept.filter(line => line !== null) as InvoiceLine[] }
}

async function write(userId: string, request: Request) {
  const { lineOf, fee } = placesOf(userId)
  const keep = (line: InvoiceLine) => storage.set(lineOf(line.id), JSON.stringify(line))
  if (keepInvoiceLine.match(request)) await keep(request.line)
  if (sendInvoiceLines.match(request)) await Promise.all(request.lines.map(keep))
  if (dropInvoiceLines.match(request)) await storage.remove(request.ids.map(lineOf))
  if (chooseInvoiceFee.match(request)) await storage.set(fee, String(request.hasFullFeesForSeller))
}

export const invoiceLinesWatcher: AppWatcher = ({ latest }, { client }) => {
  let written: Promise<unknown> = Promise.resolve()

  // Only the last one reads, once all is written: so it learns of other tabs, and undoes nothing.
  latest(requests, async (task, request) => {
    const userId = selectCurrentUserId(task.state())
    if (!userId) return
    const next = () => write(userId, request)
    written = written.then(next, next)
    await task.wait(written)
    const kept = await task.wait(read(userId))
    task.put(lines.invoiceLinesRead(kept))

    if (!readInvoiceLines.match(request) || kept.lines.length === 0) return
    const { ok, transformed: invoices } = await task.run(findBilledLines(client))
    if (!ok) return
    if (!selectSubmission(billingForm)(task.state()).isLoading) task.put(lines.invoiceLinesSettled())
    const gone = kept.lines.map(({ id }) => id).filter(id => invoices.has(id))
    if (gone.length > 0) task.put(dropInvoiceLines(gone, [...new Set(gone.map(id => invoices.get(id)!))]))
  })
}
