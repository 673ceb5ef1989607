import type { Page } from '@playwright/test'
import type { Control } from './app.ts'

/** After a lost session, which the test made by faults. */
export async function signInAgain(page: Page, control: Control, name: string) {
  await page.getByRole('textbox', { name: 'Email' }).waitFor()
  await control.mend()
  await page.getByRole('textbox', { name: 'Email' }).fill(`${name}@fernquill.test`)
  await page.getByRole('textbox', { name: 'Password' }).fill('leaf-and-root')
  await page.getByRole('button', { name: 'Sign In' }).click()
}
