/*
 * Browser tests of the way from preparing a show to being on air: what the host's account lacks,
 * how early they come, which device holds the show, and whether it is practice or real. `prepare`
 * creates the listing under the key `ferns` and opens its page; `move` then changes that listing
 * by the same key, and `stateOf` reads it by the id that `prepare` returned. Much of what is
 * checked is the stored listing, since the page alone does not prove that a show was opened,
 * closed or released.
 */
import type { Page } from '@playwright/test'
import { payoutAccount } from '../../services/payments/payoutAccount.ts'
import { type Control, expect, test, untilSettled } from '../app.ts'
import { button, openByPush, openOver } from '../buyer.ts'
import { press } from '../seller.ts'
import { hasEntered, hasLeft, pass, practiceMark, timeOnAir } from './show.ts'

/** The host's page on which a show is prepared; answers the show's id. */
async function prepare(page: Page, control: Control, author: string, liveDate: string) {
  // The key makes the new listing findable: its id is looked up under `ferns` right after, and
  // later changes go to the same listing. Waiting for the button means that callers get a page
  // they can act on.
  await control.put('listing', { author, title: 'Ferns', publicData: { type: 'live', liveDate } }, 'ferns')
  const liveId = (await control.names()).listings.ferns!
  await openByPush(page, 'EditLiveSession', { liveId })
  await button(page, 'Go live').waitFor()
  return liveId
}
/**
 * Changes the date in the stored listing, without any action on the open page.
 */
const move = (control: Control, liveDate: string) => control.put('listing', { publicData: { liveDate } }, 'ferns')
/**
 * Fails with an exception if there is no listing of that id, rather than answering undefined.
 */
const stateOf = async (control: Control, id: string) =>
  (await control.data('listings')).find(listing => listing.id === id)!.state
const alert = (page: Page, name: string | RegExp) => page.getByRole('alertdialog', { name })
const tooEarly = 'You can start your live session 1 minute before the scheduled time.'

test('a new host completes what is missing while they prepare their show, and goes live on time', async ({
  page,
  signedInAs,
  control,
}) => {
  // The clock has to be in place before the page loads, so that the page's timers and dates run on
  // it and can be moved on later.
  await page.clock.install()
  await control.put('user', { protectedData: { address: null } }, 'basil')
  // The first closing is refused, yet the listing has to end up closed: the poll below gives the
  // app time to get there.
  await control.fail({ path: '*own_listings/close', status: 503 })
  await signedInAs('basil')
  const liveId = await prepare(page, control, 'basil', '+10m')
  const settings = page.getByRole('dialog', { name: 'Your payment information' })
  await page.clock.runFor(3000)
  await settings.getByRole('button', { name: 'Continue' }).click()
  await expect.poll(() => stateOf(control, liveId)).toBe('closed')

  const form = page.getByRole('dialog', { name: 'Set your shipping address' })
  await page.getByRole('combobox', { name: 'Delivery address' }).fill('street')
  await page.getByRole('option', { name: /Miami/ }).click()
  // A profile that cannot be saved leaves the form open with an alert, and the same button then
  // has to work at the second press.
  await control.fail({ path: '*current_user/update_profile', status: 503 })
  await form.getByRole('button', { name: 'Continue' }).click()
  await expect(form.getByRole('alert')).toBeVisible()
  await form.getByRole('button', { name: 'Continue' }).click()
  await expect(settings.getByRole('button', { name: /^Shipping information valid/ })).toBeVisible()

  // The request that opens the show again gets lost. The listing must still be published by the
  // time the host is in the show.
  await control.fail({ path: '*own_listings/open', drop: 'before' })
  await settings.getByRole('button', { name: /^Payout information is missing/ }).click()
  await untilSettled(page)
  const bank = page.frameLocator('iframe')
  await bank.getByLabel('Routing number').fill('110000000')
  await bank.getByLabel('Account number').fill('000111222333')
  await bank.getByRole('button', { name: 'Save' }).click()
  await expect(settings.getByRole('button', { name: /^Payout information set/ })).toBeVisible()
  await settings.getByRole('button', { name: 'Continue' }).click()

  await press(page, 'Go live')
  await alert(page, tooEarly).getByRole('button', { name: 'Close' }).click()
  // However long all that took on a busy machine.
  const { liveDateTimestamp } = (await control.data('listings')).find(({ id }) => id === liveId)!.publicData
  // Measured by the page's own clock, which decides whether it is too early. With 540 seconds
  // left, 485 pass and 55 remain, which is inside the last minute, when going live is allowed. The
  // step would turn negative if less than 55 seconds were left.
  const left = Number(liveDateTimestamp) - (await page.evaluate(() => Date.now()))
  await pass(page, control, left - 55_000)
  await expect(page.getByText('You can go live now')).toBeVisible()
  await press(page, 'Go live')
  await hasEntered(page)
  expect(await stateOf(control, liveId)).toBe('published')
  // Whoever enters before the scheduled time begins in practice. The 60 seconds that follow reach
  // beyond the 55 that were left, and the show goes on air without another press.
  await expect(practiceMark(page)).toBeVisible()
  await pass(page, control, 60_000)
  await expect(timeOnAir(page)).toBeVisible()
})

test('a show is closed while the account of its host is to be verified', async ({ page, signedInAs, control }) => {
  await control.put('user', { payout: payoutAccount('inactive') }, 'holly')
  await signedInAs('holly')
  // The date has already passed, so only the account can keep this show from going on air.
  await control.put('listing', { author: 'holly', publicData: { type: 'live', liveDate: '-1m' } }, 'ferns')
  const liveId = (await control.names()).listings.ferns!
  await openByPush(page, 'EditLiveSession', { liveId })
  await expect(page.getByText("Your live's listings cannot be ordered at the moment")).toBeVisible()
  await page.goBack()
  // The `s` flag lets the dot match line breaks too, as title and state may stand on different
  // lines of the button.
  await expect(button(page, /Live plant sale.*Closed/s)).toBeVisible()
  // The button is still there, but leads to the same notice and not on air.
  await press(page, 'Go live')
  await expect(page.getByText("Your live's listings cannot be ordered at the moment")).toBeVisible()
  await control.put('user', { payout: payoutAccount('active') }, 'holly')
  await page.goBack()
  await expect(page.getByText('You can go live now')).toBeVisible()
  // Returning to the page with an active account is enough to open the show. The opening may end
  // later than the text appears, hence the poll.
  await expect.poll(() => stateOf(control, liveId)).toBe('published')
})

test('a host is on air from one device at a time, and watches from the other', async ({
  page: phone,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  // Both devices have the page open before either is on air, so the phone has to find out about
  // the tablet when it presses the button.
  const tablet = await beside('holly')
  const liveId = await prepare(phone, control, 'holly', '-1m')
  await openByPush(tablet, 'EditLiveSession', { liveId })
  await press(tablet, 'Go live')
  await expect(timeOnAir(tablet)).toBeVisible()
  // Without a heart beat the phone might ask too early, before it is known that another device
  // holds the show.
  await expect.poll(async () => (await control.requests('*heart-beat')).length).toBeGreaterThan(0)

  await press(phone, 'Go live')
  await press(phone, 'Join as Viewer')
  await hasEntered(phone)
  // The host's tools are missing on the watching device, and so is the offer to follow, since the
  // show is their own.
  await expect(button(phone, 'My Store')).toHaveCount(0)
  await expect(button(phone, 'Follow')).toHaveCount(0)
  await phone.goBack()
  await tablet.goBack()
  await hasLeft(tablet)
  // Until then the phone takes the tablet for being on air.
  const onAirWith = async () => (await control.data('listings')).find(({ id }) => id === liveId)!.publicData.liveAtWith
  await expect.poll(onAirWith).toBeFalsy()
  await press(phone, 'Go live')
  await expect(timeOnAir(phone)).toBeVisible()
})

test('a show goes on air by the time that it has by now', async ({ page, signedInAs, control }) => {
  await signedInAs('holly')
  await prepare(page, control, 'holly', '-1m')
  await expect(page.getByText('You can go live now')).toBeVisible()
  // The page has just said that the show can start. The refusal below shows that the press goes by
  // the stored date and not by what was on screen.
  await move(control, '+1h')
  await press(page, 'Go live')
  await alert(page, tooEarly).getByRole('button', { name: 'Close' }).click()
  // Thirty seconds ahead lies within the minute that is allowed, so what stops the next press is
  // the failed request alone.
  await move(control, '+30s')
  await control.fail({ path: '*own_listings/show', status: 503 })
  await press(page, 'Go live')
  await alert(page, 'You are not on air').getByRole('button', { name: 'Try again' }).click()
  await hasEntered(page)
})

test('a late practice stays one; nobody is put on air or off air by mistake', async ({ page, signedInAs, control }) => {
  await signedInAs('holly')
  const liveId = await prepare(page, control, 'holly', '+1h')
  // From another device.
  await move(control, '-1m')
  // The time has come in the meantime, but who asked for practice gets practice.
  await press(page, 'Start Practice Mode')
  await expect(practiceMark(page)).toBeVisible()
  await openOver(page, 'EditLiveSession', { liveId })
  // Practice sends no heart beat. This has to be checked before `Go live`, after which they are
  // expected.
  expect(await control.requests('*heart-beat')).toEqual([])

  await press(page, 'Go live')
  await expect(timeOnAir(page)).toBeVisible()
  await openOver(page, 'EditLiveSession', { liveId })
  // Practising would take a show off air that is running, so the host is asked first. With `No`
  // the show stays theirs, and `Go live` leads back into it.
  await press(page, 'Start Practice Mode')
  await alert(page, /^You are on air/)
    .getByRole('button', { name: 'No' })
    .click()
  await press(page, 'Go live')
  await expect(timeOnAir(page)).toBeVisible()
  const { publicData } = (await control.data('listings')).find(({ id }) => id === liveId)!
  // The device is still recorded as the one on air after both visits to the other page.
  expect(publicData.liveAtWith).toMatchObject({ deviceId: expect.any(String) })
})
