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
