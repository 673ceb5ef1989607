/*
 * Follows an offer from the form to the paid order, with refusals, lost answers and a lost session
 * on the way. The screen shows what the person is told, while `negotiations` reads from the data
 * what really came of it, above all that there is one offer and not two. Most tests begin with
 * `openAsIris`, which saves a rate first, and send through `send`, which also confirms. Prices are
 * typed in dollars and stored in cents.
 */
import type { Page } from '@playwright/test'
import { createShopper } from '../services/shopper.ts'
import { type Control, expect, test } from './app.ts'
import { button, chooseSavedCard, heading, openByPush, openPlant } from './buyer.ts'
import { meetRequirements, signInThere } from './byHand.ts'
import { saveRate } from './savedRate.ts'

const plant = 'pink-princess'
const price = (page: Page) => page.getByRole('textbox', { name: 'Your offer' })
const message = (page: Page) => page.getByLabel('Add a message')
const chat = (page: Page) => page.getByRole('textbox', { name: 'Your message...' })

async function openForm(page: Page, control: Control) {
  await openPlant(page, control, plant)
  await button(page, 'Offer').click()
  await expect(heading(page, 'Make your Offer')).toBeVisible()
}
/** Who has a card, and a rate for the plant. */
async function openAsIris(page: Page, control: Control, signedInAs: (username: string) => Promise<void>) {
  await saveRate(control, 'iris', plant)
  await signedInAs('iris')
  await openForm(page, control)
}
/**
 * Sending takes two steps, and nothing is sent before the "Yes". The dialog has the same name as
 * the button, so the second step looks inside the dialog.
 */
async function send(page: Page) {
  await button(page, 'Send offer').click()
  await page.getByRole('alertdialog', { name: 'Send offer' }).getByRole('button', { name: 'Yes' }).click()
}
/** What two people have said to each other about the plant. */
async function negotiations(control: Control, buyer = 'iris') {
  const [{ listings, users }, orders, messages] = await Promise.all([
    control.names(),
    control.data('orders'),
    control.data('messages'),
  ])
  return orders
    .filter(order => order.listingId === listings[plant] && order.customerId === users[buyer])
    .map(({ id, protectedData }) => ({
      id,
      offers: (protectedData.offerHistory as readonly Offer[]).map(({ action, amount }) => [action, amount.amount]),
      said: messages.filter(({ orderId }) => orderId === id).map(({ content }) => content),
    }))
}
/**
 * Only the parts of an entry that are compared here. The number sits one level down, in
 * `amount.amount`.
 */
interface Offer {
  readonly action: string
  readonly amount: { readonly amount: number }
}

test('who has neither rate nor card gets both, sees the whole price and makes an offer', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('noah')
  await openForm(page, control)
  await price(page).fill('40.90')
  // A price alone is not enough: the button waits for the rate and the card.
  await expect(button(page, 'Send offer')).toBeDisabled()
  await meetRequirements(page)
  // The total counts on 40 dollars, not on the 40.90 typed: the offer below is stored as 4000, so
  // the cents are dropped and not rounded up.
  await expect(page.getByText('$57.50')).toBeVisible()
  await message(page).fill('For my window')
  await send(page)
  await expect(chat(page)).toBeVisible()
  // The list must match in length too, so a second order would fail here.
  expect(await negotiations(control, 'noah')).toMatchObject([{ offers: [['initiate', 4000]], said: ['For my window'] }])

  // From now on the plant leads to the chat.
  await button(page, 'Close').click()
  await button(page, 'Offer').click()
  await expect(chat(page)).toBeVisible()
})

test('an offer or a message that fails says so, and another try makes no second offer', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('0.99')
  // The low price is refused before the dialog opens, so this presses the button alone and does
  // not use `send`.
  await button(page, 'Send offer').click()
  await expect(page.getByText('The price given is too low.')).toBeVisible()
  await price(page).fill('40')
  await message(page).fill('For my window')

  // It is made all the same, but nobody can know.
  await page.route('**/api/make-offer', route => route.fetch().then(() => route.abort()), { times: 1 })
  // One query gets through and the next one fails, so looking for the order does not settle the
  // matter either.
  await control.fail({ path: '*transactions/query', skip: 1, status: 503 })
  await send(page)
  await expect(page.getByRole('alert')).toContainText('We got no answer.')
  // This time the offer is known to exist, and only the message fails.
  await control.fail({ path: '*messages/send', status: 500 })
  await send(page)
  await expect(page.getByRole('alert')).toContainText('Your offer is made, but your message was not sent.')
  await expect(message(page)).toHaveValue('For my window')
  // The button has changed its name, since only the message is left to send.
  await button(page, 'Send message').click()
  await expect(chat(page)).toBeVisible()
  // After three tries there is still one order with one opening offer, and the message is in it
  // once.
  expect(await negotiations(control)).toMatchObject([{ offers: [['initiate', 4000]], said: ['For my window'] }])
})

test('who has left the form hears of a failure where they are, and can try again from there', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('40')
  // The request hangs until `release` and fails only then, which leaves time to close the form.
  await control.fail({ path: '/api/make-offer', held: true, status: 503 })
  await send(page)
  await button(page, 'Close').click()
  // The form must be gone before the failure arrives, or it could still be shown there.
  await expect(price(page)).toHaveCount(0)
  await control.release()
  const news = page.getByRole('alertdialog', { name: 'Make your offer' })
  await expect(news).toContainText('Your offer could not be sent.')
  await news.getByRole('button', { name: 'Try again' }).click()
  // Nothing on the screen tells that the second try is done, so the data is polled.
  await expect.poll(() => negotiations(control)).toMatchObject([{ offers: [['initiate', 4000]] }])
  // Success does not pull the person into the chat, as they have already left the form.
  await expect(chat(page)).toHaveCount(0)
})

test('whoever loses the session with an offer signs in and finds what they typed', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('40')
  await message(page).fill('For my window')
  // A trial waits until the button could be pressed but does not press it. What the form needs has
  // then arrived before all requests start to fail.
  await button(page, 'Send offer').click({ trial: true })
  await control.fail({ path: '*', times: 30, status: 401 })
  await send(page)
  await expect(page.getByText('Sign in to buy, bid and make offers').last()).toBeVisible()
  // Signing in needs requests as well, so the failures have to end first.
  await control.mend()
  await signInThere(page, 'iris')
  await expect(price(page)).toHaveValue('40')
  await expect(message(page)).toHaveValue('For my window')
  await send(page)
  await expect(chat(page)).toBeVisible()
})

test('a seller answers an offer with another price, and is back where they were', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('fern')
  const { orders, users } = await control.names()
  // Reads the data anew on each call, so that the last check sees the order as it is after the
  // answer.
  const order = async () => (await control.data('orders')).find(({ id }) => id === orders['order-offer-4-days'])!
  const { listingId } = await order()
  await openByPush(page, 'MakeListingOffer', {
    listingId,
    recipientId: users.iris,
    price: { amount: 4000, currency: 'USD' },
    isInitiated: true,
    transitionRole: 'provider',
  })
  // The 4000 cents handed over above appear as the price to be answered.
  await expect(page.getByText('• $40.00')).toBeVisible()
  await price(page).fill('45')
  await expect(page.getByRole('row', { name: "You'll earn" })).toContainText('$45.00')
  await expect(message(page)).toHaveCount(0)
  await expect(page.getByText('Actions required')).toHaveCount(0)
  await send(page)
  // The form closes once the answer is through, so the order is read only after this.
  await expect(price(page)).toHaveCount(0)
  await expect(chat(page)).toHaveCount(0)
  // The history also holds the earlier offer, so the new entry is looked for among the others, and
  // fields not named here are left open.
  expect((await order()).protectedData.offerHistory).toContainEqual(
    expect.objectContaining({ action: 'counter', amount: { amount: 4500, currency: 'USD' } }),
  )
})

test('an accepted offer is paid with the rate and the address that were chosen with it', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('40')
  await send(page)
  await expect(chat(page)).toBeVisible()
  const { listings, users } = await control.names()
  const listingId = listings[plant]!
  // The seller accepts through requests of their own, without a second browser.
  const rowan = await createShopper(origin, 'rowan')
  const parties = { senderId: users.rowan, recipientId: users.iris, transitionRole: 'provider' }
  await rowan.ask('accept-offer', { listingId, ...parties })

  // The offer already made an order, and its id is what the checkout goes on with.
  const [{ id: bookingId } = { id: '' }] = await negotiations(control)
  await openByPush(page, 'Checkout', { listingId, bookingId })
  await expect(page.getByText('$57.50').last()).toBeVisible()
  await chooseSavedCard(page)
  await button(page, 'Place Order').click()
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  const paid = (await control.boughtBy('iris')).find(({ id }) => id === bookingId)
  // One charge of 5750 cents is the $57.50 that was shown, taken once.
  expect(paid).toMatchObject({ state: 'purchased', charges: [5750] })
  const order = (await control.data('orders')).find(({ id }) => id === bookingId)!
  // The checkout asked for neither rate nor address here, so both must come from what was stored
  // with the offer.
  expect(order.protectedData).toMatchObject({
    shippingRateId: 'usps_priority',
    shippingAddressTo: { name: 'Noah Kim' },
  })
})
