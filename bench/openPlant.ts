import type { Page } from '@playwright/test'
import type { Figure } from './figure.ts'
import { gallery } from './phonePage.ts'

const plant = 'Philodendron Pink Princess'

let opened: Promise<Page> | undefined

/**
 * Runs in the page: milliseconds from the next tap until the photo has come to rest over the whole width, decoded and
 * painted, with all that is to be there beside it.
 */
const untilDrawn = (beside: readonly string[]) =>
  new Promise<number>(resolve => {
    const isOpen = (element: Element) => !element.closest('[inert]')
    const isInPlace = (photo: HTMLImageElement) => {
      const { width, left, top } = photo.getBoundingClientRect()
      return photo.complete && photo.naturalWidth > 0 && width >= innerWidth && Math.hypot(left, top) < 1
    }
    const frame = () => new Promise(requestAnimationFrame)
    const begin = async () => {
      const begun = performance.now()
      for (;;) {
        const photo = [...document.images].find(image => isOpen(image) && isInPlace(image))
        const parts = [...document.querySelectorAll('[role=heading], [role=button]')].filter(isOpen)
        if (photo && beside.every(text => parts.some(({ textContent }) => textContent.includes(text)))) {
          await photo.decode()
          await frame()
          await frame()
          return resolve(performance.now() - begun)
        }
        await frame()
      }
    }
    addEventListener('click', () => void begin(), { capture: true, once: true })
  })

const opening = (name: string | RegExp, beside: readonly string[]) => async () => {
  const page = await (opened ??= gallery('Opening'))
  const button = page.getByRole('button', { name }).first()
  // The photo of the card is there, as when somebody chooses it.
  await page.waitForFunction(() => [...document.images].every(image => image.complete && image.naturalWidth > 0))
  await button.waitFor()
  const drawn = page.evaluate(untilDrawn, beside)
  await button.tap()
  const taken = await drawn
  // What the page reads and draws later belongs to it, not to the next one.
  await page.waitForTimeout(1500)
  await page.goBack()
  await page.waitForTimeout(500)
  return taken
}

/**
 * From the tap on a card to the page in its place: photo, title and buy bar. Both slide in alike, which takes most of
 * the time.
 */
export const openPlant: Figure = {
  name: 'Plant: open its page, beside its photo alone',
  unit: 'ms',
  limit: 1.5,
  // The photos of its page have its name, too, but only the card says a price.
  ours: opening(new RegExp(`^${plant}.*\\$`), [plant, 'Buy']),
  reference: opening('Only the photo', []),
}
