/*
 * These browser tests follow the feed that a signed-in person finds at the root page: the order of
 * its genera, its pages, what is new, and how it begins anew or fails. Data is first laid down
 * through `control`, then someone signs in and the page is opened. The checks look from two sides:
 * at the page, by roles and accessible names, and at the recorded requests, which askedFor
 * condenses to strings such as "monstera,anthurium 1". Delays and failures have to be set before
 * the press or scroll that should meet them.
 */
import type { Locator, Page } from '@playwright/test'
import { type Control, expect, test, tryAgain } from '../app.ts'

const query = '/services/marketplace/v1/api/listings/query'
const plant = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name })

/** More than one page of a genus that iris follows, and a plant of one that she does not. */
const fill = async (control: Control, number = 50) => {
  // Awaited before anything is put, because the plants are added to what the reset leaves.
  await control.reset('people')
  // Within fill this hides the locator of the same name above: here it stores a listing. Nine days
  // of age keep these plants older than the last visit of one day ago that a test below sets.
  const plant = (genus: string, species: string, viewsByCurrentDay = 0) =>
    control.put('listing', { createdAt: '-9d', publicData: { genus, species }, metadata: { viewsByCurrentDay } })
  // Views fall as the index rises: of 50 plants, Old 0 gets 50 views and Old 49 gets 1. That gives
  // them a definite order although they are put at the same time. /Old 0/ matches a single plant,
  // since the numbers are not padded.
  const old = Array.from({ length: number }, (_, i) => plant('monstera', `Old ${i}`, number - i))
  await Promise.all([...old, plant('hoyas', 'Kerrii')])
}

/** Which genera the pages of the feed were asked for. */
const askedFor = async (control: Control) => {
  const queries = (await control.requests(query)).map(({ query }) => query as Record<string, string>)
  // Queries without pub_hasStock give an empty array, which flatMap drops. One without pub_genus
  // counts as "all", so a stocked query for page 2 alone becomes "all 2".
  return queries.flatMap(({ pub_hasStock, pub_genus = 'all', page }) => (pub_hasStock ? `${pub_genus} ${page}` : []))
}

const scroll = async (page: Page, to: 'top' | 'end') => {
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(195, 500)
  await page.mouse.wheel(0, to === 'end' ? 100_000 : -100_000)
}

/** Pages come in on the way, and cards of the editors stand anywhere. */
const scrollUntilSeen = (page: Page, what: Locator) =>
  expect(async () => {
    // Every try scrolls again, because a page that has come in meanwhile moves the end further
    // down. The short limit on the next line keeps a miss from holding up the next scroll.
    await scroll(page, 'end')
    await expect(what).toBeInViewport({ timeout: 500 })
  }).toPass()

test("the person's genera come first, then all others, page after page", async ({ page, control, signedInAs }) => {
  await fill(control)
  await signedInAs('iris')
  await page.goto('/')
  await expect(plant(page, /Old 0/)).toBeVisible()
  await scrollUntilSeen(page, plant(page, /Kerrii/))
  // toEqual also rules out a page that is asked for twice, and any page of all genera before those
  // of the followed ones are through.
  expect(await askedFor(control)).toEqual(['monstera,anthurium 1', 'monstera,anthurium 2', 'all 1', 'all 2'])
})

test('who follows no genus is asked once, and sees all plants meanwhile', async ({ page, control, signedInAs }) => {
  await signedInAs('noah')
  await page.goto('/')
  await expect(heading(page, "Curate noah's Feed")).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).tap()
  await expect(plant(page, /Pink Princess/)).toBeVisible()
  await tab(page, 'Messages').tap()
  await tab(page, 'My Feed').tap()
  // The plant is awaited before the heading is counted; otherwise a tab that had not drawn yet
  // would pass for one without the question.
  await expect(plant(page, /Pink Princess/)).toBeVisible()
  await expect(heading(page, "Curate noah's Feed")).toHaveCount(0)

  await page.getByRole('link', { name: 'Follow' }).tap()
  await page.getByRole('checkbox', { name: 'Hoyas' }).tap()
  await page.getByRole('button', { name: 'Done' }).tap()
  // Polled, since the request goes out some time after the tap. The absence of Pink Princess is
  // checked only once a plant of the new genus is there.
  await expect.poll(() => askedFor(control)).toContain('hoyas 1')
  await expect(plant(page, /^Hoyas/).first()).toBeVisible()
  await expect(plant(page, /Pink Princess/)).toHaveCount(0)
})

test('what is new since the last visit stands out until one has been elsewhere', async ({
  page,
  control,
  signedInAs,
}) => {
  await fill(control, 20)
  const fresh = ['One', 'Two', 'Three']
  for (const species of fresh) await control.put('listing', { createdAt: '-2h', publicData: { species } })
  await signedInAs('iris')
  // 86,400,000 ms are one day, so the plants from two hours ago are new and those of fill are not,
  // which makes the 3 on the tab. localStorage belongs to an origin, so the page must already be
  // at the app's here, and the value must be there before the feed is opened.
  await page.evaluate(() => localStorage.setItem('LAST_VISITED_AT', new Date(Date.now() - 86_400_000).toISOString()))
  await page.goto('/')
  await expect(tab(page, 'My Feed')).toContainText('3')

  // Scrolled before anything is measured: bounding boxes are relative to the viewport, and the
  // heights below can be compared only while nothing scrolls.
  await heading(page, 'iris Plant Feed').scrollIntoViewIfNeeded()
  const top = async (name: string | RegExp) => (await plant(page, name).boundingBox())!.y
  const [first, last] = await Promise.all(
    ['New listings', 'iris Plant Feed'].map(name => heading(page, name).boundingBox()),
  )
  for (const name of fresh) {
    expect(await top(new RegExp(name))).toBeGreaterThan(first!.y)
    expect(await top(new RegExp(name))).toBeLessThan(last!.y)
  }
  expect(await top(/Old 0/)).toBeGreaterThan(last!.y)

  // Nobody is back from a plant within the half second in which a new list still draws.
  await page.waitForTimeout(600)
  const before = await plant(page, /Old 0/).boundingBox()
  const back = page.getByRole('button', { name: 'Back' }).last()
  // A tap opens nothing where the live row has just pushed the plants down.
  await expect(async () => {
    await plant(page, /Old 0/).tap({ timeout: 1000 })
    await expect(back).toBeVisible({ timeout: 5000 })
  }).toPass()
  await back.tap()
  await expect(tab(page, 'My Feed')).not.toContainText('3')
  await expect(heading(page, 'New listings')).toHaveCount(0)
  const after = await plant(page, /Old 0/).boundingBox()
  // The same x means that the plant has kept its column, though the section above it is gone.
  expect(after!.x).toBe(before!.x)
  // Only the headings are gone.
  expect(Math.abs(after!.y - before!.y)).toBeLessThan(150)
})

test("a new beginning shows placeholders from the press on, then the newest of one's genera", async ({
  page,
  control,
  signedInAs,
}) => {
  await fill(control, 10)
  await signedInAs('iris')
  await page.goto('/')
  await expect(plant(page, /Old 0/)).toBeVisible()
  const placeholders = page.getByRole('progressbar', { name: 'Loading' })
  // A delay of 1.5 seconds gives the placeholders time to be seen. It is set anew before each of
  // the two new beginnings below.
  const isSlow = { path: query, match: 'pub_hasStock', delayMs: 1500 }

  // Put only after the feed has been drawn, so that nothing but a new beginning can bring it in.
  await control.put('listing', { createdAt: '+0s', publicData: { genus: 'monstera', species: 'Fresh' } })
  await control.fail(isSlow)
  await page.getByRole('button', { name: 'Fernquill' }).tap()
  await expect(placeholders).toBeVisible()
  await expect(plant(page, /Old 0/)).toHaveCount(0)
  await expect(plant(page, /Monstera/).first()).toHaveAccessibleName(/Fresh/)

  await page.getByRole('link', { name: 'Follow', exact: true }).tap()
  await page.getByRole('checkbox', { name: 'Hoyas' }).tap()
  await control.fail(isSlow)
  await page.getByRole('button', { name: 'Done' }).tap()
  await expect(placeholders).toBeVisible()
  await scrollUntilSeen(page, plant(page, /Kerrii/))
  // toContain, not toEqual, because the record also holds the requests from before the genus was
  // added.
  expect(await askedFor(control)).toContain('monstera,anthurium,hoyas 1')
})

test('the feed stays as it is while one looks and for who comes back soon; after an hour away it begins anew', async ({
  page,
  control,
  signedInAs,
}) => {
  await fill(control, 10)
  await signedInAs('iris')
  // Installed before the page is opened, so that the app reads the time and sets its timers by
  // this clock from the start.
  await page.clock.install()
  await page.goto('/')
  await expect(plant(page, /Old 0/)).toBeVisible()
  // The server and the browser have a clock each. Both must move by the same amount, or the two
  // would disagree about how old a plant or a feed is.
  const pass = async (minutes: number) => {
    await control.advance(minutes * 60_000)
    await page.clock.fastForward(minutes * 60_000)
  }
  // The time passes while the other tab is open, so it counts as time away and not as time spent
  // looking.
  const comeBackAfter = async (minutes: number) => {
    await tab(page, 'Messages').tap()
    await pass(minutes)
    await tab(page, 'My Feed').tap()
  }
  await control.put('listing', { createdAt: '+1m', publicData: { genus: 'monstera', species: 'Fresh' } })
  // Seven steps of ten minutes make 70 minutes in view, more than the hour that matters when one
  // is away. Neither they nor the ten minutes elsewhere may bring in Fresh.
  for (let minutes = 0; minutes < 70; minutes += 10) await pass(10)
  await comeBackAfter(10)
  await expect(plant(page, /Old 0/)).toBeVisible()
  await expect(plant(page, /Fresh/)).toHaveCount(0)

  await comeBackAfter(61)
  await expect(plant(page, /Fresh/)).toBeVisible()
  // Once, not also for the hour that has passed.
  for (let minutes = 0; minutes < 70; minutes += 10) await pass(10)
  // Only the length is used: slice leaves the requests made since the press, and the first page
  // must be among them exactly once.
  const before = await askedFor(control)
  await page.getByRole('button', { name: 'Fernquill' }).tap()
  await expect(plant(page, /Fresh/)).toBeVisible()
  const asked = (await askedFor(control)).slice(before.length)
  expect(asked.filter(query => query === 'monstera,anthurium 1')).toHaveLength(1)
})

test('a feed that does not come says so, and what is shown stays', async ({ page, control, signedInAs }) => {
  await fill(control)
  // The high number lets repeated requests fail as well, until the test itself ends the failure.
  const isDown = { path: query, match: 'pub_hasStock', status: 500, times: 99 }
  await control.fail(isDown)
  await signedInAs('iris')
  await page.goto('/')
  const again = page.getByRole('button', { name: 'Try again' })
  await expect(again).toBeInViewport({ ratio: 1 })
  await tryAgain(page, control)
  await expect(plant(page, /Old 0/)).toBeVisible()

  // A further page.
  await control.fail(isDown)
  await scrollUntilSeen(page, again)
  await tryAgain(page, control)
  await scrollUntilSeen(page, plant(page, /Kerrii/))

  // A refresh.
  await control.fail(isDown)
  await page.getByRole('button', { name: 'Fernquill' }).tap()
  await expect(again).toBeInViewport({ ratio: 1 })
  // Attached is enough: the plant must still be in the document, wherever the list is scrolled to.
  await expect(plant(page, /Old 0/)).toBeAttached()
})

test('while the record of a member is awaited, the feed names no plan, and nobody is told that they are gone', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('fern')
  await control.fail({ path: '/services/marketplace/v1/api/current_user/show', held: true, times: 9 })
  await page.goto('/')
  const plan = page.getByRole('link', { name: /^Membership/ })
  // A string must match the whole text, so this fails as soon as a plan is named, while the
  // locator finds the link with or without one.
  await expect(plan).toHaveText('Membership')
  await page.getByRole('link', { name: 'My Profile' }).tap()
  await expect(tab(page, 'Profile')).toHaveAttribute('aria-selected', 'true')
  await control.release()
  await expect(page.getByRole('button', { name: 'See my profile' })).toBeVisible()
  await tab(page, 'My Feed').tap()
  await expect(plan).toHaveText('Membership: Starter Plan')
})
