import { expect } from 'vitest'
import { sessionOf, shopperOf, test } from './app.ts'

test('money that was taken before the phone ended the app is found at its next start', async ({
  openPhone,
  control,
}) => {
  const { listings } = await control.names()
  const shopper = await shopperOf('noah')
  const { intent } = await shopper.requestPayment({ listingId: listings.single })
  await shopper.confirm(intent)
  const noah = openPhone({
    keychain: await sessionOf('noah'),
    storage: { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' },
  })
  await noah.sees('You have paid')
  expect(await control.boughtBy('noah')).toMatchObject([{ state: 'purchased', charges: [6750], refunds: [] }])
})

test('a plant is paid by a card that was just entered', async ({ openPhone, control }) => {
  const { listings } = await control.names()
  const listingId = listings.single
  const iris = openPhone({
    keychain: await sessionOf('iris'),
    storage: { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' },
  })
  await iris.sees('My Feed')
  iris.opens('Checkout', { listingId })
  await iris.press('Select USPS Priority Mail $12.50')
  await iris.sees('$67.50')
  await iris.press('Select a payment method')
  await iris.press('Add payment method')
  await iris.happens('CardForm', 'topFormComplete', { card: { complete: true, brand: 'Visa', last4: '4242' } })
  await iris.press('Validate')
  await control.fail({ path: '*/payment_intents/*/confirm', delayMs: 500 })
  await iris.press('Place Order')
  // Nobody leaves meanwhile: the way goes on to the order.
  await iris.sees('Your payment is being processed...')
  iris.phone.goBack()
  const bought = async () => (await control.boughtBy('iris')).find(order => order.listingId === listingId)
  await expect.poll(bought, { timeout: 20_000 }).toMatchObject({ state: 'purchased', charges: [6750], refunds: [] })
  await iris.sees('CONGRATULATIONS!')
  await iris.press('View my order')
  await iris.sees('I have received my order')
})

test('whoever leaves the page for four payments undecided can pay by card', async ({ openPhone, control }) => {
  const { listings } = await control.names()
  const listingId = listings['pay-in-4']
  const iris = openPhone({
    keychain: await sessionOf('iris'),
    storage: { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' },
  })
  await iris.sees('My Feed')
  iris.opens('Checkout', { listingId })
  await iris.press('Select USPS Priority Mail $12.50')
  await iris.sees('$202.50')
  await iris.press(/^4 interest-free payments/)
  await iris.sees('The payment was not completed, and nothing was charged.')
  await iris.press('Select a payment method')
  await iris.press(/4242/)
  await iris.press('Place Order')
  await iris.sees('CONGRATULATIONS!')
  const orders = (await control.boughtBy('iris')).filter(order => order.listingId === listingId)
  expect(orders).toMatchObject([{ state: 'purchased', charges: [20_250], refunds: [] }])
})

test('a seller who ships copies the address, and calls a number, but dials no code', async ({ openPhone, control }) => {
  const { orders } = await control.names()
  const shippingAddressTo = { name: 'Iris', street1: '12 Fern Lane', phone: '+1 (415) 555-1234**21*7#' }
  await control.put('order', { protectedData: { ownShipping: true, shippingAddressTo } }, 'order-own-shipping')
  const sage = openPhone({
    keychain: await sessionOf('sage'),
    storage: { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' },
  })
  await sage.sees('My Feed')
  sage.opens('Booking', { screen: 'Booking', params: { bookingId: orders['order-own-shipping'] } })
  await sage.press('Tap to copy the address')
  await sage.sees('The address is copied')
  await sage.press('Call')
  expect(sage.phone.device.outside).toEqual(['tel:+14155551234217'])
})
