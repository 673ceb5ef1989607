/*
 * Checks how a bank card is saved, replaced and deleted on the payment page, also when the bank
 * refuses or an answer gets lost. What the page shows is compared with the last four digits that
 * the server holds, because the two can differ after a lost answer. Failures are set just before
 * the step they are meant for, and each test goes on from the card the step before it left.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { button, openByPush } from '../buyer.ts'
import { enterCard } from '../byHand.ts'

const customer = '/services/marketplace/v1/api/stripe_customer'
const card = (page: Page, last4: string) => page.getByText(`•••• •••• •••• ${last4}`)
/**
 * Gives undefined both for an unknown user and for one without a card, which is how a deleted card
 * is told below.
 */
const cardOf = async (control: Control, username: string) =>
  (await control.data('users')).find(({ metadata }) => metadata.username === username)?.customer?.card?.last4

/**
 * Opens the form, fills it in and sends it; the callers look for the outcome right after.
 */
async function add(page: Page, number: string) {
  await button(page, 'Add a payment method +').click()
  await enterCard(page, number)
}

test('a first card is saved; one that the bank refuses later does not cost it', async ({
  page,
  control,
  signedInAs,
}) => {
  await openByPush(page, 'PaymentMethod')
  await expect(page.getByText('Sign in to continue')).toBeVisible()
  await signedInAs('noah')
  await openByPush(page, 'PaymentMethod')
  await expect(page.getByRole('heading', { name: 'Setup Payment' })).toBeVisible()

  await button(page, 'Add a payment method +').click()
  await expect(page.getByText('Save my bank card information')).toHaveCount(0)
  await expect(button(page, 'Validate')).toBeDisabled()
  // Right by its own digits, but no bank has it.
  await enterCard(page, '4111 1111 1111 1111')
  await expect(page.getByRole('alert')).toHaveText('This card number is not right. Please check it.')
  // Mended in the middle, then sent by a key.
  const number = page.getByLabel('Card number')
  await number.fill('4242994242424242')
  // The field groups the digits as 4242 9942 4242 4242, so positions 5 and 6 hold the two nines.
  // Typing 42 over them must leave the rest and the spaces in place.
  await number.evaluate((field: HTMLInputElement) => field.setSelectionRange(5, 7))
  await page.keyboard.type('42')
  await expect(number).toHaveValue('4242 4242 4242 4242')
  await page.getByLabel('Expiry date').fill('1/2039')
  await page.getByLabel('ZIP or postal code').press('Enter')
  await expect(card(page, '4242')).toBeVisible()
  // The page may show the card before the server's data has it, so this is asked until it is true.
  await expect.poll(() => cardOf(control, 'noah')).toBe('4242')
  const noah = async () => (await control.data('users')).find(({ metadata }) => metadata.username === 'noah')!
  await expect.poll(async () => (await noah()).privateData.clientSecretSetupIntent).toBe(true)

  await add(page, '4000000000009995')
  await expect(page.getByRole('alert')).toHaveText('There are not enough funds on your card. Please try another one.')
  await expect(card(page, '4242')).toBeVisible()
  // The refused card must not have taken the place of the first one.
  expect(await cardOf(control, 'noah')).toBe('4242')
  const reports = await page.evaluate(() => (globalThis as unknown as { fernquillErrors: Error[] }).fernquillErrors)
  // The list is compared whole: the refusal by the bank is reported once, and the mistyped number
  // before it not at all.
  expect(reports.map(String)).toEqual(['Error: OnConfirmSetupIntent: insufficient_funds'])
})

test('a card is replaced and deleted once, whatever answers are lost on the way', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openByPush(page, 'PaymentMethod')
  await expect(card(page, '4242')).toBeVisible()

  // The first failure is in the browser: one request is cut off before it reaches the server, and
  // the page calls that a lost connection.
  await page.route('**/api/setup-intent*', route => route.abort(), { times: 1 })
  await add(page, '5555555555554444')
  await expect(page.getByRole('alert')).toContainText('Connection lost')
  await control.fail({ path: `${customer}/add_payment_method`, status: 500 })
  await button(page, 'Try again').click()
  await expect(page.getByRole('alert')).toContainText('An error has occured')
  await expect(card(page, '4242')).toBeVisible()
  expect(await cardOf(control, 'iris')).toBe('4242')
  // Now the server does save the card and just its answer is lost. The page has to end with the
  // new card and without an alert.
  await control.fail({ path: `${customer}/add_payment_method`, drop: 'after' })
  await button(page, 'Try again').click()
  // Its row stands there while it is saved, too, without them.
  await expect(button(page, 'Options of your card')).toBeVisible()
  await expect(card(page, '4444')).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0)
  expect(await cardOf(control, 'iris')).toBe('4444')

  await control.fail({ path: `${customer}/delete_payment_method`, drop: 'after' })
  await button(page, 'Options of your card').click()
  await button(page, 'Delete').click()
  await expect(page.getByRole('heading', { name: 'Setup Payment' })).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0)
  expect(await cardOf(control, 'iris')).toBeUndefined()
  // The delete was done although its answer was lost. A single request shows that the app found
  // this out without sending it again.
  expect(await control.requests(`${customer}/delete_payment_method`)).toHaveLength(1)
})

test('whoever only stops by to add a card hears of its refusal where they are, and is led back once more', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('noah')
  // With `quickAdd` the page closes once the card is sent, so the refusal comes in a dialog over
  // whatever is then open.
  await openByPush(page, 'PaymentMethod', { quickAdd: true })
  await add(page, '4000000000009995')
  const told = page.getByRole('alertdialog')
  await expect(told).toContainText('There are not enough funds on your card.')
  await expect(page.getByText('Setup Payment')).toHaveCount(0)
  await told.getByRole('button', { name: 'Try again' }).click()
  await add(page, '4242424242424242')
  await expect.poll(() => cardOf(control, 'noah')).toBe('4242')
  // A name given as text matches in part, so this also covers the heading "Setup Payment".
  await expect(page.getByRole('heading', { name: 'Payment' })).toHaveCount(0)
})
