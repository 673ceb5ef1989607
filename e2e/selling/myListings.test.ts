/*
 * Drives a seller's own list of plants in a browser, with listings and failures set on the server
 * through `control`. Listings are put in first, under the name of the author who then signs in and
 * opens the Sell tab. What is changed on the server later is looked for after `comeBack`. The
 * later tests go from a page to the editor and back again, and meet the message about payouts.
 */
import type { Page } from '@playwright/test'
import { comeBack, type Control, expect, test, tryAgain } from '../app.ts'
import { button, heading, openOver } from '../buyer.ts'

const own = '*own_listings/query'
/**
 * A string matches any part of a name here, so 'Hoya 1' would also find 'Hoya 10'. Where that
 * matters, a pattern with ^ or an exact name is used.
 */
const plant = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const mine = (page: Page) => heading(page, 'Manage Listings')
const openMine = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Sell' }).click()
  await expect(mine(page)).toBeVisible()
}
/** The last one is the newest. */
const list = async (control: Control, author: string, plants: readonly object[]) => {
  // Three entries get -3m, -2m and -1m. `one` is spread last, so an entry can bring its own author
  // or date.
  for (const [place, one] of plants.entries())
    await control.put('listing', { author, createdAt: `-${plants.length - place}m`, ...one })
}
const titled = (name: string, count: number) =>
  Array.from({ length: count }, (_, place) => ({ title: `${name} ${place + 1}` }))

test('a seller with many plants leafs through them, spreads them out, and is where they were after changing one', async ({
  page,
  control,
  signedInAs,
}) => {
  // The drafts are put in after the Hoyas and are therefore newer: the list starts with My Draft
  // #3 and goes on to Hoya 40 after the three drafts.
  await list(control, 'iris', [...titled('Hoya', 40), ...[1, 2, 3].map(() => ({ title: 'myDraft', state: 'draft' }))])
  await signedInAs('iris')
  await openMine(page)
  await expect(plant(page, /^My Draft #/)).toHaveCount(3)
  await expect(plant(page, /^My Draft #/).first()).toHaveAccessibleName('My Draft #3, Continue my draft')

  // The keyboard comes to all other ways first, then to the plants in their order, and these come into sight.
  await button(page, 'Frondnote').focus()
  await page.keyboard.press('Tab')
  await expect(page.locator(':focus')).toHaveAccessibleName(/^My Draft #3/)
  await plant(page, 'Hoya 40').focus()
  // Fourteen presses lead from Hoya 39 down to Hoya 26. One plant skipped or visited out of order
  // breaks the chain of names.
  for (let place = 39; place > 25; place -= 1) {
    await page.keyboard.press('Tab')
    await expect(page.locator(':focus')).toHaveAccessibleName(`Hoya ${place}`)
  }
  await expect(plant(page, 'Hoya 26')).toBeInViewport()

  await button(page, 'See all').click()
  // The wheel turns whatever lies under the pointer, so the pointer has to stand over the list
  // first.
  await page.mouse.move(200, 400)
  const last = page.getByRole('button', { name: 'Hoya 1', exact: true })
  // One turn of the wheel may not reach the end, so turning and looking are repeated. The short
  // timeout keeps a failed look from using up the time for further turns.
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(last).toBeInViewport({ timeout: 500 })
  }).toPass()
  await last.click()
  await expect(mine(page)).toBeHidden()
  await page.goBack()
  await expect(last).toBeInViewport()

  // Another plant comes first: all others change columns, and stand as straight as before.
  const edges = () =>
    plant(page, /^Hoya/).evaluateAll(cards => [...new Set(cards.map(card => card.getBoundingClientRect().left))].sort())
  const [before, place] = [await edges(), await last.boundingBox()]
  await list(control, 'iris', titled('Monstera', 1))
  await comeBack(page)
  // Until the oldest plant has moved sideways the old layout may still stand, and comparing the
  // edges would prove nothing.
  await expect.poll(async () => (await last.boundingBox())?.x).not.toBe(place?.x)
  expect(await edges()).toEqual(before)
})

test('the list tells what became of the plants meanwhile', async ({ page, control, signedInAs }) => {
  await list(control, 'iris', titled('Hoya', 3))
  // The id is needed to change this very listing below; putting without an id is how new ones are
  // added.
  const { id = '' } = (await control.data('listings')).find(({ title }) => title === 'Hoya 1')!
  await control.put('listing', { author: 'iris', title: 'Fern', state: 'draft' }, 'fern')
  await signedInAs('iris')
  await openMine(page)
  // Fern has to be seen before it is deleted, or its absence at the end would say nothing about
  // the deletion.
  await expect(plant(page, /^Fern/)).toBeVisible()

  await control.put('listing', { stock: 0 }, id)
  await control.put('listing', { deleted: true }, 'fern')
  await control.put('listing', { author: 'iris', title: 'Monstera', state: 'closed' })
  await comeBack(page)
  await expect(plant(page, 'Hoya 1, Sold out')).toBeVisible()
  await expect(plant(page, 'Monstera, Closed')).toBeInViewport()
  await expect(plant(page, /^Fern/)).toHaveCount(0)
})

test('what cannot be read is asked for again, and drafts alone lead to further ones', async ({
  page,
  control,
  signedInAs,
}) => {
  // Fern comes first and is thus the oldest of 71 drafts, so it shows up only after the further
  // ones are loaded.
  await list(control, 'iris', [
    { title: 'Fern', state: 'draft' },
    ...titled('Hoya', 70).map(one => ({ ...one, state: 'draft' })),
  ])
  await control.fail({ path: own, status: 500, times: 99 })
  await signedInAs('iris')
  await openMine(page)
  await expect(button(page, 'Try again')).toBeVisible()
  // A list that failed to load must not pass for an empty one.
  await expect(page.getByText('You have not yet listed a plant.')).toHaveCount(0)
  await tryAgain(page, control)

  await expect(page.getByText('Hoya 70', { exact: true })).toBeInViewport({ ratio: 1 })
  await page.mouse.move(200, 200)
  const more = button(page, 'Show more...')
  await expect(async () => {
    // The drafts are scrolled sideways, hence the horizontal turn.
    await page.mouse.wheel(2000, 0)
    await expect(more).toBeInViewport({ timeout: 500 })
  }).toPass()
  await control.fail({ path: own, status: 500, times: 99 })
  await more.click()
  await tryAgain(page, control)
  await expect(plant(page, /^Fern/)).toBeInViewport()
  // With the oldest draft loaded nothing is left to ask for, so the button goes.
  await expect(more).toHaveCount(0)
})

test('from the editor one comes back to the feed or the plant from which one opened it', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await page.goto(`/l/${(await control.names()).listings.single}`)
  const edit = page.getByRole('button', { name: 'Edit', exact: true })
  await edit.click()
  // Waiting until the page has gone makes sure that going back leaves the editor, not the page
  // before it.
  await expect(edit).toBeHidden()
  await page.goBack()
  await expect(edit).toBeVisible()

  await page.goto('/')
  await page.getByRole('tab', { name: 'My Feed' }).click()
  const create = page.getByRole('link', { name: 'Create a listing' })
  await create.click()
  await expect(create).toBeHidden()
  await page.goBack()
  await expect(create).toBeVisible()
})

test('a page that is open already opens the editor whenever it is asked to', async ({ page, control, signedInAs }) => {
  const listingIdToEdit = (await control.names()).listings.single
  await signedInAs('rowan')
  await openMine(page)
  // The first two rounds carry equal params, so an app that reacted only to changed params would
  // fail the second.
  for (const params of [{ listingIdToEdit }, { listingIdToEdit }, { createNewListing: true }]) {
    await openOver(page, 'Add', { screen: 'Create', params })
    await expect(mine(page)).toBeHidden()
    await page.goBack()
    await expect(mine(page)).toBeVisible()
  }
})

test('a seller whose payout account is not in order hears of it once', async ({ page, signedInAs }) => {
  await signedInAs('clay')
  await page.goto('/')
  // `openMine` would not do here, since it expects the heading before anything is closed. On the
  // second visit nothing is closed.
  await page.getByRole('tab', { name: 'Sell' }).click()
  await button(page, 'Close').click()
  await expect(mine(page)).toBeVisible()
  await page.getByRole('tab', { name: 'Discover' }).click()
  await page.getByRole('tab', { name: 'Sell' }).click()
  await expect(mine(page)).toBeVisible()
})
