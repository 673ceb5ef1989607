/*
 * Runs a few whole journeys with animations on, to find what only goes wrong while something
 * moves. Before each test a script is planted in the page that notes scrolling of boxes that
 * should stand still, and after each test that list must be empty. So every test here checks this
 * too, besides what its own steps expect.
 */
import type { Page } from '@playwright/test'
import { expect, push, test } from './app.ts'
import { button, chooseSavedCard, isBoughtOnce, openByPush, openPlant, startToBuy } from './buyer.ts'
import { askForShow, openStore, watching } from './live/show.ts'
import { fillSale, listedBy, openEditor, press } from './seller.ts'

// As most people have it. All other tests run without.
test.use({ contextOptions: { reducedMotion: 'no-preference' } })

/** Whatever a browser scrolls though no finger could: the rest of the screen then slides out of the window. */
const slidAway = (page: Page) => page.evaluate(() => (window as { slidAway?: string[] }).slidAway)

// The script runs in each new document before the page's own code, and the list starts empty
// there. What is checked at the end is therefore the list of the document loaded last.
test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    const slid: string[] = []
    Object.assign(window, { slidAway: slid })
    const note = ({ target }: Event) => {
      // When the window itself scrolls, the target is the document, which has no style or scroll
      // position of its own; its root element stands in.
      const box = target instanceof Element ? target : document.documentElement
      const { overflowX, overflowY } = getComputedStyle(box)
      // A box with `auto` or `scroll` may be moved by a finger and is left out. For example, a
      // hidden box moved down by 120 is noted as "0, 120:" and the start of its text.
      const isFirm = (overflow: string) => target === document || overflow === 'hidden'
      const [x, y] = [isFirm(overflowX) ? box.scrollLeft : 0, isFirm(overflowY) ? box.scrollTop : 0]
      // A text field scrolls along with what is typed into it, which is no harm.
      if ((x || y) && !box.matches('input')) slid.push(`${x}, ${y}: ${box.textContent.slice(0, 80)}`)
    }
    // Scroll events of elements do not bubble, so they can only be heard here while capturing.
    document.addEventListener('scroll', note, true)
  }),
)
// Without the script the result would be undefined, which fails this check as well.
test.afterEach(async ({ page }) => expect(await slidAway(page)).toEqual([]))

test('a plant is listed', async ({ page, control, signedInAs }) => {
  await signedInAs('sage')
  await openEditor(page)
  await fillSale(page)
  await press(page, 'PUBLISH')
  await expect(page.getByRole('heading', { name: 'Hoya Kerrii 🌱' })).toBeInViewport()
  expect(await listedBy(control, 'sage', 'Hoya Kerrii')).toMatchObject([{ state: 'published', photos: ['front'] }])
})

test('a form stays in the window though its field has the focus while it slides in', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openPlant(page, control, 'auction-running')
  // The form has to be fetched the first time, and misses the slide.
  await button(page, 'Place bid').tap()
  await page.getByLabel('Maximum Bid').waitFor()
  await page.goBack()
  // The first form has to be gone, or the loop below would find its field and stop too early.
  await expect(page.getByLabel('Maximum Bid')).toHaveCount(0)
  await page.evaluate(() => {
    const focusAtOnce = () => {
      const field = document.querySelector<HTMLElement>('[aria-label="Maximum Bid"]')
      field?.focus()
      // Tries again with each frame until the field exists and has really taken the focus, which
      // is then as early in the slide as can be.
      if (!field || document.activeElement !== field) requestAnimationFrame(focusAtOnce)
    }
    focusAtOnce()
  })
  // The loop is already running in the page at this point; `evaluate` did not wait for it to end.
  await button(page, 'Place bid').tap()
  await expect(page.getByLabel('Maximum Bid')).toBeFocused()
  // The full ratio means that no part of the heading may be pushed out of the window.
  await expect(page.getByRole('heading', { name: 'Place your Maximum Bid' })).toBeInViewport({ ratio: 1 })
})

test('a plant is bought', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await startToBuy(page, control)
  await button(page, 'Select USPS Priority Mail $12.50').tap()
  await chooseSavedCard(page)
  await button(page, 'Place Order').tap()
  await isBoughtOnce(page, control)
})

test('what a live room asks by itself is closed, and the room and its sheets are as usable as before', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('noah')
  await askForShow(page, control, 'show-on-air')
  const address = page.getByRole('dialog', { name: 'Set your shipping address' })
  await address.getByRole('button', { name: 'Close' }).tap()
  // A sheet stays for a while as it leaves. The next tap waits until it is gone.
  await expect(address).toHaveCount(0)
  const store = await openStore(page)
  await store.getByRole('tab', { name: 'Sold' }).tap()
  await page.goBack()
  await expect(store).toHaveCount(0)
  await watching(page).tap()
  await expect(page.getByRole('dialog').getByText('noah')).toBeVisible()
})

test('a push that comes while a sheet is open can be read and pressed', async ({ page, signedInAs }) => {
  await signedInAs('iris')
  await page.goto('/marketplace?keywords=monstera')
  await button(page, 'Filter').tap()
  await expect(page.getByRole('dialog')).toBeVisible()
  await push(page, 'shown', { title: 'Rowan sells', additionalData: { screen: 'Sell' } })
  await button(page, 'Rowan sells').tap()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByRole('tab', { name: 'Sell' })).toHaveAttribute('aria-selected', 'true')
})

test('a card that leaves the list of sellers fades with every step of the finger', async ({ page, signedInAs }) => {
  await signedInAs('iris')
  await openByPush(page, 'SellersResults')
  const shades = await page.getByText('Rowan H').evaluate(async one => {
    let list = one.parentElement!
    // Climbs from the name to the nearest box around it that scrolls.
    while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!
    const frame = () => new Promise(requestAnimationFrame)
    const seen = new Set<string>()
    for (let step = 1; step <= 10; step += 1) {
      list.scrollTop = step * 8
      // Two frames give the page time to answer the scrolling and to apply the new style before it
      // is read.
      await frame()
      await frame()
      // The opacities of all cards make one text for each step, and the set drops repeats. Ten
      // steps from 8 to 80 pixels must give ten different texts; a fade that skips a step gives
      // nine or fewer.
      seen.add([...list.querySelectorAll('[style*=opacity]')].map(card => getComputedStyle(card).opacity).join())
    }
    return seen.size
  })
  expect(shades).toBe(10)
})
