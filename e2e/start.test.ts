import { expect, test } from './app.ts'

const tabs = ['My Feed', 'Discover', 'Live', 'Sell', 'Messages', 'Profile']

test('a visitor sees the splash, then the six tabs, on Discover', async ({ page, control }) => {
  await control.fail({ path: '/services/cms/api/mobile-home-page', delayMs: 600 })
  await page.goto('/')
  await expect(page.getByRole('img', { name: 'Fernquill' })).toBeVisible()
  for (const name of tabs) await expect(page.getByRole('tab', { name })).toBeVisible()
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
})
