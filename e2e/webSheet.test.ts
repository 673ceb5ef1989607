/*
 * Tests the sheet that shows web pages in an iframe, and the script by which a page tells its
 * height. The sheet is opened from the screen at /components/Web, which then writes how it ended:
 * 'Ended by' something when the cross or a page closed it, plain 'Ended' otherwise. Most tests
 * read that note after acting in the sheet or in its frame. The last two need no sheet:
 * `showAtFullHeight` plays the phone's part, and they compare the heights that it was told.
 */
import type { Page } from '@playwright/test'
import { heightScript } from '../app/device/web/pageHeight.ts'
import { expect, test } from './app.ts'

const sheetOf = (page: Page) => page.getByRole('dialog', { name: 'Web page' })
const frameOf = (page: Page) => sheetOf(page).frameLocator('iframe')

async function open(page: Page, name: string) {
  await page.goto('/components/Web')
  await page.getByRole('button', { name }).click()
  await expect(sheetOf(page)).toBeVisible()
}

test('the sheet leads through pages and back, and the back button then leaves the screen below it', async ({
  page,
  control,
}) => {
  await open(page, 'Pages with links')
  const button = (name: string) => sheetOf(page).getByRole('button', { name })
  const heading = (name: string) => frameOf(page).getByRole('heading', { name, level: 1 })
  await expect(heading('Editorials')).toBeVisible()
  await expect(sheetOf(page).getByText(new URL(page.url()).hostname, { exact: true })).toBeVisible()
  // Takes the latest request, since the service may have been asked for this page before. The
  // sheet itself adds `fromMobile` to the address.
  expect((await control.requests('/editorials')).at(-1)?.query).toEqual({ fromMobile: '1' })
  await expect(button('Back')).toBeDisabled()

  await frameOf(page).getByRole('link', { name: 'How to pack a plant' }).click()
  await expect(heading('How to pack a plant')).toBeVisible()
  await button('Back').click()
  await expect(heading('Editorials')).toBeVisible()
  await button('Forward').click()
  await expect(heading('How to pack a plant')).toBeVisible()
  await expect(button('Forward')).toBeDisabled()

  await button('Close').click()
  await expect(page.getByText('Ended by the cross, closed')).toBeVisible()
  // Steps inside an iframe go into the browser's history as well. One step back must still leave
  // the screen and not walk through the pages seen in the sheet.
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
})

test('a page that leads back to the app closes the sheet, whoever else speaks does not', async ({ page }) => {
  await open(page, 'Pages with links')
  await expect(frameOf(page).getByRole('heading', { name: 'Editorials' })).toBeVisible()
  // Run in the top page, where `parent` is the window itself: the message is well formed but does
  // not come from the frame. The next one comes from the frame but is no JSON. Neither may close
  // the sheet.
  const tell = (url: string) => parent.postMessage(JSON.stringify({ event: 'navigation', url }), '*')
  await page.evaluate(tell, new URL(page.url()).origin)
  await frameOf(page)
    .locator('body')
    .evaluate((_, url) => parent.postMessage(url, '*'), 'not for the sheet')
  await expect(sheetOf(page)).toBeVisible()

  await frameOf(page).getByRole('link', { name: 'Variegation explained' }).click()
  await expect(page.getByText(/^Ended by .*\/variegation-explained, closed$/)).toBeVisible()

  await page.getByRole('button', { name: 'Pages with links' }).click()
  // The same message as `tell` sends, but from inside the frame, and now it closes the sheet.
  await frameOf(page)
    .getByRole('heading', { name: 'Editorials' })
    .evaluate((_, url) => {
      parent.postMessage(JSON.stringify({ event: 'navigation', url }), '*')
    }, new URL(page.url()).origin)
  await expect(page.getByText(/^Ended by http[^,]*, closed$/)).toBeVisible()
})

test('the back button, Escape, a pull and a tap beside it close the sheet without a word from its page', async ({
  page,
}) => {
  // Each way starts with the sheet open and its page loaded; the loop opens it anew after each.
  const ways = [
    () => page.goBack(),
    () => page.keyboard.press('Escape'),
    // It takes no click there while it comes.
    () =>
      expect(async () => {
        await page.mouse.click(200, 30)
        // The short limit lets a click that came too early be repeated soon, as `toPass` runs both
        // lines again.
        await expect(sheetOf(page)).toHaveCount(0, { timeout: 500 })
      }).toPass(),
    async () => {
      // Once it has come to rest.
      await sheetOf(page).getByText(new URL(page.url()).hostname, { exact: true }).hover()
      // `hover` has waited until the line stopped moving and left the mouse on it, so the pull
      // starts there. The move in 5 steps makes it a drag and not one jump.
      await page.mouse.down()
      await page.mouse.move(200, 400, { steps: 5 })
      await page.mouse.up()
    },
  ]
  await open(page, 'Pages with links')
  for (const way of ways) {
    await expect(frameOf(page).getByRole('heading', { name: 'Editorials' })).toBeVisible()
    await way()
    // `exact` matters: no 'by' may follow 'Ended', for no page and no cross had a part in it.
    await expect(page.getByText('Ended, closed', { exact: true })).toBeVisible()
    await page.getByRole('button', { name: 'Pages with links' }).click()
  }
})

test('a sheet that is opened again while it closes starts anew', async ({ page }) => {
  await open(page, 'Pages with links')
  await frameOf(page).getByRole('link', { name: 'How to pack a plant' }).click()
  await expect(frameOf(page).getByRole('heading', { name: 'How to pack a plant', level: 1 })).toBeVisible()
  // Fetched beforehand, so that both clicks can be sent within one call in the page. Two clicks by
  // Playwright would leave time between them, and the sheet could have closed by then.
  const cross = await sheetOf(page).getByRole('button', { name: 'Close' }).elementHandle()
  await page.getByText('Pages with links').evaluate((again, cross) => {
    cross?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
    again.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  }, cross)
  // Not the plant page that was open when the sheet closed.
  await expect(frameOf(page).getByRole('heading', { name: 'Editorials' })).toBeVisible()
  await expect(sheetOf(page).getByText(new URL(page.url()).hostname, { exact: true })).toBeVisible()
})

test('a lost page can be asked for again', async ({ page, control }) => {
  // `times: 1` lets the second request through, so that 'Try again' has something to find.
  await control.fail({ method: 'GET', path: '/editorials', status: 500, times: 1 })
  await open(page, 'Pages with links')
  await expect(sheetOf(page).getByText('This page could not be loaded')).toBeVisible()
  await sheetOf(page).getByRole('button', { name: 'Try again' }).click()
  await expect(frameOf(page).getByRole('heading', { name: 'Editorials' })).toBeVisible()
  await expect(sheetOf(page).getByText('This page could not be loaded')).toBeHidden()
})

test('an address that cannot be read is no blank page', async ({ page }) => {
  await open(page, 'An address that cannot be read')
  await expect(sheetOf(page).getByText('This address cannot be opened')).toBeVisible()
})

/** Shows a page as an Android phone does, in a view that has the height that the page tells, and notes what it tells. */
async function showAtFullHeight(page: Page, body: string) {
  // Handed out while it still grows: heights told after the return are added to the same list, so
  // tests can poll it.
  const told: number[] = []
  // The view never gets lower than `room`, which is declared further down but read only when a
  // test runs.
  const resize = (height: number) => page.setViewportSize({ width: 390, height: Math.max(height, room) })
  await page.goto('/editorials')
  await page.setContent(
    `<!doctype html><meta name="viewport" content="width=device-width"><style>* { margin: 0 }</style>${body}`,
  )
  await resize(room)
  await page.exposeFunction('tell', (text: string) => {
    told.push(JSON.parse(text).documentHeight)
    return resize(told.at(-1)!)
  })
  await page.evaluate(script => {
    // Stands in for the bridge that a phone's web view gives to its page, and passes each message
    // on to `tell`.
    Object.assign(window, { ReactNativeWebView: { postMessage: (text: string) => Reflect.get(window, 'tell')(text) } })
    const run = () => document.head.append(Object.assign(document.createElement('script'), { textContent: script }))
    // Run twice on purpose: a second copy of the script must not make the page tell each height
    // twice.
    run()
    run()
  }, heightScript)
  return told
}
const room = 700

test('a page tells its height when it changes, however often it is asked to', async ({ page }) => {
  const told = await showAtFullHeight(page, '<main style="height: 2000px"></main>')
  await expect.poll(() => page.viewportSize()?.height).toBe(2000)
  await page.locator('body').evaluate(body => body.insertAdjacentHTML('beforeend', '<p style="height: 500px"></p>'))
  await expect.poll(() => page.viewportSize()?.height).toBe(2500)
  // Exactly two entries: 2000 at first, then 2000 + 500 = 2500. The resizing in between adds none.
  expect(told).toEqual([2000, 2500])
})

test('a page that is always higher than its view does not grow for ever', async ({ page }) => {
  const told = await showAtFullHeight(page, '<main style="height: 100vh"></main><footer style="height: 60px"></footer>')
  // At a height of 700 the content measures 700 + 60 = 760. A view of 760 would make it 820, and
  // so on by 60 each time. Instead the second message goes back to 700 and the script stays there.
  await expect.poll(() => told).toEqual([room + 60, room])
  await page.waitForFunction(height => innerHeight === height, room)
})
