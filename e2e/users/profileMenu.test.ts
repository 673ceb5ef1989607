/*
 * Follows the menu on the Profile tab as a visitor, a buyer and a paying member see it, and as it
 * looks when reads fail. `openMenu` loads the home page anew, so a second call within a test also
 * starts the app again. The later tests log out and check both the screen and the browser's
 * storage for anything left of the person.
 */
import type { Page } from '@playwright/test'
import { expect, push, test, tryAgain } from '../app.ts'
import { openOver } from '../buyer.ts'

const currentUser = '/services/marketplace/v1/api/current_user/show'
/**
 * The exact name matters here: a row's number is part of its name, so "My Orders & Sales" does not
 * match "My Orders & Sales, 3".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
/**
 * Returns the pending assertion, so it has to be awaited to have any effect.
 */
const isOn = (page: Page, name: string) => expect(tab(page, name)).toHaveAttribute('aria-selected', 'true')

const openMenu = async (page: Page) => {
  await page.goto('/')
  await tab(page, 'Profile').click()
}
/**
 * The question is answered inside its dialog. "No" must leave everything as it was, so callers can
 * test both ways.
 */
const logOut = async (page: Page, answer: 'No' | 'Yes') => {
  await button(page, 'Log Out').click()
  await page.getByRole('alertdialog', { name: 'Log Out' }).getByRole('button', { name: answer }).click()
}

test('a visitor is invited to sign in, and finds what everybody may read', async ({ page }) => {
  await openMenu(page)
  await expect(page.getByRole('heading', { name: 'My Profile' })).toBeVisible()
  for (const name of ['See our Plans', 'News', 'Help Center']) await expect(button(page, name)).toBeVisible()
  // These counts would also be zero on an empty page; the rows found just before prove that the
  // menu is there.
  for (const name of ['My Listings', 'Log Out']) await expect(button(page, name)).toHaveCount(0)
  await button(page, 'Sign In').click()
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible()
})

test('rows open a page of our site in the sheet, a page of others in the browser, a tab or a screen', async ({
  page,
  context,
  origin,
}) => {
  await openMenu(page)
  await button(page, 'Gallery').click()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Gallery' })).toBeVisible()
  await button(page, 'Close').click()
  await expect(page.locator('iframe')).toHaveCount(0)

  // The link has to work with the keyboard as well as with the mouse.
  for (const open of ['click', 'press'] as const) {
    // The wait starts before the press, or a page that opens quickly could be missed.
    const opened = context.waitForEvent('page')
    const row = page.getByRole('link', { name: 'Reddit' })
    await (open === 'click' ? row.click() : row.press('Enter'))
    const other = await opened
    expect(other.url()).toBe(`${origin}/community/reddit`)
    await other.close()
  }

  await button(page, 'Live Shows').click()
  // This row only switches the tab, so the way back is the Profile tab and not a "Close" button.
  await isOn(page, 'Live')
  await tab(page, 'Profile').click()
  await button(page, 'See our Plans').click()
  await expect(page.getByRole('heading', { name: 'Membership' })).toBeVisible()
})

test('a buyer sees what waits for them, as it changes', async ({ page, control, signedInAs }) => {
  const waiting = { bookingsRequestBadge: 2, bookingsIncomeBadge: 1 }
  await control.put('user', { privateData: waiting }, 'iris')
  await signedInAs('iris')
  await openMenu(page)
  // Both numbers are added up in one row: 2 + 1 = 3.
  await expect(button(page, 'My Orders & Sales, 3')).toBeVisible()

  await control.put('user', { privateData: { bookingsRequestBadge: 0, bookingsIncomeBadge: 0 } }, 'iris')
  // The push message makes the running app read the record again, without a reload.
  await push(page, 'shown')
  // At a sum of zero the number is left out of the name altogether.
  await expect(button(page, 'My Orders & Sales')).toBeVisible()
})

test('a plan that nobody pays for makes no member; what sellers say of a buyer counts, too few for an average', async ({
  page,
  control,
  signedInAs,
}) => {
  // There is a plan id but no customer id. The plan's picture still shows, while the rows treat
  // the person as somebody on the free plan.
  await control.put('user', { privateData: { membershipPlanId: 'starterPlan' } }, 'iris')
  await signedInAs('iris')
  await openMenu(page)
  await expect(page.getByRole('img', { name: 'Starter Plan' })).toBeVisible()
  // Being exact, this rules out a rating after the count, such as the one a person with three
  // reviews gets.
  await expect(page.getByText('2 Reviews', { exact: true })).toBeVisible()
  for (const name of ['Free Plan', 'Become a Member', 'Payments']) await expect(button(page, name)).toBeVisible()
  await expect(button(page, 'Manage my Subscription')).toHaveCount(0)
  await expect(page.getByText('Follower')).toHaveCount(0)
})

test('what could not be counted is not said to be nothing', async ({ page, control, signedInAs }) => {
  await signedInAs('rowan')
  const [listings, reviews] = ['listings', 'reviews'].map(name => `/services/marketplace/v1/api/${name}/query`)
  // Only requests for a single entry per page fail, so other reads of the same two paths still go
  // through.
  for (const path of [listings, reviews])
    await control.fail({ path: path!, match: '"per_page":"1"', status: 500, times: 9 })
  await openMenu(page)
  await expect(page.getByText('Rowan Hale', { exact: true })).toBeVisible()
  // The check below would pass too early if the counts had not been tried yet, so this waits until
  // one such request has really failed.
  await expect
    .poll(async () => (await control.requests(reviews!)).filter(({ status }) => status === 500))
    .not.toEqual([])
  await expect(page.getByText(/^0 /)).toHaveCount(0)
})

test('a member sees plan, shop and reviews; the card opens the profile, its pill the plans', async ({
  page,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await openMenu(page)
  for (const text of ['rowan', 'Rowan Hale', '12 Listings', '3 Reviews (4.7 Rating)', '10 Followers'])
    await expect(page.getByText(text, { exact: true })).toBeVisible()
  // A buyer without a paid plan gets "Become a Member" and "Payments" in place of the first and
  // last of these.
  for (const name of ['My Membership', 'Manage my Subscription', 'Payments & Bank Accounts'])
    await expect(button(page, name)).toBeVisible()

  // Card and pill are separate buttons: one leads to the profile, the other to the plans.
  await button(page, 'See my profile').click()
  await expect(page.getByRole('heading', { name: 'rowan' })).toBeVisible()
  await page.goBack()
  await button(page, 'Verified Plan').click()
  await expect(page.getByRole('heading', { name: 'Membership' })).toBeVisible()
})

test('whose record cannot be read can try again, and log out', async ({ page, control, signedInAs }) => {
  // The count is high so that repeated requests cannot slip past the error before "Try again" is
  // pressed.
  await control.fail({ path: currentUser, status: 500, times: 99 })
  await signedInAs('iris')
  await openMenu(page)
  await tryAgain(page, control)
  await expect(button(page, 'See my profile')).toBeVisible()

  // The record was read successfully just now, so the failure has to be set anew before the app
  // starts again.
  await control.fail({ path: currentUser, status: 500, times: 99 })
  await openMenu(page)
  await expect(button(page, 'Try again')).toBeVisible()
  // Pairs the name under which a form is opened with the heading it shows. Each form must offer
  // its own way to try again.
  const forms = [
    ['EditUserInfo', 'Personal Information'],
    ['UpdateCurrentUserBio', 'Your bio'],
  ] as const
  for (const [screenNavigation, name] of forms) {
    await openOver(page, screenNavigation)
    await expect(page.getByRole('heading', { name })).toBeVisible()
    await expect(button(page, 'Try again')).toBeVisible()
  }
  // The forms lie on top of one another, so "Close" is pressed once for each before the menu can
  // be reached.
  for (const _ of forms) await button(page, 'Close').click()
  await logOut(page, 'Yes')
  await isOn(page, 'Discover')
})

/** What is stored, but for the session of a visitor, with which the plants of the home page are read. */
const keptOf = (page: Page) =>
  page.evaluate(() => Object.keys(localStorage).filter(key => !localStorage.getItem(key)?.includes('"public-read"')))

for (const connection of ['online', 'offline'] as const)
  test(`logging out ${connection} leaves nothing of the person behind`, async ({ page, context, signedInAs }) => {
    await signedInAs('rowan')
    await openMenu(page)
    await expect(page.getByText('Rowan Hale')).toBeVisible()
    // Turning the question down must change nothing, so the name is checked again afterwards.
    await logOut(page, 'No')
    await expect(page.getByText('Rowan Hale')).toBeVisible()

    // A key that does not belong to the person. It must survive, which shows that logging out does
    // not simply empty the storage.
    await page.evaluate(() => localStorage.setItem('fql_listing_view_count', '{}'))
    await context.setOffline(connection === 'offline')
    await logOut(page, 'Yes')
    await isOn(page, 'Discover')
    // Polled because clearing may still be going on when the tab has already changed. Apart from
    // the visitor's own session, exactly this one key may be left.
    await expect.poll(() => keptOf(page)).toEqual(['fql_listing_view_count'])

    // The reload needs the connection back. It also shows that a logout made offline is not undone
    // by the next start.
    await context.setOffline(false)
    await page.reload()
    await isOn(page, 'Discover')
    await tab(page, 'Profile').click()
    await expect(button(page, 'Sign In')).toBeVisible()
  })

test('the next person to sign in sees nothing of the one before', async ({ page, signedInAs }) => {
  await signedInAs('rowan')
  await openMenu(page)
  await logOut(page, 'Yes')
  // There is no reload between the two people, so anything still held in memory from the first
  // would show up for the second.
  await tab(page, 'Profile').click()
  await button(page, 'Sign In').click()
  await page.getByRole('textbox', { name: 'Email' }).fill('noah@fernquill.test')
  await page.getByRole('textbox', { name: 'Password' }).fill('leaf-and-root')
  await button(page, 'Sign In').click()
  await expect(page.getByText('Noah Kim')).toBeVisible()
  await expect(page.getByText('0 Listings')).toBeVisible()
  // Rowan's menu says "My Membership" here, so this row would be missing if the old plan had
  // stuck.
  await expect(button(page, 'Become a Member')).toBeVisible()
})
