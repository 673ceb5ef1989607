import type { Page } from '@playwright/test'
import { type Control, expect, hide, test, tryAgain } from '../app.ts'

const queries = '/services/marketplace/v1/api/listings/query'
const asked = (control: Control) => expect.poll(async () => (await control.requests(queries)).at(-1)?.query)
/** Only of the screen on top. */
const link = (page: Page, name: string | RegExp) =>
  page.getByRole('link', { name, exact: true }).and(page.locator(':not([inert] *)'))
const results = (page: Page) => page.getByText(/^\d+ results?$/)
/** The slide that fills the window. */
const slide = (page: Page, name: string) => expect(link(page, name)).toBeInViewport({ ratio: 0.9 })

test('slides lead to plants of a genus, to an article and to a page of the app', async ({ page, control }) => {
  await page.goto('/')
  await link(page, 'Monsteras with character').tap()
  await expect(results(page)).toHaveText('14 results')
  await asked(control).toMatchObject({ pub_genus: 'monstera', sort: expect.stringContaining('viewsByCurrentDay') })
  await page.goBack()

  await link(page, 'Variegation explained').tap()
  const article = page.getByRole('dialog', { name: 'Web page' })
  await expect(article.frameLocator('iframe').getByRole('heading', { name: 'Variegation explained' })).toBeVisible()
  await article.getByRole('button', { name: 'Close' }).tap()
  await expect(article).toHaveCount(0)

  await link(page, 'Plants from verified sellers').tap()
  await expect(results(page)).toBeVisible()
  await asked(control).toMatchObject({ meta_verified: 'true' })
})

test('slides take turns by themselves, but not unseen, under a finger, nor while one has the focus', async ({
  page,
}) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await page.clock.install()
  await page.goto('/')
  await slide(page, 'Monsteras with character')
  await hide(page, true)
  await page.clock.runFor(12_000)
  await hide(page, false)
  // Waiting for it would pass as well once all have had their turn.
  await expect(link(page, 'Monsteras with character')).toBeInViewport({ ratio: 0.9, timeout: 3000 })
  await page.clock.runFor(6000)
  await slide(page, 'Variegation explained')

  await link(page, 'Variegation explained').focus()
  await page.clock.runFor(12_000)
  await slide(page, 'Variegation explained')
  await link(page, 'Variegation explained').blur()

  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: x ? [{ x, y: 300 }] : [] })
  await touch('touchStart', 300)
  await page.clock.runFor(12_000)
  await slide(page, 'Variegation explained')
  for (const x of [270, 200, 120, 60]) await touch('touchMove', x)
  await touch('touchEnd')
  await slide(page, 'Plants from verified sellers')
  await page.clock.runFor(6000)
  await slide(page, 'Monsteras with character')
})

test('without slides of the editors, one says what this place is', async ({ page, control }) => {
  await control.put('settings', { hero: null }, 'mobile-home-page')
  await page.goto('/')
  await link(page, /^The official home/).tap()
  await expect(results(page)).toBeVisible()
  expect((await control.requests(queries)).at(-1)?.query).not.toHaveProperty('pub_genus')
})

test('a row of plants that did not come can be asked for again, and leads to its plants', async ({ page, control }) => {
  await control.fail({ path: queries, match: 'auction', status: 500, times: 99 })
  await page.goto('/')
  await tryAgain(page, control)
  const auction = page.getByRole('button', { name: /^Philodendron Spiritus Sancti/ }).first()
  await auction.tap()
  await expect(page.getByRole('heading', { name: /^Philodendron Spiritus Sancti/ })).toBeVisible()
  await page.goBack()

  await link(page, /^Auctions See All/i).tap()
  await expect(results(page)).toBeVisible()
  await asked(control).toMatchObject({ pub_type: 'auction', sort: expect.stringContaining('auctionDate') })
})

test('one try, or a new connection, asks for all rows that did not come', async ({ page, control }) => {
  const again = page.getByRole('button', { name: 'Try again' })
  const rows = page.getByRole('link', { name: /See All/i })
  for (const isPressed of [true, false]) {
    await control.fail({ path: queries, status: 500, times: 99 })
    await page.goto('/')
    await expect(again).toHaveCount(3)
    if (isPressed) await tryAgain(page, control)
    else {
      await control.mend()
      await page.evaluate(() => dispatchEvent(new Event('online')))
    }
    await expect(again).toHaveCount(0)
    await expect(rows).toHaveCount(3)
  }
})

test('an auction is closed when its time is up; who comes back after minutes finds the rows of now', async ({
  page,
  control,
}) => {
  const ending = page.getByRole('button', { name: /^Philodendron Spiritus Sancti/ }).first()
  const pass = async (ms: number) => {
    await control.advance(ms)
    await page.clock.fastForward(ms)
  }
  await page.clock.install()
  await page.goto('/')
  await expect(ending).toContainText(/0h \dm/)
  await page.getByRole('tab', { name: 'Profile' }).tap()
  await control.put('listing', { publicData: { type: 'auction', auctionDate: '+1d', species: 'Fresh' } })
  await page.getByRole('tab', { name: 'Discover' }).tap()
  await pass(130_000)
  await expect(ending).toHaveAccessibleName(/, Closed/)
  await expect(ending).toContainText('Closed')
  await expect(page.getByRole('button', { name: /Fresh/ })).toHaveCount(0)

  await page.getByRole('tab', { name: 'Profile' }).tap()
  await pass(60_000)
  await page.getByRole('tab', { name: 'Discover' }).tap()
  await expect(page.getByRole('button', { name: /Fresh/ }).first()).toBeVisible()
})

test('ready searches and genera open the results, named as in the history', async ({ page, control }) => {
  await page.goto('/')
  await link(page, 'Deals Under $100').tap()
  await expect(results(page)).toBeVisible()
  await asked(control).toMatchObject({ pub_type: 'sell', price: '1,10000' })
  await page.goBack()
  await link(page, 'Hoya').tap()
  await expect(results(page)).toBeVisible()
  await asked(control).toMatchObject({ pub_genus: 'hoyas' })
  await page.goBack()
  await link(page, /^Search for/).tap()
  for (const name of ['Hoya', 'Deals Under $100']) await expect(link(page, name)).toBeVisible()
})

test('who has too old a version is sent for the new one, each time they come back', async ({ page, control }) => {
  await control.put('update', { version: '1.0.0', target: { platform: 'android' } })
  await page.goto('/')
  const alert = page.getByRole('alertdialog', { name: 'New Version Available' })
  await expect(alert).toBeVisible()
  await page.keyboard.press('Escape')
  const store = page.waitForEvent('popup')
  await alert.getByRole('button', { name: 'Update' }).tap()
  await store
  await expect(alert).toHaveCount(0)

  await page.getByRole('tab', { name: 'Profile' }).tap()
  await page.getByRole('tab', { name: 'Discover' }).tap()
  await expect(alert).toBeVisible()
})
