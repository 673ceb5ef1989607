/*
 * Looks at the reviews on a plant's page as a visitor who has not signed in. Reviews are put there
 * through the control, while the number and average in the heading come from the seller's own
 * record. The row on the page, the full list, the photo viewer and the film are opened by tapping,
 * and a failed request must take away no more than the reviews.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name })
const openPlant = async (page: Page, control: Control, name = 'pink-princess') =>
  page.goto(`/l/${(await control.names()).listings[name]}`)
const review = (control: Control, content: string, createdAt: string) =>
  control.put('review', { author: 'clover', subject: 'rowan', rating: 2, content, createdAt })

test('a plant shows the newest reviews of its seller; a tap opens all, at the one that was tapped', async ({
  page,
  control,
}) => {
  // The newest review is a photo without words, so it has no text to be found by in the row.
  await review(control, '<photo>http://localhost/services/media/leaf.jpg</photo>', '-1d')
  // Swap 1 is two days old and Swap 9 ten, so a higher number is an older review. Thirty
  // repetitions make each text long enough for the list to need scrolling.
  for (let day = 1; day <= 9; day++) await review(control, `Swap ${day}. `.repeat(30), `-${day + 1}d`)
  // 34 / 13 = 2.615, shown as 2.6. Thirteen are the three reviews of the seeds and the ten put
  // above.
  await control.put('user', { metadata: { starVouchNumberOfReviews: 13, starVouchTotalRating: 34 } }, 'rowan')
  await openPlant(page, control)

  await expect(page.getByRole('heading', { name: 'rowan has 13 reviews (2.6/5.0' })).toBeVisible()
  const texts = page.getByRole('button', { name: /^Swap/ })
  await expect(texts).toHaveCount(9)
  await expect(page.getByText('Exactly the plant in the photos.')).toHaveCount(0)
  await expect(page.getByRole('img', { name: '2 of 5 stars' })).toHaveCount(9)

  // The row below the list has the same texts, as buttons.
  const listed = (text: string) => page.getByText(text).and(page.locator(':not(button *)'))
  // The last one is Swap 9, which a list opened at its top would not show first.
  await texts.last().tap()
  await expect(listed('Swap 9')).toBeInViewport()
  await button(page, 'Close').tap()

  await button(page, 'See all').tap()
  await expect(listed('Swap 1')).toBeInViewport()
  // Puts the pointer over the list, so that the wheel below scrolls it and not the page behind.
  await listed('Swap 1').hover()
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(listed('Lovely variegation.')).toBeInViewport({ timeout: 200 })
  }).toPass()
})

test('the photo of a review opens in full, and its address can be shared', async ({ page, control }) => {
  await openPlant(page, control)
  await button(page, 'Photo of the plant').tap()
  const viewer = page.getByRole('dialog', { name: 'Photos' })
  await expect(viewer.getByRole('img').first()).toBeVisible()
  await viewer.getByRole('button', { name: 'Close' }).tap()
  await expect(viewer).toHaveCount(0)

  await button(page, 'Share').last().tap()
  await expect(page.getByRole('alertdialog', { name: 'Link copied' })).toContainText('/reviews/photo.png')
})

test('a film plays over the whole screen until somebody closes it', async ({ page, control }) => {
  await openPlant(page, control, 'instant')
  const isPlaying = () =>
    page.evaluate(() => document.fullscreenElement instanceof HTMLVideoElement && !document.fullscreenElement.paused)
  // It is short: on a busy machine it could end before one looks.
  await page.locator('video').evaluate((film: HTMLVideoElement) => (film.loop = true))
  await button(page, 'Play the film').tap()
  await expect.poll(isPlaying).toBe(true)
  // Leaving the full screen has to stop the film. As it loops, it cannot be paused merely because
  // it has ended.
  await page.evaluate(() => document.exitFullscreen())
  await expect(page.locator('video')).toHaveJSProperty('paused', true)
})

test('reviews that cannot be read leave the rest of the page', async ({ page, control }) => {
  // Held, so that the heading can be seen before the failure arrives and then be seen to go.
  await control.fail({ path: '*reviews/query', status: 500, held: true })
  await openPlant(page, control)
  const heading = page.getByRole('heading', { name: 'rowan has 3 reviews' })
  await expect(heading).toBeVisible()
  await control.release()
  await expect(heading).toHaveCount(0)
  await expect(page.getByRole('heading', { name: 'also sells' })).toBeVisible()
})
