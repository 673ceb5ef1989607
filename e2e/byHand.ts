import { expect, type Page } from '@playwright/test'
import type { Control } from './app.ts'

export async function typeCard(page: Page, number = '4242424242424242') {
  await page.getByLabel('Card number').fill(number)
  await page.getByLabel('Expiry date').fill('1239')
  await page.getByLabel('Security code').fill('123')
  await page.getByLabel('ZIP or postal code').fill('11201')
}

/** Enters a new card where the app asks for one. */
export async function enterCard(page: Page, number?: string) {
  await typeCard(page, number)
  await page.getByRole('button', { name: 'Validate' }).click()
}

/** What lies beneath may ask for it, too. */
const email = (page: Page) => page.getByLabel('Your email address').last()
/** Signs in on the page for it. */
export async function typeAccount(page: Page, username: string) {
  await email(page).fill(`${username}@fernquill.test`)
  await page.getByLabel('Password', { exact: true }).last().fill('leaf-and-root')
  await page.keyboard.press('Enter')
}

/** Signs in from a page that offers it. */
export async function signInThere(page: Page, username: string) {
  await page.getByRole('button', { name: 'Sign In' }).last().click()
  await typeAccount(page, username)
}

/** Signs in where the app asks for it after a lost session, which the test made by faults. */
export async function signInAgain(page: Page, control: Control, username: string) {
  await email(page).waitFor()
  await control.mend()
  await typeAccount(page, username)
}

/** Gets what a first bid or offer takes: an address, a rate and a card. */
export async function meetRequirements(page: Page) {
  const press = (name: string) => page.getByRole('button', { name }).click()
  await press('Select a shipping rate')
  await page.getByRole('combobox', { name: 'Delivery address' }).fill('street')
  await page.getByRole('option', { name: /Miami/ }).click()
  await page.getByLabel('Phone number').fill('+1 (202) 555-0143')
  await press('Continue')
  await press('Select USPS Priority Mail $12.50')
  await expect(page.getByRole('button', { name: 'Select a shipping rate' })).toHaveCount(0)
  await press('Set your payment method')
  await press('Add a payment method +')
  await enterCard(page)
}
