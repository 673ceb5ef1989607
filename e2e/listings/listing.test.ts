import type { Page } from '@playwright/test'
import { comeBack, expect, openLink, push, test, tryAgain } from '../app.ts'
import { button, heading } from '../buyer.ts'
import { listingNamed } from '../seller.ts'

const show = '/services/marketplace/v1/api/listings/show'

/** Notes what jumps from now on. A font that comes a second after the start moves letters, also on covered pages. */
const watchJumps = async (page: Page) => {
  await page.waitForFunction(() =>
    [...document.fonts].some(({ family, status }) => family === 'Poppins-SemiBold' && status === 'loaded'),
  )
  await page.evaluate(() => {
    const add = (list: PerformanceObserverEntryList) => {
      for (const entry of list.getEntries()) Object.assign(window, { jumps: [...jumps(), entry.toJSON()] })
    }
    const jumps = () => (window as { jumps?: unknown[] }).jumps ?? []
    new PerformanceObserver(add).observe({ type: 'layout-shift' })
  })
}

test('opened by a link, the page takes its shape at once, and nothing jumps when the plant comes', async ({
  page,
  control,
}) => {
  await control.fail({ path: show, held: true })
  await page.goto(`/l/${(await control.names()).listings['auction-running']}`)
  await expect(button(page, 'Back')).toBeVisible()
  await watchJumps(page)
  await control.release()
  await expect(heading(page, 'Monstera Albo Half Moon')).toBeVisible()
  await expect(button(page, 'Place bid')).toBeVisible()
  await expect(heading(page, 'rowan also sells')).toBeAttached()
  expect(await page.evaluate(() => (window as { jumps?: unknown[] }).jumps)).toBeUndefined()
})

test('opened from a card, it shows what the card knew, and nothing jumps when the rest comes', async ({
  page,
  control,
}) => {
  await page.goto('/shop/rowan')
  await control.fail({ path: show, held: true })
  await button(page, /^Monstera Albo Half Moon/).tap()
  await expect(heading(page, 'Listed by')).toBeAttached()
  // The page slides in.
  await button(page, 'Back').tap({ trial: true })
  await watchJumps(page)
  await control.release()
  await expect(button(page, 'Place bid')).toBeVisible()
  expect(await page.evaluate(() => (window as { jumps?: unknown[] }).jumps)).toBeUndefined()
})

test('what cannot be read can be tried again; what is gone leads on', async ({ page, control }) => {
  const { listings } = await control.names()
  await control.fail({ path: show, status: 500, times: 99 })
  await page.goto(`/l/${listings['pink-princess']}`)
  await tryAgain(page, control)
  await expect(heading(page, 'Philodendron Pink Princess')).toBeVisible()

  for (const id of [listings.draft, 'nonsense']) {
    await page.goto(`/l/${id}`)
    await expect(heading(page, 'This plant is no longer here')).toBeVisible()
  }
  await button(page, 'Explore Marketplace').tap()
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
})

test('a plant that only a list has told of is not sold before its page is read, which goes on by itself', async ({
  page,
  control,
}) => {
  await page.goto('/shop/rowan')
  await control.fail({ path: show, status: 500, times: 99 })
  await button(page, /^Monstera Mint/).tap()
  await expect(page.getByText('The rest of this listing could not be loaded.')).toBeAttached()
  await expect(heading(page, 'Monstera Mint')).toBeVisible()
  await expect(button(page, /^(Buy|Offer)/)).toHaveCount(0)
  await control.mend()
  await expect(button(page, 'Buy now')).toBeVisible()
  await expect(page.getByText('The only one I have')).toBeAttached()
})

test('a link brings another plant to the open page; each shows its own seller', async ({ page, control, origin }) => {
  const { listings } = await control.names()
  await page.goto(`/l/${listings['pink-princess']}`)
  await expect(heading(page, 'rowan also sells')).toBeAttached()
  await openLink(page, `${origin}/l/${listings.bare}`)
  await expect(heading(page, 'Scindapsus Pictus')).toBeVisible()
  await expect(heading(page, 'sage also sells')).toBeAttached()
  await expect(heading(page, 'rowan also sells')).toHaveCount(0)
  await openLink(page, `${origin}/l/${listings['pink-princess']}`)
  await expect(heading(page, 'rowan also sells')).toBeAttached()
  await expect(heading(page, 'sage also sells')).toHaveCount(0)

  const views = await control.requests('*countView')
  expect(views.map(({ body }) => body)).toEqual([
    { listingId: listings['pink-princess'] },
    { listingId: listings.bare },
  ])
})

test('another plant on a page that stands waits for no screen to slide in', async ({ page, control, origin }) => {
  const { listings } = await control.names()
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await page.clock.install()
  await page.goto(`/l/${listings['pink-princess']}`)
  await expect(heading(page, 'rowan also sells')).toBeAttached()
  await page.clock.pauseAt(Date.now() + 60_000)
  await openLink(page, `${origin}/l/${listings.bare}`)
  await expect(heading(page, 'Scindapsus Pictus')).toBeVisible()
  await expect(heading(page, 'Listed by')).toBeAttached()
})

test('a badge never stands in a line of its own', async ({ page, control }) => {
  await page.goto(`/l/${(await control.names()).listings['auction-sold']}`)
  const title = heading(page, 'Anthurium Delta Force')
  const badge = title.getByRole('img', { name: 'Verified' })
  for (let width = 320; width <= 400; width += 5) {
    await page.setViewportSize({ width, height: 844 })
    expect((await badge.boundingBox())!.x - (await title.boundingBox())!.x, `${width} wide`).toBeGreaterThan(50)
  }
})

test('a photo opens over the whole screen and closes again; the page stays on its own', async ({ page, control }) => {
  await page.goto(`/l/${(await control.names()).listings['pink-princess']}`)
  await button(page, 'Photo 2 of 4').scrollIntoViewIfNeeded()
  await button(page, 'Photo 2 of 4').tap()
  const viewer = page.getByRole('dialog', { name: 'Photos' })
  const photo = viewer.locator('img').nth(1)
  await expect(photo).toBeVisible()
  const width = async () => (await photo.boundingBox())!.width
  await expect(async () => {
    for (let tap = 0; tap < 2; tap++) await page.touchscreen.tap(195, 420)
    await expect.poll(width, { timeout: 2000 }).toBeGreaterThan(500)
  }).toPass()
  // Whoever looks closely is not thrown back by the page, which reads its plant anew.
  await control.put('listing', { title: 'Pink Princess, large' }, 'pink-princess')
  await comeBack(page)
  await expect(page.getByText('Pink Princess, large').first()).toBeAttached()
  expect(await width()).toBeGreaterThan(500)
  await viewer.getByRole('button', { name: 'Close' }).tap()
  await expect(viewer).toHaveCount(0)
  await expect(button(page, 'Photo 2 of 4')).toBeInViewport({ ratio: 0.9 })
})

test('photos over the whole screen turn without a swipe; the page then shows the one that was last', async ({
  page,
  control,
}) => {
  await page.goto(`/l/${(await control.names()).listings['pink-princess']}`)
  await button(page, 'Photo 1 of 4').tap()
  const viewer = page.getByRole('dialog', { name: 'Photos' })
  const shows = async (place: number) => {
    const photo = viewer.getByRole('img', { name: 'Photo' })
    await expect(photo).toHaveAccessibleName(`Photo ${place} of 4`)
    await expect(photo).toBeInViewport({ ratio: 0.9 })
  }
  await shows(1)
  await page.keyboard.press('ArrowLeft')
  await shows(4)
  await page.keyboard.press('ArrowRight')
  await shows(1)
  await viewer.getByRole('button', { name: 'Next photo' }).tap()
  await shows(2)
  await viewer.getByRole('button', { name: 'Next photo' }).tap()
  await shows(3)
  await viewer.getByRole('button', { name: 'Close' }).tap()
  await expect(viewer).toHaveCount(0)
  await expect(button(page, 'Photo 3 of 4')).toBeInViewport({ ratio: 0.9 })
})

test('a report goes to the contact page where there is no mail app', async ({ page, control }) => {
  await page.goto(`/l/${(await control.names()).listings['pink-princess']}`)
  await button(page, 'Report').tap()
  await expect(button(page, 'Block')).toHaveCount(0)
  await page.getByRole('dialog', { name: 'Report' }).getByRole('button', { name: 'Report' }).tap()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Contact' })).toBeVisible()
})

test('a first publication is congratulated for a moment', async ({ page, control, signedInAs }) => {
  await page.clock.install()
  await signedInAs('rowan')
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Sell' })).toBeVisible()
  const params = { listingId: (await control.names()).listings['pink-princess'], isJustCreated: true }
  const navigationParams = JSON.stringify({ screen: 'Listing', params })
  await push(page, 'click', { additionalData: { screenNavigation: 'Listing', navigationParams } })
  await expect(button(page, 'Edit')).toBeVisible()
  const words = page.getByText('Your listing is now online!')
  await expect(words).toHaveCount(0)
  await page.clock.fastForward(2000)
  await expect(words).toBeVisible()
  await page.clock.fastForward(5000)
  await expect(words).toHaveCount(0)
})

test('a photo that was lost on its way comes by itself; blind people hear what it shows', async ({ page, control }) => {
  const { id, imageIds } = await listingNamed(control, 'single')
  const path = `*/images/${imageIds[0]}`
  await control.fail({ path, status: 503 })
  await page.goto(`/l/${id}`)
  await expect(button(page, /^Buy/)).toBeVisible()
  const photo = page.getByAltText('Monstera Mint 🌱, photo 1 of 2')
  await expect.poll(() => photo.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
  expect((await control.requests(path)).map(({ status }) => status)).toEqual([503, 200])
  // Cards say their title themselves.
  await expect(page.locator('img:not([alt])')).toHaveCount(0)
})
