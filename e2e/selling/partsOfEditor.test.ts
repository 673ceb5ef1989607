/*
 * Opens single steps of the listing editor by a push and checks what each does when saved or
 * published by itself.
 */
import { expect, test } from '../app.ts'
import { button, heading, openByPush } from '../buyer.ts'
import { listingNamed } from '../seller.ts'

test('a part of the form stands alone until something else is wrong; it offers the species of the genus', async ({
  page,
  control,
  signedInAs,
}) => {
  const { listings } = await control.names()
  await signedInAs('rowan')
  await openByPush(page, 'EditListingDetailsStep', { listingId: listings.single })
  // Siltepecana is on offer without a genus being chosen here; it comes from that of the stored
  // listing.
  await button(page, /^Species or Tradename/).click()
  await page.getByText('Siltepecana', { exact: true }).click()
  await button(page, 'SAVE').click()
  await expect(heading(page, 'DETAILS')).toHaveCount(0)
  expect(await listingNamed(control, 'single')).toMatchObject({
    publicData: { species: 'Siltepecana' },
  })

  // Without a listingId there is no photo yet. Publishing names what is missing, and the price
  // typed before must survive.
  await openByPush(page, 'EditListingPriceStep', {})
  await page.getByRole('textbox', { name: 'Price' }).fill('12')
  await expect(button(page, 'Add a photo')).toHaveCount(0)
  await button(page, /^PUBLISH$/).click()
  await expect(page.getByText('Please add at least one image.')).toBeVisible()
  await expect(page.getByRole('textbox', { name: 'Price' })).toHaveValue('12')
})
