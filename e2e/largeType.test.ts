import type { Locator, Page } from '@playwright/test'
import { type Control, expect, test } from './app.ts'
import { button, heading, openByPush, openPlant, readyToPay, startToBuy } from './buyer.ts'
import { openOrder } from './order.ts'

// What a browser at 200 % leaves of a phone's screen.
test.use({ viewport: { width: 195, height: 422 } })

/** Its words lie within the screen, and within the button around them, in a few lines. */
const fits = (words: Locator) =>
  words.evaluate(element => {
    const range = document.createRange()
    range.selectNodeContents(element)
    const { left, right, height } = range.getBoundingClientRect()
    const around = element.closest('[role=button]')?.getBoundingClientRect() ?? { left: 0, right: innerWidth }
    return left >= around.left && right <= around.right && height < 90
  })

const pages: [what: string, open: (page: Page, control: Control) => Promise<unknown>, find: (page: Page) => Locator][] =
  [
    [
      'the way to bid',
      (page, control) => openPlant(page, control, 'auction-running'),
      page => button(page, 'Place bid').getByText('Place bid'),
    ],
    [
      'what happened to an order',
      (page, control) => openOrder(page, control, 'order-purchased'),
      page => page.getByRole('listitem').getByText('was successful!'),
    ],
    ['a rate', startToBuy, page => page.getByText('$12.50')],
    [
      'that all is paid',
      async (page, control) => {
        await readyToPay(page, control)
        await button(page, 'Place Order').click()
      },
      page => heading(page, 'CONGRATULATIONS!'),
    ],
    [
      'the price of a plan',
      page => openByPush(page, 'Membership'),
      page => page.getByRole('group', { name: 'Starter Plan' }).getByText('$7.99'),
    ],
  ]

for (const [what, open, find] of pages)
  test(`${what} can be read in large type`, async ({ page, control, signedInAs }) => {
    await signedInAs('iris')
    await open(page, control)
    await expect.poll(() => fits(find(page))).toBe(true)
  })

test('nothing cuts the names of live shows in large type', async ({ page }) => {
  const isWhole = (name: Locator) =>
    name.evaluate(element => element.scrollWidth <= element.clientWidth && element.scrollHeight <= element.clientHeight)
  const name = page.getByText('Rare aroids from the greenhouse').and(page.locator(':not([inert] *)'))
  await page.goto('/')
  await page.getByRole('tab', { name: 'Live' }).click()
  // Below the large cards.
  await expect.poll(() => isWhole(name.last())).toBe(true)
  await page.getByRole('link', { name: 'Up Next' }).press('Enter')
  await expect(heading(page, 'Up Next').and(page.locator(':not([inert] *)'))).toBeVisible()
  await expect.poll(() => isWhole(name)).toBe(true)
})

test('the time that an auction has left does not lie under the heart in large type', async ({ page }) => {
  await page.goto('/marketplace?pub_genus=monstera')
  const time = page.getByText(/^\d+h \d+m \d+s$/).first()
  await time.waitFor()
  const hearts = page.getByRole('switch', { name: /^My Favorites/ }).locator('svg')
  const { y } = (await time.boundingBox())!
  const boxes = await hearts.evaluateAll(all => all.map(heart => heart.getBoundingClientRect().toJSON() as DOMRect))
  expect(boxes.filter(({ top, bottom }) => top < y && y < bottom)).toEqual([])
})
