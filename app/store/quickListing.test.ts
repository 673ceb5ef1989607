import { expect, test } from 'vitest'
import { groupIntoInvoices, type InvoiceLine } from '../domain/invoiceLines.ts'
import { publishQuickListing, quickListingPublished, resetQuickListings } from './quickListing.ts'
import { after } from './testState.ts'

const line = (id: string, groupId: string): InvoiceLine => ({ id, groupId, label: 'Hoya', amount: 500, quantity: 1 })
const [toAna, toBen, more] = [line('1', 'Ana'), line('2', 'Ben'), line('3', 'Ana')]
const batch = (...lines: InvoiceLine[]) => resetQuickListings(groupIntoInvoices(lines, false))
const billed = (...lines: InvoiceLine[]) => {
  const [invoice] = groupIntoInvoices(lines, false)
  return quickListingPublished(publishQuickListing({ invoice: invoice!, values: {} }, ['QuickPayShippingStep']), 'l1')
}

test('what is billed is billed no more, also in a batch that was begun meanwhile', () => {
  const { listings, published } = after(batch(toAna, toBen, more), billed(toAna), billed(toAna)).editQuickListingScreen
  expect(listings.map(({ id, lines }) => [id, lines])).toEqual([
    ['3', [more]],
    ['2', [toBen]],
  ])
  expect(published).toEqual([{ groupId: 'Ana', listingId: 'l1' }])
  expect(after(batch(toAna, toBen), billed(toAna)).editQuickListingScreen.listings).toHaveLength(1)
})
