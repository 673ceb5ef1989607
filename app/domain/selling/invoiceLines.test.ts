import { expect, test } from 'vitest'
import { getInvoiceWrite, groupIntoInvoices, type InvoiceLine, sortLines } from './invoiceLines.ts'

const makeLine = (id: string, groupId: string, more: Partial<InvoiceLine> = {}): InvoiceLine => ({
  id,
  groupId,
  label: 'Hoya kerrii',
  amount: 2500,
  quantity: 1,
  ...more,
})

test('each buyer gets one invoice, and their first line names the others', () => {
  const lines = [
    makeLine('3', 'bob'),
    makeLine('2', 'Ann', { label: 'Monstera', amount: 900, quantity: 4 }),
    makeLine('1', 'Ann', { quantity: 2 }),
  ]
  const invoices = groupIntoInvoices(sortLines(lines), true)
  expect(invoices.map(({ id, groupId }) => [id, groupId])).toEqual([
    ['1', 'Ann'],
    ['3', 'bob'],
  ])

  const [ann, bob] = invoices.map(invoice =>
    getInvoiceWrite(invoice, { publicData: { ownShipping: true }, privateData: { shippingAddressFrom: {} } }),
  )
  expect(ann).toMatchObject({
    values: {
      title: 'Hoya kerrii 🌱',
      price: { amount: 2500 },
      publicData: {
        genus: 'hoya',
        species: 'kerrii',
        groupId: 'Ann',
        isPrivate: true,
        hasFullFeesForSeller: true,
        ownShipping: true,
        extraListings: [{ title: 'Monstera  🌱', genus: 'monstera', species: '', quantity: 4, price: { amount: 900 } }],
      },
      privateData: { lineIds: ['1', '2'], shippingAddressFrom: {} },
    },
    stockUpdate: { oldTotal: null, newTotal: 2 },
  })
  expect(bob!.values.publicData?.extraListings).toEqual([])
})
