import { expect, test } from './app.ts'
import { button, chooseSavedCard, heading, newOrdersOf, openPlant, placeOrder } from './buyer.ts'
import { enterCard } from './byHand.ts'

const label = '*create-shipping-transaction'

test('an invoice is paid as a whole, and its checkout alone names the fee', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  const ordered = await newOrdersOf(control, 'iris')
  await openPlant(page, control, 'invoice-ann')
  await expect(page.getByText('$225', { exact: true })).toBeVisible()
  await button(page, 'Buy now').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await expect(page.getByRole('row')).toHaveText([
    'Monstera Albo cutting 🌱 (x4)$100.00',
    'Philodendron Melanochrysum 🌱$125.00',
    'Service fees$9.00',
    'Shipping fees$12.50',
    'Total price$246.50',
  ])
  await chooseSavedCard(page)
  await placeOrder(page)
  expect(await ordered()).toMatchObject([{ state: 'purchased', charges: [24_650], refunds: [] }])
})

test('a seller who brings the plant asks no buyer at home for a rate, and no label is made', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  const ordered = await newOrdersOf(control, 'iris')
  await control.put('listing', { stock: 1 }, 'own-shipping')
  await openPlant(page, control, 'own-shipping')
  await button(page, 'Buy $27').click()
  await expect(heading(page, 'Payment details')).toBeVisible()
  await expect(page.getByText('Step 2 of 2')).toHaveCount(0)
  await expect(page.getByText('Shipping fees')).toHaveCount(0)
  await chooseSavedCard(page)
  await placeOrder(page)
  expect(await ordered()).toMatchObject([{ state: 'purchased', charges: [2700], refunds: [] }])
  expect(await control.requests(label)).toEqual([])
})

test('to a buyer abroad the same seller sends it by an exporter, whose label is made', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('maple')
  await control.put('listing', { stock: 1 }, 'own-shipping')
  await openPlant(page, control, 'own-shipping')
  await button(page, 'Buy $22').click()
  await button(page, 'Select International exporter $45.00').click()
  await button(page, 'Add a payment method').click()
  await enterCard(page)
  await placeOrder(page)
  expect(await control.boughtBy('maple')).toMatchObject([{ state: 'purchased', charges: [6700], refunds: [] }])
  await expect.poll(() => control.requests(label)).toMatchObject([{ status: 200 }])
})
