import type { Locator, Page } from '@playwright/test'
import { openLink } from '../e2e/app.ts'
import type { Figure } from './figure.ts'
import { phonePage, slowDown } from './phonePage.ts'

/** Runs in the page: milliseconds from the next tap until so many pictures of shows have been painted. */
const untilPictured = (count: number) =>
  new Promise<number>(resolve => {
    const earlier = new Set([...document.images].map(({ src }) => src))
    const isCover = (image: HTMLImageElement) => {
      if (earlier.has(image.src)) return false
      const { width, left, top } = image.getBoundingClientRect()
      const isInView = left < innerWidth && top < innerHeight
      return width > 150 && isInView && !image.closest('[inert]') && image.complete && image.naturalWidth > 0
    }
    const frame = () => new Promise(requestAnimationFrame)
    const begin = async () => {
      const begun = performance.now()
      for (;;) {
        const covers = [...document.images].filter(isCover)
        if (covers.length >= count) {
          await Promise.all(covers.map(cover => cover.decode()))
          await frame()
          await frame()
          return resolve(performance.now() - begun)
        }
        await frame()
      }
    }
    addEventListener('click', () => void begin(), { capture: true, once: true })
  })

/** As many as a phone shows: two large ones, of which the second looks in from the edge, and one below them. */
const covers = 3

/** Each time the app has just been opened, and nothing of the shows has been read yet. */
const opening = (find: (page: Page) => Locator, section?: string) => async () => {
  const { app, page } = await phonePage()
  await page.goto(app)
  await page.getByRole('tab').last().waitFor()
  if (section) await openLink(page, `/components/${section}`)
  const button = find(page)
  await button.waitFor()
  // What the app still does at its start is not part of it.
  await page.waitForTimeout(2500)
  await slowDown(page)
  const drawn = page.evaluate(untilPictured, covers)
  await button.tap()
  const taken = await drawn
  await page.context().close()
  return taken
}

/** From the tap on the tab to its cards. */
export const openLives: Figure = {
  name: 'Live tab: open it, beside bare lists',
  unit: 'ms',
  limit: 1.5,
  ours: opening(page => page.getByRole('tab', { name: 'Live' })),
  reference: opening(page => page.getByRole('button', { name: 'Bare lists' }), 'BareLives'),
}
