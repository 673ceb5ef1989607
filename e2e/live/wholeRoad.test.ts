/*
 * Follows one show from its planning to its replay, with holly as host and reed as viewer in two
 * sessions. The helpers above the test do the longer pieces of form filling, and the test calls
 * them in the order in which people would need them. Time is moved by hand: the server and both
 * pages are advanced together, so that the planned start comes within seconds. The later steps
 * build on the earlier ones, such as the wallet that is filled before anything is bought.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { button, heading } from '../buyer.ts'
import { enterCard } from '../byHand.ts'
import { field, press } from '../seller.ts'
import {
  buy,
  chooseRate,
  congratulation,
  describeShow,
  finishShow,
  hasEntered,
  hasLeft,
  isPlanned,
  practiceMark,
  timeOnAir,
} from './show.ts'

const title = 'Ferns for dark rooms'

async function openLives(page: Page) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Live' }).click()
}

async function plan(page: Page) {
  await press(page, 'Start your show')
  await describeShow(page, { name: title, hour: '9p' })
  await press(page, 'Schedule')
  await isPlanned(page)
}

async function addPlants(page: Page, names: readonly string[]) {
  await press(page, 'Add Plant +')
  for (const name of names) {
    // The form is used again for the next plant. Filling it before it has been emptied would mix
    // two plants, or lose the new name when the reset comes.
    await expect(field(page, 'Plant Name')).toHaveValue('')
    await field(page, 'Plant Name').fill(name)
    await field(page, 'Price').fill('20')
    await press(page, 'Save & Next')
  }
  await press(page, 'Close')
}

/** With neither card nor address until then. */
async function settle(page: Page) {
  await press(page, 'Wallet')
  await button(page, /^Payment method is required/).click()
  await button(page, 'Add a payment method +').click()
  await enterCard(page)
  await button(page, /^Shipping information is required/).click()
  await page.getByRole('combobox', { name: 'Delivery address' }).fill('street')
  await page.getByRole('option', { name: /Miami/ }).click()
  await page.getByLabel('Phone number').fill('+1 (202) 555-0143')
  await press(page, 'Continue')
  // The rate comes last, after the address and phone number have been confirmed.
  await chooseRate(page)
}

/**
 * Reads the planned start from the stored listing, found by its title, as milliseconds. A show
 * that is not there makes this throw.
 */
const startOf = async (control: Control) =>
  Date.parse(String((await control.data('listings')).find(show => show.title === title)!.publicData.liveDate))

test('a show is planned, prepared, found, awaited, sold from and watched again', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const viewer = await beside('reed')
  const people = [host, viewer]
  // Installed before either page is opened, so that the app's timers run on the clock that is
  // moved later.
  for (const page of people) await page.clock.install()

  await openLives(host)
  await plan(host)
  // The title holds no characters that are special in a pattern, so it can be used unescaped. The
  // ^ keeps out buttons that merely contain it, such as "Notify Me: ...".
  await button(host, new RegExp(`^${title}`)).click()
  await addPlants(host, ['Hoya Kerrii', 'Hoya Linearis', 'Hoya Obovata'])
  await press(host, 'Start Practice Mode')
  await expect(practiceMark(host)).toBeVisible()
  // Ends the practice, not the show: the same show still goes live further down.
  await finishShow(host)

  await openLives(viewer)
  await button(viewer, `Notify Me: ${title}`).click()
  await viewer.getByRole('alertdialog', { name: "You're set!" }).getByRole('button', { name: 'Close' }).click()
  await button(viewer, new RegExp(`^${title}`)).click()
  await settle(viewer)

  // Moves the server first, then the pages, so that whatever their timers ask for meets a server
  // that is already at the new time.
  const passes = async (ms: number) => {
    await control.advance(ms)
    for (const page of people) await page.clock.fastForward(ms)
  }
  const halfMinute = 30_000
  // Stops thirty seconds before the start: with a start 3,600,000 ms away, 3,570,000 pass.
  // Date.now() is the test's own clock, which passes() leaves alone, so this sum is right just for
  // the first move.
  await passes((await startOf(control)) - Date.now() - halfMinute)
  await press(host, 'Go live')
  await expect(host.getByText(/^Viewers see you in 00:/)).toBeVisible()
  await passes(halfMinute)
  await expect(timeOnAir(host)).toBeVisible()
  await press(viewer, 'Join the show')
  await hasEntered(viewer)
  for (const plant of ['Hoya Kerrii', 'Hoya Linearis']) {
    await buy(viewer, plant)
    await expect(congratulation(viewer, plant)).toBeVisible()
  }

  await finishShow(host)
  for (const page of people) {
    await hasLeft(page)
    await expect(heading(page, 'This live has ended')).toBeVisible()
    await expect(button(page, 'My Orders & Sales')).toBeVisible()
  }
  // Two of the three prepared plants were bought, so exactly two orders are expected.
  expect((await control.boughtBy('reed')).map(({ state }) => state)).toEqual(['purchased', 'purchased'])
  await press(viewer, 'Back')
  // Among the replays, below the large cards.
  await expect(button(viewer, `Play ${title}`).last()).toBeVisible()
})
