/*
 * Follows an offer from the form through the chat to the payment, for buyers and for sellers. The
 * buyer acts in the page, while a shopper made by `createShopper` plays the other side straight
 * against the API, which lets an acceptance or a lower offer arrive at an awkward moment.
 * `openForm` and `openAsIris` lead to the form, and `negotiations` reads back which offers and
 * messages the backend holds. Many tests make requests fail or hang first, act, and then check
 * that the form, its news and the stored offers agree.
 */
import type { Page } from '@playwright/test'
import { types } from '../../services/codec.ts'
import { createShopper } from '../../services/shopper.ts'
import { type Control, expect, type SignIn, test } from '../app.ts'
import { button, chooseSavedCard, heading, openByPush, openOver, openPlant } from '../buyer.ts'
import { meetRequirements, signInThere } from '../byHand.ts'
import { chatField, idOf, orderNamed, sendOffer } from '../order.ts'
import { saveRate } from '../savedRate.ts'

const plant = 'pink-princess'
const price = (page: Page) => page.getByRole('textbox', { name: 'Your offer' })
const message = (page: Page) => page.getByLabel('Add a message')

/**
 * Goes by way of the plant's page, as a buyer would, and returns once the heading of the form is
 * visible. It needs somebody signed in, but neither a card nor a rate.
 */
async function openForm(page: Page, control: Control) {
  await openPlant(page, control, plant)
  await button(page, 'Offer').click()
  await expect(heading(page, 'Make your Offer')).toBeVisible()
}
/** Who has a card, and a rate for the plant. */
async function openAsIris(page: Page, control: Control, signedInAs: SignIn) {
  // Saving the rate comes before the form is opened, so that the form finds it there.
  await saveRate(control, 'iris', plant)
  await signedInAs('iris')
  await openForm(page, control)
}
/** What two people have said to each other about the plant. */
async function negotiations(control: Control, buyer = 'iris') {
  // None of the three reads depends on another, so they run together.
  const [{ listings, users }, orders, messages] = await Promise.all([
    control.names(),
    control.data('orders'),
    control.data('messages'),
  ])
  // Gives one entry for each order of this buyer for the plant, and an empty list if there is
  // none. `toMatchObject` compares the length of arrays too, so a second order, offer or message
  // makes the tests fail that expect a single one.
  return orders
    .filter(order => order.listingId === listings[plant] && order.customerId === users[buyer])
    .map(({ id, protectedData }) => ({
      id,
      offers: (protectedData.offerHistory as readonly Offer[]).map(({ action, amount }) => [action, amount.amount]),
      said: messages.filter(({ orderId }) => orderId === id).map(({ content }) => content),
    }))
}
/**
 * Describes just what is read here from the untyped history. The inner `amount` is in cents, 4000
 * for $40.00.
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
  // The cents do not get into the offer: 40.90 is typed, and 4000 is what the history holds below.
  await price(page).fill('40.90')
  await expect(button(page, 'Send offer')).toBeDisabled()
  // Until the missing rate and card are supplied, "Send offer" stays disabled, as the line above
  // checks.
  await meetRequirements(page)
  // The offer of 40.00 and the rate of 12.50 make 52.50; a further 5.00 brings the total to 57.50.
  await expect(page.getByText('$57.50')).toBeVisible()
  await message(page).fill('For my window')
  await sendOffer(page)
  await expect(chatField(page)).toBeVisible()
  expect(await negotiations(control, 'noah')).toMatchObject([{ offers: [['initiate', 4000]], said: ['For my window'] }])

  // From now on the plant leads to the chat, and that to another price.
  await button(page, 'Close').click()
  await button(page, 'Offer').click()
  await button(page, 'View Offer').click()
  await button(page, 'Update offer').click()
  await price(page).fill('42')
  // The way to another address and rate leaves the form and comes back to it, and the new price
  // must survive that.
  await button(page, 'Change my address').click()
  await button(page, 'Continue').click()
  await button(page, 'Select USPS Priority Mail $12.50').click()
  await expect(price(page)).toHaveValue('42')
  await button(page, 'Close').click()
  await expect(chatField(page)).toBeVisible()
})

test('an offer or a message that fails says so, and another try makes no second offer', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('0.99')
  // A price that is too low is reported after the button is pressed, whereas the one that is too
  // high further down shows up without pressing it.
  await button(page, 'Send offer').click()
  await expect(page.getByText('The price given is too low.')).toBeVisible()
  await price(page).fill('999999999999')
  await expect(page.getByText('The price given is too high.')).toBeVisible()
  await price(page).fill('40')
  await message(page).fill('For my window')

  // It is made all the same, but nobody can know.
  await control.fail({ path: '/api/make-offer', drop: 'after' })
  // The first query is let through and the next one fails, so the app cannot look up whether the
  // offer exists and has to admit that it got no answer.
  await control.fail({ path: '*transactions/query', skip: 1, status: 503 })
  await sendOffer(page)
  await expect(page.getByRole('alert')).toContainText('We got no answer.')
  // On the second try the offer is recognised as made and just the message fails. The alert has to
  // tell the two apart.
  await control.fail({ path: '*messages/send', status: 500 })
  await sendOffer(page)
  await expect(page.getByRole('alert')).toContainText('Your offer is made, but your message was not sent.')
  await expect(message(page)).toHaveValue('For my window')
  // The button now sends the message alone. The check at the end finds one offer and one message,
  // though "Send offer" was pressed twice.
  await button(page, 'Send message').click()
  await expect(chatField(page)).toBeVisible()
  expect(await negotiations(control)).toMatchObject([{ offers: [['initiate', 4000]], said: ['For my window'] }])
})

test('who has left the form hears where they are what became of the offer, and can try again from there', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('40')
  // The request hangs first and fails with 503 once released, so the failure arrives when the form
  // is already closed.
  await control.fail({ path: '/api/make-offer', held: true, status: 503 })
  await sendOffer(page)
  await button(page, 'Close').click()
  await expect(price(page)).toHaveCount(0)
  await control.release()
  const news = page.getByRole('alertdialog', { name: 'Make your offer' })
  await expect(news).toContainText('Your offer could not be sent.')
  // Nothing of the form is left, so the news itself has to know the price and send the offer
  // again.
  await news.getByRole('button', { name: 'Try again' }).click()
  await expect(news).toContainText('Your offer of $40.00 stands.')
  await news.getByRole('button', { name: 'Close' }).click()
  expect(await negotiations(control)).toMatchObject([{ offers: [['initiate', 4000]] }])
  // There is an offer now, so the same button leads to the chat and no longer to an empty form.
  await button(page, 'Offer').click()
  await expect(chatField(page)).toBeVisible()
})

test('whoever looks at something else while an offer is sent finds its form closed', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('40')
  await control.fail({ path: '/api/make-offer', held: true })
  await sendOffer(page)
  await openOver(page, 'Messenger', { txId: await idOf(control, 'order-delivered') })
  // The chat must have come up before the answer is released; otherwise the form might still be in
  // front when the offer succeeds.
  await chatField(page).waitFor()
  await control.release()
  await page.getByRole('alertdialog', { name: 'Make your offer' }).getByRole('button', { name: 'Close' }).click()
  // Closes the chat. What appears beneath must be the plant, not the form whose offer has been
  // sent.
  await button(page, 'Close').click()
  await expect(price(page)).toHaveCount(0)
  await expect(button(page, 'Offer')).toBeVisible()
})

test('whoever loses the session with an offer signs in and finds what they typed', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('40')
  await message(page).fill('For my window')
  await expect(page.getByText('$57.50')).toBeVisible()
  // A trial click waits until the button can be pressed, without pressing it. Whatever the form
  // still has to load must be there before requests start to fail.
  await button(page, 'Send offer').click({ trial: true })
  // Up to thirty requests to any path are answered with 401, as for a session that has ended.
  await control.fail({ path: '*', times: 30, status: 401 })
  await sendOffer(page)
  await expect(page.getByText('Sign in to buy, bid and make offers').last()).toBeVisible()
  // Signing in sends requests too, and they would meet the same 401 without this.
  await control.mend()
  await signInThere(page, 'iris')
  await expect(price(page)).toHaveValue('40')
  await expect(message(page)).toHaveValue('For my window')
  await sendOffer(page)
  await expect(chatField(page)).toBeVisible()
})

test('who loses the session on the way to a rate still has the amount, for the price of now', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openForm(page, control)
  await price(page).fill('40')
  await button(page, 'Select a shipping rate').click()
  await button(page, 'Continue').click()
  const rate = button(page, 'Select USPS Priority Mail $12.50')
  // The rates have to be on the screen first, since loading them would fail once the session is
  // gone.
  await expect(rate).toBeVisible()
  await control.fail({ path: '*', times: 30, status: 401 })
  await rate.click()
  await expect(page.getByText('Sign in to buy, bid and make offers').last()).toBeVisible()
  await control.mend()
  // The price drops while they are signed out. The 40 they typed is kept, but it is now above the
  // price of 30.00 and the form has to say so.
  await control.put('listing', { price: { amount: 3000, currency: 'USD' } }, plant)
  await signInThere(page, 'iris')
  await rate.click()
  await expect(price(page)).toHaveValue('40')
  await expect(page.getByText('Your offer is above the present price of $30.00.')).toBeVisible()
})

test('no offer is sent at a total that nobody has seen: a rate that has changed is chosen again', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  // The saved rate was 12.50 and now costs 14.00, so the total that iris would agree to is out of
  // date.
  await control.put('rates', { usps_priority: 14 })
  await price(page).fill('40')
  await expect(page.getByRole('alert')).toContainText('The shipping rates have changed.')
  await expect(button(page, 'Send offer')).toBeDisabled()
  await page.getByRole('alert').getByRole('button', { name: 'Select' }).click()
  await button(page, 'Continue').click()
  await button(page, 'Select USPS Priority Mail $14.00').click()
  // The new total is 1.50 higher than with the old rate: 40.00 + 14.00 + 5.00 = 59.00.
  await expect(page.getByText('$59.00')).toBeVisible()
  await sendOffer(page)
  await expect(chatField(page)).toBeVisible()
})

test('a buyer abroad enters the address of their own exporter on the way to an offer', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('maple')
  await openForm(page, control)
  await button(page, 'Select a shipping rate').click()
  await button(page, 'Continue').click()
  await button(page, 'Update').click()
  await page.getByLabel('Name').fill('My exporter')
  await button(page, 'Continue').click()
  await button(page, 'Select International exporter $45.00').click()
  await expect(price(page)).toBeVisible()
  const { listings, users } = await control.names()
  // The account is read back from the backend, because the form does not show whose address was
  // stored.
  const maple = (await control.data('users')).find(({ id }) => id === users.maple)!
  // The exporter's address is kept under the listing it was chosen for.
  expect(maple.protectedData.shippingRatesByListing).toMatchObject({
    [listings[plant]!]: { shippingAddressTo: { name: 'My exporter' } },
  })
})

test('who answers with another price after the other side has agreed is led to the order', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  await saveRate(control, 'iris', plant)
  await signedInAs('iris')
  const { listings, users } = await control.names()
  const listingId = listings[plant]!
  const [iris, rowan] = [await createShopper(origin, 'iris'), await createShopper(origin, 'rowan')]
  const offerAmount = new types.Money(4000, 'USD')
  // The request and the form share these fields, so both speak of the same negotiation.
  const toRowan = { listingId, recipientId: users.rowan, transitionRole: 'customer' }
  await iris.ask('make-offer', { ...toRowan, senderId: users.iris, offerAmount })
  // The form opens while the offer is still undecided. Rowan accepts behind its back afterwards,
  // and the page has yet to hear of that when 35 is sent.
  await openByPush(page, 'MakeListingOffer', { ...toRowan, isInitiated: true })
  await price(page).fill('35')
  await rowan.ask('accept-offer', {
    listingId,
    senderId: users.rowan,
    recipientId: users.iris,
    transitionRole: 'provider',
  })
  await sendOffer(page)
  await expect(page.getByRole('alert')).toContainText('Accepted at $40.00')
  await button(page, 'See order').click()
  await expect(page.getByText('$57.50').last()).toBeVisible()
  // The history ends with the acceptance at 4000, so the 35 has left no trace.
  expect(await negotiations(control)).toMatchObject([
    {
      offers: [
        ['initiate', 4000],
        ['accept', 4000],
      ],
    },
  ])
})

test('a seller answers an offer with another price, and is back where they were', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('fern')
  const { users } = await control.names()
  // A function and not a value, because the order is read twice: before the answer for its
  // listing, and afterwards for its history.
  const order = () => orderNamed(control, 'order-offer-4-days')
  const { listingId } = await order()
  await openByPush(page, 'MakeListingOffer', {
    listingId,
    recipientId: users.iris,
    price: { amount: 4000, currency: 'USD' },
    isInitiated: true,
    transitionRole: 'provider',
  })
  await expect(page.getByText('• $40.00')).toBeVisible()
  await price(page).fill('45')
  await expect(page.getByRole('row', { name: "You'll earn" })).toContainText('$45.00')
  // A seller who answers sees what they will earn, but neither a field for a message nor the
  // requirements that a buyer has to meet.
  await expect(message(page)).toHaveCount(0)
  await expect(page.getByText('Actions required')).toHaveCount(0)
  await sendOffer(page)
  await expect(price(page)).toHaveCount(0)
  // The form was opened from a push message and not from a chat, so sending must not lead into
  // one.
  await expect(chatField(page)).toHaveCount(0)
  // The history also holds earlier entries, so this looks for the new one among them: 45 typed is
  // 4500 stored.
  expect((await order()).protectedData.offerHistory).toContainEqual(
    expect.objectContaining({ action: 'counter', amount: { amount: 4500, currency: 'USD' } }),
  )
})

test('a seller whose acceptance meets a lower offer hears of its price wherever they are, and can write to the buyer', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  const { id: txId, listingId, customerId, providerId } = await orderNamed(control, 'order-offer-4-days')
  await signedInAs('fern')
  await openByPush(page, 'Messenger', { txId })
  await button(page, 'View Offer').click()
  // Holding the acceptance leaves room for the buyer to change the offer while the seller believes
  // they are agreeing to $40.00.
  await control.fail({ path: '/api/accept-offer', held: true })
  await button(page, 'Accept offer').click()
  // The lower offer may be made just after the acceptance has left the app. Made earlier, it could
  // reach the seller's screen and change what they accept.
  await expect.poll(() => control.requests('/api/accept-offer')).toHaveLength(1)
  const iris = await createShopper(origin, 'iris')
  const parties = { senderId: customerId, recipientId: providerId, transitionRole: 'customer', isInitiated: true }
  // 100 cents, the $1.00 that the news speaks of.
  await iris.ask('make-offer', { listingId, ...parties, offerAmount: new types.Money(100, 'USD') })
  await openOver(page, 'Messenger', { txId: await idOf(control, 'order-delivered') })
  // A draft in the chat with somebody else, to see that the news does not disturb it.
  await chatField(page).fill('How is it doing?')
  await control.release()

  const news = page.getByRole('alertdialog', { name: 'Accepted at $1.00, not at $40.00' })
  await news.getByRole('button', { name: 'Send message' }).click()
  await expect(page.getByText('Fern O accepted the offer for $1.00')).toBeVisible()
  // The news opens the chat with the buyer on top, and the draft for the other chat must not turn
  // up in it. One step back finds it where it was.
  await expect(chatField(page)).toHaveValue('')
  await page.goBack()
  await expect(chatField(page)).toHaveValue('How is it doing?')
})

test('an accepted offer is paid with the rate and the address that were chosen with it', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await price(page).fill('40')
  await sendOffer(page)
  await expect(chatField(page)).toBeVisible()
  const { listings, users } = await control.names()
  const listingId = listings[plant]!
  const rowan = await createShopper(origin, 'rowan')
  const parties = { senderId: users.rowan, recipientId: users.iris, transitionRole: 'provider' }
  await rowan.ask('accept-offer', { listingId, ...parties })

  // The id ties the purchase below to this very negotiation, as iris may have bought other plants.
  const [{ id: bookingId } = { id: '' }] = await negotiations(control)
  // The chat leads there by itself.
  await button(page, /^Philodendron Pink Princess.*Buy now$/).click()
  await page.getByRole('button', { name: 'Buy now', exact: true }).click()
  await expect(page.getByText('$57.50').last()).toBeVisible()
  await chooseSavedCard(page)
  await button(page, 'Place Order').click()
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  const paid = (await control.boughtBy('iris')).find(({ id }) => id === bookingId)
  // The charge is the agreed 4000 with the same additions as in the form: 4000 + 1250 + 500 = 5750
  // cents.
  expect(paid).toMatchObject({ state: 'purchased', charges: [5750] })
  const order = (await control.data('orders')).find(({ id }) => id === bookingId)!
  // The rate and the address were fixed with the offer, and nobody was asked for them again on the
  // way to the payment.
  expect(order.protectedData).toMatchObject({
    shippingRateId: 'usps_priority',
    shippingAddressTo: { name: 'Noah Kim' },
  })
})

test('whoever opens the news of an accepted offer buys at its price, however old the order in the app is', async ({
  page,
  origin,
  control,
  signedInAs,
}) => {
  const order = await orderNamed(control, 'order-negotiation')
  const { id: bookingId, listingId, providerId, customerId, payinTotal } = order
  await signedInAs('iris')
  await page.goto('/')
  // Opening the messages makes the app load the order while its offer is still pending. That is
  // the old state which must not decide the price later.
  await page.getByRole('tab', { name: 'Messages' }).click()
  await expect(button(page, /Pending offer/).first()).toBeVisible()
  const fern = await createShopper(origin, 'fern')
  const parties = { senderId: providerId, recipientId: customerId, transitionRole: 'provider' }
  await fern.ask('accept-offer', { listingId, ...parties })
  // The fresh order cannot arrive until `release`, so the app has just the old one to go by.
  await control.fail({ path: '*transactions/show*', held: true })
  await openOver(page, 'Listing', { listingId, bookingId })
  // "Share" shows that the page has been drawn. Without waiting for it, the check that there is no
  // "Buy" would pass on an empty screen.
  await expect(button(page, 'Share')).toBeVisible()
  await expect(button(page, /^Buy/)).toHaveCount(0)
  await control.release()
  await button(page, 'Buy now').click()
  await chooseSavedCard(page)
  await button(page, 'Place Order').click()
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  // Other purchases of iris are left out. For this listing there must be exactly one, under the id
  // of the negotiated order and charged at its total, so no second order was made at the list
  // price.
  const bought = (await control.boughtBy('iris')).filter(order => order.listingId === listingId)
  expect(bought).toMatchObject([{ id: bookingId, charges: [payinTotal!.amount] }])
})
