/*
 * Drives the sign-up form in a browser, by e-mail and with what Facebook or Apple hand over, and
 * then looks into the service's data through `control` to see which accounts and mails came of it.
 * The openers bring the form up, `type` and `pickCanada` fill it, and `expectSignedIn` waits for
 * the end that a successful run shares. Most faults strike once, between filling and sending, so
 * that the same form can be sent a second time. The count of accounts or of requests then shows
 * that nothing was made twice.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, push, test } from '../app.ts'

const api = '/services/marketplace/v1/api/current_user'
const exists = 'An account with this email address already exists.'
const failed = 'An error has occured, please try again later.'

/**
 * The keys are the labels of the fields, which `type` looks up. The blanks around the username and
 * the first name are there on purpose: the account must end up with 'wren' and 'Wren'.
 */
const wren = {
  'Your email address': 'wren@fernquill.test',
  Username: 'wren ',
  'First name': ' Wren ',
  'Last name': 'Alder',
  Password: 'moss-and-bark',
}
/**
 * A test may fill some of the fields and leave the others as they are.
 */
type Typed = Partial<typeof wren>

/** The sign-in form below has fields and buttons of the same names. */
const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).last()
/**
 * Takes the last match as `field` does, since the form on top comes later in the page than the one
 * below it.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const said = (page: Page) => page.getByRole('alert')

async function type(page: Page, typed: Typed) {
  for (const [label, text] of Object.entries(typed)) await field(page, label).fill(text)
}
/**
 * The button's name carries the choice, so it is found by its beginning and checked by its whole
 * name afterwards.
 */
async function pickCanada(page: Page) {
  await page.getByRole('button', { name: /^Country/ }).click()
  await page.getByRole('searchbox').fill('canada')
  await page.getByRole('radio', { name: 'Canada' }).click()
  await expect(page.getByRole('button', { name: 'Country, Canada' })).toBeVisible()
}
async function openSignIn(page: Page) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'My Feed' }).click()
}
async function openSignUp(page: Page) {
  await openSignIn(page)
  await page.getByRole('link', { name: 'Sign Up' }).click()
  await expect(field(page, 'Username')).toBeVisible()
}
/**
 * For a provider's newcomer the form opens by itself, with no press on the Sign Up link.
 */
async function openFrom(page: Page, provider: 'Facebook' | 'Apple') {
  await openSignIn(page)
  await press(page, `Continue with ${provider}`)
  await press(page, 'Juniper, who has none yet')
  await expect(field(page, 'Username')).toBeVisible()
}
/** Neither of the two forms is there any more: over the feed, newcomers choose what it shows. */
const expectSignedIn = async (page: Page) => {
  await expect(page.getByLabel('Your email address')).toHaveCount(0)
  await expect(page.getByRole('heading', { name: /^Curate .+'s Feed$/ })).toBeVisible()
}
/**
 * Gives a list and not one user, so that a second account with the same address would show.
 */
const accounts = async (control: Control, email: string) =>
  (await control.data('users')).filter(user => user.email === email)

test('an account by e-mail, after every field has said what it needs', async ({ page, control }) => {
  await openSignUp(page)
  await press(page, 'Sign Up')
  await expect(said(page)).toHaveText([
    'You need to add an email.',
    'You need to add a username.',
    'You need to add your first name.',
    'You need to add your last name.',
    'You need to select a country.',
    'You need to add a password.',
  ])
  // The later keys win over those of `wren`: three values are wrong and the rest are right, so
  // three of the six complaints remain. 'moss' has 4 characters where 8 are needed.
  await type(page, { ...wren, 'Your email address': 'wren@', Username: 'wren_', Password: 'moss' })
  await pickCanada(page)
  // Scrolls down to the last field first; otherwise the check that the first complaint is in view
  // would prove nothing.
  await field(page, 'Password').scrollIntoViewIfNeeded()
  await press(page, 'Sign Up')
  await expect(said(page)).toHaveText([
    'A valid email address is required',
    /^Must only include numbers, letters/,
    'The password must contain at least 8 characters.',
  ])
  await expect(said(page).first()).toBeInViewport()
  // While a field is wrong, the service is not asked whether the username is free.
  expect(await control.requests('/api/unused-username-discourse')).toEqual([])

  await type(page, wren)
  await page.getByRole('checkbox').check()
  // Two quick clicks, which must lead to the single `create` request counted below.
  await page.getByRole('button', { name: 'Sign Up' }).last().dblclick()
  await expectSignedIn(page)
  // The names arrive without their blanks, the country as the code 'CA', and the ticked box as
  // `hasAcceptedNewsletter`.
  expect(await accounts(control, 'wren@fernquill.test')).toMatchObject([
    {
      firstName: 'Wren',
      protectedData: { hasAcceptedNewsletter: true, country: 'CA' },
      privateData: { language: 'en' },
      metadata: { username: 'wren' },
    },
  ])
  expect(await control.requests(`${api}/create`)).toHaveLength(1)
  expect(await control.data('mails')).toMatchObject([{ about: 'newsletter', to: 'wren@fernquill.test' }])
})

/** The work is done, but nobody hears of it. */
const loseAnswer = (control: Control, path: string) => control.fail({ path, drop: 'after' })
/**
 * Strikes once, so the second send gets through. The `*` at the end also takes in a query string.
 */
const cutOff = (page: Page, path: string) => page.route(`**${path}*`, route => route.abort(), { times: 1 })
/**
 * The empty answer is given in the browser and the request never reaches the service, so no
 * account is made, unlike with `loseAnswer`.
 */
const garble = (page: Page, path: string) =>
  page.route(`**${path}*`, route => route.fulfill({ json: {} }), { times: 1 })

/**
 * `typed` holds the wrong values, and its keys name the fields that must be marked invalid. An
 * empty one stands for a fault that belongs to no field.
 */
const refusals: [why: string, text: string, typed: Typed, prepare?: (page: Page) => Promise<unknown>][] = [
  ['a taken address', exists, { 'Your email address': 'iris@fernquill.test' }],
  ['a taken username', 'This username is not available. Please try another one.', { Username: 'Iris' }],
  ['no connection', failed, {}, page => cutOff(page, '/api/unused-username-discourse')],
  ['a broken answer', failed, {}, page => garble(page, `${api}/create`)],
]
for (const [why, text, typed, prepare] of refusals)
  test(`${why} makes no account, and the form can be sent again`, async ({ page, control }) => {
    await openSignUp(page)
    await type(page, { ...wren, ...typed })
    await pickCanada(page)
    await prepare?.(page)
    await press(page, 'Sign Up')
    await expect(said(page)).toContainText(text)
    await expect(said(page)).toBeInViewport()
    for (const label of Object.keys(typed)) await expect(field(page, label)).toHaveAttribute('aria-invalid', 'true')

    // Puts the right value back into just the fields that were wrong: { Username: 'Iris' } becomes
    // { Username: 'wren ' }. With an empty `typed` nothing is changed, so the complaint still
    // stands, and the count below is 1 instead of 0.
    await type(page, Object.fromEntries(Object.keys(typed).map(label => [label, wren[label as keyof Typed]])))
    // A complaint goes with the first change.
    await expect(page.getByText(text)).toHaveCount(Object.keys(typed).length > 0 ? 0 : 1)
    await press(page, 'Sign Up')
    await expectSignedIn(page)
    expect(await accounts(control, 'wren@fernquill.test')).toHaveLength(1)
  })

test('an account whose answer was lost is the person’s own when the form is sent again', async ({ page, control }) => {
  await openSignUp(page)
  await type(page, wren)
  await pickCanada(page)
  await loseAnswer(control, `${api}/create`)
  await press(page, 'Sign Up')
  await expect(said(page)).toContainText(failed)
  // The address is taken by now, by the first send. The app must sign in to that account and not
  // complain that it exists.
  await press(page, 'Sign Up')
  await expectSignedIn(page)
  expect(await accounts(control, 'wren@fernquill.test')).toMatchObject([{ metadata: { username: 'wren' } }])
})

test('after a failed sign-in the form, sent again, only signs in', async ({ page, control }) => {
  await openSignUp(page)
  await type(page, wren)
  await pickCanada(page)
  // The account is made, and only reading it afterwards fails. The second send must therefore skip
  // `create`, which is why one request is counted over both.
  await control.fail({ path: `${api}/show`, status: 500 })
  await press(page, 'Sign Up')
  await expect(said(page)).toContainText(failed)
  await press(page, 'Sign Up')
  await expectSignedIn(page)
  expect(await control.requests(`${api}/create`)).toHaveLength(1)
  expect(await accounts(control, 'wren@fernquill.test')).toMatchObject([{ metadata: { username: 'wren' } }])
})

test('neither a lost username nor the newsletter keeps anybody from the new account', async ({ page, control }) => {
  await openSignUp(page)
  await type(page, wren)
  await pickCanada(page)
  await page.getByRole('checkbox').check()
  // Both faults come after the account is made. The person is told of the username only, and still
  // ends up signed in.
  await control.fail({ path: '/api/mailchimp', status: 500 })
  await control.fail({ path: '/api/update-username', status: 500 })
  await press(page, 'Sign Up')
  await expect(page.getByText('Only your username could not be saved.')).toBeVisible()
  await press(page, 'Ok')
  await page.goBack()
  await expectSignedIn(page)
  expect(await accounts(control, 'wren@fernquill.test')).toHaveLength(1)
})

test('Facebook fills the form, and a second try finds the account whose answer was lost', async ({ page, control }) => {
  await openFrom(page, 'Facebook')
  await expect(field(page, 'Your email address')).toHaveValue('juniper@fernquill.test')
  await expect(field(page, 'First name')).toHaveValue('Juniper')
  // Only the username and the country are typed here; the rest has come from Facebook.
  await type(page, { Username: 'juniper' })
  await pickCanada(page)
  await loseAnswer(control, `${api}/create_with_idp`)
  await press(page, 'Continue with Facebook')
  await expect(said(page)).toContainText(failed)
  await press(page, 'Continue with Facebook')
  await expectSignedIn(page)
  // The box was left alone, so the newsletter is false, and `idpSource` records where the account
  // came from.
  expect(await accounts(control, 'juniper@fernquill.test')).toMatchObject([
    {
      protectedData: { hasAcceptedNewsletter: false, country: 'CA' },
      privateData: { language: 'en', idpSource: 'facebook' },
      metadata: { username: 'juniper' },
    },
  ])
})

test('Apple gives its address once; after that it has to be typed', async ({ page, control }) => {
  await openFrom(page, 'Apple')
  await expect(field(page, 'Your email address')).toHaveValue('juniper@fernquill.test')
  // The address that Apple gave cannot be changed; on the second visit below the field is empty
  // and can be typed in.
  await expect(field(page, 'Your email address')).not.toBeEditable()
  await press(page, 'Back')
  await expect(page.getByLabel('Username')).toHaveCount(0)

  await press(page, 'Continue with Apple')
  await press(page, 'Juniper, who has none yet')
  await type(page, { Username: 'rowan', 'First name': 'Juniper', 'Last name': 'Lane' })
  await pickCanada(page)
  await press(page, 'Continue with Apple')
  await expect(said(page)).toContainText('You need to add an email.')
  await type(page, { 'Your email address': 'lane@fernquill.test' })
  await press(page, 'Continue with Apple')
  // 'rowan' was there from the start, but this complaint comes only once the address is filled in:
  // the username is checked last.
  await expect(said(page)).toContainText('This username is not available. Please try another one.')
  await type(page, { Username: 'juniper' })
  // Earlier tries may have sent requests too, so the double click is measured as one more than
  // before.
  const sent = (await control.requests('/api/auth/create-user-with-apple')).length
  await page.getByRole('button', { name: 'Continue with Apple' }).last().dblclick()
  await expectSignedIn(page)
  expect(await control.requests('/api/auth/create-user-with-apple')).toHaveLength(sent + 1)
  expect(await accounts(control, 'lane@fernquill.test')).toMatchObject([
    { protectedData: { country: 'CA' }, privateData: { language: 'en' }, metadata: { username: 'juniper' } },
  ])
})

test('what was typed is still there after reading the terms; a page loaded anew asks for everything', async ({
  page,
}) => {
  await openFrom(page, 'Facebook')
  await type(page, { Username: 'juniper' })
  await page.getByRole('link', { name: 'Terms & Conditions' }).click()
  // Waits until the form has really been left; going back sooner could pass without a test of what
  // is kept.
  await expect(page.getByRole('heading', { name: 'Sign Up' })).toHaveCount(0)
  await page.goBack()
  await expect(field(page, 'Username')).toHaveValue('juniper')

  await page.goto('/')
  // `navigationParams` is JSON inside a string. It claims a sign-up by Facebook, but after a fresh
  // load nothing from Facebook is at hand, so the form asks for a password as well.
  await push(page, 'click', {
    additionalData: { screenNavigation: 'SignUpModal', navigationParams: '{"isFBSignUp":true}' },
  })
  await expect(field(page, 'Password')).toBeVisible()
})
