import { createShopper } from '../services/shopper.ts'
import { expect, test } from './app.ts'

test('who paid just before the app ended reads at its next start that the plant is theirs', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  const { listings } = await control.names()
  const noah = await createShopper(origin, 'noah')
  const { intent } = await noah.requestPayment({ listingId: listings.single })
  await noah.confirm(intent)
  await signedInAs('noah')
  await page.goto('/')
  await expect(page.getByText('You have paid')).toBeVisible()
  expect(await control.boughtBy('noah')).toMatchObject([{ state: 'purchased', charges: [6750], refunds: [] }])
  await page.getByRole('button', { name: 'See order' }).click()
  await expect(page.getByText('You have paid')).toBeHidden()
})
