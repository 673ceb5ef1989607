/*
 * Checks what the bar at the foot of a plant's page offers to whom: the price with its fee, the
 * words for a plant that is gone, and the way to sign in. The tests change listings, fees or
 * answers on the server side through `control`, then read the page as a buyer would see it. Order
 * matters in them: where a change comes after the page was opened, the page still holds the old
 * state, and how it learns of the new one is what is tested.
 */
import { comeBack, expect, openLink, test } from '../app.ts'
import { button, openPlant } from '../buyer.ts'

/** Whatever might get one the plant. */
const anyWay = /^(Buy|Offer|Place bid|Checkout)/

test('a buyer at home pays the fee of the price, one from abroad pays none', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  // The labels below follow from these numbers: $10.00 costs 10 percent more, $10.01 to $100.00
  // costs $3 more, $100.01 to $200.00 costs $30 more, and above that it is 10 percent again. So
  // 20,000 cents read $230, but 20,001 read $220.
  await control.put('fees', { fixedFeeTier1: 3, fixedFeeTier2: 30, initialFee: 10 }, 'fees')
  // Prices are in cents and sit on both sides of each step of the fee. The label drops the cents:
  // 1001 and a fee of $3 make $13.01, shown as $13.
  const prices = [
    ['pink-princess', 1000, 'Buy $11', 'Buy $10'],
    ['no-photo', 1001, 'Buy $13', 'Buy $10'],
    ['large-box', 10_000, 'Buy $103', 'Buy $100'],
    ['pay-in-4', 10_001, 'Buy $130', 'Buy $100'],
    ['instant', 20_000, 'Buy $230', 'Buy $200'],
    ['bare', 20_001, 'Buy $220', 'Buy $200'],
  ] as const
  for (const [listing, price] of prices) await control.put('listing', { price }, listing)
  const { listings } = await control.names()

  // Iris stands for the buyer at home and Maple for the one from abroad, who sees the bare price.
  for (const username of ['iris', 'maple']) {
    await signedInAs(username)
    await page.goto('/')
    await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
    for (const [listing, , atHome, abroad] of prices) {
      await openLink(page, `${origin}/l/${listings[listing]}`)
      await expect(button(page, username === 'iris' ? atHome : abroad)).toBeVisible()
    }
  }
})

test('what cannot be bought says why, and its owner has no bar', async ({ page, control, signedInAs }) => {
  // Who has won nothing there.
  await signedInAs('noah')
  // With Klarna allowed on the listing, a missing button for it below comes from the stock and not
  // from this setting.
  await control.put('listing', { publicData: { canPayWithKlarna: true } }, 'sold-out')
  for (const [listing, words] of [
    ['sold-out', 'SOLD OUT'],
    ['closed', 'CLOSED'],
    ['auction-sold', 'CLOSED'],
  ] as const) {
    await openPlant(page, control, listing)
    await expect(page.getByText(words).last()).toBeVisible()
    // A disabled button may still stand there, so enabled ones are counted. The one for Klarna
    // must be gone altogether.
    await expect(button(page, anyWay).and(page.locator(':enabled'))).toHaveCount(0)
    await expect(button(page, 'interest-free')).toHaveCount(0)
  }

  // The answer about who is signed in comes a second late, so the page can be drawn before it
  // knows that Rowan owns the plant. Even then no way to buy may show.
  await control.fail({ path: '*current_user/show', delayMs: 1000 })
  await signedInAs('rowan')
  await openPlant(page, control, 'pink-princess')
  // A count of zero also holds on an empty page, so the heading has to be there first.
  await expect(page.getByRole('heading', { name: 'Pink Princess' })).toBeVisible()
  await expect(button(page, anyWay)).toHaveCount(0)
})

test('an auction that ends closes the bar, which then shows the last bid', async ({ page, control, signedInAs }) => {
  // The page's clock has to be replaced before the page loads, or its timers would run on the real
  // one.
  await page.clock.install()
  await signedInAs('iris')
  await openPlant(page, control, 'auction-ending')
  await button(page, 'Place bid').click()
  await expect(page.getByRole('heading', { name: 'Place your Maximum Bid' })).toBeVisible()
  await button(page, 'Close').click()

  await control.put('listing', { publicData: { currentAmount: 9900 } }, 'auction-ending')
  // The server's clock and the page's are separate, and both have to pass the end by the same 121
  // seconds.
  await control.advance(121_000)
  await page.clock.fastForward(121_000)
  await expect(page.getByText('CLOSED', { exact: true })).toBeVisible()
  await expect(button(page, 'Place bid')).toHaveCount(0)
  // Timers due within three more seconds fire here. The 9900 cents set before the end then read as
  // $99.
  await page.clock.fastForward(3000)
  await expect(page.getByText('$99', { exact: true })).toBeVisible()
})

test('whoever comes back to an open page finds the price and the stock of now', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openPlant(page, control, 'sold-out')
  await expect(page.getByText('SOLD OUT')).toHaveCount(2)
  // At 3000 cents the label becomes $35, so the fee in force here is $5.
  await control.put('listing', { stock: 1, price: 3000, publicData: { currentAmount: 3000 } }, 'sold-out')
  await comeBack(page)
  await expect(button(page, 'Buy $35')).toBeVisible()
})

test('nobody buys more than there are, also when others were faster', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openPlant(page, control, 'pink-princess')
  await button(page, 'Buy $55').click()
  const checkout = button(page, 'Checkout')
  const more = button(page, 'Quantity: more')
  // Three taps lead from one to four, one more than the three in stock. One tap back makes three,
  // which may go to checkout.
  for (let quantity = 1; quantity < 4; quantity++) await more.click()
  await expect(page.getByText('exceeded the maximum quantity (3)')).toBeVisible()
  await expect(checkout).toBeDisabled()
  await button(page, 'Quantity: fewer').click()
  await checkout.click()
  await expect(page.getByRole('heading', { name: 'Select a shipping solution' })).toBeVisible()
  await button(page, 'Back').click()

  // The stock falls while the sheet is open. No quantity is chosen after it opens again, so the
  // three from before are kept and are now too many for two.
  await control.put('listing', { stock: 2 }, 'pink-princess')
  await button(page, 'Close').click()
  await button(page, 'Buy $55').click()
  await expect(page.getByText('exceeded the maximum quantity (2)')).toBeVisible()
  await expect(checkout).toBeDisabled()
  await button(page, 'Close').click()

  // The sheet looks again when it opens.
  await control.put('listing', { stock: 0 }, 'pink-princess')
  // The bar still shows its old price, since the page was not opened anew; the sheet is what finds
  // the stock at zero.
  await button(page, 'Buy $55').click()
  await expect(page.getByRole('dialog').getByText('Sold out')).toBeVisible()
  await expect(checkout).toBeDisabled()
})

test('no price shows before the fees are known, and no way to buy before the person is', async ({
  page,
  control,
  signedInAs,
}) => {
  // Both failures are set before the page opens and last for 99 requests, so the app's own new
  // tries do not get past them before `mend`.
  await control.fail({ path: '/api/fees', status: 500, times: 99 })
  await control.fail({ path: '*current_user/show', status: 500, times: 99 })
  await signedInAs('iris')
  await openPlant(page, control, 'pink-princess')
  const tryAgain = button(page, 'Try again')
  await expect(tryAgain).toBeVisible()
  await expect(button(page, anyWay)).toHaveCount(0)
  await control.mend()
  // The app tries again by itself, too, and may be quicker.
  tryAgain.click().catch(() => {})
  await expect(button(page, 'Buy $55')).toBeVisible()
})

test('a visitor sees what there is to buy, and signs in for it', async ({ page, control }) => {
  // Nobody is signed in here, so both the offer and the payment in four end at the same request to
  // sign in.
  await openPlant(page, control, 'pay-in-4')
  await button(page, 'Offer').click()
  await expect(page.getByText('Sign in to buy, bid and make offers')).toBeVisible()
  await page.goBack()
  await control.put('listing', { stock: 1 }, 'pay-in-4')
  await openPlant(page, control, 'pay-in-4')
  await button(page, '4 interest-free payments with Klarna').click()
  await expect(page.getByText('Sign in to buy, bid and make offers')).toBeVisible()
})
