import type { Locator, Page } from '@playwright/test'
import { comeBack, expect, test } from '../app.ts'
import { hasEntered, leaveShow, onlyWatch } from '../live/show.ts'

const openFeed = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'My Feed' }).click()
}
const person = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** The list draws only what is near the window. */
const scrollTo = (page: Page, wanted: Locator) =>
  expect(async () => {
    await page.mouse.wheel(0, 600)
    // Near is enough: on a busy machine the next turn of the wheel could pass it.
    await expect(wanted).toBeVisible({ timeout: 300 })
  }).toPass()

test('a followed seller with news has a ring until one has looked', async ({ page, control, signedInAs }) => {
  const { rowan } = (await control.names()).users
  await signedInAs('iris')
  await openFeed(page)
  await person(page, 'rowan, New listings').click()
  await expect(page.getByText('followers', { exact: true })).toBeVisible()
  const requests = () => control.requests('/api/reset-follow-badge')
  await expect.poll(requests).toMatchObject([{ body: { followedId: rowan } }])
  await page.goBack()
  await expect(person(page, 'rowan')).toBeVisible()
})

test('who is live leads into the show, and to the profile once it is over', async ({ page, control, signedInAs }) => {
  await signedInAs('plantlover')
  await onlyWatch(page)
  await openFeed(page)
  // As one whom she follows, and as one of those who are live.
  for (const place of [0, 1]) {
    await person(page, 'holly, LIVE').nth(place).click()
    await hasEntered(page)
    await leaveShow(page)
  }
  await page.getByRole('link', { name: 'Lives' }).click()
  await expect(page.getByRole('tab', { name: 'Live', selected: true })).toBeVisible()

  const publicData = { liveAt: '-3m' }
  await control.put('user', { publicData }, 'holly')
  await control.put('listing', { publicData }, 'show-on-air')
  await openFeed(page)
  await person(page, 'holly').click()
  await expect(page.getByText('followers', { exact: true })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('link', { name: 'Lives' })).toHaveCount(0)
})

test('who is live shows as such for as long as one looks, and shows that begin later appear', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('plantlover')
  await page.clock.install()
  await openFeed(page)
  const onAir = person(page, 'holly, LIVE')
  await expect(onAir).toHaveCount(2)
  const minutes = async (count: number) => {
    await control.advance(count * 60_000)
    await page.clock.fastForward(count * 60_000)
  }
  await minutes(3)
  await expect(onAir).toHaveCount(2)
  await control.put('listing', { publicData: { liveAt: '+1m' } }, 'show-soon')
  await minutes(1.5)
  await expect(onAir).toHaveCount(3)

  // Elsewhere nobody asks; whoever comes back sees how things are.
  await page.getByRole('tab', { name: 'Messages' }).click()
  const asked = async () => (await control.requests('*/listings/query')).length
  const before = await asked()
  await minutes(5)
  expect(await asked()).toBe(before)
  await page.getByRole('tab', { name: 'My Feed' }).click()
  await expect(onAir).toHaveCount(2)
})

test('a live show that begins pushes no other plant under the finger', async ({ page, control, signedInAs }) => {
  await control.put('listing', { publicData: { liveAt: '-10m' } }, 'show-on-air')
  await signedInAs('iris')
  await page.clock.install()
  await openFeed(page)
  const plant = page.getByRole('button', { name: /Deliciosa Albo/ })
  const { y } = (await plant.boundingBox())!
  await control.put('listing', { publicData: { liveAt: '+2m' } }, 'show-on-air')
  await control.advance(120_000)
  await page.clock.pauseAt(Date.now() + 120_000)
  await expect(page.getByRole('link', { name: 'Lives' })).toBeVisible()
  expect((await plant.boundingBox())!.y).toBeGreaterThan(y + 100)
  await page.clock.runFor(50)
  await plant.tap()
  await page.clock.runFor(1000)
  await expect(page.getByRole('heading', { name: /Deliciosa Albo/ })).toHaveCount(0)
  await plant.tap()
  await page.clock.runFor(1000)
  await expect(page.getByRole('heading', { name: /Deliciosa Albo/ })).toBeVisible()
})

test('the sellers whom one follows are read once for each look, and again when one of them is left', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('plantlover')
  await page.clock.install()
  await openFeed(page)
  await expect(person(page, 'rowan')).toBeVisible()
  const asked = async () => (await control.requests('/api/my-followed-users')).length
  expect(await asked()).toBe(1)
  await page.clock.fastForward(10_000)
  await comeBack(page)
  await page.clock.runFor(3000)
  await expect.poll(asked).toBe(2)

  await person(page, 'rowan').click()
  await control.fail({ path: '/api/follow-user', held: true })
  await page.getByRole('button', { name: 'Unfollow', exact: true }).click()
  await expect.poll(() => control.requests('/api/follow-user')).toHaveLength(1)
  await page.goBack()
  await expect(person(page, 'rowan')).toBeVisible()
  await control.release()
  await expect(person(page, 'rowan')).toHaveCount(0)
})

test('cards of the editors open an article or a search', async ({ page, signedInAs }) => {
  await signedInAs('iris')
  await openFeed(page)
  await page.getByRole('link', { name: 'Repotting a new plant' }).click()
  const article = page.getByRole('dialog', { name: 'Web page' })
  await expect(article.frameLocator('iframe').getByRole('heading', { name: 'Repotting a new plant' })).toBeVisible()
  await article.getByRole('button', { name: 'Close' }).click()

  const card = page.getByRole('link', { name: 'Verified sellers' })
  await page.mouse.move(200, 500)
  await scrollTo(page, card)
  await card.click()
  await expect(page.getByRole('heading', { name: 'Current Page Sellers' })).toBeVisible()
})
