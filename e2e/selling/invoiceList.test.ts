/*
 * Plays a seller's list of invoices in a real browser, with further signed-in pages standing for a
 * buyer and a stranger. Each test signs in, opens the list through a push and then compares what a
 * row says with what the other side reads or what `control` reports from the backend.
 * `control.fail` has to be set up before the step whose request it is meant to catch, and a
 * request that is held goes on only after `control.release`. Rows are found by the buyer's name,
 * so names must differ within a test.
 */
import type { Page } from '@playwright/test'
import { comeBack, expect, test, tryAgain } from '../app.ts'
import { button, chooseSavedCard, heading, openByPush, openOver, ordersOf } from '../buyer.ts'
import { openChat } from '../order.ts'

/**
 * The text of the link is the only part that names the buyer, so the row is reached by climbing
 * three parents from it. Another level of markup between the two would make every check on a row
 * look at the wrong element.
 */
const rowOf = (page: Page, buyer: string) => page.getByText(`${buyer}'s Frondnote⚡️ link`).locator('../../..')
const shared = (page: Page) => page.getByRole('alertdialog', { name: /copied$/ })
/**
 * Prices are in cents and for one piece: 1500 with a stock of 2 is an invoice of $30.00. `more` is
 * spread last and into `publicData` alone, so it can override the fee setting but not the price or
 * the title.
 */
const invoice = (groupId: string, price: number, stock: number, more = {}) => ({
  createdAt: '-1h',
  title: `Hoya for ${groupId}`,
  price,
  stock,
  publicData: { genus: 'hoyas', isPrivate: true, isQuickSell: true, groupId, hasFullFeesForSeller: false, ...more },
})

test('an invoice is shared and paid as a whole, and both sides read the same sums at every step', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  await signedInAs('rowan')
  await openByPush(page, 'MyQuickListings', {})
  const row = rowOf(page, 'Ann')
  // The lines come to $100.00 + $125.00 = $225.00, and $9.00 in fees leaves $216.00 for the
  // seller.
  await expect(row).toContainText("You'll receive $216.00")
  await row.getByRole('button', { name: 'Share' }).click()
  const link = await shared(page).getByText(/^http/).textContent()
  await button(page, 'OK').click()

  const buyer = await beside('iris')
  await buyer.goto(link!)
  await expect(buyer.getByText('$225', { exact: true })).toBeVisible()
  await button(buyer, 'Buy now').click()
  await button(buyer, 'Select USPS Priority Mail $12.50').click()
  // $225.00 for the plants and $12.50 for shipping make $237.50; the remaining $9.00 is what is
  // added for the buyer.
  await expect(buyer.getByRole('row', { name: 'Total price' })).toContainText('$246.50')
  await chooseSavedCard(buyer)
  // The payment is begun, and waits.
  await control.fail({ path: '*/payment_intents/*/confirm', held: true })
  await button(buyer, 'Place Order').click()
  await expect.poll(() => ordersOf(control, 'invoice-ann')).toMatchObject([{ state: 'pending-payment' }])
  // The order changed through another page, so the seller's page has to be returned to before its
  // row is expected to show the new state.
  await comeBack(page)
  await expect(row).toContainText('Pending payment')
  await expect(row).toContainText("You'll receive $216.00")

  await control.release()
  await expect(heading(buyer, 'CONGRATULATIONS!')).toBeVisible()
  await comeBack(page)
  await expect(row).toContainText('Purchased')
  // Once it is paid, the row must carry no sum at all, neither the price nor what the seller
  // receives.
  await expect(row).not.toContainText('$')

  const [order] = await ordersOf(control, 'invoice-ann')
  await openOver(page, 'Booking', { screen: 'Booking', params: { bookingId: order!.id } })
  // Given a list, `toHaveText` also checks the number and order of the rows, so an additional fee
  // line would fail here. The last row is matched by its end only: 100 + 125 - 9 = 216.
  await expect(page.getByRole('row')).toHaveText([
    'Monstera Albo cutting 🌱 (x4)$100.00',
    'Philodendron Melanochrysum 🌱$125.00',
    'Service fees-$9.00',
    /\$216\.00$/,
  ])
  await openChat(buyer, control, order!.id)
  await expect(buyer.getByText(/^\$225 .*Waiting for shipping/)).toBeVisible()
  await buyer.goto(link!)
  await expect(buyer.getByText('PURCHASED')).toBeVisible()
  await expect(buyer.getByText('$225', { exact: true })).toBeVisible()
  // The same link has to tell its buyer from everybody else: the buyer still reads the price, the
  // stranger does not.
  const stranger = await beside('noah')
  await stranger.goto(link!)
  await expect(stranger.getByText('SOLD OUT').last()).toBeVisible()
  await expect(stranger.getByText('$225')).toHaveCount(0)
})

test('all that is still to be paid is shared in one text, and no sum shows before the fees are known', async ({
  page,
  control,
  signedInAs,
}) => {
  // Here the seller bears the fees: 2 × $15.00 = $30.00, of which $27.90 is left, while the shared
  // text below still asks the buyer for $30.00.
  await control.put('listing', invoice('Cy', 1500, 2, { hasFullFeesForSeller: true, ownPlatformShipping: true }))
  // Its publication has failed so far.
  await control.put('listing', { ...invoice('Dan', 1500, 1), state: 'draft' })
  // The high count keeps the fees unknown through repeated requests, until `mend` ends the
  // failure.
  await control.fail({ path: '/api/fees', status: 500, times: 99 })
  await signedInAs('rowan')
  await openByPush(page, 'MyQuickListings', {})
  await expect(rowOf(page, 'Cy')).not.toContainText('receive')
  await control.mend()
  await expect(rowOf(page, 'Cy')).toContainText("You'll receive $27.90, less the shipping")
  const shareAll = async () => {
    await button(page, 'Share All').click()
    const text = await shared(page).getByText(' - ').textContent()
    await button(page, 'OK').click()
    return text
  }
  // Whoever cannot have short links sends the long ones.
  await control.fail({ path: '*/shortLinks', status: 500 })
  // The one refusal is used up by this first text, which therefore has the `/l/` addresses; the
  // second has those with `/links/`. Ann's sum includes the buyer's fees, $225.00 + $9.00. Both
  // patterns are anchored at each end, so Dan's draft or a paid invoice in the text would fail
  // them.
  expect(await shareAll()).toMatch(/^Cy - \S+\/l\/\S+ - \$30\.00\s+Ann - \S+\/l\/\S+ - \$234\.00$/)
  expect(await shareAll()).toMatch(/^Cy - \S+\/links\/\S+ - \$30\.00\s+Ann - \S+\/links\/\S+ - \$234\.00$/)
})

test('a removed invoice is gone at once, and back where the marketplace keeps it', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await openByPush(page, 'MyQuickListings', {})
  // Held, the refusal leaves time to see that the row goes before any answer has come.
  await control.fail({ path: '*own_listings/close', status: 403, held: true })
  await button(page, 'Delete: Ann').press('Enter')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await expect(rowOf(page, 'Ann')).toHaveCount(0)
  // With Ann's row gone nothing unpaid is left to share, since Bob's invoice is already purchased.
  await expect(button(page, 'Share All')).toBeDisabled()

  await control.release()
  const told = page.getByRole('alertdialog', { name: 'Delete: Ann' })
  await expect(told).toBeVisible()
  // The row must come back where the seller can see it, not merely somewhere in the list.
  await expect(rowOf(page, 'Ann')).toBeInViewport()
  await told.getByRole('button', { name: 'Try again' }).click()
  await expect(rowOf(page, 'Ann')).toHaveCount(0)
  await expect(rowOf(page, 'Bob')).toContainText('Purchased')
})

test('after a batch only its invoices show, and all of them to whoever comes from the page of one', async ({
  page,
  control,
  signedInAs,
}) => {
  const { listings } = await control.names()
  await control.fail({ path: '*my-private-listings', status: 500, times: 99 })
  await signedInAs('rowan')
  // Only the ids passed here may show, which is why Bob is missing until the list is opened again
  // without them.
  await openByPush(page, 'MyQuickListings', { recentListingsIds: [listings['invoice-ann']], cantGoBack: true })
  await tryAgain(page, control)
  await expect(rowOf(page, 'Ann')).toBeVisible()
  await expect(rowOf(page, 'Bob')).toHaveCount(0)
  await button(page, 'Back').click()
  await expect(page.getByRole('tab', { name: 'Discover', selected: true })).toBeVisible()
  await openOver(page, 'Listing', { screen: 'Listing', params: { listingId: listings['invoice-ann'] } })
  await button(page, 'My invoices').click()
  await expect(rowOf(page, 'Bob')).toBeVisible()
})

test('whoever has no invoice begins one there, and Escape closes only the sheet for its first line', async ({
  page,
  signedInAs,
}) => {
  await signedInAs('basil')
  await openByPush(page, 'MyQuickListings', {})
  await button(page, 'Create an invoice').click()
  const plant = page.getByLabel('Plant Name')
  // Escape may close the sheet but not the page under it, or the button for adding a plant would
  // be gone in the next step.
  await plant.press('Escape')
  await expect(plant).toHaveCount(0)
  await button(page, 'Add Plant +').click()
  await expect(plant).toBeVisible()
})
