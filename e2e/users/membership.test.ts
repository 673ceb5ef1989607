/*
 * Takes the membership page from comparing plans through paying to changing or ending one. Buttons
 * are found inside the group of their plan, and the payment and portal pages are driven inside an
 * iframe. `control` changes stored user records behind the page's back, prepares failing answers
 * and reports which requests were sent. Tests that start signed in call `signedInAs` before
 * opening a page, so that the first load already belongs to that person.
 */
import type { Page } from '@playwright/test'
import { expect, test, untilSettled } from '../app.ts'
import { openOver } from '../buyer.ts'
import { field, openEditor } from '../seller.ts'

/**
 * Both paths serve to read back the requests sent and to make an answer fail: `checkout` for
 * buying a first plan, `portal` for changing or managing an existing one.
 */
const checkout = '/api/membership/checkout-session'
const portal = '/api/membership/portal-session'

/**
 * Several plans carry a button of the same name, so the search has to start from the plan's group;
 * a page-wide search for "Subscribe" would match more than one and fail.
 */
const button = (page: Page, plan: string, name: string) =>
  page.getByRole('group', { name: plan }).getByRole('button', { name })
/**
 * The frame is looked up anew on each use, so this still works after one sheet has closed and
 * another has opened. It needs exactly one iframe on the page at that moment.
 */
const hosted = (page: Page) => page.frameLocator('iframe')
const title = (page: Page) => page.getByRole('heading', { name: 'Membership' })

test('a visitor compares the plans, and signs in to buy one', async ({ page, control }) => {
  await page.goto('/membership')
  const starter = page.getByRole('group', { name: 'Starter Plan' })
  await starter.waitFor()
  // The carousel moves on by itself.
  await expect(starter).toBeInViewport({ ratio: 0.95 })
  // Yearly billing is preselected: the full monthly price stands beside the reduced one.
  await expect(starter).toContainText('$9.99 $7.99/month')
  await page.getByText('Billed monthly').click()
  // The earlier text "$9.99 $7.99/month" does not contain "$9.99/month", so this passes only once
  // the reduced price is gone.
  await expect(starter).toContainText('$9.99/month')
  await expect(button(page, 'Free Plan', 'Subscribe')).toHaveCount(0)

  await button(page, 'Starter Plan', 'Info').click()
  await expect(starter).toContainText('Set a reserve price on your auctions')
  await button(page, 'Verified Plan', 'Info').click()
  // Opening the details of one plan folds those of the other.
  await expect(button(page, 'Starter Plan', 'Info')).toHaveAttribute('aria-expanded', 'false')

  await button(page, 'Starter Plan', 'Subscribe').click()
  await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible()
  // This list is read once, without retrying, so it has to come after the password field is
  // visible. By then the press has led to signing in and not to a checkout.
  expect(await control.requests(checkout)).toEqual([])

  await page.getByLabel('Your email address').fill('iris@fernquill.test')
  await page.getByLabel('Password', { exact: true }).fill('leaf-and-root')
  await page.getByLabel('Password', { exact: true }).press('Enter')
  // Signing in does not resume the purchase; the button is pressed again. The monthly choice made
  // as a visitor still holds, hence $9.99 on the hosted page.
  await button(page, 'Starter Plan', 'Subscribe').click()
  await expect(hosted(page).getByText('$9.99').first()).toBeVisible()
})

test('whoever comes for one plan finds it in the middle at once', async ({ page, signedInAs }) => {
  await signedInAs('iris')
  // The clock has to be installed before the page loads, or the carousel's timers would run on
  // real time.
  await page.clock.install()
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).waitFor()
  // Time can only be paused at a later moment, so the target is a minute ahead. From here on,
  // timers move only through `runFor`.
  await page.clock.pauseAt(new Date(Date.now() + 60_000))
  await openOver(page, 'Membership', { plan: 'premiumPlan' })
  const verified = page.getByRole('group', { name: 'Verified Plan' })
  // Being attached is enough here; whether the plan is also in view is the question asked below.
  await verified.waitFor({ state: 'attached' })
  // The carousel moves on by itself after a second.
  await page.clock.runFor(700)
  // Only 700 ms have passed, less than the second after which the carousel moves, so the plan is
  // in the middle because it was asked for and not because the carousel got there.
  await expect(verified).toBeInViewport({ ratio: 0.95 })
})

test('a plan is bought on the hosted page, and shows as the own one from then on', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await page.goto('/membership')
  await button(page, 'Verified Plan', 'Subscribe').click()
  // The yearly total of the Verified Plan: 12 × $19.99 = $239.88.
  await expect(hosted(page).getByText('$239.88').first()).toBeVisible()
  // Matching against an array also fixes its length, so this proves a single checkout request.
  // `premiumPlan` is the id behind the name "Verified Plan".
  expect(await control.requests(checkout)).toMatchObject([{ body: { planId: 'premiumPlan', isAnnually: true } }])
  await untilSettled(page)
  await hosted(page).getByRole('button', { name: 'Subscribe' }).click()
  await expect(page.getByText('Congratulations!')).toBeVisible()
  await expect(page.getByText('You are now a Verified Plan Member.')).toBeVisible()
  await page.getByRole('button', { name: 'Back to my feed' }).click()
  await expect(page.getByRole('tab', { name: 'My Feed' })).toHaveAttribute('aria-selected', 'true')

  // A fresh load drops what the page held in memory, so the plan has to be read again to show as
  // the own one.
  await page.goto('/membership')
  await expect(page.getByRole('group', { name: 'Verified Plan' })).toContainText('Your plan')
})

test('a seller who buys a plan from their form goes on with it, at the new rate', async ({ page, signedInAs }) => {
  await signedInAs('sage')
  await openEditor(page)
  // The locator is kept for after the purchase, when the same field must still hold the unsaved
  // text.
  const species = field(page, 'Species or Tradename')
  await species.fill('Kerrii')
  // The shipping rate without a plan, $45, is the baseline for the $29.99 expected once the plan
  // is bought.
  await expect(page.getByText('Buyer Pays ($45 1 Day UPS)')).toBeVisible()
  await page.getByRole('button', { name: /^Upgrade/ }).click()
  await button(page, 'Verified Plan', 'Subscribe').click()
  await untilSettled(page)
  await hosted(page).getByRole('button', { name: 'Subscribe' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(species).toHaveValue('Kerrii')
  await expect(page.getByText('Buyer Pays ($29.99 1 Day UPS)')).toBeVisible()
})

test('whoever closes the sheet after paying sees the plan as theirs and cannot buy again', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await page.goto('/membership')
  // The first round closes the sheet unpaid and must leave "Subscribe" in place, since the second
  // round presses it again. In the second round the plan is there before the sheet closes.
  for (const hasPaid of [false, true]) {
    await button(page, 'Starter Plan', 'Subscribe').click()
    await expect(hosted(page).getByRole('button', { name: 'Subscribe' })).toBeVisible()
    const plan = { membershipPlanId: 'starterPlan', stripeCustomerId: 'cus_1' }
    // The record is written while the sheet is open, standing for a payment that went through
    // although the hosted button was never pressed. The customer id goes with the plan, as a plan
    // id alone does not make a member.
    if (hasPaid) await control.put('user', { privateData: plan }, 'iris')
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
    // The next step must wait until the old sheet is gone, or it could meet two iframes or a
    // covered button.
    await expect(page.locator('iframe')).toHaveCount(0)
  }
  await button(page, 'Starter Plan', 'Manage').click()
  await expect(page.getByRole('heading', { name: 'Manage my Subscription' })).toBeVisible()
  // One request for each round of the loop; "Manage" has added none.
  expect(await control.requests(checkout)).toHaveLength(2)
})

test('whoever has bought a plan on another device sees it instead of buying a second one', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await page.goto('/membership')
  // The page has to show the old state before the record changes. Otherwise it might load with the
  // new plan, and there would be no "Subscribe" on the Starter Plan to press.
  await button(page, 'Starter Plan', 'Subscribe').waitFor()
  await control.put('user', { privateData: { membershipPlanId: 'premiumPlan', stripeCustomerId: 'cus_1' } }, 'iris')
  await button(page, 'Starter Plan', 'Subscribe').click()
  // The press itself makes the page notice the other plan. Waiting for "Manage" first gives the
  // two zero counts below a meaning, as they would also hold before anything had happened.
  await expect(button(page, 'Verified Plan', 'Manage')).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0)
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('a link that fails or comes empty is told, and can be asked for again', async ({ page, signedInAs, control }) => {
  await control.fail({ path: checkout, status: 500 })
  // A successful status with no link in its data has to be treated like a failure.
  await control.fail({ path: portal, status: 200, body: { status: 200, data: {} } })
  await signedInAs('iris')
  await page.goto('/membership')
  await button(page, 'Starter Plan', 'Subscribe').click()
  await expect(page.getByRole('alert')).toContainText('An error has occured')
  await page.getByRole('button', { name: 'Try again' }).click()
  await untilSettled(page)
  await hosted(page).getByRole('button', { name: 'Subscribe' }).click()
  await page.getByRole('button', { name: 'Back to my feed' }).click()
  await expect(page.getByRole('tab', { name: 'My Feed' })).toHaveAttribute('aria-selected', 'true')

  // The second half relies on the plan bought in the first, without which there would be no
  // "Manage". The prepared portal answer is still unused, as buying asks only for a checkout.
  await page.goto('/membership')
  await button(page, 'Starter Plan', 'Manage').click()
  await expect(page.getByRole('alert')).toContainText('An error has occured')
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(hosted(page).getByRole('heading', { name: 'Your plan' })).toBeVisible()
})

test('a member changes the plan, then ends it, and comes back each time', async ({ page, signedInAs, control }) => {
  await signedInAs('fern')
  await page.goto('/membership')
  const verified = page.getByRole('group', { name: 'Verified Plan' })
  await verified.waitFor()
  // For members the carousel moves on further.
  await expect(verified).toBeInViewport({ ratio: 0.95 })
  // For somebody who already pays, "Subscribe" leads to the portal and not to a new checkout, as
  // the request checked below shows.
  await button(page, 'Verified Plan', 'Subscribe').click()
  await untilSettled(page)
  await hosted(page).getByText('Verified Plan').click()
  await hosted(page).getByRole('button', { name: 'Save change' }).click()
  // The heading shows that the portal has handed control back to the plans page.
  await expect(title(page)).toBeVisible()
  await expect(verified).toContainText('Your plan')
  expect(await control.requests(portal)).toMatchObject([{ body: { isSubscriptionUpdate: true } }])

  await button(page, 'Verified Plan', 'Manage').click()
  await untilSettled(page)
  await hosted(page).getByText('Cancel plan', { exact: true }).click()
  await hosted(page).getByRole('button', { name: 'Yes, cancel my plan' }).click()
  await expect(title(page)).toBeVisible()
  // Ending a plan makes the free one the own plan; there is no state without any.
  await expect(page.getByRole('group', { name: 'Free Plan' })).toContainText('Your plan')
})

test('whoever has no plan to manage finds them all, and Close leads back', async ({ page, signedInAs, control }) => {
  await signedInAs('iris')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).waitFor()
  // Asking for the subscription screen without having a plan ends on the list of plans.
  await openOver(page, 'MembershipMySubscription')
  await expect(title(page)).toBeVisible()

  // One that was ended elsewhere is only known once somebody asks for it.
  await control.put('user', { privateData: { membershipPlanId: 'starterPlan', stripeCustomerId: 'cus_1' } }, 'iris')
  await page.goto('/membership')
  // The page must have loaded the plan before it is taken away, so that it goes on offering a
  // "Manage" that is out of date.
  await button(page, 'Starter Plan', 'Manage').waitFor()
  await control.put('user', { privateData: { membershipPlanId: null } }, 'iris')
  await button(page, 'Starter Plan', 'Manage').click()
  await expect(page.getByRole('group', { name: 'Free Plan' })).toContainText('Your plan')
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(title(page)).toHaveCount(0)
})
