/*
 * Follows people through the waiting room of a show: how they get in by a push or a link, settle a
 * shipping rate, see the countdown change, join, and find their way back. Tests first set the
 * stage through control, which moves, finishes or deletes shows and makes requests fail, then
 * check what the page shows. The shows are seeded and known by name, so control.names() turns a
 * name into the id that links and pushes need. Where time has to pass, the page's clock is
 * installed first and pass moves it on.
 */
import type { Page } from '@playwright/test'
import { home } from '../../services/shopper.ts'
import { comeBack, type Control, expect, openLink, test } from '../app.ts'
import { signInAgain } from '../byHand.ts'
import { button, openByPush, openOver } from '../buyer.ts'
import { press } from '../seller.ts'
import { arrivals, buy, chooseRate, congratulation, finishShow, hasEntered, hasLeft, openShow, pass } from './show.ts'

const minute = 60_000
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
const countdown = (page: Page) => page.getByRole('timer')
const join = (page: Page) => button(page, 'Join the show')
const information = (page: Page) => page.getByRole('region', { name: 'Live & Shipping information' })
const back = (page: Page) => press(page, 'Back')

/** Its host puts it off, or brings it forward. */
const move = (control: Control, show: string, liveDate: string) =>
  control.put('listing', { publicData: { liveDate } }, show)

/**
 * Returns once the countdown is there, so that what a test does next, such as cutting the
 * connection, happens in a loaded room.
 */
async function waitFor(page: Page, control: Control, show: string) {
  const { shows } = await control.names()
  await openByPush(page, 'LiveSessionWaiting', { liveId: shows[show] })
  await expect(countdown(page)).toBeVisible()
}

/**
 * The callers store a home address for the user beforehand, as the rates are asked for by user.
 */
async function settleRate(page: Page) {
  await press(page, 'Wallet')
  await button(page, /^Shipping information is required/).click()
  await chooseRate(page)
}

test('whoever settles their rate while they wait joins at zero, ready to buy', async ({
  page,
  signedInAs,
  control,
}) => {
  // Installed before the app is opened, so that the countdown's timers start on the clock that
  // pass moves later.
  await page.clock.install()
  await signedInAs('iris')
  await control.put('user', { protectedData: { address: home } }, 'iris')
  await move(control, 'show-on-air', '+2m')
  await waitFor(page, control, 'show-on-air')
  await expect(information(page)).toContainText('Shipping is $29 (+3$ per extra plant)')

  // With two failures in store the alert has to appear, and trying again has to get through once
  // they are used up. The steps of settleRate are written out here because the alert comes between
  // them.
  await control.fail({ path: '/api/shipping-rates-from-user', status: 500, times: 2 })
  await press(page, 'Wallet')
  await button(page, /^Shipping information is required/).click()
  await expect(page.getByRole('alert')).toContainText('An error occurred while retrieving the shipping rates')
  await button(page, 'Try again').click()
  await chooseRate(page)
  await expect(information(page)).toContainText('Your shipping rate is: $')
  await press(page, 'Store')
  await expect(page.getByRole('dialog', { name: 'Live Store' })).toContainText('Hoyas Krohniana')
  await press(page, 'Close')
  await press(page, 'View more')
  await page.keyboard.press('Escape')
  await expect(button(page, 'View more')).toBeVisible()

  // The show was moved to two minutes from now, so this brings the countdown to zero, where
  // joining becomes possible without leaving the room.
  await pass(page, control, 2 * minute)
  await join(page).click()
  await hasEntered(page)
  await buy(page, 'Hoyas Krohniana')
  await expect(congratulation(page, 'Hoyas Krohniana')).toBeVisible()
})

test('whoever loses their session and their connection over their wallet goes on there', async ({
  page,
  context,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await control.put('user', { protectedData: { address: home } }, 'iris')
  await waitFor(page, control, 'show-coming')
  // Up to 30 requests of any path are answered with 401, so opening the wallet leads to signing in
  // again, and the test then goes on in the wallet without pressing it a second time.
  await control.fail({ path: '*', times: 30, status: 401 })
  await press(page, 'Wallet')
  await signInAgain(page, control, 'iris')

  const rates = '/api/shipping-rates-from-user'
  await control.fail({ path: rates, held: true })
  // Listening starts before the click, or the request could be gone unnoticed. Awaiting it before
  // going offline makes sure that the connection is lost while the rates are being fetched.
  const asked = page.waitForRequest(`**${rates}`)
  await button(page, /^Shipping information is required/).click()
  await asked
  await context.setOffline(true)
  await context.setOffline(false)
  // Nothing is pressed after the connection returns: the rates have to come by themselves.
  await chooseRate(page)
  await expect(information(page)).toContainText('Your shipping rate is: $')
})

test('a show that is moved goes on counting or can be joined, and one that is deleted says so', async ({
  page,
  signedInAs,
  control,
}) => {
  await page.clock.install()
  await signedInAs('iris')
  await waitFor(page, control, 'show-soon')
  await move(control, 'show-soon', '+10m')
  await pass(page, control, 2 * minute)
  // Ten minutes less the two that passed leave about eight; the pattern allows one more or less
  // for the time the steps take.
  await expect(countdown(page)).toContainText(/[789]MINUTES/)
  await expect(join(page)).toHaveCount(0)

  await move(control, 'show-soon', '-1m')
  await pass(page, control, minute)
  await expect(join(page)).toBeVisible()

  await control.put('listing', { deleted: true }, 'show-soon')
  await comeBack(page)
  await expect(heading(page, 'This show is no longer here')).toBeVisible()
  await expect(join(page)).toHaveCount(0)
})

test('each of two waiting rooms keeps its own rate', async ({ page, signedInAs, control }) => {
  await signedInAs('iris')
  await control.put('user', { protectedData: { address: home } }, 'iris')
  await waitFor(page, control, 'show-coming')
  await settleRate(page)
  await expect(information(page)).toContainText('Your shipping rate is')

  // The second room opens from within the first. It must start with the general price although a
  // rate is settled below it, and going back must find that rate again.
  await button(page, /^Five small plants for small windows/).click()
  await expect(heading(page, 'Five small plants for small windows')).toBeVisible()
  await expect(information(page)).toContainText('Shipping is $29')
  await back(page)
  await expect(heading(page, 'Monstera night')).toBeVisible()
  await expect(information(page)).toContainText('Your shipping rate is')
  await back(page)
  await expect(countdown(page)).toHaveCount(0)
})

test('a show that cannot be read offers another try, and comes with the connection', async ({
  page,
  context,
  control,
}) => {
  const { shows } = await control.names()
  await waitFor(page, control, 'show-soon')
  // Offline before the second room opens, so that its show cannot be read. Later the heading has
  // to appear without a press on the button.
  await context.setOffline(true)
  await openOver(page, 'LiveSessionWaiting', { liveId: shows['show-replay'] })
  await expect(button(page, 'Try again').first()).toBeVisible()
  await context.setOffline(false)
  await expect(heading(page, 'Repotting hour')).toBeVisible()
})

test('links lead signed-out people to where one waits, and to the thanks once the show is over', async ({
  page,
  control,
}) => {
  const { shows } = await control.names()
  // As its host shares it, and as those do who wait for it.
  await page.goto(`/live/${shows['show-coming']}`)
  await page.getByRole('alertdialog', { name: 'This live event is not accessible' }).getByRole('button').click()
  await expect(heading(page, 'Monstera night')).toBeVisible()
  // This form of the link goes straight to the waiting room, without the notice that had to be
  // dismissed above.
  await page.goto(`/live/${shows['show-coming']}?type=preview`)
  await expect(heading(page, 'Monstera night')).toBeVisible()
  // What one can watch meanwhile comes first, also when it began long ago.
  await expect(button(page, /(Rare aroids|Five small plants).*By holly/).first()).toHaveAccessibleName(/^LIVE, Rare/)
  await expect(button(page, 'Store')).toBeVisible()
  await expect(button(page, 'Wallet')).toHaveCount(0)
  // Signed-out people see the button once the show has started, but pressing it asks them to sign
  // in. Closing that must leave them in the waiting room, still able to join.
  await move(control, 'show-coming', '-1m')
  await comeBack(page)
  await join(page).click()
  await expect(heading(page, 'Sign in to continue')).toBeVisible()
  await press(page, 'Close')
  await expect(join(page)).toBeVisible()

  await control.put('listing', { publicData: { isFinished: true } }, 'show-coming')
  await comeBack(page)
  await expect(heading(page, 'This live has ended')).toBeVisible()
  await expect(countdown(page)).toHaveCount(0)
})

test('whoever comes too early waits, unseen by its host, and goes back to where they were', async ({
  page,
  signedInAs,
  control,
  origin,
}) => {
  await signedInAs('iris')
  const { shows, users } = await control.names()
  await openByPush(page, 'Information', { title: 'Something else' })
  await openLink(page, `${origin}/live/${shows['show-coming']}`)
  const notice = page.getByRole('alertdialog', { name: 'This live event is not accessible' })
  await notice.getByRole('button').click()
  await expect(heading(page, 'Monstera night')).toBeVisible()
  // A single step back leads past the link and its notice to the screen that was open before.
  await back(page)
  await expect(heading(page, 'Something else')).toBeVisible()
  expect(await arrivals(control, 'show-coming')).toEqual([])
  const { publicData } = (await control.data('users')).find(({ id }) => id === users.iris)!
  // The exact list shows that waiting added nobody to those iris follows.
  expect(publicData.followed).toEqual([users.rowan])
})

test('a reminder that is pressed right after the start leads into the show, and its end to the thanks', async ({
  page,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('iris')
  const host = await beside('holly')
  await openShow(host, control, 'show-on-air', 'host')
  const { shows } = await control.names()
  await openByPush(page, 'Information', { title: 'Something else' })
  await openOver(page, 'LiveSessionWaiting', { liveId: shows['show-on-air'] })
  await join(page).click()
  await hasEntered(page)

  await finishShow(host)
  for (const person of [host, page]) {
    await expect(heading(person, 'This live has ended')).toBeVisible()
    await hasLeft(person)
  }
  // One step back from the thanks reaches the first screen, so neither the show nor the waiting
  // room may remain in between.
  await back(page)
  await expect(heading(page, 'Something else')).toBeVisible()
})
