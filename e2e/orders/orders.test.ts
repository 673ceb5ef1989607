/*
 * Plays orders through from both sides: paying, accepting a bid, shipping, receiving, expiring and
 * reviewing. A second person gets a page of their own from beside, or acts without one through a
 * shopper; the first page then sees the change on coming back to the front. Other tests make
 * requests fail, hang or lose their answers, and check what is said, what stays and what can be
 * repeated. Where time matters, the clock of the page and that of the control are moved by the
 * test.
 */
import type { Page } from '@playwright/test'
import { createShopper } from '../../services/shopper.ts'
import { comeBack, expect, test, tryAgain } from '../app.ts'
import { button, chooseSavedCard, heading, openByPush, toPayment } from '../buyer.ts'
import { signInThere } from '../byHand.ts'
import { openOrder, orderNamed, sendOffer } from '../order.ts'

/**
 * For steps that ask back: the click alone only brings up the question, and Yes carries the step
 * out.
 */
async function press(page: Page, name: string) {
  await button(page, name).click()
  await page.getByRole('alertdialog', { name: 'Are you sure?' }).getByRole('button', { name: 'Yes' }).click()
}

test('a plant is bought, congratulated on, shipped and received', async ({
  page,
  control,
  origin,
  signedInAs,
  beside,
}) => {
  await signedInAs('iris')
  await toPayment(page, control)
  await chooseSavedCard(page)
  await button(page, 'Place Order').click()
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  await button(page, 'View my order').click()
  await expect(heading(page, 'Your payment for Monstera Mint')).toBeVisible()
  await expect(page.getByRole('row', { name: 'Total price' })).toContainText('$67.50')

  const { listings } = await control.names()
  // Looked up by its plant, since the buyer can have other orders too.
  const bought = (await control.boughtBy('iris')).find(({ listingId }) => listingId === listings.single)!
  // The message is nothing but an address after two line breaks, and the page is expected to show
  // it as a photo.
  const content = `\n\n${origin}/services/media/window.png`
  await control.put('message', { orderId: bought.id, content })
  const seller = await beside('rowan')
  await openOrder(seller, control, bought.id)
  await expect(button(seller, 'Photo')).toBeVisible()
  // The photo in the chat must not push the next step out of view when the order opens.
  await expect(button(seller, 'Mark as shipped')).toBeInViewport()
  await press(seller, 'Mark as shipped')
  await expect(seller.getByRole('listitem').last()).toContainText('was marked shipped')
  await expect(button(seller, 'Mark as shipped')).toHaveCount(0)

  // The buyer's page has been open since before the shipping; coming back to it makes it show the
  // new state.
  await comeBack(page)
  await expect(heading(page, "is on it's way!")).toBeVisible()
  await press(page, 'I have received my order')
  await expect(heading(page, 'The order has been received')).toBeVisible()
  await expect(button(page, 'Dispute')).toBeVisible()
  await comeBack(seller)
  await expect(seller.getByRole('listitem').last()).toContainText('The order has been received')
})

test('an order opens where the next step is, also when that is news; whoever has begun to read keeps their place', async ({
  page,
  control,
  origin,
  signedInAs,
}) => {
  // The seller acts through a shopper of their own, so the order can change while the one page in
  // the browser stays as it is.
  const fern = await createShopper(origin, 'fern')
  await signedInAs('iris')
  await openOrder(page, control, 'order-pending-confirm')
  await expect(button(page, 'Buy now')).toBeInViewport()

  const received = button(page, 'I have received my order')
  // Opens an order, lets the buyer read if asked to, has the seller ship, and comes back to the
  // page. It ends once the news is shown; where the page then stands is for the caller to check.
  const readAndShip = async (order: string, read?: () => Promise<void>) => {
    const bookingId = await openOrder(page, control, order)
    await expect(received).toBeVisible()
    // The button has to start out of view, or finding it in view later would prove nothing.
    await expect(received).not.toBeInViewport()
    await read?.()
    await fern.take(bookingId, 'mark-delivered')
    await comeBack(page)
    await expect(heading(page, "is on it's way!")).toBeVisible()
  }
  // Nobody has touched this page, so it may move to the next step by itself.
  await readAndShip('order-purchased')
  await expect(received).toBeInViewport()
  // The wheel needs the pointer over the page; the second reader below depends on it.
  await page.mouse.move(200, 500)
  // A key and the wheel both count as having begun to read. Forty pixels are too few to bring the
  // button into view by themselves.
  for (const [order, read] of [
    ['order-photo', () => page.keyboard.press('Tab')],
    ['order-unread', () => page.mouse.wheel(0, 40)],
  ] as const) {
    await readAndShip(order, read)
    await expect(received).not.toBeInViewport()
  }
})

test('a bid under the reserve is accepted, and its bidder can pay', async ({ page, control, signedInAs, beside }) => {
  await signedInAs('rowan')
  await openOrder(page, control, 'order-pending-reserve-confirm')
  // Between 3 days 20 hours and 4 days are left. With the five days that a later test counts from
  // the last transition, that one was made a little over a day ago.
  await expect(page.getByRole('timer')).toHaveText(/^It will expire in 3d 2\dh \d+m$/)
  await press(page, 'Accept the offer')
  await expect(heading(page, 'is accepted')).toBeVisible()
  await expect(page.getByRole('timer')).toHaveCount(0)

  const buyer = await beside('iris')
  await openOrder(buyer, control, 'order-pending-reserve-confirm')
  await button(buyer, 'Buy now').click()
  await expect(heading(buyer, 'Alocasia Serendipity')).toBeVisible()
  await buyer.getByRole('button', { name: /^Buy/ }).last().click()
  await expect(buyer.getByText('$33.50').last()).toBeVisible()
})

test('the seller of a plant that stayed under its reserve names another price to its bidder', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  await signedInAs('rowan')
  await openOrder(page, control, 'order-pending-reserve-confirm')
  await button(page, 'Make your offer').click()
  await expect(page.getByText('Alocasia Serendipity 🌱 • $21.00')).toBeVisible()
  await page.getByRole('textbox').fill('40')
  await expect(page.getByRole('row', { name: "You'll earn" }).last()).toContainText('$40.00')
  // sendOffer waits until the button is no longer busy, and also answers the question that follows
  // the click.
  await sendOffer(page)
  await expect(page.getByText('An offer was initiated')).toBeVisible()

  const buyer = await beside('iris')
  await openByPush(buyer, 'MyBookings', {})
  // The offer turns the buyer's row into a pending one, and opening that row brings up the offer
  // at once.
  await button(buyer, /Pending offer Alocasia Serendipity/).click()
  await expect(buyer.getByRole('dialog')).toContainText('$40.00')
  await expect(button(buyer, 'Accept offer')).toBeVisible()
})

test('a page changes by itself when the time of its order is up', async ({ page, control, signedInAs }) => {
  // Installed before the first page is opened, so that its timers run on the clock the test moves.
  await page.clock.install()
  // Both clocks move by the same amount. With just one of them moved, page and server would
  // disagree on whether the time is up.
  const advance = async (ms: number) => {
    await control.advance(ms)
    await page.clock.fastForward(ms)
  }
  await signedInAs('rowan')
  await openOrder(page, control, 'order-pending-reserve-confirm')
  await expect(button(page, 'Accept the offer')).toBeVisible()
  const { transitions } = await orderNamed(control, 'order-pending-reserve-confirm')
  // Goes to five seconds before the end, five days after the last transition. If that was 26 hours
  // ago, 120 - 26 = 94 hours are left, and the clocks move by 94 hours less 5 seconds. Date.now()
  // is the test's own clock, which advance does not move.
  await advance(Date.parse(transitions.at(-1)!.createdAt) + 5 * 86_400_000 - Date.now() - 5000)
  // The page reads the order again near its end, so what is left to wait for is the last five
  // seconds.
  await comeBack(page)
  await advance(5000)
  // The next look in any case comes after most of a minute.
  await expect(heading(page, 'has expired')).toBeVisible({ timeout: 25_000 })
  await expect(button(page, 'Accept the offer')).toHaveCount(0)
})

test('what failed is said and can be tried again; what only went without an answer is done', async ({
  page,
  context,
  control,
  signedInAs,
}) => {
  await signedInAs('fern')
  await openOrder(page, control, 'order-purchased')
  await control.fail({ path: '*create-shipping-transaction', status: 409 })
  await button(page, /^Print my label/).click()
  await expect(page.getByRole('alert')).toBeVisible()
  // Listening starts before the click; otherwise the new page could open unnoticed.
  const label = context.waitForEvent('page')
  await button(page, /^Print my label/).click()
  await expect((await label).getByText('Austin')).toBeVisible()
  // The label has opened in another tab, and the order has to be in front again.
  await page.bringToFront()

  await control.fail({ path: '*transactions/transition', status: 500 })
  await press(page, 'Mark as shipped')
  await expect(page.getByRole('alert')).toBeVisible()
  // Unlike the 500 before, this request takes effect and loses just its answer. The page has to
  // find that out and show the order as shipped, without an alert.
  await control.fail({ path: '*transactions/transition', drop: 'after' })
  await press(page, 'Mark as shipped')
  await expect(button(page, 'Mark as shipped')).toHaveCount(0)
  await expect(page.getByRole('alert')).toHaveCount(0)
  await expect(button(page, /^Tracking Information/)).toBeVisible()
})

test('signed out, an order asks who wants to see it; to others it is not there', async ({ page, control }) => {
  await openOrder(page, control, 'order-delivered')
  await signInThere(page, 'noah')
  // To somebody who is neither buyer nor seller, the order is not found rather than forbidden.
  await expect(heading(page, 'This order was not found')).toBeVisible()
  await button(page, 'Close').click()
  await page.getByRole('tab', { name: 'Profile' }).click()
  // Either text proves the sign-in. first() is needed as both may be there, and a locator that
  // matches two elements fails.
  await expect(page.getByText('noah@fernquill.test').or(page.getByText('Log out')).first()).toBeVisible()
})

test('an order that is read the first time waits, says that it failed, and is there after another try', async ({
  page,
  control,
  signedInAs,
}) => {
  await control.put('order', { metadata: { hasNotBeenOpenedByCustomer: true } }, 'order-delivered')
  await control.put('user', { privateData: { bookingsOthersBadge: 1 } }, 'iris')
  await signedInAs('iris')
  await control.fail({ path: '*transactions/show', status: 503, times: 99 })
  await openOrder(page, control, 'order-delivered')
  // Keeps the plants back until letPlantsCome is called, so the order can be seen while they are
  // missing. The route has to be in place before the next try, which may ask for them.
  const { promise: plantsCome, resolve: letPlantsCome } = Promise.withResolvers<void>()
  await page.route('**/listings/query*', async route => {
    await plantsCome
    await route.continue()
  })
  await tryAgain(page, control)
  await expect(heading(page, "is on it's way!")).toBeVisible()
  // Its plants are still to come, which is no failure.
  await expect(page.getByRole('alert')).toHaveCount(0)
  letPlantsCome()
  // It was news until now.
  await button(page, 'Close').click()
  // The exact name leaves no room for a badge: reading the order has cleared it, although the
  // first attempts failed.
  await expect(page.getByRole('tab', { name: 'Profile', exact: true })).toBeVisible()
})

test('one lost answer disturbs nobody who reads their order; another one is told until there is news', async ({
  page,
  control,
  signedInAs,
}) => {
  await page.clock.install()
  await signedInAs('iris')
  await openOrder(page, control, 'order-delivered')
  await expect(heading(page, "is on it's way!")).toBeVisible()
  const path = '*transactions/show'
  // Two failures for the same path, for two requests in a row: the first is answered at once, the
  // second not before the release.
  await control.fail({ path, status: 503 })
  await control.fail({ path, held: true, status: 503 })
  // Coming back sends the first request, three seconds on the page's clock the second. Each is
  // waited for, so both are out before the alert is looked for.
  for (const act of [() => comeBack(page), () => page.clock.runFor(3000)]) {
    const next = page.waitForRequest(/transactions\/show/)
    await act()
    await next
  }
  const alert = page.getByRole('alert')
  await expect(alert).toHaveCount(0)
  await control.release()
  await expect(alert).toContainText('An error has occured')
  // No failure is left by now, so the next look, within six seconds, succeeds and takes the alert
  // away.
  await page.clock.runFor(6000)
  await expect(alert).toHaveCount(0)
})

test('a seller who ships copies where to, also abroad; the papers of a show come by mail', async ({
  page,
  context,
  control,
  signedInAs,
  beside,
}) => {
  // Without these permissions the page could not read back what it has copied.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const shippingAddressTo = {
    name: 'Maple Roy',
    street1: '1 Rue',
    street2: null,
    city: 'Laval',
    zip: 'H7A',
    state: 'QC',
  }
  const protectedData = { shippingAddressTo: { ...shippingAddressTo, country: 'CA' } }
  await control.put('order', { protectedData, metadata: { isInternationalShipping: true } }, 'order-own-shipping')
  await signedInAs('sage')
  await openOrder(page, control, 'order-own-shipping')
  await page
    .getByRole('button', { name: /^Please ship the package at this address/ })
    .first()
    .click()
  await expect(page.getByText('The address is copied').first()).toBeVisible()
  // The empty second line of the street is left out instead of being copied as null, and the
  // country comes last.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Maple Roy, 1 Rue, Laval, H7A, QC, CA')
  await expect(button(page, /^Print my label/)).toBeDisabled()

  const host = await beside('holly')
  await openOrder(host, control, 'order-live')
  await expect(heading(host, "Summary of live stream orders for 'Repotting hour' prepared for Iris B.")).toBeVisible()
  await expect(host.getByRole('row', { name: "You'll earn" })).toContainText('$30.00')
  await button(host, /^Request my labels/).click()
  await expect(host.getByRole('alertdialog', { name: 'You will receive an email' })).toBeVisible()
})

test('what leaves the country goes to the export partner first, and nothing goes out before its address is there', async ({
  page,
  control,
  signedInAs,
}) => {
  await control.put('order', { metadata: { isInternationalShipping: true } }, 'order-purchased')
  await signedInAs('fern')
  await control.fail({ path: '*intl-shipping-address', times: 99, status: 503 })
  await openOrder(page, control, 'order-purchased')
  await expect(page.getByText('Please wait with sending it').first()).toBeVisible()
  // Ends the failures that are left of the 99, so that coming back can fetch the address.
  await control.mend()
  await comeBack(page)
  const address = page.getByRole('button', { name: /^Please ship the package at this address/ }).first()
  // The parcel goes to the partner, not to the buyer's own address abroad.
  await expect(address).toContainText('Fernquill Export')
})

test('whoever comes to write a review gets the form at once, if the order is so far', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  // The extra parameter travels through openOrder into the push, next to the id of the order.
  const open = (name: string) => openOrder(page, control, name, { canLetAReview: true })
  await open('order-reviewed-by-provider')
  await expect(heading(page, 'Tell us what you think')).toBeVisible()
  await open('order-reviewed-by-customer')
  await expect(page.getByText('You left a review for Fern O').last()).toBeVisible()
  // A check for nothing passes at once. The pause gives a form that opens late the time to show up
  // and fail the test.
  await page.waitForTimeout(800)
  await expect(heading(page, 'Tell us what you think')).toHaveCount(0)
  await expect(button(page, 'Leave a review...')).toHaveCount(0)
})
