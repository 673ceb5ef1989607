/*
 * Buys in four ways that differ from the plain purchase: by invoice, from a seller who delivers in
 * person, from the same seller to a buyer abroad, and after a won auction. Each test checks the
 * price on the screen or the charge in cents, and where shipping matters also whether a label was
 * requested. What a listing allows is put in place before the buyer opens it.
 */
import { types } from '../../services/codec.ts'
import { createShopper, home } from '../../services/shopper.ts'
import { expect, test } from '../app.ts'
import { button, chooseSavedCard, isBoughtOnce, openByPush, openPlant, ordersOf, payWithSavedCard } from '../buyer.ts'
import { enterCard } from '../byHand.ts'
import { saveRate } from '../savedRate.ts'

const label = '*create-shipping-transaction'

test('an invoice is paid as a whole, and its checkout alone names the fee', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openPlant(page, control, 'invoice-ann')
  await expect(page.getByText('$225', { exact: true })).toBeVisible()
  await button(page, 'Buy now').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  // The rows must match in number and order. They add up: 100.00 + 125.00 + 9.00 + 12.50 = 246.50,
  // which is charged as 24,650 cents.
  await expect(page.getByRole('row')).toHaveText([
    'Monstera Albo cutting 🌱 (x4)$100.00',
    'Philodendron Melanochrysum 🌱$125.00',
    'Service fees$9.00',
    'Shipping fees$12.50',
    'Total price$246.50',
  ])
  await payWithSavedCard(page)
  await isBoughtOnce(page, control, { plant: 'invoice-ann', cents: 24_650 })
})

test('a seller who brings the plant asks no buyer at home for a rate, and no label is made', async ({
  page,
  control,
  signedInAs,
}) => {
  // The flag belongs to the listing, yet it spares just the buyer at home the choice of a rate;
  // the next test sets the same flag for a buyer abroad.
  await control.put('listing', { publicData: { ownShipping: true } }, 'single')
  await signedInAs('iris')
  await openPlant(page, control, 'single')
  await button(page, 'Buy now').click()
  await expect(page.getByRole('row', { name: 'Total price' })).toContainText('$55.00')
  await expect(page.getByText('Step 2 of 2')).toHaveCount(0)
  await payWithSavedCard(page)
  await isBoughtOnce(page, control, { cents: 5500 })
  // An empty list means that no label was even asked for, not merely that none succeeded.
  expect(await control.requests(label)).toEqual([])
})

test('to a buyer abroad the same seller sends it by an exporter, whose label is made', async ({
  page,
  control,
  signedInAs,
}) => {
  await control.put('listing', { publicData: { ownShipping: true } }, 'single')
  await signedInAs('maple')
  await openPlant(page, control, 'single')
  await button(page, 'Buy now').click()
  await button(page, 'Select International exporter $45.00').click()
  await button(page, 'Add a payment method').click()
  await enterCard(page)
  await button(page, 'Place Order').click()
  await isBoughtOnce(page, control, { by: 'maple', cents: 9500 })
  // The label may be requested a little after the purchase shows, hence the polling. The list must
  // hold exactly one request, and that one answered with 200.
  await expect.poll(() => control.requests(label)).toMatchObject([{ status: 200 }])
})

test('an auction is won with a bid for another address, and paid on two devices at once', async ({
  page,
  origin,
  control,
  signedInAs,
  beside,
}) => {
  const plant = 'auction-ending'
  const { listings, users } = await control.names()
  // The bid relies on a rate, so it is saved first, for this very plant.
  await saveRate(control, 'iris', plant)
  const iris = await createShopper(origin, 'iris')
  const bidAmount = new types.Money(4000, 'USD')
  await iris.ask('bid', { listingId: listings[plant], customerId: users.iris, bidAmount })
  // Moves the clock on by 180,000 milliseconds, three minutes, which ends the auction and leaves
  // iris with an order to pay.
  await control.advance(3 * 60_000)
  const [won] = await ordersOf(control, plant)

  await signedInAs('iris')
  const devices = [page, await beside('iris')]
  // Both devices are brought right up to "Place Order" before either pays; otherwise the second
  // would find the order paid already.
  for (const device of devices) {
    await openByPush(device, 'Booking', { screen: 'Booking', params: { bookingId: won!.id } })
    await button(device, 'Buy now').click()
    await expect(device.getByText('Reserve met')).toBeVisible()
    await expect(device.getByText('SOLD OUT')).toHaveCount(0)
    await button(device, 'Buy now').last().click()
    await chooseSavedCard(device)
    // The address came with the bid, so the checkout does not ask for it again.
    await expect(device.getByText('Delivery address')).toHaveCount(0)
  }
  await Promise.all(devices.map(device => button(device, 'Place Order').click()))
  // Both devices have to report the one purchase. The charge is 2600 + 1250 = 3850 cents, less
  // than the 4000 that was bid even with shipping.
  for (const device of devices) await isBoughtOnce(device, control, { plant, cents: 2600 + 1250 })
  const order = (await control.data('orders')).find(({ id }) => id === won!.id)
  expect(order?.protectedData.shippingAddressTo).toMatchObject(home)
})
