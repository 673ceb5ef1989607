import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const heading = (page: Page, name: string) => page.getByRole('heading', { name })
const tab = (page: Page, name: string) => page.getByRole('tab', { name })

/** Sign in, and above it the questions and answers, over the tab of messages. */
async function openTwoScreens(page: Page) {
  await page.goto('/')
  await tab(page, 'Messages').click()
  await page.getByRole('button', { name: 'Sign in' }).click()
  await expect(heading(page, 'My Profile')).toBeVisible()
  await page.evaluate(() => {
    const detail = { kind: 'click', notification: { additionalData: { screen: 'FAQ' } } }
    window.dispatchEvent(new CustomEvent('fernquill:push', { detail }))
  })
  await expect(heading(page, 'Help Center')).toBeVisible()
}

test('the browser and the Escape key go back screen by screen, then leave the app', async ({ page }) => {
  await openTwoScreens(page)
  await page.goBack()
  await expect(heading(page, 'My Profile')).toBeVisible()
  // Also from within a field.
  await page.getByLabel('Your email address').press('Escape')
  await expect(heading(page, 'My Messages')).toBeVisible()
  await page.goBack()
  await expect(tab(page, 'Discover')).toHaveAttribute('aria-selected', 'true')
  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

test('a double tap on the cross closes one screen', async ({ page }) => {
  await openTwoScreens(page)
  const cross = async () => (await page.getByRole('button', { name: 'Close' }).boundingBox())!
  // The screen has arrived, and takes taps.
  await expect.poll(async () => (await cross()).y).toBeLessThan(50)
  await page.getByRole('button', { name: 'Close' }).tap({ trial: true })
  const { x, y } = await cross()
  const tap = () => page.touchscreen.tap(x + 15, y + 15)
  await Promise.all([tap(), tap()])
  await page.waitForTimeout(600)
  await expect(heading(page, 'My Profile')).toBeVisible()
})

test('a screen opened without a connection gets its cross when the connection is back', async ({ page }) => {
  let isCutOff = true
  await page.route('**/AntDesign*.ttf', route => (isCutOff ? route.abort() : route.continue()))
  const lost = page.waitForEvent('requestfailed')
  await page.goto('/shop/rowan')
  await lost
  const cross = page.getByRole('button', { name: 'Close' }).getByText(/./)
  await expect(cross).toHaveCount(0)
  isCutOff = false
  await expect(cross).toHaveCSS('font-family', 'anticon')
  expect(await page.evaluate(() => document.fonts.check('16px anticon'))).toBe(true)
})
