import { drag, expect, push, test } from '../app.ts'

test('a push opens the map of drop-off points, and its cards and pins lead to each other', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
  await push(page, 'click', { additionalData: { screen: 'DropOffMap' } })
  const places = page.getByRole('img', { name: /^Location/ })
  const ways = page.getByRole('link', { name: 'Get directions' })
  const isAt = async (place: number) => {
    await expect(places.nth(place)).toBeInViewport({ ratio: 0.9 })
    await expect(ways.nth(place)).toBeInViewport({ ratio: 1 })
  }
  await isAt(0)
  // A page that has just opened takes no touch.
  await ways.first().tap({ trial: true })

  const { y } = (await ways.first().boundingBox())!
  const swipe = (by: number) => drag(page, { x: by < 0 ? 320 : 70, y: y - 40 }, { x: by })
  await swipe(-250)
  await isAt(1)

  await page.getByRole('button', { name: 'Potting Shed' }).press('Enter')
  await isAt(2)
  await swipe(250)
  await isAt(1)

  const opened = page.evaluate(() => new Promise(tell => Object.assign(window, { open: tell })))
  await ways.nth(1).tap()
  expect(await opened).toBe('geo:0,0?q=51.487576928425405,-0.1690995436705903(Leaf%20Corner)')
})
