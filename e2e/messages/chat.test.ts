/*
 * Tests a chat between a buyer and a seller: messages, photos, offers, and what becomes of them
 * when answers are late, lost or refused. Most tests open the same order as iris, disturb the
 * server or the network through control, the context or a route, and compare what the page shows
 * with what is stored. Failures are set just before the step they should hit, and held answers are
 * released once the page has been seen waiting. Where a page is reloaded, the test first waits
 * until the browser has stored what must survive.
 */
import type { Page } from '@playwright/test'
import { comeBack, type Control, expect, type SignIn, test } from '../app.ts'
import { button, heading, openOver } from '../buyer.ts'
import { signInThere } from '../byHand.ts'
import { chatField, idOf, openChat, orderNamed, sendOffer, write } from '../order.ts'
import { choosePhotos } from '../photos.ts'

const purchase = 'order-purchased'
/** In its chat, whose last messages are there. */
async function openAsIris(page: Page, control: Control, signedInAs: SignIn) {
  // Waits for the conversation itself, so that what a test then disturbs is not the first loading.
  await signedInAs('iris')
  await openChat(page, control, purchase)
  await expect(page.getByText('Could you add a heat pack?')).toBeVisible()
}
/**
 * Gives the texts added by the test: the order starts with two messages, which slice(2) leaves
 * out. After one "Thank you!" the result is ['Thank you!'].
 */
const sent = async (control: Control) => {
  const id = await idOf(control, purchase)
  return (await control.data('messages'))
    .filter(({ orderId }) => orderId === id)
    .slice(2)
    .map(({ content }) => content)
}
/**
 * Exact, because a plain name also matches parts of others, and "Add photos" would be counted as a
 * photo.
 */
const photos = (page: Page) => page.getByRole('button', { name: 'Photo', exact: true })
const onItsWay = (page: Page) => page.getByText('Sending...')
/**
 * Other alerts appear in the chat, too; the one about an unsent message is known by its offer to
 * delete it.
 */
const failure = (page: Page) => page.getByRole('alert').filter({ hasText: 'Delete' })
async function sendAgain(page: Page) {
  await failure(page).getByText('Try again').click()
  // Waits until the failure is gone, so that a caller who checks next does not see the old one.
  await expect(failure(page)).toHaveCount(0)
}

/**
 * The question depends on whether something is written in the field, so the caller says which one
 * is expected.
 */
async function pickTwoPhotos(page: Page, question: string) {
  await button(page, 'Add photos').click()
  await choosePhotos(page, ['front', 'back'], () => button(page, 'Choose from library').click())
  await page.getByRole('alertdialog', { name: question }).getByRole('button', { name: 'Confirm' }).click()
}

test('two people write to each other, with photos and a link to a plant, and without ways around the app', async ({
  page,
  control,
  signedInAs,
  beside,
  origin,
}) => {
  const { listings } = await control.names()
  await signedInAs('iris')
  await openChat(page, control, purchase)
  await expect(heading(page, 'Fern O')).toBeVisible()
  const seller = await beside('fern')
  await openChat(seller, control, purchase)
  await expect(heading(seller, 'Iris B')).toBeVisible()

  await write(page, 'Is it this one? Call me 415-555-1234')
  await expect(chatField(page)).toHaveValue('')
  // The number is masked for the writer as well as for the reader, while the words around it stay.
  for (const side of [page, seller]) await expect(side.getByText('Is it this one? Call me *****')).toBeVisible()
  // As it is read aloud.
  await expect(page.locator('body')).toContainText(/Could you add a heat pack.*Of course.*Is it this one/s)
  const notice = page.getByText('off-platform transactions are forbidden')
  await expect(notice).toBeVisible()

  // The comma right after the address must stay out of the link, which is pressed further down.
  await write(seller, `No, it is ${origin}/l/${listings.single}, see:`)
  // The notice belongs to the last message and goes once the seller has answered.
  await expect(notice).toHaveCount(0)
  await pickTwoPhotos(seller, 'Send the photo(s) selected ?')
  await expect(photos(seller)).toHaveCount(2)
  await expect(photos(page)).toHaveCount(2)
  await expect(onItsWay(seller)).toHaveCount(0)
  // As a keyboard leaves it.
  await seller.setViewportSize({ width: 390, height: 480 })
  // A ratio of 1 asks for the whole photo: the list has to follow its end when the window gets
  // lower.
  await expect(photos(seller).last()).toBeInViewport({ ratio: 1 })
  // Both have looked at it.
  const marks = async () => (await orderNamed(control, purchase)).metadata
  await expect.poll(marks).toMatchObject({ messageNotRodeByCustomer: false, messageNotRodeByProvider: false })
  await page.getByRole('link', { name: `/l/${listings.single}` }).click()
  await expect(heading(page, 'Monstera Mint')).toBeVisible()
  await page.goBack()
  await expect(chatField(page)).toBeVisible()
})

test('an offer is countered, changed while the other side looks at it, accepted and opened to pay', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  const order = 'order-offer-4-days'
  const name = async (side: Page, price: string) => {
    await side.getByRole('textbox', { name: 'Your offer' }).fill(price)
    await sendOffer(side)
  }
  // Marks the order as unread for the seller before either side opens it.
  await control.put('order', { metadata: { messageNotRodeByProvider: true } }, order)
  const seller = await beside('fern')
  await openChat(seller, control, order)
  await expect(seller.getByText('iris made an offer of')).toBeVisible()
  await signedInAs('iris')
  await openChat(page, control, order)
  await expect(page.getByText('You made an offer of')).toBeVisible()
  await button(seller, 'Counter offer').click()
  await name(seller, '50')
  // The two sides read different words for the same offer, and different names for the same
  // person.
  await expect(seller.getByText('Fern O countered the offer to $50.00')).toBeVisible()
  await expect(page.getByText('fern made an offer of')).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0)
  // A new offer has just under five days left. The minutes stay open because they depend on how
  // long the test took.
  await expect(page.getByRole('timer')).toHaveText(/^The offer will expire in 4d 23h \d+m$/)
  // Its price changes under the finger.
  await button(seller, 'View Offer').click()
  await button(seller, 'Update offer').click()
  await name(seller, '95')
  await expect(page.getByText('$95.00').last()).toBeVisible()
  await button(page, 'Accept offer').click()
  const question = page.getByRole('alertdialog', { name: 'Accept offer' })
  // The question names the price as it is now, 95, not the 50 that was offered first.
  await expect(question).toContainText('Do you accept $95.00?')
  await question.getByRole('button', { name: 'No' }).click()
  await expect(page.getByRole('alert')).toContainText('There is another offer now.')
  // Saying no must leave the server alone, so no acceptance may have been asked for so far.
  expect(await control.requests('*/accept-offer')).toEqual([])

  await button(seller, 'View Offer').click()
  await button(seller, 'Update offer').click()
  // The buyer has yet to hear of it.
  await control.fail({ path: '*messages/query', held: true, times: 20 })
  await name(seller, '55')
  // The offers of 50, 95 and 55. Waiting for the third makes sure that the buyer accepts after it
  // was made.
  await expect.poll(() => control.requests('*/make-offer')).toHaveLength(3)
  await button(page, 'Accept offer').click()
  await question.getByRole('button', { name: 'Yes' }).click()
  await expect(page.getByText('$55.00').last()).toBeVisible()
  // The yes was given to an outdated price, so it is not taken for the new one: the buyer is shown
  // 55 and has to accept again.
  await expect(page.getByRole('alert')).toContainText('There is another offer now.')
  await control.mend()
  // Now they have seen it.
  await button(page, 'Accept offer').click()
  await button(page, 'Buy now').click()
  await expect(page.getByText('$55.00').last()).toBeVisible()
  await expect(seller.getByText('Iris B accepted the offer for $55.00')).toBeVisible()
  await expect(button(seller, 'View Offer')).toHaveCount(0)
})

test('one lost answer disturbs nobody who reads a chat; another one is told until there is news', async ({
  page,
  control,
  signedInAs,
}) => {
  await page.clock.install()
  await openAsIris(page, control, signedInAs)
  const path = '*messages/query'
  const asked = async () => (await control.requests(path)).length
  const before = await asked()
  await control.fail({ path, status: 500 })
  // The first answer fails at once and the second is held, to fail on release. This lets the test
  // look at the page between the two failures.
  await control.fail({ path, held: true, status: 500 })
  // Runs the page's clock a little and tells whether enough requests have come since the start.
  // Polled, it moves time on until they have.
  const passUntilAsked = async (times: number) => {
    await page.clock.runFor(2000)
    return (await asked()) >= before + times
  }
  await expect.poll(() => passUntilAsked(2)).toBe(true)
  const alert = page.getByRole('alert')
  // One failure has come and the second is still open: nothing is said yet.
  await expect(alert).toHaveCount(0)
  await control.release()
  await expect(alert).toContainText('An error has occured')
  // The third request is answered normally, and with that the alert must go.
  await expect.poll(() => passUntilAsked(3)).toBe(true)
  await expect(alert).toHaveCount(0)
})

test('the offer of a chat that something else has covered since waits until somebody is back there', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Messages' }).click()
  await expect(button(page, /Pending offer/).first()).toBeVisible()
  await control.fail({ path: '*transactions/show', held: true })
  await openOver(page, 'Messenger', { txId: await idOf(control, 'order-offer-4-days') })
  // The request has to be on its way before the chat is covered, or there would be no late answer
  // to test.
  await expect.poll(() => control.requests('*transactions/show')).toHaveLength(1)
  await openOver(page, 'Information', { title: 'Cold nights', information: 'Ask for a heat pack.' })
  await expect(page.getByText('Ask for a heat pack.')).toBeVisible()
  // Awaited from before the release, as the answer could otherwise pass unnoticed.
  const answer = page.waitForResponse(/transactions\/show/)
  await control.release()
  await answer
  // Nothing can be waited for when a dialog should not appear, so the page gets real time in which
  // it could have opened one.
  await page.waitForTimeout(1500)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.goBack()
  await expect(page.getByText('You made an offer of')).toBeVisible()
})

test('an offer that has run out can only be countered, and not by whoever made it', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  await signedInAs('iris')
  await openChat(page, control, 'order-offer-6-days')
  const seller = await beside('fern')
  await openChat(seller, control, 'order-offer-6-days')
  // The buyer came for news: there it opens by itself.
  await button(seller, 'View Offer').click()
  for (const side of [page, seller]) {
    await expect(side.getByText('The offer has expired')).toBeVisible()
    // One pattern for both buttons, anchored so that it matches their whole names.
    await expect(button(side, /^(Accept|Update) offer$/)).toHaveCount(0)
  }
  // The buyer made this offer, so countering it is left to the seller.
  await expect(button(page, 'Counter offer')).toHaveCount(0)
  await expect(button(seller, 'Counter offer')).toBeEnabled()
})

test('a message whose answer gets lost arrives once; one without a connection waits for another try', async ({
  page,
  context,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  // The request reaches the server and is carried out, but the page sees it fail, once. Sending it
  // again must not store a second message, which the list at the end would show.
  await page.route('**/messages/send*', route => route.fetch().then(() => route.abort()), { times: 1 })
  await write(page, 'Thank you!')
  await expect(onItsWay(page)).toHaveCount(0)
  await expect(failure(page)).toHaveCount(0)

  await context.setOffline(true)
  await write(page, 'Has it left?')
  await expect(failure(page)).toContainText('No answer yet')
  // Leaves the chat and comes back, to show that the unsent message outlives its screen.
  await button(page, 'Close').click()
  await expect(chatField(page)).toHaveCount(0)
  await context.setOffline(false)
  await page.getByRole('tab', { name: 'Messages' }).click()
  await button(page, 'Syngonium Pink Splash').click()
  await expect(page.getByText('Has it left?')).toBeVisible()
  // The network is back by now, yet the message has waited for this press.
  await sendAgain(page)
  await expect(onItsWay(page)).toHaveCount(0)
  expect(await sent(control)).toEqual(['Thank you!', 'Has it left?'])
})

test('a message that takes long may arrive yet: whoever deletes it is told so first', async ({
  page,
  control,
  signedInAs,
}) => {
  await page.clock.install()
  await openAsIris(page, control, signedInAs)
  await control.fail({ path: '*messages/send', held: true })
  await write(page, 'Has it left?')
  // The message must have left before time jumps ahead, since what is tested is a slow answer, not
  // a request that was not made.
  await expect.poll(() => control.requests('*messages/send')).toHaveLength(1)
  await page.clock.fastForward(20_000)
  await expect(failure(page)).toContainText('No answer yet')
  const question = page.getByRole('alertdialog', { name: 'Delete' })
  // "No" keeps the failed message, so the same question can be asked again; "Yes" takes it away.
  for (const answer of ['No', 'Yes']) {
    await failure(page).getByText('Delete').click()
    await expect(question).toContainText('This message may have arrived, or still arrive.')
    await question.getByRole('button', { name: answer }).click()
    await expect(failure(page)).toHaveCount(answer === 'No' ? 1 : 0)
  }
  await control.release()
  // Deleted on the page, the message arrives all the same once its request is let go, which is
  // what the question warned of.
  await expect.poll(() => sent(control)).toEqual(['Has it left?'])
})

test('a message waits until its last photo is there', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openChat(page, control, purchase)
  await chatField(page).fill('It came like this')
  // Lets the first upload through and refuses the second, so that one photo is ready and the other
  // is not.
  await control.fail({ path: '*auto/upload', skip: 1, status: 400 })
  await pickTwoPhotos(page, 'Send the photo(s) selected with your message ?')
  await expect(failure(page)).toContainText('A photo could not be sent')
  await expect(chatField(page)).toHaveValue('')
  // The text is held back along with the photos: nothing of it may be stored while one is missing.
  expect(await sent(control)).toEqual([])
  await sendAgain(page)
  // A single message: the text, then two picture addresses, each after an empty line.
  await expect.poll(() => sent(control)).toEqual([expect.stringMatching(/^It came like this(\n\nhttp\S+\.png){2}$/)])
})

test('who has closed their account is called so wherever somebody has written with them', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  const gone = page.getByRole('img', { name: 'User deleted' })
  await expect(page.getByRole('button', { name: 'Fern O' })).toBeVisible()
  // Closed while the chat is open, so a name that is already on the page has to be replaced.
  await control.put('user', { closed: 'deleted' }, 'fern')
  await comeBack(page)
  await expect(heading(page, 'User deleted')).toBeVisible()
  await expect(gone.last()).toBeVisible()
  await expect(page.getByRole('button', { name: 'Fern O' })).toHaveCount(0)
  await page.getByText('Order', { exact: true }).click()
  await expect(page.getByText('User deleted').first()).toBeVisible()
  await expect(page.getByText('Fern O')).toHaveCount(0)
})

/** What this browser keeps of messages, once a part of them is there. */
const isKept = (page: Page, part: string) =>
  expect.poll(() => page.evaluate(() => Object.values(localStorage).join())).toContain(part)

test('what one tab sends is no other tab’s business; after a reload, only what did not arrive waits', async ({
  page,
  context,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  await control.fail({ path: '*messages/send', held: true })
  await write(page, 'It is here')
  // The reload further down would drop a message that the browser has not stored yet.
  await isKept(page, 'sentAfter')
  // A tab of the same context shares its storage, so the message can be read there but must not be
  // shown as the tab's own.
  const tab = await context.newPage()
  await openChat(tab, control, purchase)
  await expect(tab.getByText('Could you add a heat pack?')).toBeVisible()
  await expect(tab.getByText('It is here')).toHaveCount(0)
  await tab.close()

  // Reloaded while the sending is held, so the page cannot learn its outcome. After the release
  // the message is stored, and the page must find it there instead of adding or failing its own
  // copy.
  await page.reload()
  await control.release()
  await openChat(page, control, purchase)
  await expect(page.getByText('It is here')).toHaveCount(1)
  await expect(failure(page)).toHaveCount(0)

  await control.fail({ path: '*auto/upload', skip: 1, status: 400 })
  await chatField(page).fill('Like this')
  await pickTwoPhotos(page, 'Send the photo(s) selected with your message ?')
  await expect(failure(page)).toContainText('A photo could not be sent')
  // The failure has to be stored as well, since the page is expected to show it again after the
  // reload.
  await isKept(page, '"hasFailed":true')
  await page.reload()
  await openChat(page, control, purchase)
  await expect(failure(page)).toContainText('Please choose the photo again')
  // Just the second photo is asked for: the first was uploaded before the reload, and the final
  // message holds both.
  await choosePhotos(page, ['back'], () => failure(page).getByText('Add photos').click())
  await expect(failure(page)).toHaveCount(0)
  await expect
    .poll(() => sent(control))
    .toEqual(['It is here', expect.stringMatching(/^Like this(\n\nhttp\S+\.png){2}$/)])

  // This time both uploads fail, so that sending without them leaves nothing but the text.
  await control.fail({ path: '*auto/upload', times: 2, status: 400 })
  await chatField(page).fill('Or like this')
  await pickTwoPhotos(page, 'Send the photo(s) selected with your message ?')
  await expect(failure(page)).toContainText('A photo could not be sent')
  await isKept(page, '"hasFailed":true')
  await page.reload()
  await openChat(page, control, purchase)
  await failure(page).getByText('Send without it').click()
  await expect.poll(async () => (await sent(control)).at(-1)).toBe('Or like this')
})

test('what is sent before the conversation is there stands in the chat; a failure shows in the inbox, too', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await control.fail({ path: '*messages/query', held: true, times: 20 })
  await openChat(page, control, purchase)
  await write(page, 'Is it on its way?')
  await expect(page.getByText('Is it on its way?')).toBeVisible()
  await expect(onItsWay(page)).toBeVisible()
  await button(page, 'Close').click()
  await page.getByRole('tab', { name: 'Messages' }).click()
  await control.mend()
  // Has to come after mend(), which lifts what was set before. The message was written earlier but
  // has waited for the conversation, so this failure still meets it.
  await control.fail({ path: '*messages/send', status: 400 })
  await expect(button(page, 'Syngonium Pink Splash')).toContainText('Not sent')
  await button(page, 'Syngonium Pink Splash').click()
  await sendAgain(page)
  await expect.poll(() => sent(control)).toEqual(['Is it on its way?'])
})

test('whoever loses the session in a chat signs in there, and finds what they wrote', async ({
  page,
  control,
  signedInAs,
}) => {
  await openAsIris(page, control, signedInAs)
  // Refuses whatever is asked for, as if the session had ended, and often enough that repeated
  // requests do not get through before mend().
  await control.fail({ path: '*', times: 30, status: 401 })
  await write(page, 'Is it on its way?')
  await expect(page.getByText('Is it on its way?')).toHaveCount(0)
  await control.mend()
  await signInThere(page, 'iris')
  await expect(page.getByText('Is it on its way?')).toBeVisible()
  // Signing in brings the message back as one not sent, and it takes a press to send it.
  await sendAgain(page)
  await expect.poll(() => sent(control)).toEqual(['Is it on its way?'])
})

test('a push leads signed out to the sign-in, then to the chat, whose news is read; strangers find nothing', async ({
  page,
  control,
  beside,
}) => {
  const order = 'order-unread'
  // Nobody is signed in yet, so the chat's place is taken by the sign-in.
  await openChat(page, control, order)
  await expect(button(page, 'Sign In').last()).toBeVisible()
  await signInThere(page, 'iris')
  await expect(chatField(page)).toBeVisible()
  const { users } = await control.names()
  // Reading clears two things, the order's unread mark and the person's badge. Both are fetched in
  // one poll, as they may change at different moments.
  await expect
    .poll(async () => {
      const [orders, people] = await Promise.all([control.data('orders'), control.data('users')])
      const badge = people.find(({ id }) => id === users.iris)?.privateData.messagesBadge
      return [orders.find(({ name }) => name === order)?.metadata.messageNotRodeByCustomer, badge]
    })
    .toEqual([false, 0])

  const stranger = await beside('noah')
  await openChat(stranger, control, order)
  await expect(stranger.getByText('This order was not found')).toBeVisible()
})

test('a log-out names the messages that it would lose', async ({ page, control, signedInAs }) => {
  await openAsIris(page, control, signedInAs)
  await control.fail({ path: '*messages/send', status: 500 })
  await write(page, 'Has it left?')
  await expect(failure(page)).toBeVisible()
  // A half-written text is at stake too, not just a message that failed.
  await chatField(page).fill('And wh')
  await button(page, 'Close').click()
  await page.getByRole('tab', { name: 'Profile' }).click()
  await button(page, 'Log Out').click()
  const question = page.getByRole('alertdialog', { name: 'Log Out' })
  // The s flag lets the dots span line breaks. The failed message comes first, then the draft,
  // then the question.
  await expect(question).toContainText(
    /These messages may not have been sent.*“Has it left\?”.*“And wh”.*Are you sure/s,
  )
})
