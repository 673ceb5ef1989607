/*
 * These browser tests follow the search field: its suggestions, the recent and popular searches,
 * the follow buttons beside the suggestions, and the way back from results. Each test begins with
 * openSearch, which loads the app and waits until the field has the focus, and then types and taps
 * a row. What a row stands for is checked by the query that the marketplace received last. The
 * search service is slowed or made to fail separately from the marketplace, so either can be
 * tested while the other works.
 */
import type { Page, Request } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'

/**
 * The star covers whatever path of the service is asked for.
 */
const service = '/services/search/*'
const field = (page: Page) => page.getByRole('searchbox', { name: 'Search plants...' })
const row = (page: Page, name: string) => page.getByRole('link', { name, exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

async function openSearch(page: Page) {
  await page.goto('/')
  await page.getByRole('link', { name: 'Search for Genus, Species or Sellers' }).first().tap()
  await expect(field(page)).toBeFocused()
}

/** What the marketplace was last asked to find. */
const lastSearch = async (control: Control) => {
  const asked = await control.requests('/services/marketplace/v1/api/listings/query')
  return asked.at(-1)?.query
}

test('a genus, a species and a seller are suggested, and each opens its search', async ({ page, control }) => {
  await openSearch(page)
  await field(page).fill('mons')
  // For those who do not see them come.
  await expect(page.getByText('5 suggestions')).toBeVisible()
  // Each row holds what is typed, the suggestion to tap, and the query it must lead to. A species
  // carries its genus along, and a seller is looked up by username. The text must still be there
  // after the way back, and the next round types over it.
  for (const [typed, name, search] of [
    ['mons', 'Monstera', { pub_genus: 'monstera' }],
    ['pink pr', 'Philodendron Pink Princess', { pub_genus: 'philodendron', pub_species: 'Pink Princess' }],
    ['row', 'rowan', { meta_sellerUsername: 'rowan' }],
  ] as const) {
    await field(page).fill(typed)
    await row(page, name).tap()
    await expect.poll(() => lastSearch(control)).toMatchObject(search)
    await page.goBack()
    await expect(field(page)).toHaveValue(typed)
  }
  // Nobody is signed in here, so no suggestion may offer to be followed.
  await expect(page.getByRole('button', { name: /^Follow/ })).toHaveCount(0)
})

test('a slow answer holds back neither the text nor the suggestions for a newer one', async ({ page }) => {
  // The request waits for isWanted until the test calls letItCome, so the older answer is sure to
  // come after the newer one without any guess at timing.
  const { promise: isWanted, resolve: letItCome } = Promise.withResolvers<void>()
  // The closing quote keeps longer texts out: "m" matches, "mons" does not. A request without a
  // body counts as not slow.
  const isSlow = (request: Request) => request.postData()?.includes('"query":"m"') ?? false
  // Set up before the page is opened, so that no request can slip past it.
  await page.route('**/services/search/**', async route => {
    if (isSlow(route.request())) await isWanted
    await route.continue()
  })
  await openSearch(page)
  await field(page).fill('m')
  await expect(field(page)).toHaveValue('m')
  await field(page).fill('row')
  await expect(row(page, 'rowan')).toBeVisible()

  // The wait begins before the answer is let go and is awaited only afterwards; the other way
  // round, the response could be over before anyone listened.
  const slow = page.waitForResponse(response => isSlow(response.request()))
  letItCome()
  await (await slow).finished()
  // Two frames let the page draw whatever the late answer might change. Without them the count of
  // zero could pass before a wrong row had appeared.
  await page.evaluate(() => new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn))))
  await expect(row(page, 'Monstera')).toHaveCount(0)
  await expect(row(page, 'rowan')).toBeVisible()
})

test('without the search service there are popular searches, and nothing that was found for another text', async ({
  page,
  control,
}) => {
  await control.fail({ path: service, status: 500, times: 1000 })
  await openSearch(page)
  await field(page).fill('mons')
  await expect(heading(page, 'POPULAR SEARCHES')).toBeVisible()
  await expect(heading(page, 'RECENT SEARCHES')).toHaveCount(0)

  // They come by themselves as soon as it answers.
  await control.mend()
  await expect(heading(page, 'SUGGESTIONS')).toBeVisible()
  // It fails again while the suggestions for "mons" are shown, so these must disappear and not
  // stand under "hoya".
  await control.fail({ path: service, status: 500, times: 1000 })
  await field(page).fill('hoya')
  await expect(heading(page, 'SUGGESTIONS')).toHaveCount(0)
  await expect(heading(page, 'POPULAR SEARCHES')).toBeVisible()
})

test('whoever comes back to a search finds the suggestions for its own text', async ({ page }) => {
  const onTop = page.locator(':not([inert] *)')
  await openSearch(page)
  await field(page).fill('mons')
  await row(page, 'Monstera').tap()
  await page
    .getByRole('button', { name: /, \$\d/ })
    .first()
    .tap()
  await page.getByRole('table').getByRole('link', { name: 'Monstera' }).tap()
  await page
    .getByRole('link', { name: /^Search plants/ })
    .and(onTop)
    .tap()
  await field(page).and(onTop).fill('hoy')
  await expect(row(page, 'Hoyas').and(onTop)).toBeVisible()
  // Four steps back: from the second search to the results of the tag, to the plant, to the first
  // results, and to the search with "mons".
  for (let screen = 1; screen <= 4; screen++) await page.goBack()
  await expect(field(page)).toHaveValue('mons')
  await expect(row(page, 'Monstera').and(onTop)).toBeVisible()
  await expect(row(page, 'Hoyas').and(onTop)).toHaveCount(0)
})

test('a search is found again after a restart', async ({ page, control }) => {
  await openSearch(page)
  // Enter in an empty field must lead nowhere: the next line goes on typing in the same field.
  await field(page).press('Enter')
  await field(page).fill('obliqua')
  await field(page).press('Enter')
  await expect.poll(() => lastSearch(control)).toMatchObject({ keywords: 'obliqua' })
  await page.goBack()
  // A text sent with Enter has left the field on return and stands among the rows instead, whereas
  // after a tap on a suggestion the typed text remains.
  await expect(field(page)).toHaveValue('')
  await expect(row(page, 'obliqua')).toBeVisible()

  // This loads the app anew, so the recent search can only come from something that outlasts the
  // page.
  await openSearch(page)
  await expect(heading(page, 'RECENT SEARCHES')).toBeVisible()
  // The same words were searched for earlier in this test, so only requests after this count may
  // prove that the row works.
  const before = (await control.requests('/services/marketplace/v1/api/listings/query')).length
  await row(page, 'obliqua').tap()
  await expect
    .poll(async () => (await control.requests('/services/marketplace/v1/api/listings/query')).slice(before))
    .toContainEqual(expect.objectContaining({ query: expect.objectContaining({ keywords: 'obliqua' }) }))
})

test('a suggested genus and a seller can be followed', async ({ page, control, signedInAs }) => {
  // Reads the stored users at each call, so that a poll sees a change as soon as it is saved.
  const iris = async () => (await control.data('users')).find(({ metadata }) => metadata.username === 'iris')!
  await signedInAs('iris')
  await openSearch(page)
  await field(page).fill('philo')
  // She follows this seller already.
  await expect(row(page, 'rowan')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Follow rowan' })).toHaveCount(0)
  // The button has to disappear after each tap. That is the page's side; the polls below check
  // that both were stored.
  for (const name of ['Follow Philodendron', 'Follow linden']) {
    await page.getByRole('button', { name }).tap()
    await expect(page.getByRole('button', { name })).toHaveCount(0)
  }
  const { linden } = (await control.names()).users
  // The order counts as well: the new genus stands after the two that she followed before.
  await expect
    .poll(async () => (await iris()).privateData.genusesFollowed)
    .toEqual(['monstera', 'anthurium', 'philodendron'])
  await expect.poll(async () => (await iris()).publicData.followed).toContain(linden)

  // One that could not be saved can be tried again.
  await control.fail({ path: '/services/marketplace/v1/api/current_user/update_profile', status: 400, held: true })
  await field(page).fill('hoy')
  const hoyas = page.getByRole('button', { name: 'Follow Hoyas' })
  await hoyas.tap()
  // The answer is still held here, so the button goes at once on the press, and comes back only
  // when the refusal is let through.
  await expect(hoyas).toHaveCount(0)
  await control.release()
  await expect(hoyas).toBeVisible()
})

test('a touch beside the plant loses no results: their filter and place are there again', async ({ page }) => {
  const onTop = page.locator(':not([inert] *)')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).and(onTop).tap()
  await openSearch(page)
  await field(page).fill('mons')
  await row(page, 'Monstera').tap()
  await press('Filters')
  await page.getByRole('checkbox', { name: 'up to $100' }).tap()
  await press('Filter')
  const isFiltered = page.getByRole('button', { name: 'Filters, some are on' }).and(onTop)
  const tag = page.getByRole('button', { name: 'Variegated' }).and(onTop).last()
  await expect(isFiltered).toBeVisible()
  // Scrolled into view before it is measured, since a later tap would otherwise scroll the list
  // and change the place.
  await tag.scrollIntoViewIfNeeded()
  const place = await tag.boundingBox()
  // The place is polled because the list may need a moment to return to it. Filter and place are
  // checked after both ways out, Close on the search screen and Back from the results of the tag.
  const isAsBefore = async () => {
    await expect(isFiltered).toBeVisible()
    await expect.poll(() => tag.boundingBox()).toEqual(place)
  }

  await page
    .getByRole('link', { name: /^Search plants/ })
    .and(onTop)
    .tap()
  await expect(field(page).and(onTop)).toBeFocused()
  await press('Close')
  await isAsBefore()
  await tag.tap()
  await expect(heading(page, 'Variegated').and(onTop)).toBeVisible()
  await press('Back')
  await isAsBefore()
})
