import type { Page } from '@playwright/test'
import { heightScript } from '../app/device/pageHeight.ts'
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
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
})

test('a page that leads back to the app closes the sheet, whoever else speaks does not', async ({ page }) => {
  await open(page, 'Pages with links')
  await expect(frameOf(page).getByRole('heading', { name: 'Editorials' })).toBeVisible()
  const tell = (url: string) => parent.postMessage(JSON.stringify({ event: 'navigation', url }), '*')
  await page.evaluate(tell, new URL(page.url()).origin)
  await frameOf(page)
    .locator('body')
    .evaluate((_, url) => parent.postMessage(url, '*'), 'not for the sheet')
  await expect(sheetOf(page)).toBeVisible()

  await frameOf(page).getByRole('link', { name: 'Variegation explained' }).click()
  await expect(page.getByText(/^Ended by .*\/variegation-explained, closed$/)).toBeVisible()

  await page.getByRole('button', { name: 'Pages with links' }).click()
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
  const ways = [
    () => page.goBack(),
    () => page.keyboard.press('Escape'),
    () => page.mouse.click(200, 30),
    async () => {
      await page.mouse.move(200, 110)
      await page.mouse.down()
      await page.mouse.move(200, 400, { steps: 5 })
      await page.mouse.up()
    },
  ]
  await open(page, 'Pages with links')
  for (const way of ways) {
    await expect(frameOf(page).getByRole('heading', { name: 'Editorials' })).toBeVisible()
    await way()
    await expect(page.getByText('Ended, closed', { exact: true })).toBeVisible()
    await page.getByRole('button', { name: 'Pages with links' }).click()
  }
})

test('a lost page can be asked for again', async ({ page, control }) => {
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

test('a page tells its height when it changes, however often it is asked to', async ({ page }) => {
  await page.goto('/editorials')
  const told = await page.evaluate(async script => {
    const heights: number[] = []
    const postMessage = (text: string) => heights.push(JSON.parse(text).documentHeight)
    Object.assign(window, { ReactNativeWebView: { postMessage } })
    const run = () => document.head.append(Object.assign(document.createElement('script'), { textContent: script }))
    run()
    run()
    document.body.append(Object.assign(document.createElement('div'), { style: 'height: 1000px' }))
    await new Promise(resolve => setTimeout(resolve, 700))
    return heights
  }, heightScript)
  expect(told).toHaveLength(2)
  expect(told[1]! - told[0]!).toBeGreaterThanOrEqual(1000)
})
