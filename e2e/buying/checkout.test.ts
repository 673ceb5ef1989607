/*
 * Takes a buyer from the plant's page through address, shipping and card to a paid order, and
 * disturbs each part of that way: refused cards, lost answers, other devices, no connection, a
 * lost session. Helpers bring the page up to a certain step; a test then changes something behind
 * its back and goes on by hand. At the end it is mostly the server that is asked, where a plant
 * must have been bought once and charged the right amount. Total prices on the page are in
 * dollars, charges on the server in cents.
 */
import { createShopper, home } from '../../services/shopper.ts'
import { expect, test, untilSettled } from '../app.ts'
import {
  button,
  chooseSavedCard,
  heading,
  isBoughtOnce,
  openOrderToPay,
  openOver,
  openPlant,
  ordersOf,
  payWithSavedCard,
  readyToPay,
  startToBuy,
  toPayment,
} from '../buyer.ts'
import { enterCard, signInThere, typeCard } from '../byHand.ts'
import { openOrder } from '../order.ts'

test('with a saved address and card a plant is bought in a few taps, and no form flashes by', async ({
  page,
  control,
  signedInAs,
}) => {
  // As older addresses name it.
  await control.put('user', { protectedData: { address: { country: 'United States' } } }, 'iris')
  await signedInAs('iris')
  await openPlant(page, control, 'single')
  // Half a second without rates gives time to see the waiting text, and to see that the address
  // form does not stand there meanwhile.
  await control.fail({ path: '*shipping-rates', delayMs: 500 })
  await button(page, /^Buy/).click()
  await expect(page.getByText('Looking for shipping...')).toBeVisible()
  await expect(page.getByLabel('City')).toHaveCount(0)
  await button(page, 'Select USPS Priority Mail $12.50').click()
  // The total includes the shipping: $55.00 and $12.50 make $67.50.
  await expect(page.getByText('$67.50').last()).toBeVisible()
  await payWithSavedCard(page)
  await isBoughtOnce(page, control)
})

test('who has neither address nor card enters both; a refused card is told from another', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('noah')
  await startToBuy(page, control)
  await expect(heading(page, "What's your shipping address?")).toBeVisible()
  const address = page.getByRole('combobox', { name: 'Delivery address' })
  // Typed text alone is no address. One of the suggestions has to be chosen, and that fills in the
  // other fields.
  await address.fill('street')
  await button(page, 'Continue').click()
  await expect(page.getByText('Please choose your address from the suggestions.')).toBeVisible()
  await page.getByRole('option', { name: /Miami/ }).click()
  await expect(page.getByLabel('City')).toHaveValue('Miami')
  await page.getByLabel('Your Street Address').fill('')
  await page.getByLabel('Your Street Address').fill('77 Northeast 24th Street')
  // The country is entered by name and the number with its signs; the profile must get them as
  // `US` and `+12025550143`.
  await page.getByLabel('Country', { exact: true }).fill('United States')
  await page.getByLabel('Phone number').fill('+1 (202) 555-0143')
  await page.getByRole('switch', { name: 'Save my delivery address' }).click()
  await button(page, 'Continue').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await button(page, 'Add a payment method').click()
  // This card can be entered without complaint and is refused at the order, so the buyer has to go
  // back and change it.
  await enterCard(page, '4000000000009995')
  await button(page, 'Place Order').click()
  await expect(page.getByRole('alert')).toContainText('Your card has insufficient funds.')
  await button(page, /Edit/).click()
  await button(page, 'Add payment method').click()
  await enterCard(page)
  await expect(page.getByRole('alert')).toHaveCount(0)
  await button(page, 'Place Order').click()
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  // One order with one charge: the refused try left neither a second order nor a charge behind.
  expect(await control.boughtBy('noah')).toMatchObject([{ state: 'purchased', charges: [6750], refunds: [] }])
  const users = await control.data('users')
  expect(users.find(({ metadata }) => metadata.username === 'noah')?.protectedData.address).toMatchObject({
    name: 'Noah Kim',
    phone: '+12025550143',
    country: 'US',
  })
})

test('an address that was saved without a number waits for a look at the one of the profile', async ({
  page,
  control,
  signedInAs,
}) => {
  // The saved address would do but for its number. The form therefore opens at that field, filled
  // from the profile, and waits for the buyer to go on.
  await control.put('user', { protectedData: { address: { phone: null } } }, 'iris')
  await signedInAs('iris')
  await startToBuy(page, control)
  await expect(page.getByLabel('Phone number')).toBeInViewport()
  await expect(page.getByLabel('Phone number')).toHaveValue('+1 202 555 0143')
  await button(page, 'Continue').click()
  await expect(button(page, 'Select USPS Priority Mail $12.50')).toBeVisible()
})

test('a few words to the seller lead on to the payment', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await toPayment(page, control)
  await expect(page.getByText('$67.50').last()).toBeVisible()
  // The step for the message is opened directly over the payment and is given the listing's id as
  // `purchaseId`.
  await openOver(page, 'CheckoutMessageStep', { purchaseId: (await control.names()).listings.single })
  const message = page.getByRole('textbox', { name: 'Write your message here' })
  await expect(button(page, 'Continue')).toBeDisabled()
  // A single space is enough to go on, an empty field is not.
  await message.fill(' ')
  await expect(button(page, 'Continue')).toBeEnabled()
  await message.fill('')
  await expect(button(page, 'Continue')).toBeDisabled()
  await message.fill('I grow these on my balcony.')
  await button(page, 'Continue').click()
  await expect(heading(page, 'Payment details')).toBeVisible()
})

test('a coupon that is not known is told under its field; one that is closes the sheet', async ({
  page,
  signedInAs,
}) => {
  await signedInAs('iris')
  await page.goto('/components/Sheets')
  await button(page, 'Apply a coupon').click()
  const sheet = page.getByRole('dialog', { name: 'Apply my discount coupon' })
  const code = sheet.getByRole('textbox', { name: 'Coupon' })
  await code.fill('AUTUMN')
  await sheet.getByRole('button', { name: 'Apply' }).click()
  await expect(sheet.getByRole('alert')).toHaveText('Invalid discount coupon')
  await code.fill('SPRING')
  // Typing a new code takes the old complaint away before the new code is checked.
  await expect(sheet.getByRole('alert')).toHaveCount(0)
  await code.press('Enter')
  await expect(sheet).toHaveCount(0)
  // What was checked before closes it no second time.
  await button(page, 'Apply a coupon').click()
  await expect(code).toHaveValue('')
  await button(page, "I don't have a discount coupon").click()
  await expect(sheet).toHaveCount(0)
})

test('a price that was raised while one looked is shown before it is paid', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  // Charges from earlier orders are noted first, so that the check after the refused tap sees just
  // what that tap added.
  const before = await control.boughtBy('iris')
  await control.put('listing', { publicData: { currentAmount: 8000 }, price: 8000 }, 'single')
  await button(page, 'Place Order').click()
  await expect(page.getByRole('alert')).toContainText('The price has changed.')
  // The new total is $80.00, a fee of $5.00 and $12.50 for shipping. The first tap may only show
  // it; the second one agrees to it and pays 9750 cents.
  await expect(page.getByText('$97.50').last()).toBeVisible()
  expect((await control.boughtBy('iris')).flatMap(({ charges }) => charges)).toEqual(
    before.flatMap(({ charges }) => charges),
  )
  await button(page, 'Place Order').click()
  await isBoughtOnce(page, control, { cents: 9750 })
})

test('who has bought the last one on another device reads just that', async ({ page, control, origin, signedInAs }) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  const { listings } = await control.names()
  const elsewhere = await createShopper(origin, 'iris')
  // The other device picks a rate of $22, so its total is $77.00 and not the $67.50 on this page.
  // The alert must name what was really paid.
  const { id, intent } = await elsewhere.requestPayment({ listingId: listings.single, rate: 'ups_ground', amount: 22 })
  await elsewhere.confirm(intent)
  // This step finishes the order on the server, so the open page meets a purchase that is
  // complete.
  await elsewhere.take(id, 'confirm-payment')
  await button(page, 'Place Order').click()
  await expect(page.getByRole('alert')).toHaveText(
    /You have just bought 1 of this plant on another device, for \$77\.00\.$/,
  )
  await expect(button(page, 'Back to the plant')).toBeVisible()
})

for (const [moment, path] of [
  ['the card was charged', '*/payment_intents/*/confirm'],
  ['the order heard of it', '*transactions/transition'],
] as const)
  test(`an answer that is lost after ${moment} leads to the order all the same, paid once`, async ({
    page,
    control,
    signedInAs,
  }) => {
    await signedInAs('iris')
    await readyToPay(page, control)
    await control.fail({ path, drop: 'after' })
    await button(page, 'Place Order').click()
    await isBoughtOnce(page, control)
  })

test('whoever chooses a card and places the order at once means it', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await toPayment(page, control)
  await button(page, 'Select a payment method').tap()
  await page.getByRole('radio').first().tap()
  // The tap below goes to a point on the screen. A click on the button would wait until it can be
  // pressed, and so hide whether a quick tap counts.
  const { x, y, width, height } = (await button(page, 'Place Order').boundingBox())!
  // Half a second after the choice, a tap has to count as meant.
  await page.waitForTimeout(500)
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  await isBoughtOnce(page, control)
})

test('whoever goes on tapping when their card is taken buys nothing by that', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await toPayment(page, control)
  await button(page, 'Select a payment method').click()
  await button(page, 'Add payment method').click()
  await typeCard(page)
  // The place of "Validate" is kept, because the taps go on there after the button has gone and
  // "Place Order" may lie under the finger.
  const { x, y, width, height } = (await button(page, 'Validate').boundingBox())!
  for (let tap = 0; tap < 7; tap++) {
    await page.touchscreen.tap(x + 0.7 * width, y + height / 2)
    // The first tap is given 400 ms, the six after it 100 ms each, so the tapping spans about a
    // second.
    await page.waitForTimeout(tap > 0 ? 100 : 400)
  }
  // A key pressed right after the taps is still too early and must not order either.
  await button(page, 'Place Order').press('Enter')
  // A trial click waits until the button can be pressed, but does not press it. After that there
  // must be no order, and the next key press is the one that buys.
  await button(page, 'Place Order').click({ trial: true })
  expect(await ordersOf(control, 'single')).toEqual([])
  await button(page, 'Place Order').press('Enter')
  await isBoughtOnce(page, control)
})

test('a card that was deleted on another device is said to be gone, and another one pays', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  // The page was ready to pay with this card and learns that it is gone only when the order is
  // placed.
  await control.put('user', { customer: { card: null } }, 'iris')
  await button(page, 'Place Order').click()
  await expect(page.getByRole('alert')).toContainText('This card is no longer saved.')
  await button(page, 'Add a payment method').click()
  await enterCard(page)
  await button(page, 'Place Order').click()
  await isBoughtOnce(page, control)
})

test('four payments that were canceled cost nothing, and can be agreed after all', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await control.put('listing', { stock: 1 }, 'pay-in-4')
  await toPayment(page, control, 'pay-in-4')
  const inFour = button(page, /^4 interest-free payments/)
  // A frame locator looks the frame up at each use, so it serves for the second opening as well.
  const provider = page.frameLocator('iframe')
  await inFour.click()
  await provider.getByRole('button', { name: 'Cancel' }).click()
  await expect(page.getByRole('alert')).toContainText('canceled')
  await inFour.click()
  await provider.getByRole('button', { name: 'Pay' }).click()
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  // Other orders of Iris may be in the list, so it is searched for the paid one instead of being
  // compared whole.
  expect(await control.boughtBy('iris')).toContainEqual(
    expect.objectContaining({ state: 'purchased', charges: [20_250], refunds: [] }),
  )
})

for (const [what, order] of [
  ['a won auction', 'order-pending-confirm'],
  ['an accepted offer', 'order-pending-confirm-offer'],
] as const)
  test(`${what} goes straight to its payment, and is paid as agreed`, async ({ page, control, signedInAs }) => {
    await signedInAs('iris')
    const { id, listingId, payinTotal } = await openOrderToPay(page, control, order)
    await chooseSavedCard(page)
    // The address was settled with the order, so the payment step does not offer it.
    await expect(page.getByText('Delivery address')).toHaveCount(0)
    const { title } = (await control.data('listings')).find(listing => listing.id === listingId)!
    await expect(page.getByText(title).last()).toBeVisible()
    await button(page, 'Place Order').click()
    await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
    // The order is looked up by its id, and its one charge must equal the total it had before
    // paying.
    const paid = (await control.boughtBy('iris')).find(bought => bought.id === id)
    expect(paid).toMatchObject({ state: 'purchased', charges: [payinTotal!.amount] })
  })

test('who comes to pay what another device has paid is asked for no address on the way back', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  const { orders } = await control.names()
  const data = { transactionId: orders['order-pending-confirm'], transition: 'transition/force-payment' }
  // Pays the order on the server without the app, as another device would.
  await page.request.post('/services/control/transition', { data })
  await openOrderToPay(page, control, 'order-pending-confirm')
  await expect(page.getByText('This order is paid. Thank you!')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible()
  // "Continue" belongs to the address form, so its absence shows that going back did not lead
  // through there.
  await expect(button(page, 'Continue')).toHaveCount(0)
})

test('who buys the plan that the rates advertise has its rate', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await control.put('listing', { stock: 1 }, 'bare')
  await startToBuy(page, control, 'bare')
  // Without a plan the rate is $45.00. The lower prices beside it belong to plans, and choosing
  // one leads to its plan first.
  const flat = (price: string) => button(page, `Select 1 Day Shipping ${price}`)
  await expect(flat('$45.00')).toBeVisible()
  await flat('$29.99').click()
  // Each advertised price must lead to its own plan: $29.99 brings the Verified Plan into view,
  // $35.99 the Starter Plan.
  await expect(page.getByRole('group', { name: 'Verified Plan' })).toBeInViewport({ ratio: 0.95 })
  await page.goBack()
  await flat('$35.99').click()
  await page.getByRole('group', { name: 'Starter Plan' }).getByRole('button', { name: 'Subscribe' }).click()
  await untilSettled(page)
  await page.frameLocator('iframe').getByRole('button', { name: 'Subscribe' }).click()
  await button(page, 'Continue').click()
  // Once subscribed, the full rate is gone, and $35.99 now selects shipping instead of opening the
  // plans.
  await expect(flat('$45.00')).toHaveCount(0)
  await flat('$35.99').click()
  await expect(page.getByRole('row', { name: 'Shipping fees' })).toContainText('$35.99')
})

test('who has no connection on the way to pay a won auction is asked for no address, and can try again', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openOrder(page, control, 'order-pending-confirm')
  await button(page, 'Buy now').click()
  // The sheet has a button of the same name as the page under it, so the last one is meant.
  const buy = button(page, 'Buy now').last()
  await expect(buy).toBeEnabled()
  const read = '**/transactions/*'
  // Reads of the order are cut off until `unroute`, so the first new try fails as well and the
  // button has to stay.
  await page.route(read, route => route.abort())
  await buy.click()
  const again = button(page, 'Try again').last()
  await again.click()
  await expect(again).toBeVisible()
  await expect(button(page, 'Continue')).toHaveCount(0)
  await page.unroute(read)
  await again.click()
  await expect(button(page, 'Select a payment method')).toBeVisible()
})

test('a won auction keeps its address, whatever cannot be read: nobody is asked for another one', async ({
  page,
  control,
  signedInAs,
}) => {
  const name = 'order-pending-confirm'
  const street1 = '9 Won Street'
  // Without a rate, so that one is asked for.
  const protectedData = { shippingAddressTo: { ...home, street1 }, shippingRateId: null, ownShipping: null }
  await control.put('order', { protectedData }, name)
  await signedInAs('iris')
  const read = '**/transactions/*'
  await page.route(read, route => route.abort())
  await openOrderToPay(page, control, name)
  await expect(button(page, 'Try again')).toBeVisible()
  await expect(button(page, 'Continue')).toHaveCount(0)
  // The rates must fail before the order can be read again, since the app may go on the moment the
  // connection is back.
  await control.fail({ path: '*shipping-rates', status: 503 })
  // It tries again by itself, too.
  await page.unroute(read)
  await expect(page.getByRole('alert')).toContainText('An error occurred while retrieving the shipping rates')
  // With the rates failing, the form does appear, but it holds the address that was agreed for the
  // order.
  await expect(page.getByLabel('Your Street Address')).toHaveValue(street1)
  await button(page, 'Continue').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await expect(page.getByText(`${street1},...`)).toBeVisible()
})

test('three plants whose seller pays the shipping cost what the page says', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await control.put('listing', { stock: 3 }, 'free-shipping')
  await startToBuy(page, control, 'free-shipping')
  // Two taps lead from one to three, which the stock of three just allows.
  for (let quantity = 1; quantity < 3; quantity++) await button(page, 'Quantity: more').click()
  await button(page, 'Checkout').click()
  await expect(page.getByText('Shipping is on them!')).toBeVisible()
  await button(page, 'Select USPS Priority Mail').click()
  await chooseSavedCard(page)
  await expect(page.getByText('$210.00').last()).toBeVisible()
  await expect(page.getByText('$12.50')).toHaveCount(0)
  await button(page, 'Place Order').click()
  // Three plants cost $210.00, or $70.00 each, and nothing is added for the shipping.
  await isBoughtOnce(page, control, { plant: 'free-shipping', cents: 21_000 })
})

test('a seller who ships to one country says so to a buyer from another', async ({ page, control, signedInAs }) => {
  // Maple buys from abroad, and this listing ships to the US alone.
  await signedInAs('maple')
  await control.put('listing', { stock: 1 }, 'us-only')
  await startToBuy(page, control, 'us-only')
  await expect(page.getByText('The seller is shipping only to these countries: US')).toBeVisible()
})

test('whoever loses the session before paying signs in and goes on from there', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  // Up to thirty requests of any path are answered as if nobody were signed in, enough for the
  // app's own new tries.
  await control.fail({ path: '*', times: 30, status: 401 })
  await button(page, 'Place Order').click()
  await expect(page.getByText('Sign in to buy, bid and make offers').last()).toBeVisible()
  // The failures have to end before the sign-in, whose own requests would be turned away too.
  await control.mend()
  await signInThere(page, 'iris')
  // The same total shows that the buyer is back at the payment and need not start over.
  await expect(page.getByText('$67.50').last()).toBeVisible()
  await button(page, 'Place Order').click()
  await isBoughtOnce(page, control)
})
