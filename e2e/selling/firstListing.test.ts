import type { Page, Route } from '@playwright/test'
import { type Control, expect, type SignIn, test, untilSettled } from '../app.ts'
import { button, heading } from '../buyer.ts'
import { signInAgain } from '../byHand.ts'
import { agree, fillSale, listingsOf, openEditor } from '../seller.ts'

const created = '*/stripe_account/create'
const links = '*/stripe_account_links/create'
const publish = (page: Page) => button(page, /^PUBLISH$/)
const verify = (page: Page) => button(page, 'Continue to Stripe')

async function toBankDetails(page: Page, signedInAs: SignIn) {
  await signedInAs('basil')
  await openEditor(page)
  await fillSale(page)
  await publish(page).click()
  await verify(page).click()
}

async function fillBank(page: Page, account = '000123456789') {
  await page.getByLabel('Account number').fill(account)
  await page.getByLabel('Routing number').fill('110000000')
}
async function giveBank(page: Page, account?: string) {
  await fillBank(page, account)
  await publish(page).click()
}

async function finishVerification(page: Page) {
  await verify(page).click()
  await untilSettled(page)
  await page.frameLocator('iframe').getByRole('button', { name: 'Finish' }).click()
}

const isPublishedOnce = async (page: Page, control: Control) => {
  await expect(heading(page, 'Hoya Kerrii 🌱')).toBeVisible()
  expect(await listingsOf(control, 'basil')).toMatchObject([{ state: 'published' }])
}

test('a first listing waits for the bank account, which nobody but the payment provider learns', async ({
  page,
  control,
  signedInAs,
}) => {
  await toBankDetails(page, signedInAs)
  await giveBank(page, '000000000')
  await expect(page.getByText('This bank account number is not right. Please check it.')).toBeVisible()
  await giveBank(page)
  await expect(page.getByLabel('Account number')).toBeDisabled()
  expect(await listingsOf(control, 'basil')).toMatchObject([{ state: 'draft' }])
  await finishVerification(page)
  await isPublishedOnce(page, control)
  expect(JSON.stringify(await control.requests('*own_listings*'))).not.toContain('6789')

  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible()
  await expect(heading(page, 'Sell Plant')).toHaveCount(0)
})

test('a first listing is there again when the app was closed over the verification', async ({
  page,
  control,
  signedInAs,
}) => {
  await toBankDetails(page, signedInAs)
  await giveBank(page)
  await verify(page).click()
  await untilSettled(page)
  await page.reload()
  await page.getByRole('tab', { name: 'Sell' }).click()
  await button(page, /^Hoya Kerrii/).click()
  await agree(page)
  await publish(page).click()
  await isPublishedOnce(page, control)
})

test('a first listing that is given up leaves no draft', async ({ page, control, signedInAs }) => {
  await control.fail({ path: '*/images/upload', held: true })
  await toBankDetails(page, signedInAs)
  const press = async (name: string) => {
    await page.goBack()
    await page.getByRole('alertdialog').getByRole('button', { name }).click()
  }
  await press('Close')
  await expect(heading(page, 'Sell Plant')).toBeVisible()
  await press('Delete')
  await control.release()
  await expect.poll(() => listingsOf(control, 'basil')).toMatchObject([{ deleted: true }])
})

test('a link for the verification that does not come is asked for again, without a second account', async ({
  page,
  control,
  signedInAs,
}) => {
  await toBankDetails(page, signedInAs)
  await page.route('**/stripe_account_links/create*', route => route.abort(), { times: 1 })
  await control.fail({ path: links, status: 200, body: { data: { attributes: { url: '' } } } })
  await giveBank(page)
  const failed = page.getByRole('alert').filter({ hasText: 'An error has occured' })
  await expect(failed).toBeVisible()
  await publish(page).click()
  await expect.poll(async () => (await control.requests(links)).length).toBe(1)
  await expect(failed).toBeVisible()
  await publish(page).click()
  await finishVerification(page)
  await isPublishedOnce(page, control)
  expect(await control.requests(created)).toHaveLength(1)
})

test('a publication that fails after the verification can be tried again', async ({ page, control, signedInAs }) => {
  await toBankDetails(page, signedInAs)
  await giveBank(page)
  await control.fail({ path: '*/own_listings/publish_draft', drop: 'after' })
  const lookInVain = async (route: Route) => {
    await control.fail({ path: '*/own_listings/show', status: 500 })
    await route.continue()
  }
  await page.route('**/own_listings/publish_draft*', lookInVain, { times: 1 })
  await finishVerification(page)
  await expect(page.getByRole('alert')).toBeVisible()
  await publish(page).click()
  await isPublishedOnce(page, control)
})

test('whoever leaves the step for the bank account goes on with the form, or saves a draft with its photos', async ({
  page,
  control,
  signedInAs,
}) => {
  await toBankDetails(page, signedInAs)
  const question = page.getByRole('alertdialog', { name: 'Would you like to save your changes?' })
  await page.goBack()
  await question.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('textbox', { name: 'Price' })).toHaveValue('25')
  await publish(page).click()
  await verify(page).click()
  await button(page, 'Back').click()
  await question.getByRole('button', { name: 'Save' }).click()
  await expect(heading(page, 'Sell Plant')).toHaveCount(0)
  const [draft, ...others] = await listingsOf(control, 'basil')
  expect(others).toEqual([])
  expect(draft).toMatchObject({ state: 'draft', imageIds: [expect.any(String)] })
})

test('a session that is lost over the bank account leads back to the form, with all that was typed there', async ({
  page,
  control,
  signedInAs,
}) => {
  await toBankDetails(page, signedInAs)
  // The draft is saved meanwhile, and would find out first.
  await expect.poll(() => control.requests('*/update_profile')).toHaveLength(1)
  await page.waitForLoadState('networkidle')
  await fillBank(page)
  await control.fail({ path: '/services/marketplace/*', times: 60, status: 401 })
  await publish(page).click()
  await signInAgain(page, control, 'basil')
  await expect(page.getByRole('textbox', { name: 'Price' })).toHaveValue('25')
  await publish(page).click()
  await expect(verify(page)).toBeVisible()
})
