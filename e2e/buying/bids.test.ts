import type { Page } from '@playwright/test'
import { types } from '../../services/codec.ts'
import { createShopper } from '../../services/shopper.ts'
import { type Control, expect, type SignIn, test, tryAgain } from '../app.ts'
import { button, chooseSavedCard, isBoughtOnce, openPlant } from '../buyer.ts'
import { meetRequirements, signInThere } from '../byHand.ts'
import { saveRate } from '../savedRate.ts'

const leads = (page: Page) => page.getByText('You are the highest bidder !')
const isOutbid = (page: Page) => page.getByText('someone had a higher maximum bid')

async function openForm(page: Page, control: Control, plant = 'auction-running') {
  await openPlant(page, control, plant)
  await button(page, 'Place bid').click()
  await expect(page.getByRole('heading', { name: 'Place your Maximum Bid' })).toBeVisible()
}
/** Who has a card, and a rate for the plant. */
async function openAsIris(page: Page, control: Control, signedInAs: SignIn, plant = 'auction-running') {
  await saveRate(control, 'iris', plant)
  await signedInAs('iris')
  await openForm(page, control, plant)
}
async function bid(page: Page, amount: string) {
  await page.getByLabel('Maximum Bid').fill(amount)
  await button(page, 'Place bid').last().click()
}
/** What everybody sees of an auction, newest first. */
async function bidsOn(control: Control, plant = 'auction-running') {
  const [{ listings }, stored] = await Promise.all([control.names(), control.data('listings')])
  const history = stored.find(({ id }) => id === listings[plant])!.metadata.bidHistory as Bid[] | undefined
  return (history ?? []).map(({ amount, bidder }) => `${bidder.profile.metadata.username} ${amount / 100}`)
}
interface Bid {
  readonly amount: number
  readonly bidder: { readonly profile: { readonly metadata: { readonly username: string } } }
}
/** Somebody else who bids meanwhile. */
async function rivalOn(origin: string, control: Control, plant = 'auction-running') {
  const { listings, users } = await control.names()
  const { ask } = await createShopper(origin, 'reed')
  return async (dollars: number) => {
    const bidAmount = new types.Money(dollars * 100, 'USD')
    const { status } = await ask('bid', { listingId: listings[plant], customerId: users.reed, bidAmount })
    expect(status).toBe(200)
  }
}

test('who has neither rate nor card gets both, and leads', async ({ page, control, signedInAs }) => {
  await signedInAs('noah')
  await openForm(page, control)
  await expect(button(page, 'Place bid').last()).toBeDisabled()
  await meetRequirements(page)
  await expect(page.getByText('Actions required')).toHaveCount(0)

  await bid(page, '31.99')
  await expect(page.getByText('The price given is too low.')).toBeVisible()
  await bid(page, '60.90')
  await expect(leads(page)).toBeVisible()
  expect((await bidsOn(control))[0]).toBe('noah 51')
})

test('where the seller ships, the address alone is kept, once it could be', async ({ page, control, signedInAs }) => {
  await control.put('listing', { publicData: { ownShipping: true } }, 'auction-running')
  await signedInAs('iris')
  await openForm(page, control)
  await button(page, 'Save your address').click()
  await control.fail({ path: '*shipping-rates', status: 500 })
  await button(page, 'Continue').click()
  await expect(page.getByRole('alert')).toContainText('An error occurred while retrieving the shipping rates')
  await control.fail({ path: '*update_profile', status: 500 })
  await button(page, 'Continue').click()
  await expect(page.getByRole('alert')).toContainText('Your choice could not be saved.')
  await button(page, 'Continue').click()
  await expect(page.getByRole('link', { name: 'terms & conditions' })).toBeVisible()
  await bid(page, '60')
  await expect(leads(page)).toBeVisible()
})

test('who is outbid reads so, raises, and follows the others', async ({ page, origin, control, signedInAs }) => {
  const rivalBids = await rivalOn(origin, control)
  await openAsIris(page, control, signedInAs)
  await bid(page, '40')
  await expect(isOutbid(page)).toBeVisible()
  await expect(page.getByText('The price given is too low.')).toHaveCount(0)
  await expect(page.getByLabel('Maximum Bid')).toHaveValue('40')
  await expect(page.getByText('$41.00').first()).toBeVisible()
  await bid(page, '60')
  await expect(leads(page)).toBeVisible()
  await expect(isOutbid(page)).toHaveCount(0)

  await rivalBids(70)
  await button(page, 'Close').click()
  await button(page, 'Place bid').click()
  await expect(isOutbid(page)).toBeVisible()
  await expect(page.getByText('$61.00').first()).toBeVisible()
})

test('a large bid is asked about first', async ({ page, control, signedInAs }) => {
  await openAsIris(page, control, signedInAs)
  await bid(page, '5,000')
  const question = page.getByRole('alertdialog', { name: 'Place bid' })
  await expect(question).toContainText('Do you want to place a bid of $5,000.00?')
  await question.getByRole('button', { name: 'No' }).click()
  await expect(question).toHaveCount(0)
  expect(await control.requests('/api/bid')).toEqual([])
  await button(page, 'Place bid').last().click()
  await question.getByRole('button', { name: 'Yes' }).click()
  await expect(leads(page)).toBeVisible()
})

test('in the last minutes the form follows the auction, one read at a time, until it ends', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  const rivalBids = await rivalOn(origin, control, 'auction-ending')
  await page.clock.install()
  await openAsIris(page, control, signedInAs, 'auction-ending')
  await bid(page, '30')
  await expect(leads(page)).toBeVisible()
  await rivalBids(50)
  await expect(isOutbid(page)).toBeVisible()
  await expect(page.getByText('$31.00').first()).toBeVisible()

  const reads = async () => (await control.requests('*/listings/show')).length
  await control.fail({ path: '*/listings/show', held: true })
  const before = await reads()
  await expect.poll(reads).toBeGreaterThan(before)
  const held = await reads()
  await page.clock.runFor(5000)
  expect(await reads()).toBe(held)
  await control.release()
  await expect.poll(reads).toBeGreaterThan(held)
  await control.fail({ path: '*/listings/show', status: 500, times: 100 })
  await expect(page.getByRole('alert')).toContainText('The latest bids could not be loaded.')
  await control.mend()
  await expect(page.getByRole('alert')).toHaveCount(0)

  await control.advance(121_000)
  await page.clock.fastForward(121_000)
  await expect(page.getByText('Closed', { exact: true }).last()).toBeVisible()
  await expect(button(page, 'Place bid').last()).toBeDisabled()
})

for (const [what, fault, text] of [
  ['nothing gets through', { drop: 'before' }, 'We got no answer.'],
  ['the services fail', { status: 503 }, 'An error has occured'],
  ['the auction was closed', { status: 409, body: { name: 'auction-ended' } }, 'This auction has ended.'],
] as const)
  test(`when ${what}, also whoever was outbid hears it, and finds the amount for another try`, async ({
    page,
    control,
    signedInAs,
  }) => {
    await openAsIris(page, control, signedInAs)
    await bid(page, '40')
    await expect(isOutbid(page)).toBeVisible()
    await control.fail({ path: '/api/bid', times: 10, ...fault })
    await bid(page, '60')
    await expect(page.getByRole('alert')).toContainText(text)
    await expect(isOutbid(page)).toHaveCount(0)
    await expect(page.getByLabel('Maximum Bid')).toHaveValue('60')
    await control.mend()
    await button(page, 'Place bid').last().click()
    await expect(page.getByRole('alert')).toHaveCount(0)
    await expect(leads(page)).toBeVisible()
  })

test('whoever was outbid and raises does not bid against themselves while the bids cannot be read', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await bid(page, '40')
  await expect(isOutbid(page)).toBeVisible()
  await control.fail({ path: '*/listings/show', times: 100, status: 500 })
  await bid(page, '100.90')
  await expect(page.getByText('Your maximum bid of $100.00 was placed.')).toBeVisible()
  await expect(page.getByRole('alert')).toContainText('The latest bids could not be loaded.')
  await expect(isOutbid(page)).toHaveCount(0)
  await control.mend()
  await button(page, 'Try again').click()
  await expect(leads(page)).toBeVisible()

  await bid(page, '90')
  await expect(page.getByRole('alert')).toContainText('Your own maximum bid is higher already.')
})

test('who has won reads so and can pay, also on the page of the plant', async ({ page, control, signedInAs }) => {
  await page.clock.install()
  await openAsIris(page, control, signedInAs, 'auction-ending')
  await bid(page, '50')
  await expect(leads(page)).toBeVisible()
  await control.advance(125_000)
  await page.clock.fastForward(125_000)
  await expect(page.getByText('You won this auction!')).toBeVisible()
  await expect(button(page, 'Buy now').last()).toBeEnabled()

  await page.reload()
  await openPlant(page, control, 'auction-ending')
  await expect(page.getByText('SOLD OUT')).toHaveCount(0)
  await button(page, 'Buy now').click()
  await chooseSavedCard(page)
  await page.clock.runFor(2000)
  await button(page, 'Place Order').click()
  await isBoughtOnce(page, control, { plant: 'auction-ending', cents: 3850 })
})

test('a seller who signs in on the way to a bid on their own plant is led back to it', async ({ page, control }) => {
  await openPlant(page, control, 'auction-running')
  await button(page, 'Place bid').click()
  await signInThere(page, 'rowan')
  await expect(page.getByLabel('Maximum Bid')).toHaveCount(0)
  await expect(button(page, 'Edit')).toBeVisible()
})

test('who has left the rates hears where they are that their choice could not be saved', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openForm(page, control)
  await button(page, 'Select a shipping rate').click()
  await button(page, 'Continue').click()
  await control.fail({ path: '*update_profile', held: true, status: 500 })
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Place your Maximum Bid' })).toBeVisible()
  await control.release()
  const news = page.getByRole('alertdialog', { name: 'Select a shipping rate' })
  await expect(news).toContainText('Your choice could not be saved.')
  await news.getByRole('button', { name: 'Try again' }).click()
  await button(page, 'Continue').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await expect(page.getByText('Shipping, if you win: $12.50')).toBeVisible()
})

test('who thinks better of a rate while it is being saved has the other one', async ({ page, control, signedInAs }) => {
  await saveRate(control, 'iris', 'auction-running')
  await signedInAs('iris')
  await openForm(page, control)
  await page.getByText('Shipping, if you win: $12.50').waitFor()
  await button(page, 'Change my address/Select new shipping').click()
  await button(page, 'Continue').click()
  await control.fail({ path: '*update_profile', held: true })
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await button(page, 'Select UPS® Ground $22.00').click()
  await control.release()
  await expect(page.getByText('Shipping, if you win: $22.00')).toBeVisible()
})

test('a saved rate that costs more by now is chosen again before a bid goes out', async ({
  page,
  control,
  signedInAs,
}) => {
  await control.put('rates', { usps_priority: 40 })
  await control.fail({ path: '*shipping-rates', status: 503, times: 99 })
  await openAsIris(page, control, signedInAs)
  const news = page.getByRole('alert')
  await expect(news).toContainText('An error occurred while retrieving the shipping rates')
  await tryAgain(page, control)
  await expect(news).toContainText('The shipping rates have changed.')
  await expect(page.getByText('$12.50')).toHaveCount(0)
  await expect(button(page, 'Place bid').last()).toBeDisabled()
  await news.getByRole('button', { name: 'Select' }).click()
  await button(page, 'Continue').click()
  await button(page, 'Select USPS Priority Mail $40.00').click()
  await expect(page.getByText('Shipping, if you win: $40.00')).toBeVisible()
  await bid(page, '60')
  await expect(leads(page)).toBeVisible()
})

test('no bid goes out at a rate that another device has chosen meanwhile: it is shown first', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await expect(page.getByText('Shipping, if you win: $12.50')).toBeVisible()
  await saveRate(control, 'iris', 'auction-running', { id: 'ups_ground', amount: '22.00' })
  await bid(page, '60')
  await expect(page.getByRole('alert')).toContainText('The shipping was changed on another device.')
  await expect(page.getByText('Shipping, if you win: $22.00')).toBeVisible()
  expect(await control.requests('/api/bid')).toEqual([])
  await button(page, 'Place bid').last().click()
  await expect(leads(page)).toBeVisible()
})

test('a bid whose answer got lost leads all the same, and a raise can be sent twice without harm', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await control.fail({ path: '/api/bid', drop: 'after', times: 10 })
  await bid(page, '60')
  await expect(leads(page)).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0)
  await bid(page, '70')
  await expect(page.getByRole('alert')).toContainText('We got no answer.')
  await control.mend()
  await button(page, 'Place bid').last().click()
  await expect(page.getByRole('alert')).toHaveCount(0)
  expect((await bidsOn(control)).filter(one => one.startsWith('iris'))).toEqual(['iris 51'])
})

test('who has left the form hears where they are that they were outbid', async ({ page, control, signedInAs }) => {
  await openAsIris(page, control, signedInAs)
  await control.fail({ path: '/api/bid', held: true })
  await bid(page, '40')
  await button(page, 'Close').click()
  await expect(page.getByLabel('Maximum Bid')).toHaveCount(0)
  await control.release()
  const news = page.getByRole('alertdialog', { name: 'Place bid' })
  await expect(news).toContainText('someone had a higher maximum bid')
  await news.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByLabel('Maximum Bid')).toHaveValue('40')
  await expect(isOutbid(page)).toBeVisible()
})

test('whoever loses the session while bidding signs in and finds the amount', async ({ page, control, signedInAs }) => {
  await openAsIris(page, control, signedInAs)
  // Only then, else what the form itself reads would find it out before.
  await control.fail({ path: '/api/bid', held: true, status: 401 })
  await bid(page, '60')
  await control.fail({ path: '*', times: 30, status: 401 })
  await control.release()
  await expect(page.getByText('Sign in to buy, bid and make offers').last()).toBeVisible()
  await control.mend()
  await signInThere(page, 'iris')
  await expect(page.getByLabel('Maximum Bid')).toHaveValue('60')
  await button(page, 'Place bid').last().click()
  await expect(leads(page)).toBeVisible()
})
