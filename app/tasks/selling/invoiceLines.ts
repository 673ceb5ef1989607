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
  if (dropInvoiceLines.match(request)) await storage.remove(request.ids.map(lineOf))
  if (chooseInvoiceFee.match(request)) await storage.set(fee, String(request.hasFullFeesForSeller))
}

function changedBy(request: Request) {
  if (keepInvoiceLine.match(request)) return [request.line]
  return sendInvoiceLines.match(request) ? request.lines : []
}

export const invoiceLinesWatcher: AppWatcher = ({ latest }, { client }) => {
  let written: Promise<unknown> = Promise.resolve()
  /** Ids of the lines that the device has yet to store. It refuses when it is full: then they live in the app alone. */
  const unstored = new Set<string>()

  const storeAll = (userId: string, lines: readonly InvoiceLine[]) =>
    Promise.all(
      lines.map(async line => {
        unstored.delete(line.id)
        const set = storage.set(placesOf(userId).lineOf(line.id), JSON.stringify(line))
        await set.catch(() => unstored.add(line.id))
      }),
    )

  // Only the last one reads, once all is written: so it learns of other tabs, and undoes nothing.
  latest(requests, async (task, request) => {
    const userId = selectCurrentUserId(task.state())
    if (!userId) return
    for (const { id } of changedBy(request)) unstored.add(id)
    const toStore = () => task.state().invoiceLines.lines?.filter(({ id }) => unstored.has(id)) ?? []
    const next = async () => {
      await storeAll(userId, toStore())
      await write(userId, request)
    }
    written = written.then(next, next)
    await task.wait(written)
    const { lines: stored, ...fee } = await task.wait(read(userId))
    const kept = [...stored.filter(({ id }) => !unstored.has(id)), ...toStore()]
    task.put(lines.invoiceLinesRead({ ...fee, lines: kept }))

    if (!readInvoiceLines.match(request) || kept.length === 0) return
    const { ok, transformed: invoices } = await task.run(findBilledLines(client))
    if (!ok) return
    if (!selectSubmission(billingForm)(task.state()).isLoading) task.put(lines.invoiceLinesSettled())
    const gone = kept.filter(({ id }) => invoices.has(id))
    if (gone.length > 0) task.put(dropInvoiceLines(gone, [...new Set(gone.map(({ id }) => invoices.get(id)!))]))
  })
}
