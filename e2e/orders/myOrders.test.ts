/*
 * Follows the list of orders through paging, refreshing, unread marks, the switch between sold and
 * bought, and the export by mail. The control changes orders and users behind the page's back, and
 * the page learns of it when it is opened, comes back to the front or gets a push. Unread news
 * lives in two places, a mark on the order and a badge count on the user, which the tests set
 * separately. Rows are found by their accessible name, in which the other person, the unread mark,
 * the state and the plant follow each other.
 */
import type { Page } from '@playwright/test'
import { comeBack, type Control, expect, push, test, tryAgain } from '../app.ts'
import { button, heading, openByPush } from '../buyer.ts'
import { signInThere } from '../byHand.ts'
import { orderNamed } from '../order.ts'

const orders = '*transactions/query'
const row = (page: Page, plant: string | RegExp) => page.getByRole('button', { name: plant })
/**
 * The badge is part of the button's name: with ', 1' the button looked for is 'My Orders & Sales,
 * 1'.
 */
const openOrders = async (page: Page, badge = '') => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await button(page, `My Orders & Sales${badge}`).click()
}
/** Nothing new is left: the badge is gone. */
const leaveWithoutNews = async (page: Page) => {
  await button(page, 'Back').click()
  // Names match by substring unless exact is set, so without it 'My Orders & Sales, 1' would pass
  // for a button without a badge.
  await expect(page.getByRole('button', { name: 'My Orders & Sales', exact: true })).toBeVisible()
}
/** One road for whoever scrolls on until something is there. */
const scrollTo = (page: Page, what: ReturnType<typeof row>) =>
  expect(async () => {
    // The wheel turns whatever lies under the pointer, so a caller has to move the mouse over the
    // list first. Each round scrolls 600 pixels and looks for half a second; toPass repeats it,
    // which gives further pages time to load.
    await page.mouse.wheel(0, 600)
    await expect(what).toBeInViewport({ timeout: 500 })
  }).toPass()
const mailsTo = async (control: Control, to: string) =>
  (await control.data('mails')).filter(mail => mail.to === to).map(({ values }) => values)

test('a buyer finds every order, page by page, and is where they were when they come back from one', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openOrders(page)
  await expect(row(page, /Waiting for shipping Syngonium Pink Splash/)).toBeVisible()
  await expect(button(page, 'Sold')).toHaveCount(0)
  await page.mouse.move(200, 500)

  // With 99 failures neither scrolling on nor an automatic repeat can bring the next page before
  // somebody asks for it.
  await control.fail({ path: orders, status: 500, times: 99 })
  await scrollTo(page, button(page, 'Try again'))
  // A page that failed must not take away the rows that were loaded before it.
  await expect(row(page, /Scindapsus Jade Satin/)).toBeVisible()
  await tryAgain(page, control)
  const last = row(page, /Completed Philodendron Painted Lady/)
  await scrollTo(page, last)

  await last.click()
  await expect(heading(page, 'Fern O left you a review')).toBeVisible()
  await button(page, 'Close').click()
  await expect(last).toBeInViewport()

  // The same failure again, now for a refresh of a list that is already there: it is reported, but
  // the rows and the scroll position stay.
  await control.fail({ path: orders, status: 500, times: 99 })
  await comeBack(page)
  await expect(page.getByRole('alert')).toBeVisible()
  await expect(last).toBeInViewport()
  await tryAgain(page, control)
  await expect(page.getByRole('alert')).toHaveCount(0)
})

test('a seller sees first what they sold; opening what is new takes away its dot and the badge', async ({
  page,
  control,
  signedInAs,
}) => {
  const label_url = 'https://labels.test/1.pdf'
  const metadata = { hasNotBeenOpenedByProvider: true, shippingTransaction: { label_url } }
  await control.put('order', { metadata }, 'order-purchased')
  // The count belongs to the user and the mark to the order. Both are set, as one feeds the badge
  // and the other the dot of the row.
  await control.put('user', { privateData: { bookingsIncomeBadge: 1 } }, 'fern')
  await signedInAs('fern')
  await openOrders(page, ', 1')
  // Unread stands right after the buyer's name. Once the sale has been opened the price follows
  // there instead, which is what the second pattern looks for.
  const sale = row(page, /^Iris B Unread .* Waiting for shipping Syngonium Pink Splash/)
  await expect(sale).toBeVisible()
  await expect(button(page, /^Print my label/)).toHaveCount(1)

  await sale.click()
  await expect(button(page, 'Mark as shipped')).toBeVisible()
  await button(page, 'Close').click()
  await expect(row(page, /^Iris B \$.* Waiting for shipping Syngonium Pink Splash/)).toBeVisible()

  // What chooses between the two lists goes away with the rows.
  await page.mouse.move(200, 500)
  await page.mouse.wheel(0, -1000)
  // Held answers keep the other list loading for as long as the checks need, so that the progress
  // bar can be seen and sold rows cannot pass for bought ones.
  await control.fail({ path: orders, held: true, times: 2 })
  await button(page, 'Sold').click()
  await button(page, 'Buyer').click()
  await expect(page.getByRole('progressbar')).toBeVisible()
  await expect(row(page, /^Iris B/)).toHaveCount(0)
  await control.release()
  await expect(heading(page, 'Make your first purchase or sale!')).toBeVisible()
  await leaveWithoutNews(page)
})

test('an auction that ran out is in no list: whoever sees their orders has seen it', async ({
  page,
  control,
  signedInAs,
}) => {
  // The badge counts one, yet no order gets an unread mark. There is no row to open, so seeing the
  // list has to be enough to clear it.
  await control.put('user', { privateData: { bookingsOthersBadge: 1 } }, 'iris')
  await signedInAs('iris')
  await openOrders(page, ', 1')
  await expect(row(page, /Syngonium Pink Splash/)).toBeVisible()
  await leaveWithoutNews(page)
})

test('under negotiation the chat of an order is its page', async ({ page, control, signedInAs }) => {
  await control.put('order', { metadata: { hasNotBeenOpenedByCustomer: true } }, 'order-negotiation')
  await control.put('user', { privateData: { bookingsOthersBadge: 1 } }, 'iris')
  await signedInAs('iris')
  await openOrders(page, ', 1')
  await row(page, /^Fern O Unread .* Pending offer/).click()
  // The offer first, then the chat.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await button(page, 'Close').click()
  // The price right after the name shows that the unread mark is gone from the row.
  await expect(row(page, /^Fern O \$79.50 Pending offer/)).toBeVisible()
  await leaveWithoutNews(page)
})

test('a new sale shows at the top, where somebody looks; of news among what they bought a dot tells', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('fern')
  await openOrders(page)
  const latest = row(page, /Waiting for shipping Syngonium Pink Splash/)
  await expect(latest).toBeInViewport()
  // The new order is for the same plant as an existing one, so the two rows differ by their buyer.
  // At one second ago it is the latest and belongs at the top.
  const { listingId: listing } = await orderNamed(control, 'order-purchased')
  await control.put('order', { customer: 'noah', listing, state: 'purchased', at: '-1s' }, 'order-new')
  await comeBack(page)
  // A ratio of 1 asks for the whole row; by default a single visible pixel would do.
  await expect(row(page, /^Noah K .*Syngonium Pink Splash/)).toBeInViewport({ ratio: 1 })
  await expect(button(page, 'Sold')).toBeInViewport()

  const metadata = { hasNotBeenOpenedByCustomer: true }
  // Here fern is the buyer, so the news belongs to the list that is not showing, and the dot has
  // to appear on the switch.
  await control.put('order', { customer: 'fern', listing: 'single', state: 'delivered', metadata }, 'order-shipped')
  await control.put('user', { privateData: { bookingsOthersBadge: 1 } }, 'fern')
  await push(page, 'shown')
  await button(page, 'Sold Unread').click()
  await button(page, 'Buyer').click()
  await expect(row(page, /^Rowan H Unread/)).toBeVisible()
})

test('sales are sent by mail; what failed says so, and keeps what was chosen and the list', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('fern')
  await openOrders(page)
  await button(page, 'Export').click()
  await expect(button(page, 'All time')).toBeDisabled()
  await page.getByRole('radio', { name: 'All Orders' }).click()
  await button(page, 'Last 7 days').click()
  // Two ranges are chosen one after the other. The label in the mail shows that the last one
  // counts.
  await button(page, 'Year to date').click()
  await control.fail({ path: '*tx-export', status: 500 })
  await button(page, 'Send Data').click()
  await expect(page.getByRole('alert')).toBeVisible()
  // Sent again without choosing anything anew: the mail compared below has to carry the choices
  // made before the failure.
  await button(page, 'Send Data').click()
  await expect(page.getByText('Sales Data will arrive shortly!')).toBeVisible()
  const date = `${new Date().getUTCFullYear()}-01-01T00:00:00.000Z`
  const wish = { readyToShipOnly: false, date, rangeLabel: 'Year to date' }
  // A list of exactly one mail also shows that the failed attempt sent none.
  expect(await mailsTo(control, 'fern@fernquill.test')).toEqual([wish])

  // Nobody waits for this one in the sheet.
  await page.getByRole('radio', { name: 'Pending Shipment' }).click()
  // The failure is held until the sheet is closed, so it has to be told in a dialog of its own,
  // over a list that is still in place.
  await control.fail({ path: '*tx-export', held: true, status: 500 })
  await button(page, 'Send Data').click()
  await button(page, 'Close').click()
  await expect(row(page, /Syngonium Pink Splash/)).toBeVisible()
  await control.release()
  await expect(page.getByRole('alertdialog', { name: 'Export Sales Data' })).toBeVisible()
})

test('opened by a push, orders ask who wants to see them', async ({ page, control }) => {
  await openByPush(page, 'MyBookings', {})
  // By their own plants the app knows who sells.
  await control.fail({ path: '*own_listings/query', status: 500 })
  await signInThere(page, 'fern')
  await expect(button(page, 'Sold')).toBeVisible()
  await expect(row(page, /Syngonium Pink Splash/)).toBeVisible()
})
