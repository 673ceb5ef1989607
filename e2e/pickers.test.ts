import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const row = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true })

test('one of many by keyboard: the choice is in sight, a search finds others, Enter picks', async ({ page }) => {
  await page.goto('/components/Pickers')
  await button(page, 'Country: PT').press('Enter')
  await expect(page.getByRole('radio', { name: 'Portugal', checked: true })).toBeInViewport()
  // The arrows begin at the choice, and take the list along.
  const field = page.getByRole('searchbox')
  await field.focus()
  for (let step = 0; step < 20; step++) await field.press('ArrowDown')
  await expect(page.getByRole('radio', { name: 'Serbia' })).toBeInViewport()

  await page.keyboard.type('reun')
  await expect(page.getByRole('radio')).toHaveText(['Réunion'])
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await expect(button(page, 'Country: RE')).toBeVisible()
})

test('some of many by touch, drawing only what is in sight', async ({ page }) => {
  await page.goto('/components/Pickers')
  await button(page, 'Ships to').tap()
  await row(page, 'Albania').tap()
  expect(await page.getByRole('checkbox').count()).toBeLessThan(50)
  await page.getByRole('searchbox').fill('fra')
  await row(page, 'France').tap()
  await button(page, 'Clear').tap()
  await button(page, 'Validate').tap()
  await expect(page.getByText('elsewhere, CW, AL')).toBeVisible()
})
