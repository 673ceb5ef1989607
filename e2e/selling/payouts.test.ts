/*
 * Checks how sellers give, replace and verify their bank account, in the app's own form and on the
 * hosted page in an iframe. Most tests sign in, open a screen by a push, fill in the form and then
 * compare the message on the page with the bank account that the server holds. Between these
 * steps, answers are made to fail, come late or get lost, to see what the form keeps and what has
 * to be typed again. An address has to be chosen first, because its country decides which bank
 * fields appear.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, push, test, untilSettled } from '../app.ts'
import { button } from '../buyer.ts'
import { signInAgain } from '../byHand.ts'

const tokens = '/services/payments/v1/tokens'
const created = '/services/marketplace/v1/api/stripe_account/create'
const updated = '/services/marketplace/v1/api/stripe_account/update'
const links = '/services/marketplace/v1/api/stripe_account_links/create'

const submit = (page: Page) => button(page, 'Submit')
const failed = (page: Page) => page.getByRole('alert').filter({ hasText: 'An error has occured' })
const saved = (page: Page) => page.getByText('Information has been updated.')
const hosted = (page: Page) => page.frameLocator('iframe')
/**
 * Reads the account from the server's data, so a message of success alone does not satisfy a test.
 * The user must exist, or reading `bank` throws.
 */
const bankOf = async (control: Control, name: string) =>
  (await control.data('users')).find(user => user.email === `${name}@fernquill.test`)!.bank

async function open(page: Page, screen: string, params = {}) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  // The profile has to be on the page before the push is sent.
  await page.getByText('Personal Information').waitFor()
  await push(page, 'click', { additionalData: { screenNavigation: screen, ...params } })
}

async function chooseAddress(page: Page, text: string) {
  await page.getByRole('combobox', { name: 'Home Address' }).fill(text)
  await page.getByRole('option').first().click()
  // Choosing an option fills in the street. Waiting for that keeps the next step from typing into
  // a form that is still changing.
  await expect(page.getByLabel('Your Street Address')).not.toHaveValue('')
}

/**
 * Labels must match exactly and are filled in the order given. A label that the chosen country
 * does not have makes the test fail.
 */
async function fill(page: Page, fields: Readonly<Record<string, string>>) {
  for (const [label, text] of Object.entries(fields)) await page.getByLabel(label, { exact: true }).fill(text)
}

async function fillInLondon(page: Page) {
  await open(page, 'WithdrawalsMethods')
  await chooseAddress(page, 'Columbia')
  await fill(page, { 'Account number': '12345678', 'Sort code': '10-88-00' })
}

/** A form that opens anew after it was sent in vain. */
async function expectAddressAlone(page: Page) {
  // The city was filled in by choosing the address, and it stays; the bank number must not come
  // back.
  await expect(page.getByLabel('City')).toHaveValue('London')
  await expect(page.getByLabel('Account number')).toHaveValue('')
}

test('a seller in the US gives a bank account; what is wrong is said, and the payment provider alone gets it', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('basil')
  await open(page, 'WithdrawalsMethods')
  await submit(page).click()
  await expect(page.getByText('Please choose one of the addresses that come up.')).toBeVisible()

  await chooseAddress(page, 'Austin')
  // 110000001 has nine digits but breaks the checksum with weights 3, 7, 1: 3 + 7 + 1 = 11 is no
  // multiple of 10, while 110000000 gives 10. Two digits are too few for the social security
  // number.
  await fill(page, { 'Account number': '000123456789', 'Routing number': '110000001', 'Social security number': '12' })
  await submit(page).click()
  await expect(page.getByText('Please enter a valid routing number.')).toBeVisible()
  await expect(page.getByText('Please enter its last 4 digits.')).toBeVisible()
  // As long as the form finds a mistake, no bank number leaves for the token request.
  expect(await control.requests(tokens)).toEqual([])

  await fill(page, { 'Account number': '000000000', 'Routing number': '110000000', 'Social security number': '1234' })
  await submit(page).click()
  await expect(page.getByText('This bank account number is not right. Please check it.')).toBeVisible()
  // Only the account number is typed again, as the other fields keep their text. The spaces are
  // accepted, and the last four digits stored are 6789.
  await fill(page, { 'Account number': '0001 2345 6789' })
  await submit(page).click()
  await expect(saved(page)).toBeVisible()
  await expect(page.getByRole('textbox')).toHaveCount(0)
  expect(await bankOf(control, 'basil')).toEqual({ last4: '6789', currency: 'usd' })

  const told = await control.requests(created)
  expect(told).toHaveLength(1)
  // 6789 ends the account number and 1234 is the social security number, so neither may appear in
  // what the marketplace is told.
  expect(JSON.stringify(told)).not.toMatch(/6789|1234/)
})

test('a seller in France gives an IBAN; without an answer it is sent once more', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('basil')
  await open(page, 'WithdrawalsMethods')
  await chooseAddress(page, 'Paris')
  await expect(page.getByLabel('Account number')).toHaveCount(0)
  // Only the last digit differs from the valid IBAN below, so length and form are right and just
  // the checksum can tell. Small letters and spaces are accepted.
  await fill(page, { IBAN: 'FR14 2004 1010 0505 0001 3M02 607' })
  await submit(page).click()
  await expect(page.getByText('Please enter a valid IBAN.')).toBeVisible()
  await fill(page, { IBAN: 'fr14 2004 1010 0505 0001 3M02 606' })

  await control.fail({ path: created, status: 500, times: 1 })
  await submit(page).click()
  await expect(failed(page)).toBeVisible()
  // After a refused request the form keeps the IBAN, so it can be sent again without typing.
  await expect(page.getByLabel('IBAN')).toHaveValue('fr14 2004 1010 0505 0001 3M02 606')

  // `route.fetch` lets the server carry out the request, and only then is the answer dropped. The
  // account is set up while the page does not know it. Success must show without another click.
  await page.route(`**${created}*`, route => route.fetch().then(() => route.abort()), { times: 1 })
  await submit(page).click()
  await expect(saved(page)).toBeVisible()
  expect(await bankOf(control, 'basil')).toMatchObject({ last4: '2606' })
  expect(await control.requests(created)).toHaveLength(2)
})

test('a bank account that is replaced without an answer is not reported as saved, and can be sent again', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await fillInLondon(page)
  // The server gets the new account here too, but the page cannot tell the old account from the
  // new by itself. It must report the lost connection and leave sending again to the seller.
  await page.route(`**${updated}*`, route => route.fetch().then(() => route.abort()), { times: 1 })
  await submit(page).click()
  await expect(page.getByRole('alert').filter({ hasText: 'Connection lost.' })).toBeVisible()
  await submit(page).click()
  await expect(saved(page)).toBeVisible()
  expect(await bankOf(control, 'rowan')).toMatchObject({ last4: '5678' })
  // Each of the two submits asks for a token of its own.
  expect(await control.requests(tokens)).toHaveLength(2)
})

test('whoever left the form hears of its failure, and gives the bank details anew', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await fillInLondon(page)
  // The delay leaves time to go back before the failure arrives; without it the form itself could
  // report it.
  await control.fail({ path: updated, status: 500, delayMs: 1500 })
  await submit(page).click()
  await button(page, 'Back').click()
  // The dialog has to reach the seller on another screen, and its button leads back to the form.
  const alert = page.getByRole('alertdialog', { name: 'Bank Account Information' })
  await alert.getByRole('button', { name: 'Try again' }).click()
  await expectAddressAlone(page)
})

test('the bank details of another country are given anew, also those of a country without IBANs', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await open(page, 'WithdrawalsMethods')
  await chooseAddress(page, 'Austin')
  await fill(page, { 'Account number': '000123456789', 'Routing number': '110000000' })
  // Pressed by keyboard, the button goes away with the old address, so the focus has to land in
  // the search field.
  await button(page, 'Other address').press('Enter')
  await expect(page.getByRole('combobox', { name: 'Home Address' })).toBeFocused()
  await chooseAddress(page, 'Toronto')
  // The US account number must not be carried over into the Canadian form, which asks for two
  // other bank numbers besides.
  await expect(page.getByLabel('Account number')).toHaveValue('')
  await fill(page, { 'Account number': '1234567', 'Transit number': '12345', 'Institution number': '003' })
  await submit(page).click()
  await expect(saved(page)).toBeVisible()
  expect(await bankOf(control, 'rowan')).toMatchObject({ last4: '4567' })
})

test('a session that is lost while bank details are sent leads to the sign-in, and back to the address', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await fillInLondon(page)
  // The pattern covers the marketplace calls as a whole, so the session looks lost to more than
  // the one update.
  await control.fail({ path: '/services/marketplace/*', times: 60, status: 401 })
  await submit(page).click()
  await signInAgain(page, control, 'rowan')
  await expectAddressAlone(page)
})

test('from the settings a seller comes to the bank account on our web site, signed in', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByText('Payments & Bank Accounts').click()
  await button(page, 'Bank Account Information').click()
  await untilSettled(page)
  // These fields belong to the page inside the iframe, so the helpers that search the app's own
  // page would not find them.
  await hosted(page).getByLabel('Routing number').fill('110000000')
  await hosted(page).getByLabel('Account number').fill('000111222333')
  await hosted(page).getByRole('button', { name: 'Save' }).click()
  // Saving must close the frame and bring the seller back to the settings, where Payment Methods
  // stands.
  await expect(page.locator('iframe')).toHaveCount(0)
  expect(await bankOf(control, 'rowan')).toMatchObject({ last4: '2333' })
  await expect(button(page, 'Payment Methods')).toBeVisible()
})

test('a session that is lost before the bank account opens on our web site leads to the sign-in', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await open(page, 'PaymentsAndWithdrawals')
  // The calls are made to fail only once this button is there. Earlier, the failure could strike
  // the loading of the settings instead of the opening of the web page.
  await button(page, 'Bank Account Information').waitFor()
  await control.fail({ path: '/services/marketplace/*', times: 60, status: 401 })
  await control.fail({ path: '/api/login-redirect', status: 401 })
  await button(page, 'Bank Account Information').click()
  await signInAgain(page, control, 'rowan')
  await expect(button(page, 'Bank Account Information')).toBeVisible()
})

test('who sells nothing finds only the saved card', async ({ page, signedInAs }) => {
  await signedInAs('iris')
  await open(page, 'PaymentsAndWithdrawals')
  await expect(page.getByRole('heading', { name: 'Payments', exact: true })).toBeVisible()
  // Counted after the heading is visible, so that the absence is not merely a screen still
  // loading.
  await expect(button(page, 'Bank Account Information')).toHaveCount(0)
  await button(page, 'Payment Methods').click()
  await expect(button(page, 'Payment Methods')).toHaveCount(0)
})

test('a seller whom nobody can order from verifies the account; a link that does not come can be asked for again', async ({
  page,
  control,
  signedInAs,
}) => {
  // Set before the screen opens, because the screen asks for a link by itself: the failure shows
  // before any button is clicked.
  await control.fail({ path: links, status: 500, times: 1 })
  await signedInAs('clay')
  await open(page, 'StripeAccountNotVerified')
  await expect(page.getByRole('heading', { name: 'Your listing cannot be ordered at the moment' })).toBeVisible()
  await expect(failed(page)).toBeVisible()
  await button(page, 'Try again').click()
  await button(page, 'Continue to Stripe').click()
  await untilSettled(page)
  await hosted(page).getByRole('button', { name: 'Finish' }).click()
  await expect(page.getByRole('heading', { name: 'Your listing cannot' })).toHaveCount(0)
  // After finishing, the account has to be fetched anew, or the app would go on with the old
  // state. The request may come a little later, hence the poll.
  await expect.poll(async () => (await control.requests('*/stripe_account/fetch')).length).toBeGreaterThan(1)
})

for (const becomes of ['refused', 'lost'])
  test(`an account that was set up on another device gets the bank account given here, its own set-up ${becomes}`, async ({
    page,
    control,
    signedInAs,
  }) => {
    // Aborted without `fetch`, the request never reaches the server, and this holds for each
    // attempt. The bank account must therefore get there by another way than the set-up.
    if (becomes === 'lost') await page.route(`**${created}*`, route => route.abort())
    await signedInAs('basil')
    await open(page, 'WithdrawalsMethods')
    await chooseAddress(page, 'Columbia')
    const payout = { charges_enabled: true, payouts_enabled: true, capabilities: {}, default_currency: 'usd' }
    // This comes after the address was chosen, so the form was opened while the seller had no such
    // account. The 1111 stored here must give way to 5678.
    await control.put('user', { payout, bank: { last4: '1111', currency: 'usd' } }, 'basil')
    await fill(page, { 'Account number': '12345678', 'Sort code': '108800' })
    await submit(page).click()
    await expect(saved(page)).toBeVisible()
    expect(await bankOf(control, 'basil')).toMatchObject({ last4: '5678' })
  })

test('a company says so, and adds the postal code that its address lacks', async ({ page }) => {
  await page.goto('/components/Payouts')
  const sent = (country: string) => page.getByRole('status', { name: `Sent for ${country}` })
  await page.getByRole('radio', { name: 'Company' }).last().click()
  await page.getByRole('radio', { name: 'Company' }).last().click()
  await page.getByLabel('Account number').last().fill('1234 5678')
  await page.getByLabel('Sort code').fill('10-88-00')
  await button(page, 'Pay out to GB').click()
  // Exactly one complaint: the postal code is the one thing missing, and the other fields are
  // accepted as typed.
  await expect(page.getByText('This field is required.')).toHaveCount(1)
  await page.getByLabel('Postal code').fill('E2 7NN')
  await button(page, 'Pay out to GB').click()
  // `textContent` reads once without waiting for a result, so the text must have arrived first.
  await expect(sent('GB')).not.toBeEmpty()
  // Spaces and hyphens are gone: '1234 5678' became 12345678 and '10-88-00' became 108800.
  // `toEqual` also fails on any further key.
  expect(JSON.parse((await sent('GB').textContent()) ?? '')).toEqual({
    accountNumber: '12345678',
    routingNumber: '108800',
    currency: 'USD',
    country: 'GB',
    stripeAccountIndividualInfo: { isCompany: true, address: { country: 'GB', postalCode: 'E2 7NN' } },
  })
})

test('a photo of an identity document can be taken back, and is not lost by leaving', async ({ page, signedInAs }) => {
  await signedInAs('rowan')
  await open(page, 'SelectIdentityDocument', { navigationParams: JSON.stringify({ type: 'cni' }) })
  await expect(page.getByText("It's a safe place!")).toBeVisible()
  await button(page, 'NEXT').click()
  const choose = async () => {
    // The wait starts before the click and is awaited after it; otherwise the chooser could open
    // before anyone listens.
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Import an image').click()
    await (await chooser).setFiles({ name: 'id.png', mimeType: 'image/png', buffer: Buffer.from('a photo') })
  }
  const save = page.getByRole('button', { name: 'Save' })
  await choose()
  await button(page, 'Remove the photo').click()
  await expect(save).toBeDisabled()

  await choose()
  // The handler reads `answer` at each upload, so assigning a new value below turns failure into
  // success without another route.
  let answer = { status: 500, json: {} }
  await page.route('**/v1/files', route => route.fulfill(answer))
  await save.click()
  await expect(failed(page)).toBeVisible()
  answer = { status: 200, json: { id: 'file_1' } }
  // The photo is still unsaved after the failed upload, so leaving must ask first. Saving from the
  // question uploads it and then leaves.
  await page.goBack()
  const question = page.getByRole('alertdialog', { name: 'Would you like to save your changes?' })
  await question.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Personal Information')).toBeVisible()
  await expect(button(page, 'Import an image')).toHaveCount(0)
})
