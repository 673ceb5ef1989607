/*
 * Plays a buyer whose purchase is disturbed: a refused card, a payment that runs out, a refused
 * shipping label, a connection lost at one step after another. Faults are set up through control
 * or by cutting the page off before the click that meets them. The outcome is then read from the
 * page and, where money or orders are concerned, from what control reports. To lose an answer but
 * not its effect, a request is held, the page is cut off, and only then is the request released.
 * Where time matters, the page's clock and the one behind control are moved by the same amount.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { button, heading, isBoughtOnce, openPlant, ordersOf, payInVain, payWithSavedCard, readyToPay } from './buyer.ts'
import { enterCard } from './byHand.ts'

const minute = 60_000

/**
 * Expects a checkout that is exactly two steps deep: two presses lead back through it, the third
 * closes it. The button is looked up anew at each turn, and last() takes the last match when
 * several layers have one of that name.
 */
async function backToPlant(page: Page) {
  for (const name of ['Back', 'Back', 'Close']) await button(page, name).last().click()
}

test('the last plant stays on sale for whoever has begun to pay it, and for nobody else', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  const { listings } = await control.names()
  // Gives Iris a way to the plant that does not depend on the page she left: after the reload
  // below she finds it under Favorites.
  await control.put('user', { publicData: { likedListings: [listings.single] } }, 'iris')
  await signedInAs('iris')
  await payInVain(page, control)

  const other = await beside('noah')
  await openPlant(other, control, 'single')
  await expect(other.getByText('SOLD OUT').last()).toBeVisible()
  await expect(button(other, 'Buy now')).toHaveCount(0)

  await backToPlant(page)
  await expect(button(page, 'Buy now')).toBeVisible()
  await expect(page.getByText('SOLD OUT')).toHaveCount(0)
  await expect(page.getByRole('row', { name: 'Quantity' })).toContainText('1')
  await page.goto('/')
  await page.getByRole('link', { name: 'Favorites' }).click()
  await button(page, /^Monstera Mint .*\$55,/).click()
  await button(page, 'Buy now').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await payWithSavedCard(page)
  await isBoughtOnce(page, control)
})

test('a plant whose payment ran out is for sale again, also for whoever had begun to buy it', async ({
  page,
  control,
  signedInAs,
}) => {
  // Comes before anything is opened, since fastForward moves only the timers that were started on
  // the installed clock.
  await page.clock.install()
  await signedInAs('iris')
  await payInVain(page, control)
  await backToPlant(page)
  await expect(button(page, 'Buy now')).toBeVisible()
  const read = () => control.requests('*listings/show')
  // The poll below waits for a read beyond this number. Without it, the button could simply be
  // left over from before the payment ran out.
  const { length } = await read()
  // Both clocks go on by 15 * 60,000 = 900,000 ms. If only one moved, page and server would
  // disagree on whether the payment has run out.
  await control.advance(15 * minute)
  await page.clock.fastForward(15 * minute)
  await expect.poll(async () => (await read()).length).toBeGreaterThan(length)
  await expect(button(page, 'Buy now')).toBeVisible()
  await expect(page.getByText('SOLD OUT')).toHaveCount(0)
})

// With 0 the refused order is still open and takes the new card, so one order is expected. After
// 20 * 60,000 = 1,200,000 ms it has expired without a charge, and a second order is the one that
// gets paid.
for (const [when, late] of [
  ['at once', 0],
  ['20 minutes later, when the order has run out', 20 * minute],
] as const)
  test(`after a refused card, another rate and another card pay ${when}`, async ({ page, control, signedInAs }) => {
    await page.clock.install()
    await signedInAs('iris')
    await payInVain(page, control)
    await control.advance(late)
    await page.clock.fastForward(late)

    await button(page, 'CHANGE SHIPPING SOLUTION').click()
    await button(page, 'Select UPS® Ground $22.00').click()
    // The plant's $55 and the new rate of $22.00; below, the same sum is the charge of 7700 cents.
    await expect(page.getByText('$77.00').last()).toBeVisible()
    await expect(page.getByRole('alert')).toHaveCount(0)
    await button(page, /Edit$/).click()
    await button(page, 'Add payment method').click()
    await enterCard(page, '5555555555554444')
    await button(page, 'Place Order').click()
    await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
    const paid = { state: 'purchased', charges: [7700], refunds: [] }
    // Lists must match in length here, so a further order, a second charge or a refund would fail
    // the test.
    expect(await ordersOf(control, 'single')).toMatchObject(
      late ? [{ state: 'payment-expired', charges: [] }, paid] : [paid],
    )
  })

test('a label that is refused after the payment casts no doubt on the purchase', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  const label = '*create-shipping-transaction'
  // Nine refusals stand ready, so a repeated attempt would not get through either; the poll below
  // expects a single request.
  await control.fail({ path: label, status: 409, times: 9 })
  await button(page, 'Place Order').click()
  await isBoughtOnce(page, control)
  await expect.poll(() => control.requests(label)).toMatchObject([{ status: 409 }])
  // Looked at only after the refusal is on record, as a missing alert would prove nothing before
  // that.
  await expect(page.getByRole('alert')).toHaveCount(0)
})

/** Nothing gets through but the app itself, which phones have at hand. */
async function cutOff(page: Page) {
  // Aborts whatever has /services/ or /api/ in its address, as a browser without a network would.
  // Requests that are already on their way are not touched, which the tests with held requests
  // rely on.
  await page.route(/\/(services|api)\//, route => route.abort('internetdisconnected'))
  // The caller gets the way back, good for this one cut. Aborted routes do not change what the
  // browser thinks of its connection, so the online event has to be dispatched by hand.
  return async () => {
    await page.unrouteAll()
    await page.evaluate(() => void dispatchEvent(new Event('online')))
  }
}

test('who is offline in any step reads so, keeps what was chosen and goes on from there', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openPlant(page, control, 'single')
  // The default words are those of the steps up to the shipping rate; the card and payment steps
  // pass their own.
  const isTold = (words = 'We got no answer. Check your connection') =>
    expect(page.getByRole('alert').filter({ hasText: words })).toBeVisible()
  await expect(button(page, 'Buy now')).toBeVisible()

  let connect = await cutOff(page)
  await button(page, 'Buy now').click()
  await isTold()
  // Typed while offline, and looked for again at the last step, to show that the failures in
  // between did not lose it.
  await page.getByLabel('Name').fill('Iris at work')
  await button(page, 'Continue').click()
  await isTold()
  await connect()
  await button(page, 'Continue').click()
  await expect(button(page, 'Select USPS Priority Mail $12.50')).toBeVisible()

  connect = await cutOff(page)
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await isTold()
  await connect()
  // The rate is not pressed a second time: once connected, the app goes on with the choice made
  // offline. $55 + $12.50 = $67.50.
  await expect(page.getByText('$67.50').last()).toBeVisible()

  await button(page, 'Select a payment method').click()
  await button(page, 'Add payment method').click()
  connect = await cutOff(page)
  await enterCard(page, '5555555555554444')
  await isTold('Connection lost.')
  await connect()
  await button(page, 'Validate').click()

  connect = await cutOff(page)
  await button(page, 'Place Order').click()
  await isTold('We got no answer, and nothing was charged.')
  await expect(page.getByText('Iris at work')).toBeVisible()
  await expect(page.getByText('4444')).toBeVisible()
  await connect()

  const charge = '*/payment_intents/*/confirm'
  // The charge is dealt with and only its answer is lost, unlike the attempt before, which never
  // left the page.
  await control.fail({ path: charge, held: true, drop: 'after' })
  await button(page, 'Place Order').click()
  await expect(page.getByText('Your payment is being processed')).toBeVisible()
  await expect.poll(() => control.requests(charge)).toHaveLength(1)
  // The charge must have arrived before the cut, or it would be aborted like the rest. It is
  // released only after the cut, so that the app cannot learn the outcome until it is connected
  // again.
  connect = await cutOff(page)
  await control.release()
  await expect(page.getByText('We are finding out whether your payment went through')).toBeVisible()
  await connect()
  await isBoughtOnce(page, control)
})

test('whose order began while its answer got lost still holds the last plant', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  const begin = '/api/initiate-privileged'
  // Counted after the checkout is ready, so that earlier requests to the same path do not pass for
  // the one that Place Order sends.
  const { length } = await control.requests(begin)
  await control.fail({ path: begin, held: true, drop: 'after' })
  await button(page, 'Place Order').click()
  await expect.poll(() => control.requests(begin)).toHaveLength(length + 1)
  const connect = await cutOff(page)
  await control.release()
  await expect(page.getByRole('alert')).toContainText('nothing was charged')
  await connect()
  // The order exists although the page was told of no charge. Buying again from the start must
  // then succeed, and isBoughtOnce checks that it does not end in two purchases.
  await expect.poll(() => ordersOf(control, 'single')).toHaveLength(1)
  await backToPlant(page)
  await button(page, 'Buy now').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await payWithSavedCard(page)
  await isBoughtOnce(page, control)
})
