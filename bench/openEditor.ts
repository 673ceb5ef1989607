import type { Page } from '@playwright/test'
import { push } from '../e2e/app.ts'
import { keepSession } from '../e2e/keepSession.ts'

/** The page on which a seller lists a plant. */
export async function openEditor(page: Page, app: string) {
  await keepSession(page, app, 'fern')
  await page.goto(app)
  await page.getByRole('tab').last().waitFor()
  await push(page, 'click', { additionalData: { screenNavigation: 'EditListingOnlyStep' } })
  await page.getByRole('heading', { name: 'Sell Plant' }).waitFor()
}
