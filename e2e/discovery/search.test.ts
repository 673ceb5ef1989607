/*
 * These browser tests follow the result screens of the marketplace: paging, sorting, prices,
 * shared links, and what is still in place when one returns. Screens that are covered by another
 * stay in the document and are inert, so the helpers join their locators with onTop; without it
 * they would also find the cards and counts underneath. `control` makes the listings query fail
 * and tells what was last asked. Places are measured before a screen is left and compared after
 * the way back.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, openLink, test, tryAgain } from '../app.ts'

const queries = '/services/marketplace/v1/api/listings/query'
/** Only of the screen on top. */
const onTop = ':not([inert] *)'
/**
 * A card is told from other buttons by the price in its name, a comma and a dollar amount such as
 * ", $55" or ", $1,250".
 */
const cards = (page: Page) => page.getByRole('button', { name: /, \$[\d,]+/ }).and(page.locator(onTop))
/**
 * The exact name matters: without it "Filter" would match "Filters" as well. Where several buttons
 * share a name, the first is pressed.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).and(page.locator(onTop)).first().tap()
const count = (page: Page) => page.getByText(/^\d+ results?$/).and(page.locator(onTop))
/**
 * Undefined while nothing has been asked. The tests poll it, since a request may be recorded later
 * than the page changes.
 */
const lastQuery = async (control: Control) => (await control.requests(queries)).at(-1)?.query

test('results come page by page, and stay in place while one looks at a plant', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('noah')
  await page.goto('/marketplace?pub_type=sell')
  await expect(count(page)).toHaveText('109 results')
  // Set only once the first page is there, so that it is the next page that fails.
  await control.fail({ path: queries, status: 500, times: 99 })
  // Brings the pointer over the list, which the wheel below then scrolls.
  await cards(page).first().hover()
  await expect(async () => {
    await page.mouse.wheel(0, 3000)
    await expect(page.getByRole('button', { name: 'Try again' })).toBeInViewport({ timeout: 200 })
  }).toPass()
  await tryAgain(page, control)
  await expect.poll(() => lastQuery(control)).toMatchObject({ page: '2' })

  // Cards may still move while a page is coming in, so the place is measured only after the last
  // progress bar has gone.
  await expect(page.getByRole('progressbar').and(page.locator(onTop))).toHaveCount(0)
  // Cards out of sight may be used for other plants at any time.
  const name = await cards(page).evaluateAll(all => {
    // Takes only cards that are wholly in view and clear of the top 60 pixels: one with its top at
    // 40 is passed over. A tap on a card partly out of view would scroll it first and spoil the
    // comparison of places. The function runs in the browser, so it has to be defined inside the
    // callback.
    const isInSight = ({ top, bottom }: DOMRect) => top > 60 && bottom < innerHeight
    return all.find(card => isInSight(card.getBoundingClientRect()))!.getAttribute('aria-label')!
  })
  // Found by name and not by position, so that it remains the same plant when the elements are
  // reused.
  const card = cards(page).and(page.getByRole('button', { name, exact: true }))
  const place = await card.boundingBox()
  const look = async () => {
    await card.tap()
    await expect(page.getByRole('button', { name: /^Buy/ })).toBeVisible()
    await page.goBack()
    await expect(card).toBeVisible()
  }
  await look()
  expect(await card.boundingBox()).toEqual(place)
  await look()
  // Whoever keeps looking at a genus is interested.
  const interests = async () => {
    const users = await control.data('users')
    return users.find(({ metadata }) => metadata.username === 'noah')?.privateData.genusesInterests
  }
  // Which plant was in view is left open, so any genus will do, but there must be exactly one.
  await expect.poll(interests).toEqual([expect.any(String)])
})

test('a search can be sorted, and a tag on a plant leads to more of the kind', async ({ page, control }) => {
  await page.goto('/marketplace?pub_genus=monstera')
  await expect(count(page)).toHaveText('14 results')
  await press(page, 'Filters')
  // The button's name includes the order in force, so this step also depends on Trending being the
  // one at the start.
  await press(page, 'Sort by, Trending')
  await press(page, 'Lowest price')
  await press(page, 'Filter')
  // The comma ends the price, so $170 would not match.
  await expect(cards(page).first()).toHaveAccessibleName(/\$17,/)

  // A search that fails says which one it is, without the plants of the one before.
  await control.fail({ path: queries, status: 500, times: 99 })
  // The failure is already set when the tag is pressed, so the new screen never gets results of
  // its own before the checks below.
  await press(page, 'Variegated')
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Variegated' }).and(page.locator(onTop))).toBeVisible()
  await expect(cards(page)).toHaveCount(0)
  await tryAgain(page, control)
  await expect(count(page)).toHaveText('20 results')
  await expect.poll(() => lastQuery(control)).toMatchObject({ pub_variegation: 'yes' })
})

test('a shared link opens the same search', async ({ page, control, origin }) => {
  await page.goto('/marketplace?keywords=pink+princess&pub_genus=philodendron%2Cmonstera')
  await expect(count(page)).toBeVisible()
  await press(page, 'Share')
  const link = await page.getByRole('alertdialog', { name: 'Link copied' }).getByText(/^http/).textContent()
  // Scheme and host are replaced by those of the server under test; path and query remain as they
  // were shared.
  await page.goto(link!.replace(/^https?:\/\/[^/]+/, origin))
  await expect(count(page)).toBeVisible()
  // The plus sign has become a space and %2C a comma, so the values arrive as they were meant and
  // not as they were written in the address.
  await expect
    .poll(() => lastQuery(control))
    .toMatchObject({ keywords: 'pink princess', pub_genus: 'philodendron,monstera' })

  // It has no name of its own, by which it could be found among the recent ones.
  await page.getByRole('link', { name: /^Search plants/ }).tap()
  await expect(page.getByRole('heading', { name: 'SUGGESTIONS' })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'RECENT SEARCHES' })).toHaveCount(0)
})

test('buyers abroad pay no fee', async ({ page, signedInAs }) => {
  // The same search is opened twice, first by a visitor and then by maple. The first card costs
  // $55 and then $50, so the difference comes from the person alone.
  const princess = '/marketplace?keywords=pink+princess&pub_genus=philodendron'
  await page.goto(princess)
  await expect(cards(page).first()).toHaveAccessibleName(/\$55,/)
  await signedInAs('maple')
  await page.goto(princess)
  await expect(cards(page).first()).toHaveAccessibleName(/\$50,/)
})

test('results in the feed are there again after another search', async ({ page, control, origin, signedInAs }) => {
  await signedInAs('iris')
  await page.goto('/')
  // Members start in their feed.
  await expect(page.getByRole('tab', { name: 'My Feed', selected: true })).toBeVisible()
  await openLink(page, `${origin}/marketplace?pub_genus=monstera`)
  await expect(count(page)).toHaveText('14 results')
  // A locator is resolved anew at each use: after the return this is again the sixth card of the
  // screen on top, not a remembered element.
  const card = cards(page).nth(5)
  await card.scrollIntoViewIfNeeded()
  const place = await card.boundingBox()
  await page.getByRole('tab', { name: 'Discover' }).tap()
  await page.getByRole('link', { name: 'Variegated' }).and(page.locator(onTop)).tap()
  await expect(count(page)).toHaveText('20 results')
  await page.goBack()
  await page.getByRole('tab', { name: 'My Feed' }).tap()
  await expect(card).toBeInViewport()
  expect(await card.boundingBox()).toEqual(place)
  // The quoted genus may occur once in all recorded queries, so the way back must show the results
  // that were kept and not ask again. With no match at all, match gives null and the check fails,
  // too.
  expect(JSON.stringify(await control.requests(queries)).match(/"monstera"/g)).toHaveLength(1)
})

test('a search from the page of a plant leads back to it, and through its own search home', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('link', { name: 'Variegated' }).and(page.locator(onTop)).tap()
  await expect(count(page)).toHaveText('20 results')
  await cards(page).first().tap()
  // Joined with onTop, this is visible only while the page of the plant is the uppermost screen,
  // which is what the first step back has to restore.
  const facts = page.getByRole('table').and(page.locator(onTop))
  await facts.getByRole('link').first().tap()
  await expect(count(page)).toBeVisible()
  await page.goBack()
  await expect(facts).toBeVisible()
  await page.goBack()
  await expect(count(page)).toHaveText('20 results')
  // The third step back: the first left the search from the plant, the second the plant, and this
  // one leaves the search it was found in.
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
})

test("a log-out closes the search in the feed's tab", async ({ page, origin, signedInAs }) => {
  await signedInAs('iris')
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'My Feed', selected: true })).toBeVisible()
  await openLink(page, `${origin}/marketplace?pub_genus=monstera`)
  await expect(count(page)).toHaveText('14 results')
  await page.getByRole('tab', { name: 'Profile' }).tap()
  await press(page, 'Log Out')
  await press(page, 'Yes')
  await page.getByRole('tab', { name: 'My Feed' }).tap()
  await expect(page.getByRole('button', { name: 'Sign In', exact: true }).and(page.locator(onTop))).toBeVisible()
  // Deliberately without onTop: the results must be gone from the whole document, not just covered
  // by the sign-in.
  await expect(page.getByText(/^\d+ results?$/)).toHaveCount(0)
})
