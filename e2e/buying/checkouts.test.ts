/*
 * Plays out checkouts that are stacked, left, resumed or tapped twice, and then reads from the
 * backend what was really charged. Screens that lie underneath can stay in the page, so `inFront`
 * picks the topmost match and `shows` looks for a price there. A test signs in, brings a checkout
 * to the point of paying, arranges through `control` how requests fail or hang, and taps. Such
 * failures have to be arranged before the tap that sends the request, and whatever is held has to
 * be released before the purchase can be confirmed.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, openLink, test } from '../app.ts'
import {
  button,
  chooseSavedCard,
  heading,
  isBoughtOnce,
  openOrderToPay,
  openOver,
  openPlant,
  readyToPay,
} from '../buyer.ts'
import { chatField, openChat } from '../order.ts'

/**
 * Keeps the matches that have no inert ancestor, and of those the last in document order, which is
 * the screen opened latest. Without it a button that two stacked checkouts share would match
 * twice, and Playwright refuses to click an ambiguous locator.
 */
const inFront = (page: Page, what: Locator) => what.and(page.locator(':not([inert] *)')).last()
const shows = (page: Page, price: string) => expect(inFront(page, page.getByText(price))).toBeVisible()

test('each of several checkouts that lie on each other shows and pays its own plant', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  const { listings } = await control.names()
  await control.put('listing', { stock: 1 }, 'pay-in-4')
  await readyToPay(page, control)
  // Iris may have paid for other orders already, so her charges are noted first and compared with
  // those at the end.
  const before = (await control.boughtBy('iris')).flatMap(({ charges }) => charges)

  await openLink(page, `/l/${listings['pay-in-4']}`)
  await inFront(page, button(page, /^Buy/)).click()
  await inFront(page, button(page, /^Select UPS® Ground/)).click()
  await shows(page, '$212.00')

  // `openOver` opens the order on top of the running checkout instead of replacing it, which makes
  // this the third plant in the stack.
  const { payinTotal } = await openOrderToPay(page, control, 'order-pending-confirm', openOver)
  // Amounts are in cents: 6750 would be looked for as "$67.50".
  await shows(page, `$${(payinTotal!.amount / 100).toFixed(2)}`)

  // The words just tell the reader which steps are passed; it is their number that counts. Two
  // steps back uncover the second checkout, which must still show its own total.
  for (const _ of ['address', 'payment']) await page.goBack()
  await shows(page, '$212.00')
  // Four more steps lead down to the first checkout, at $67.50.
  for (const _ of ['rates', 'address', 'plant', 'payment']) await page.goBack()
  await shows(page, '$67.50')
  await inFront(page, button(page, 'Place Order')).click()
  await isBoughtOnce(page, control)
  const after = (await control.boughtBy('iris')).flatMap(({ charges }) => charges)
  // Exactly one charge of 6750 has been added, so neither plant that lay above was paid by
  // mistake. Both sides are sorted alike because the order of the charges does not matter.
  expect(after.toSorted()).toEqual([...before, 6750].toSorted())
})

test('a won auction that is paid over another checkout leaves that open', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  await openOrderToPay(page, control, 'order-pending-confirm', openOver)
  // The checkout underneath has controls of the same names, so each step here asks for the one in
  // front.
  await inFront(page, button(page, 'Select a payment method')).click()
  await inFront(page, page.getByRole('radio')).click()
  await inFront(page, button(page, 'Place Order')).click()
  await button(page, 'View my order').click()
  await button(page, 'Close').last().click()
  // This is the total of the first checkout, which has come to the front again and can still be
  // paid.
  await shows(page, '$67.50')
  await expect(inFront(page, button(page, 'Place Order'))).toBeEnabled()
})

test('a won auction that is paid over a chat leaves there what somebody was writing', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openChat(page, control, 'order-purchased')
  await chatField(page).fill('Half a sentence')
  await openOrderToPay(page, control, 'order-pending-confirm', openOver)
  await chooseSavedCard(page)
  await button(page, 'Place Order').click()
  await button(page, 'View my order').click()
  // One step back leaves the order, the next reaches the chat with the draft.
  for (const _ of ['orders', 'chat']) await page.goBack()
  await expect(inFront(page, chatField(page))).toHaveValue('Half a sentence')
})

test('nobody leaves while a payment runs, by the browser’s back button or by a key', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  // The confirmation stays unanswered until `release`, which keeps the payment running for as long
  // as the test needs.
  await control.fail({ path: '*/payment_intents/*/confirm', held: true })
  await button(page, 'Place Order').click()
  const running = page.getByText('Your payment is being processed...')
  await expect(running).toBeVisible()
  // Back and Escape are tried three times over, since a guard that stops the first attempt could
  // still let a later one through.
  for (let i = 0; i < 3; i++) {
    await page.goBack()
    await page.keyboard.press('Escape')
  }
  // A screen that is about to close may be visible for a moment longer. Without the pause the next
  // check could pass too early.
  await page.waitForTimeout(500)
  await expect(running).toBeVisible()
  await control.release()
  await isBoughtOnce(page, control)
})

test('whoever leaves while nobody knows whether they paid hears elsewhere that they did not, and can pay after all', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  // Browsers send once more what a lost connection took with it.
  await control.fail({ path: '*/payment_intents/*/confirm', status: 503 })
  // Three reads of the payment fail as well, so the app cannot learn at once what became of it.
  // Later reads get through, and then the notice can say that nothing was paid.
  await control.fail({ path: '*/payment_intents/*', method: 'GET', times: 3, status: 503 })
  await button(page, 'Place Order').click()
  await expect(page.getByText('We are finding out whether your payment went through.')).toBeVisible()
  for (const _ of ['rates', 'address', 'plant', 'home']) await page.goBack()
  // The notice carries the name of the plant, because by now they are at home and no longer in its
  // checkout.
  const notice = page.getByRole('alertdialog', { name: 'Not paid: Monstera Mint' })
  await notice.getByRole('button', { name: 'Try again' }).click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await button(page, 'Place Order').click()
  await isBoughtOnce(page, control)
  // No step of it waits where they took it up again.
  await button(page, 'View my order').click()
  for (const _ of ['orders', 'home']) await page.goBack()
  await expect(inFront(page, heading(page, 'Trending Plants'))).toBeVisible()
})

test('whoever begins anew while nobody knows whether they paid finds no way to pay until that is known', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await readyToPay(page, control)
  // The payment is carried out and just its answer is lost, which is why one purchase can be found
  // at the end without a second "Place Order".
  await control.fail({ path: '*/payment_intents/*/confirm', drop: 'after' })
  await control.fail({ path: '*transactions/transition', status: 503 })
  await control.fail({ path: '*transactions/show', status: 503 })
  await button(page, 'Place Order').click()
  const asking = page.getByText('We are finding out whether your payment went through.')
  await expect(asking).toBeVisible()
  // Up to twenty further requests hang from here on, so the outcome stays unknown while they walk
  // back and begin anew.
  await control.fail({ path: '*transactions/*', held: true, times: 20 })
  for (const _ of ['rates', 'address', 'plant']) await page.goBack()
  await inFront(page, button(page, /^Buy/)).click()
  await inFront(page, button(page, 'Select USPS Priority Mail $12.50')).click()
  await expect(inFront(page, asking)).toBeVisible()
  // This asks the whole page and not just the screen in front: a checkout that is covered must not
  // offer to pay either.
  await expect(button(page, 'Place Order')).toHaveCount(0)
  await control.release()
  await isBoughtOnce(page, control)
})

/** As quick as a finger can. */
async function tapTwice(page: Page, what: Locator) {
  // It has arrived, and nothing lies over it.
  await what.click({ trial: true })
  // The place is measured once, before either tap. The second tap therefore hits the same spot
  // even if another screen has come up there meanwhile.
  const { x, y, width, height } = (await what.boundingBox())!
  // A tap by coordinates does not wait for an element to be ready, as a locator's click would. It
  // goes to the middle: a box at x 20 that is 200 wide is tapped at 120.
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  await Promise.all([tap(), tap()])
}

test('whoever taps everything twice buys one plant, and finds each step once on the way back', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openPlant(page, control, 'single')
  // Locators are looked up anew at each use, so these two also serve after the way back.
  const buy = inFront(page, button(page, /^Buy/))
  const rate = inFront(page, button(page, 'Select USPS Priority Mail $12.50'))
  await tapTwice(page, buy)
  await tapTwice(page, rate)
  await shows(page, '$67.50')
  // One step back from the payment must reach the rates. Had the second tap opened the payment
  // twice, it would still be showing.
  await page.goBack()
  await expect(rate).toBeVisible()
  await page.goBack()
  await expect(inFront(page, heading(page, "What's your shipping address?"))).toBeVisible()
  await page.goBack()
  await buy.click()
  await rate.click()
  await chooseSavedCard(page)
  await tapTwice(page, inFront(page, button(page, 'Place Order')))
  await isBoughtOnce(page, control)
})

test('a second tap on "Buy" does not skip how many', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openPlant(page, control, 'pink-princess')
  await tapTwice(page, button(page, /^Buy/))
  // Gives a step that was wrongly skipped the time to show itself.
  await page.waitForTimeout(1000)
  await expect(page.getByRole('dialog', { name: 'Quantity' })).toBeVisible()
})
