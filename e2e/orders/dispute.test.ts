/*
 * Takes an order's dispute form from its questions to its text and on to sending, in a browser,
 * while the control makes chosen requests fail. The form is reached from an opened order or by a
 * push, and is sent with the session intact, lost, or after the time for it is up. What the page
 * says is compared with the order as the seller sees it and with the mails the control has
 * recorded. A failure has to be set before the click that sends its request.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { button, heading, openByPush, openOver } from '../buyer.ts'
import { signInAgain, signInThere } from '../byHand.ts'
import { chatField, idOf, openOrder } from '../order.ts'

/**
 * Places count from 0 among all radios named yes on the page, so 1 is the second question.
 */
async function sayYes(page: Page, questions: readonly number[]) {
  for (const place of questions) await page.getByRole('radio', { name: 'yes' }).nth(place).click()
}
const told = async (control: Control) =>
  (await control.data('mails')).filter(({ about }) => about === 'dispute').map(({ values }) => values)

test('a delivered order is disputed: what is refused stays and is told nobody, what only got no answer is done', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  await signedInAs('iris')
  const bookingId = await openOrder(page, control, 'order-delivered')
  await button(page, 'Dispute').click()
  // Question 0 is left out: with its answer still on no, three times yes is not enough for
  // Continue.
  await sayYes(page, [1, 2, 3])
  await expect(button(page, 'Continue')).toBeDisabled()
  const first = page.getByRole('radiogroup', { name: 'Are you filing a dispute within 3 days' })
  await expect(first.getByRole('radio', { name: 'no' })).toBeChecked()
  await first.getByRole('radio', { name: 'yes' }).click()
  await button(page, 'Continue').click()

  const reason = page.getByLabel('Please explain the situation in detail')
  await reason.fill('The roots')
  await reason.fill('')
  await expect(page.getByText('You need to specify a reason')).toBeVisible()
  await expect(button(page, 'Dispute order')).toBeDisabled()
  await reason.fill('The roots were rotten')
  await control.fail({ path: '*transactions/transition', status: 409 })
  await button(page, 'Dispute order').click()
  await expect(page.getByRole('alert')).toContainText('An error has occured')
  await expect(reason).toHaveValue('The roots were rotten')
  expect(await told(control)).toEqual([])

  // The transition is carried out, but its answer is lost, and held back until the release. So the
  // form is still waiting when the chat opens over it.
  await control.fail({ path: '*transactions/transition', drop: 'after', held: true })
  // Support hears of it all the same.
  await control.fail({ path: '*/api/dispute', status: 503 })
  await button(page, 'Dispute order').click()
  // The form has done its work when its sender comes back to it.
  await openOver(page, 'Messenger', { txId: bookingId })
  await chatField(page).waitFor()
  await control.release()
  // Polled because the mail comes some time after the release.
  await expect.poll(() => told(control)).toEqual([{ transactionId: bookingId, disputeReason: 'The roots were rotten' }])
  await button(page, 'Close').click()
  await expect(heading(page, 'You disputed the order for')).toBeVisible()
  await expect(button(page, 'Dispute')).toHaveCount(0)

  const seller = await beside('fern')
  // An id does as well as a name here: idOf hands back whatever is not among the seeds' names.
  await openOrder(seller, control, bookingId)
  await expect(heading(seller, 'Iris B has disputed the order')).toBeVisible()
})

test('a push opens the form for its buyer, once signed in, and only as long as it can be sent', async ({
  page,
  control,
  beside,
}) => {
  const bookingId = await idOf(control, 'order-received-dispute-phase')
  await openByPush(page, 'Dispute', { bookingId })
  await signInThere(page, 'iris')
  await sayYes(page, [0, 1, 2, 3])
  await button(page, 'Continue').click()
  await page.getByRole('textbox').fill('The roots were rotten')
  // Three days, 259,200,000 ms, pass with the form already filled in, so it is the sending that
  // has to find out that it is too late.
  await control.advance(3 * 86_400_000)
  await button(page, 'Dispute order').click()
  await expect(page.getByRole('alert')).toContainText('This order cannot be disputed now')

  const seller = await beside('fern')
  await openByPush(seller, 'Dispute', { bookingId })
  await expect(heading(seller, 'This order cannot be disputed now')).toBeVisible()
  await button(seller, 'See order').click()
  await expect(heading(seller, 'The order has been received')).toBeVisible()
})

test('whoever loses the session with a dispute signs in and finds their words, without the questions before them', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openOrder(page, control, 'order-delivered')
  await button(page, 'Dispute').click()
  await sayYes(page, [0, 1, 2, 3])
  await button(page, 'Continue').click()
  const reason = page.getByLabel('Please explain the situation in detail')
  await reason.fill('The roots were rotten')
  // Sixty refusals rather than one, so that a request sent once more does not get through before
  // the page asks for a sign-in.
  await control.fail({ path: '/services/marketplace/*', times: 60, status: 401 })
  await button(page, 'Dispute order').click()
  await signInAgain(page, control, 'iris')
  // Continue is not pressed again: the text field has to be there straight after signing in.
  await expect(reason).toHaveValue('The roots were rotten')
})
