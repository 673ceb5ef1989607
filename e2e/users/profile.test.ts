/*
 * Checks profile pages reached by shop name, by user id, from a push message and from other pages.
 * Each test first arranges stored records or failing reads through `control`, then opens the page
 * and compares what shows with the requests made. Pages opened on top of one another stay in the
 * document, which is why many lookups take the last match or leave out inert ones. The own page
 * adds picture uploads, and the last test scrolls through a list of several result pages.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, push, test, tryAgain } from '../app.ts'
import { hasEntered } from '../live/show.ts'

/**
 * A string matches any part of a heading in any letter case; a pattern is used where the start or
 * the form matters.
 */
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const again = (page: Page) => button(page, 'Try again')
const offers = '/services/marketplace/v1/api/listings/query'
/** The person's live shows are asked for beside them. */
const plantPages = async (control: Control) =>
  (await control.requests(offers))
    .map(({ query }) => query as Record<string, string>)
    .flatMap(query => (query.pub_type === 'live' ? [] : [query.page]))
const person = '/services/marketplace/v1/api/users/show'

/**
 * Opens a profile in the running app through a push message. Unlike `page.goto` this needs no page
 * load, so it also works while the browser is offline. Ids are looked up by name because the tests
 * do not fix them.
 */
const open = async (page: Page, control: Control, name: string) =>
  push(page, 'click', { additionalData: { screen: 'UserProfile', userId: (await control.names()).users[name] } })

test('a shop link opens in any letter case and reads the person once', async ({ page, control }) => {
  await page.goto('/shop/ROWAN')
  await expect(heading(page, 'rowan')).toBeVisible()
  // The pattern pins the form of the date but not its value. It brings its own anchors, as `exact`
  // has no effect on patterns.
  for (const text of ['4.7/5.0', /^Member since [A-Z][a-z]+, 20\d\d$/, 'Rowan H from Portland, OR', 'United States'])
    await expect(page.getByText(text, { exact: true })).toBeVisible()
  await expect(heading(page, '12 Current Listings')).toBeVisible()
  await page.getByText('Arrived in two days').scrollIntoViewIfNeeded()
  await expect(heading(page, /^3 Reviews/)).toBeVisible()
  // Counted only after plants and reviews have shown, so a second read made for either of them
  // would be included.
  expect(await control.requests(person)).toHaveLength(1)
  // Twelve plants fit on the first result page, so no second one may be asked for.
  expect(await plantPages(control)).toEqual(['1'])
})

test('whoever has nothing to show but a long name has a page all the same', async ({ page, control }) => {
  // 120 letters without a space, so the layout finds no natural place to break the line.
  const displayName = 'Noah'.repeat(30)
  await control.put('user', { displayName }, 'noah')
  await page.goto(`/u/${(await control.names()).users.noah}`)
  await expect(heading(page, 'noah')).toBeVisible()
  // A ratio of 1 means that no part of the name may be cut off by the edge of the screen.
  await expect(page.getByText(displayName)).toBeInViewport({ ratio: 1 })
  await expect(heading(page, '0 Reviews')).toBeVisible()
  // Missing facts are left out and not filled in: no "N/A", no heading for zero plants, and no
  // hint about a bio to a visitor. Only the reviews say 0.
  await expect(page.getByText(/N\/A|Current Listings|No bio/)).toHaveCount(0)
})

for (const path of ['/shop/nobody', '/u/nobody', '/shop', '/u'])
  test(`${path} leads to nobody, and back to the plants`, async ({ page }) => {
    // An unknown name, an unknown id and an address that ends before either must all lead to the
    // same page.
    await page.goto(path)
    await expect(heading(page, 'This profile could not be found')).toBeVisible()
    await button(page, 'Explore Marketplace').click()
    await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
  })

test('a closed account is found no more; what it said of others stays', async ({ page, control }) => {
  await control.put('user', { closed: 'deleted' }, 'ivy')
  await page.goto(`/u/${(await control.names()).users.ivy}`)
  await expect(heading(page, 'This profile could not be found')).toBeVisible()

  await page.goto('/shop/rowan')
  await page.getByText('Exactly the plant in the photos').scrollIntoViewIfNeeded()
  // The review keeps its text, and only the name of its author is replaced.
  await expect(page.getByText('User deleted')).toBeVisible()
})

test('one can leave before anything of a person is there', async ({ page, control }) => {
  // With the person, the plants and the reviews all held back, the page stays in its loading
  // state, and "Close" must already work there.
  for (const path of [person, offers, '*reviews/query']) await control.fail({ path, held: true })
  await page.goto(`/u/${(await control.names()).users.sage}`)
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible()
  await button(page, 'Close').click()
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
})

test('who cannot be read comes with the connection, and nobody else shows meanwhile', async ({
  page,
  context,
  control,
}) => {
  await page.goto('/shop/rowan')
  await expect(heading(page, 'rowan')).toBeVisible()
  await context.setOffline(true)
  await open(page, control, 'sage')
  await expect(again(page)).toBeVisible()
  // The person read before must not stand in for the one who could not be read.
  await expect(heading(page, 'rowan')).toHaveCount(0)
  await context.setOffline(false)
  // Nobody presses "Try again"; the return of the connection alone starts the read.
  await expect(heading(page, 'sage')).toBeVisible()
  await expect(heading(page, /Current Listings/)).toBeVisible()

  // Who was read before shows at once, whatever becomes of the next read.
  await context.setOffline(true)
  await open(page, control, 'rowan')
  await expect(heading(page, '12 Current Listings')).toBeVisible()
  // The new read cannot succeed offline, yet it must not replace what is already known with an
  // error.
  await expect(again(page)).toHaveCount(0)
})

test('from person to person: each has their own list, and the way back leads through all of them', async ({
  page,
  control,
}) => {
  // This review puts a button with Sage's name on Rowan's page, which is the way from one person
  // to the next.
  await control.put('review', { author: 'sage', subject: 'rowan', rating: 5, content: 'A fair swap.' })
  const viewMore = page.getByText('View more')
  await page.goto('/shop/rowan')
  await viewMore.click()
  // The pages underneath are still in the document, so the last match is the one on top.
  await page
    .getByRole('button', { name: /^Monstera Mint/ })
    .last()
    .click()
  await page.getByRole('button', { name: /Member since/ }).click()
  await page.getByRole('button', { name: 'Sage W' }).last().click()
  await expect(heading(page, 'sage')).toBeInViewport()
  await viewMore.last().click()
  await expect(heading(page, '37 Current Listings').last()).toBeInViewport()
  // Five steps back for the five pages opened on top of the first, in reverse order: Sage, Rowan,
  // the plant, Rowan's full list and Rowan again.
  for (const name of ['sage', 'rowan', /^Monstera Mint/, '12 Current Listings', 'rowan']) {
    await page.goBack()
    // Pages underneath are inert but present. The selector keeps only headings with no inert
    // ancestor, so a count of one means that the expected page is on top.
    await expect(page.locator(':not([inert] *)').and(heading(page, name))).toHaveCount(1)
  }
})

test('the picture of somebody who is live opens the show', async ({ page, control, signedInAs }) => {
  const { shows } = await control.names()
  await control.put('user', { publicData: { liveAt: '-1m', lastLiveId: shows['show-on-air'] } }, 'holly')
  await signedInAs('iris')
  await page.clock.install()
  await page.goto('/shop/holly')
  const badge = page.getByText('LIVE', { exact: true }).first()
  await expect(badge).toBeVisible()
  // Written as nine minutes ahead, just before both clocks move on by ten: after the jump it again
  // lies one minute in the past, as at the start.
  await control.put('user', { publicData: { liveAt: '+9m' } }, 'holly')
  await control.advance(600_000)
  // The page's clock moves by the same 600,000 ms as the one behind `control`, or the two would
  // disagree about how old `liveAt` is.
  await page.clock.fastForward(600_000)
  await expect(badge).toBeVisible()
  await button(page, 'Holly P').click()
  await hasEntered(page)
})

test.describe('on the own page', () => {
  const png = Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  )
  // The same image bytes are sent under whatever name and type the caller gives, so a refusal can
  // only come from the declared type.
  const choose = async (page: Page, name: string, mimeType: string) => {
    // Listening has to start before the clicks and be awaited after them; otherwise the event
    // could pass unheard, or the wait would block the very clicks that cause it.
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Edit').click()
    await button(page, 'Choose from library').click()
    await (await chooser).setFiles({ name, mimeType, buffer: png })
  }
  // Reads the stored record and not the page, so it tells whether a picture was really saved.
  const picture = async (control: Control) =>
    (await control.data('users')).find(({ metadata }) => metadata.username === 'iris')!.imageId

  test('a new picture shows as soon as it is saved', async ({ page, control, signedInAs }) => {
    await signedInAs('iris')
    await page.goto('/shop/Iris')
    // A visitor does not get this text, so it shows that the page knows its owner before "Edit" is
    // needed.
    await expect(page.getByText('No bio yet.')).toBeVisible()
    const before = await picture(control)
    await choose(page, 'me.png', 'image/png')
    // Saving goes on after the file is chosen, so the stored id is polled until it changes.
    await expect.poll(() => picture(control)).not.toBe(before)
    await expect(button(page, 'Iris B').locator(`img[src*="${await picture(control)}"]`)).toBeVisible()
    await expect(page.getByRole('alertdialog')).toHaveCount(0)
  })

  test('a picture of another type and one that is not saved say so', async ({ page, control, signedInAs }) => {
    await signedInAs('iris')
    await page.goto('/shop/iris')
    await expect(page.getByText('No bio yet.')).toBeVisible()
    const before = await picture(control)
    await choose(page, 'me.gif', 'image/gif')
    await expect(page.getByRole('alertdialog')).toContainText('This file type (gif) is not supported')
    await button(page, 'Ok').click()

    await control.fail({ path: '*images/upload', status: 500 })
    await choose(page, 'me.png', 'image/png')
    await expect(page.getByRole('alertdialog')).toContainText('An error has occured')
    await button(page, 'Ok').click()
    // Neither the refused type nor the failed upload may have touched the stored picture.
    expect(await picture(control)).toBe(before)
  })
})

test('all plants of a seller: page after page, a lost one again, and back to the same place', async ({
  page,
  control,
}) => {
  // Each plant is an hour older than the one before, so from newest to oldest, Plant 1 comes first
  // and Plant 250 last.
  for (let i = 1; i <= 250; i++)
    await control.put('listing', { author: 'holly', title: `Plant ${i}`, createdAt: `-${i}h`, photos: 0 })
  // Without `exact`, "Plant 1" would also match "Plant 10" and "Plant 100".
  const card = (number: number) => page.getByText(`Plant ${number}`, { exact: true })
  // Turns the wheel again and again until the target is in view, as further plants are loaded only
  // on the way down. The short inner timeout keeps the turns close together.
  const scrollTo = (target: ReturnType<typeof card>) =>
    expect(async () => {
      await page.mouse.wheel(0, 3000)
      await expect(target).toBeInViewport({ timeout: 100 })
    }).toPass({ intervals: [50] })

  await page.goto('/shop/holly')
  await page.getByText('View more').click()
  await expect(heading(page, '250 Current Listings').last()).toBeInViewport()
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await page.mouse.move(195, 500)
  // Set only once the first result page is there, so that the second is the one lost. The high
  // count keeps repeated requests failing too.
  await control.fail({ path: offers, status: 500, times: 99 })
  await scrollTo(again(page))
  // The plants already loaded stay beside the error. The first result page ends at 100, so 250
  // plants take three: 1–100, 101–200 and 201–250.
  await expect(card(100)).toBeInViewport()
  await tryAgain(page, control)
  await scrollTo(card(250))
  // A page may be asked for more than once, above all the lost one, so repeats are dropped. What
  // counts is that 1, 2 and 3 were first asked for in this order and nothing beyond them.
  expect([...new Set(await plantPages(control))]).toEqual(['1', '2', '3'])

  const place = (await card(249).boundingBox())!.y
  await card(249).click()
  await expect(heading(page, 'Plant 249')).toBeInViewport()
  await page.goBack()
  await expect(card(249)).toBeInViewport()
  // With 0 digits the two positions must differ by less than half a pixel.
  expect((await card(249).boundingBox())!.y).toBeCloseTo(place, 0)
})
