/*
 * Checks that a payment survives the end of the app: what was paid or agreed while it was away is
 * found at its next start and becomes an order or a refund. The payment is made past the app, by a
 * shopper without a page or by a direct request to the provider's form. Then the app is started
 * again, and both its notice and the server's orders are compared.
 */
import type { Page } from '@playwright/test'
import { createShopper } from '../../services/shopper.ts'
import { type Control, expect, test } from '../app.ts'
import { button, heading, ordersOf, payWithSavedCard, toPayment } from '../buyer.ts'

test('who paid just before the app ended reads at its next start that the plant is theirs', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  const { listings } = await control.names()
  // This shopper pays without the page and stops after the card is confirmed. The step to
  // `purchased` is thus left for the app to make when it starts.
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

/** The page on which Iris agrees to four payments; it outlives the app. */
async function toProvider(page: Page, control: Control) {
  await control.put('listing', { stock: 1 }, 'pay-in-4')
  await toPayment(page, control, 'pay-in-4')
  await button(page, /^4 interest-free payments/).click()
  const provider = page.locator('iframe')
  // A click on the heading waits until the provider's page has loaded in the frame, so its address
  // can be read after it.
  await provider.contentFrame().getByRole('heading').first().click()
  const url = (await provider.getAttribute('src'))!
  // The choice is posted by a request of its own, so it works even when the frame or the whole app
  // is gone.
  return async () => void (await page.request.post(url, { form: { choice: 'pay' } }))
}

for (const when of ['before', 'after'])
  test(`four payments that were agreed ${when} the app was started anew buy the plant`, async ({
    page,
    control,
    signedInAs,
  }) => {
    await signedInAs('iris')
    const agree = await toProvider(page, control)
    if (when === 'before') await agree()
    await page.reload()
    if (when === 'after') {
      // The started app is seen running before the agreement is made, so it has to notice one that
      // comes later.
      await expect(button(page, /^Buy/)).toBeVisible()
      await agree()
    }
    await expect(page.getByRole('alertdialog', { name: 'You have paid' })).toBeVisible()
    expect(await ordersOf(control, 'pay-in-4')).toMatchObject([{ state: 'purchased', charges: [20_250], refunds: [] }])
  })

test('four payments that were agreed too late go back, which their buyer reads at the next start, and can begin anew', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  const agree = await toProvider(page, control)
  // Leaving the app first keeps it from taking the agreed payment in time; twenty minutes later it
  // is too late.
  await page.goto('about:blank')
  await agree()
  await control.advance(20 * 60_000)
  await page.goto('/')
  const notice = page.getByRole('alertdialog', { name: /^Not paid: / })
  await expect(notice).toContainText('goes back to you')
  await notice.getByRole('button', { name: 'Try again' }).click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await payWithSavedCard(page)
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  // The lists must match in length too: one expired order with its money back, and one new order
  // that was charged.
  expect(await ordersOf(control, 'pay-in-4')).toMatchObject([
    { state: 'payment-expired', refunds: [20_250] },
    { state: 'purchased', charges: [20_250], refunds: [] },
  ])
})
