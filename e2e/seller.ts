import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { button, openByPush } from './buyer.ts'
import type { Control } from './app.ts'

export const openEditor = (page: Page, params = {}) => openByPush(page, 'EditListingOnlyStep', params)

/** Each is a file of its own name. */
export async function addPhotos(page: Page, ...names: string[]) {
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Add a photo').click()
  await button(page, 'Choose from library').click()
  const buffer = await readFile('app/assets/favicon.png')
  await (await chooser).setFiles(names.map(name => ({ name: `${name}.png`, mimeType: 'image/png', buffer })))
}

export async function chooseGenus(page: Page, genus: string) {
  await page.getByRole('button', { name: /^Genus/ }).click()
  await page.getByPlaceholder('Search a genus').fill(genus)
  await page.getByText(genus, { exact: true }).last().click()
}

/** All that a sale needs of somebody whose address is known. */
export async function fillSale(page: Page, { price = '25' } = {}) {
  await addPhotos(page, 'front')
  await chooseGenus(page, 'Hoya')
  await page.getByLabel('Species or Tradename').fill('Kerrii')
  await page.getByRole('textbox', { name: 'Price' }).fill(price)
  for (const [side, size] of Object.entries({ Length: '9', Width: '6', Height: '6', Weight: '2' }))
    await page.getByLabel(new RegExp(`^${side}`)).fill(size)
  await page.getByRole('checkbox', { name: /^You agree/ }).click()
}

export async function listingsOf(control: Control, username: string) {
  const { users } = await control.names()
  return (await control.data('listings')).filter(({ authorId }) => authorId === users[username])
}
