/*
 * Drives the sign-in screen in a browser and reads the outcome from the alerts, the selected tab
 * and the token in local storage. The helpers at the top open, fill and send the form; the tests
 * go through e-mail, Facebook, Apple and a forgotten password. Faults are set up before the press
 * that meets them, through `control` or through the page's own network. Where an answer comes
 * late, a test waits for it to arrive before it looks, since a check that nothing happened would
 * otherwise pass too early.
 */
import type { Page } from '@playwright/test'
import { REQUEST_TIMEOUT } from '../../app/domain/within.ts'
import { type Control, expect, test } from '../app.ts'

const currentUser = '/services/marketplace/v1/api/current_user/show'
/**
 * Serves as a path for `control.fail` and, behind `**`, as a pattern for `page.route`, so it stays
 * without a host.
 */
const auth = '/services/marketplace/v1/auth/token'
const wrong = 'The email and password you entered did not match our records. Please double-check and try again.'
const failed = 'An error has occured, please try again later.'

/**
 * `exact` also minds the case: it keeps the 'Sign In' that sends the form apart from the 'Sign in'
 * that opens the screen.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const said = (page: Page) => page.getByRole('alert')
const isOn = (page: Page, tab: string) =>
  expect(page.getByRole('tab', { name: tab })).toHaveAttribute('aria-selected', 'true')

/** The session on this device; a visitor's does not count. */
const session = (page: Page) =>
  page.evaluate(() => {
    // The key is found by its prefix alone. With nothing stored, the text 'null' is parsed
    // instead, so the result is null and not an error.
    const key = Object.keys(localStorage).find(name => name.startsWith('st-'))
    const token = JSON.parse(localStorage.getItem(key ?? '') ?? 'null')
    return token?.scope === 'user' ? (token.access_token as string) : null
  })

/** The sign-in screen over the tab of messages. */
async function openSignIn(page: Page) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Messages' }).click()
  await page.getByRole('button', { name: 'Sign in' }).click()
  await expect(page.getByRole('heading', { name: 'My Profile' })).toBeVisible()
}
/**
 * The default password is also what the first row of `failures` matches on: change both together.
 */
async function type(page: Page, email: string, password = 'leaf-and-root') {
  await page.getByLabel('Your email address').fill(email)
  await page.getByLabel('Password', { exact: true }).fill(password)
}
/** The screen has gone, and what lay beneath is back. */
async function expectSignedIn(page: Page, tab = 'Messages') {
  // The first two checks wait and try again, but the session is read just once, so it has to come
  // last.
  await expect(page.getByLabel('Your email address')).toHaveCount(0)
  await isOn(page, tab)
  expect(await session(page)).not.toBeNull()
}

test('by e-mail: back to where one was, and still signed in after a reload', async ({ page }) => {
  await openSignIn(page)
  await press(page, 'Sign In')
  // A list asks for exactly these alerts in this order. Below, a single text asks for one alert:
  // the default password has been filled in by then, so only the address is still wrong.
  await expect(said(page)).toHaveText(['You need to add an email.', 'You need to add a password.'])
  await type(page, 'iris@')
  await press(page, 'Sign In')
  await expect(said(page)).toHaveText('A valid email address is required')

  await type(page, 'iris@fernquill.test')
  await page.getByLabel('Password', { exact: true }).press('Enter')
  await expectSignedIn(page)
  await page.reload()
  // The reload lands on My Feed, not on Messages. This check comes first, because a page that has
  // not loaded yet has no address field either.
  await isOn(page, 'My Feed')
  await expect(page.getByLabel('Your email address')).toHaveCount(0)
})

/**
 * Each row gives the test's name, the alert to expect and the fault. The fault comes after the
 * form is filled: offline any earlier, the page itself could not load.
 */
const failures: [why: string, text: string, fail: (control: Control, page: Page) => Promise<unknown>][] = [
  ['a wrong password', wrong, control => control.fail({ path: auth, match: 'leaf-and-root', status: 401 })],
  [
    'no connection',
    'Connection lost. Please check your internet settings and try again.',
    (_, page) => page.context().setOffline(true),
  ],
  ['a record that cannot be read', failed, control => control.fail({ path: currentUser, status: 500 })],
  ['a record that is refused', failed, control => control.fail({ path: currentUser, status: 403 })],
]
for (const [why, text, fail] of failures)
  test(`${why} leaves nobody half signed in, and the form can be sent again`, async ({ page, control }) => {
    await openSignIn(page)
    await type(page, 'iris@fernquill.test')
    await fail(control, page)
    await press(page, 'Sign In')
    await expect(said(page)).toContainText(text)
    await expect(said(page)).toBeInViewport()
    // In the last two rows the token is granted and only the record fails, so this proves that no
    // token stays behind.
    expect(await session(page)).toBeNull()

    // Only the offline row needs this; for the others it changes nothing.
    await page.context().setOffline(false)
    await press(page, 'Sign In')
    await expectSignedIn(page)
  })

for (const provider of ['Facebook', 'Apple'])
  test(`${provider} knows an account, knows somebody new, or is refused`, async ({ page, control }) => {
    await page.goto('/')
    await page.getByRole('tab', { name: 'My Feed' }).click()
    const answer = async (name: string) => {
      await press(page, `Continue with ${provider}`)
      await press(page, name)
    }
    await answer('Nobody: refuse')
    await expect(page.getByRole('alertdialog')).toHaveCount(0)
    // A refusal at the provider ends there: our own service is not asked.
    expect(await control.requests('/api/auth/*')).toEqual([])

    // Neither status may be taken for "no such account", which would open the sign-up form with
    // its username field.
    for (const status of [500, 429]) {
      await control.fail({ path: '/api/auth/*', status })
      await answer('Juniper, who has none yet')
      await expect(said(page)).toContainText(failed)
      await expect(page.getByLabel('Username')).toHaveCount(0)
    }
    await answer('Juniper, who has none yet')
    await expect(page.getByLabel('Username')).toBeVisible()
    // The form for a newcomer is open, but nobody is signed in before it is sent.
    expect(await session(page)).toBeNull()
    await press(page, 'Back')
    await expect(page.getByLabel('Username')).toHaveCount(0)
    await expect(said(page)).toHaveCount(0)

    await answer('Iris, who has an account')
    await expectSignedIn(page, 'My Feed')
  })

test('what Facebook does not vouch for is no newcomer', async ({ page, control }) => {
  await openSignIn(page)
  await control.fail({ path: '/api/auth/fb-user-data', status: 401 })
  await press(page, 'Continue with Facebook')
  await press(page, 'Juniper, who has none yet')
  await expect(said(page)).toContainText(failed)
  await expect(page.getByLabel('Username')).toHaveCount(0)
})

test('whoever leaves while Facebook is asked is not brought back to sign up', async ({ page, control }) => {
  await openSignIn(page)
  await control.fail({ path: '/api/auth/fb-user-data', held: true })
  await press(page, 'Continue with Facebook')
  // Listening starts before the press, or the answer could be missed. The request is held until
  // `release`, so the screen is closed while it is still under way.
  const answer = page.waitForResponse('**/api/auth/fb-user-data')
  await press(page, 'Juniper, who has none yet')
  await press(page, 'Close')
  await control.release()
  await (await answer).finished()
  await page.getByRole('tab', { name: 'Discover' }).click()
  await isOn(page, 'Discover')
  await expect(page.getByLabel('Username')).toHaveCount(0)
})

test('a slow sign-in does not take the place of a later one', async ({ page }) => {
  await openSignIn(page)
  await type(page, 'rowan@fernquill.test')
  const answer = Promise.withResolvers<void>()
  // The service answers at once, but rowan's answer is held back from the page; other token
  // requests pass straight through.
  await page.route(`**${auth}`, async route => {
    const response = await route.fetch()
    if (route.request().postData()?.includes('rowan')) await answer.promise
    await route.fulfill({ response })
  })
  await press(page, 'Sign In')
  await press(page, 'Continue with Facebook')
  await press(page, 'Iris, who has an account')
  await expectSignedIn(page)
  const iris = await session(page)
  const late = page.waitForResponse(`**${auth}`)
  answer.resolve()
  await (await late).finished()
  // By its answer the app has dealt with the late one.
  await page.evaluate(async () => (await fetch('/')).text())
  // Compared by value: with rowan's token in its place, a check for "not null" would pass too.
  expect(await session(page)).toBe(iris)
})

test('a sign-in that was given up opens no session when its answer comes', async ({ page }) => {
  // Installed before the page loads, so that the app's timeout runs on this clock and can be
  // skipped over below.
  await page.clock.install()
  await openSignIn(page)
  await type(page, 'iris@fernquill.test')
  const answer = Promise.withResolvers<void>()
  await page.route(`**${auth}`, async route => {
    const response = await route.fetch()
    if (route.request().postData()?.includes('iris')) await answer.promise
    await route.fulfill({ response })
  })
  const asked = page.waitForRequest(request => Boolean(request.postData()?.includes('iris')))
  await press(page, 'Sign In')
  // Kept as a promise: awaiting it here would wait for an answer that is let go only further down.
  const late = (await asked).response()
  await page.clock.fastForward(REQUEST_TIMEOUT)
  await expect(said(page)).toBeVisible()
  answer.resolve()
  // A request that the page has aborted has no response, hence the `?.`.
  await (await late)?.finished()
  await page.evaluate(async () => (await fetch('/')).text())
  expect(await session(page)).toBeNull()
})

test('a forgotten password: the mail goes to known addresses, and can be asked for again', async ({
  page,
  control,
}) => {
  await openSignIn(page)
  const dialog = page.getByRole('dialog', { name: 'Reset password' })
  // Asked within the dialog, as the sign-in form has a field with the same label.
  const ask = async (email: string) => {
    await dialog.getByLabel('Your email address').fill(email)
    await press(page, 'Send message')
  }
  await page.getByLabel('Your email address').fill('nobody@fernquill.test')
  await page.getByRole('link', { name: 'Reset password' }).click()
  await expect(dialog.getByLabel('Your email address')).toHaveValue('nobody@fernquill.test')
  await press(page, 'Send message')
  await expect(said(page)).toContainText('No account linked to this email was found.')
  await ask('iris@fernquill.test')
  await expect(dialog).toContainText('An email to help you reset your password has been sent.')
  // The list must match in length too, so the unknown address got no mail.
  expect(await control.data('mails')).toMatchObject([{ about: 'password-reset', to: 'iris@fernquill.test' }])

  await page.keyboard.press('Escape')
  await expect(dialog).toHaveCount(0)
  await page.getByRole('link', { name: 'Reset password' }).click()
  await expect(dialog.getByRole('button', { name: 'Send message' })).toBeVisible()
})
