import type { Page } from '@playwright/test'

/** Enters a new card where the app asks for one. */
export async function enterCard(page: Page, number = '4242424242424242') {
  await page.getByLabel('Card number').fill(number)
  await page.getByLabel('Expiry date').fill('1239')
  await page.getByLabel('Security code').fill('123')
  await page.getByLabel('ZIP or postal code').fill('11201')
  await page.getByRole('button', { name: 'Validate' }).click()
}

/** Signs in from a page that asks for it. */
export async function signInThere(page: Page, username: string) {
  await page.getByRole('button', { name: 'Sign In' }).last().click()
  await page.getByLabel('Your email address').fill(`${username}@fernquill.test`)
  await page.getByLabel('Password', { exact: true }).fill('leaf-and-root')
  await page.keyboard.press('Enter')
}
