import { expect } from 'vitest'
import { isAndroid, recordOf, sessionOf, test } from './app.ts'

test('a card is entered into the vendor’s own fields and saved', async ({ openPhone }) => {
  const noah = openPhone({
    keychain: await sessionOf('noah'),
    storage: { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' },
  })
  await noah.sees('My Feed')
  noah.opens('PaymentMethod')
  await noah.press('Add a payment method +')
  await noah.happens('CardForm', 'topFormComplete', { card: { complete: true, brand: 'Visa', last4: '4242' } })
  // The number keys of an iPhone have none, and cover the button.
  if (!isAndroid) await noah.press('Done')
  await noah.press('Validate')
  await noah.sees('•••• •••• •••• 4242')
  await expect.poll(async () => (await recordOf('noah')).customer?.card).toMatchObject({ last4: '4242' })
  await expect.poll(async () => (await recordOf('noah')).privateData.clientSecretSetupIntent).toBe(true)
})
