/*
 * Signed in as Iris, opens the forms of the account settings and checks what becomes of a save
 * that succeeds, is refused, fails or loses its answer. The page shows what she is told, control
 * shows what is stored, and most of the checks set one against the other. Failures come from
 * faults on a path or from taking the whole browser context offline. A held fault keeps a request
 * under way until control.release, which leaves time to close the form, type on or send something
 * else.
 */
import type { Page } from '@playwright/test'
import { createClient } from '../../services/testing.ts'
import { type Control, expect, push, test } from '../app.ts'
import { openOver } from '../buyer.ts'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const save = (page: Page) => button(page, 'Save')
const saved = (page: Page) => page.getByText('Your changes have been saved.')
const failed = (page: Page) => page.getByText('An error has occured, please try again later.')

const profileWrite = '/services/marketplace/v1/api/current_user/update_profile'
/**
 * Reads the stored users anew on each call, so it can be polled. It finds her by her address and
 * is therefore of use only where a test leaves that address alone.
 */
const iris = async (control: Control) =>
  (await control.data('users')).find(user => user.email === 'iris@fernquill.test')!

/** From the settings, as everybody gets there. */
async function openSetting(page: Page, name: string) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByText(name, { exact: true }).click()
}

test.beforeEach(({ signedInAs }) => signedInAs('iris'))

test('names are saved once the answer says so, and until then can be sent again as they are', async ({
  page,
  context,
  control,
}) => {
  await control.put('user', { lastName: '' }, 'iris')
  await openSetting(page, 'Personal Information')
  const lastName = page.getByLabel('Last name')
  await expect(page.getByRole('alert')).toHaveText('You need to add your last name.')
  await expect(save(page)).toBeDisabled()

  // Another device was here.
  await control.put('user', { firstName: 'Ida' }, 'iris')
  // The space at the end must not be stored: what arrives is 'Benet'.
  await lastName.fill('Benet ')
  // The save fails without reaching the server. The form keeps what was typed, so the second press
  // sends it without another key being touched.
  await context.setOffline(true)
  await save(page).click()
  await expect(failed(page)).toBeVisible()
  await expect(saved(page)).toHaveCount(0)

  await context.setOffline(false)
  await save(page).click()
  await expect(saved(page)).toBeVisible()
  await expect(failed(page)).toHaveCount(0)
  // Nothing is left to send once the answer is in, so the button goes off again.
  await expect(save(page)).toBeDisabled()
  // The first name was changed behind the open form. A form that sent all its fields would write
  // the old one back; it has to leave 'Ida' alone and then show it.
  expect(await iris(control)).toMatchObject({ firstName: 'Ida', lastName: 'Benet' })
  await expect(page.getByLabel('First name')).toHaveValue('Ida')
})

test('the request to delete the account is recorded after a confirmation', async ({ page, control }) => {
  await openSetting(page, 'Personal Information')
  // The confirming button is sought inside the dialog, because the button that opens the dialog is
  // also called 'Delete my account'.
  const ask = async (answer: string) => {
    await button(page, 'Delete my account').click()
    await page.getByRole('alertdialog').getByRole('button', { name: answer }).click()
  }
  const recorded = async () => (await iris(control)).privateData.wantToDeleteAccount

  await ask('Back')
  expect(await recorded()).toBeUndefined()
  await ask('Delete my account')
  await expect(saved(page)).toBeVisible()
  // What is recorded is the time of the request, as text that starts with a date and a T.
  expect(await recorded()).toMatch(/^\d{4}-\d\d-\d\dT/)
})

test('a username follows the rules, is nobody else’s, and shows everywhere at once', async ({ page, control }) => {
  await openSetting(page, 'Personal Information')
  await button(page, /^Edit, Username/).click()
  const username = page.getByRole('textbox', { name: 'Username' })
  const wrong = page.getByText('Must only include numbers, letters')
  // The cases mark the limits: 2 characters are too few and 3 enough, 20 are enough and 21 too
  // many, and a hyphen may stand within a name but not end it. Bad and good alternate, so each
  // check has to see the form change and cannot pass on the state before.
  for (const [text, isGood] of [
    ['ab', false],
    ['abc', true],
    ['iris-', false],
    ['a.b_c-d9', true],
    ['a'.repeat(21), false],
    ['a'.repeat(20), true],
  ] as const) {
    await username.fill(text)
    await expect(wrong).toHaveCount(isGood ? 0 : 1)
    await expect(save(page)).toBeEnabled({ enabled: isGood })
  }

  const taken = page.getByText('This username is not available.')
  await username.fill('Rowan')
  await save(page).click()
  await expect(taken).toBeVisible()
  await expect(username).toHaveAttribute('aria-invalid', 'true')
  // It is said anew to whoever tries once more: a screen reader reads only what appears.
  await control.fail({ path: '/api/unused-username-discourse', held: true })
  // The held answer keeps the moment without the message open long enough to be seen; otherwise it
  // could vanish and return between two looks.
  await save(page).click()
  await expect(taken).toHaveCount(0)
  await control.release()
  await expect(taken).toBeVisible()

  // The name is taken from now on, though nobody can tell: by the very person who sends it again.
  await control.fail({ path: '*/current_user/show', status: 500 })
  // The new name is stored but the answer is lost, and the read of the user fails too, so the app
  // cannot learn of it that way. The next save meets a name that is in use by Iris herself and
  // must end as saved, not as taken.
  await control.fail({ path: '/api/update-username', drop: 'after' })
  await username.fill('fern.iris')
  await expect(taken).toHaveCount(0)
  await save(page).click()
  await expect(failed(page)).toBeVisible()
  await save(page).click()
  await expect(saved(page)).toBeVisible()
  await expect(save(page)).toBeDisabled()
  await button(page, 'Close').click()
  await expect(button(page, 'Edit, Username, fern.iris')).toBeVisible()
})

test('a new e-mail address needs the password, and tells why it is refused', async ({ page, context }) => {
  await openSetting(page, 'Personal Information')
  await button(page, /^Edit, Email/).click()
  const email = page.getByLabel('Your email address')
  const password = page.getByPlaceholder('Enter your current password')
  // The password is asked for only once the address differs from the present one, and the field
  // goes away again when the new address is saved.
  await expect(password).toHaveCount(0)
  await email.fill('rowan@fernquill.test')
  await expect(save(page)).toBeDisabled()
  // A right password with a taken address, and after it a wrong password with a free one: each
  // refusal has a single cause, so the message can be tied to it.
  await password.fill('leaf-and-root')
  await save(page).click()
  await expect(page.getByText('An account with this email address already exists.')).toBeVisible()

  await email.fill('iris@elsewhere.test')
  await password.fill('root-and-leaf')
  await save(page).click()
  await expect(page.getByText('This is not your current password.')).toBeVisible()

  await password.fill('leaf-and-root')
  await context.setOffline(true)
  await save(page).click()
  await expect(failed(page)).toBeVisible()
  await context.setOffline(false)
  await save(page).click()
  await expect(saved(page)).toBeVisible()
  await expect(password).toHaveCount(0)

  await button(page, 'Close').click()
  await expect(button(page, 'Edit, Email, iris@elsewhere.test')).toBeVisible()
  // The new address is in use at once, but it starts out as not verified.
  await expect(page.getByText('Your email address is not verified yet.')).toBeVisible()
})

test('a new password replaces the old one', async ({ page, control, origin }) => {
  await openSetting(page, 'Password')
  const [next, current] = [page.getByLabel('New password'), page.getByLabel('Current password')]
  // 'sprout7' has 7 characters, one too few; 'sprout-8' has exactly the 8 that are needed.
  await next.fill('sprout7')
  await expect(page.getByRole('alert')).toHaveText('The password must contain at least 8 characters.')
  await next.fill('sprout-8')
  await current.fill('not-this-one')
  await save(page).click()
  await expect(page.getByText('This is not your current password.')).toBeVisible()
  await current.fill('leaf-and-root')
  // It is the current one from now on, though nobody heard of it.
  await control.fail({ path: '*/current_user/change_password', drop: 'after' })
  // This save takes effect although it looks failed. On the next press the current password in the
  // form is already the old one, and the app still has to arrive at saved instead of calling it
  // wrong.
  await save(page).click()
  await expect(failed(page)).toBeVisible()
  await save(page).click()
  await expect(saved(page)).toBeVisible()

  // Asks the server through a client apart from the page, so nothing the page remembers can help:
  // the old password must be turned down, and a login that fails would fail the test.
  const { client, signIn } = createClient(origin)
  await expect(signIn('iris')).rejects.toMatchObject({ status: 401 })
  await client.login({ username: 'iris@fernquill.test', password: 'sprout-8' })
})

test('forms that are left while they are sent do not stop each other; one that fails says so, and is sent again', async ({
  page,
  control,
}) => {
  await openSetting(page, 'Personal Information')
  await button(page, /^Edit, Username/).click()
  await page.getByRole('textbox', { name: 'Username' }).fill('fern.iris')
  // Stays open while the form is closed and another is saved, and fails only on release. That way
  // the failure arrives when a different form is on the screen.
  await control.fail({ path: '/api/unused-username-discourse', status: 500, held: true })
  await save(page).click()
  await button(page, 'Close').click()

  await button(page, /^Edit, Email/).click()
  await page.getByLabel('Your email address').fill('iris@elsewhere.test')
  await page.getByPlaceholder('Enter your current password').fill('leaf-and-root')
  await save(page).click()
  await expect(saved(page)).toBeVisible()
  await control.release()
  const told = page.getByRole('alertdialog', { name: 'Change your username' })
  // The e-mail form must not show the failure as its own. It comes in a dialog that carries the
  // name of the form it belongs to.
  await expect(failed(page)).toHaveCount(0)
  await told.getByRole('button', { name: 'Try again' }).click()
  await button(page, 'Close').click()
  await expect(button(page, 'Edit, Username, fern.iris')).toBeVisible()
  await expect(button(page, 'Edit, Email, iris@elsewhere.test')).toBeVisible()
})

test('what the app fails to write by itself says nothing of a form; what was typed on is not saved yet', async ({
  page,
  control,
}) => {
  await control.put('user', { privateData: { badge: 4 } }, 'iris')
  await openSetting(page, 'Personal Information')
  // Form and app write to the same path. The match limits the fault to the write that mentions the
  // badge, so the save of the name goes through.
  await control.fail({ path: profileWrite, match: 'badge', status: 500, held: true })
  await push(page, 'shown')
  // The app's own write has to be under way before the form is sent, or the two would not overlap.
  await expect.poll(async () => (await control.requests(profileWrite)).length).toBe(1)
  const lastName = page.getByLabel('Last name')
  await lastName.fill('Benet')
  await save(page).click()
  // Typed while 'Benet' is on its way. That save succeeds, but the field holds something newer, so
  // the form must not claim to be saved until it is sent again.
  await lastName.fill('Benet-Moss')
  await control.release()
  await expect.poll(async () => (await iris(control)).lastName).toBe('Benet')
  // Waits until the form is done; before that, missing messages would say nothing.
  await expect(page.getByRole('progressbar')).toHaveCount(0)
  await expect(failed(page)).toHaveCount(0)
  await expect(saved(page)).toHaveCount(0)
  await save(page).click()
  await expect(saved(page)).toBeVisible()
  expect((await iris(control)).lastName).toBe('Benet-Moss')
})

test('a save that a lost session refuses leads to the sign-in, and then back to the form', async ({
  page,
  control,
}) => {
  await openSetting(page, 'Password')
  await page.getByLabel('New password').fill('sprout-8')
  await page.getByLabel('Current password').fill('leaf-and-root')
  // The next two requests about the current user are refused with 403, which the app takes for a
  // lost session.
  await control.fail({ path: '/services/marketplace/v1/api/current_user/*', status: 403, times: 2 })
  await save(page).click()
  // Somebody else signs in, and the form comes back empty: what Iris typed must not be handed to
  // Noah.
  await page.getByRole('textbox', { name: 'Email' }).fill('noah@fernquill.test')
  await page.getByRole('textbox', { name: 'Password' }).fill('leaf-and-root')
  await button(page, 'Sign In').click()
  await expect(page.getByLabel('New password')).toHaveValue('')
})

/**
 * Opens the form over whatever is on the screen, which must show again when the form closes. It
 * gives back the field, ready to be filled.
 */
const openBio = async (page: Page) => {
  await openOver(page, 'UpdateCurrentUserBio')
  return page.getByLabel('About you')
}

test('a bio on its way neither takes another write for its own, nor closes what lies below it', async ({
  page,
  control,
}) => {
  await control.put('user', { privateData: { badge: 4 } }, 'iris')
  await openSetting(page, 'Terms & Conditions')
  await (await openBio(page)).fill('Window sills only.')
  // Only the write with the bio in it is held and fails. The push makes the app write the badge
  // meanwhile, and that write succeeds.
  await control.fail({ path: profileWrite, match: 'sills', status: 500, held: true })
  await save(page).click()
  await push(page, 'shown')
  await control.release()
  // The badge going from 4 to 0 proves that the other write got through. The form must not take
  // that success for its own, so it has to show the failure.
  await expect.poll(async () => (await iris(control)).privateData.badge).toBe(0)
  await expect(failed(page)).toBeVisible()
  await expect(saved(page)).toHaveCount(0)

  const reads = () => control.requests('*/current_user/show')
  // The user is read again after the write, so a higher count tells that the late answer has been
  // dealt with. Only then does it mean something that the terms are still open.
  const before = (await reads()).length
  await control.fail({ path: profileWrite, held: true })
  await save(page).click()
  await button(page, 'Close').click()
  await control.release()
  await expect.poll(async () => (await reads()).length).toBeGreaterThan(before)
  await expect(page.getByRole('heading', { name: 'Terms and Conditions' })).toBeVisible()
})

test('a saved bio leads back; a failed one stays to be sent again', async ({ page, control }) => {
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible()
  await (await openBio(page)).fill('\nWindow sills only. ')
  // Without times a fault is used up by one request, so the second save goes through.
  await control.fail({ path: profileWrite, status: 500 })
  await save(page).click()
  await expect(failed(page)).toBeVisible()
  await save(page).click()
  await expect(page.getByRole('heading', { name: 'Your bio' })).toHaveCount(0)
  // The line break before the text and the space after it are not stored.
  expect((await iris(control)).bio).toBe('Window sills only.')
})
