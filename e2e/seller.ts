import { expect, type Page } from '@playwright/test'
import type { Control } from './app.ts'
import { button, openByPush } from './buyer.ts'
import { choosePhotos, photoName } from './photos.ts'

export const openEditor = (page: Page, params = {}) => openByPush(page, 'EditListingOnlyStep', params)
export const field = (page: Page, name: string) => page.getByRole('textbox', { name })
export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
export const agree = (page: Page) => page.getByRole('checkbox', { name: /^You agree/ }).click()

export const addPhotos = (page: Page, ...names: string[]) =>
  choosePhotos(page, names, async () => {
    await button(page, 'Add a photo').click()
    await button(page, 'Choose from library').click()
  })

export async function chooseGenus(page: Page, genus: string) {
  await page.getByRole('button', { name: /^Genus/ }).click()
  const search = page.getByPlaceholder('Search a genus')
  await search.fill(genus)
  // The rows still move while the list follows the search: a tap between them chooses nothing.
  await expect(async () => {
    await page.getByText(genus, { exact: true }).last().click({ timeout: 5000 })
    await expect(search).toHaveCount(0, { timeout: 5000 })
  }).toPass()
}

export async function enterBox(page: Page) {
  for (const [side, size] of Object.entries({ Length: '9.5', Width: '6', Height: '6', Weight: '2' }))
    await field(page, side).fill(size)
}

/** All that a sale needs of somebody whose address is known. */
export async function fillSale(page: Page, { price = '25' } = {}) {
  await addPhotos(page, 'front')
  await chooseGenus(page, 'Hoya')
  await field(page, 'Species or Tradename').fill('Kerrii')
  await field(page, 'Price').fill(price)
  await enterBox(page)
  await agree(page)
}

/** The last evening that the calendar shows. */
export async function chooseEnd(page: Page) {
  const dialog = (name: string) => page.getByRole('dialog', { name })
  await button(page, /^Auction end date/).click()
  await dialog('Select a date').getByRole('button', { name: /day, / }).last().click()
  for (const [part, value] of [
    ['Hour', '7 pm'],
    ['Minutes', '30'],
  ] as const) {
    await button(page, new RegExp(`^${part}`)).click()
    await dialog(part).getByRole('button', { name: value, exact: true }).click()
  }
  await dialog('Select a date').getByRole('button', { name: '7:30 PM' }).click()
}

/** So the editor begins with all but the photos, the price and the terms. */
export const rememberPlant = (control: Control, username: string, more = {}) =>
  control.put(
    'user',
    {
      protectedData: {
        lastListingValues: {
          genus: 'hoyas',
          species: 'Sweetheart',
          shippingPackage: { length: '12', width: '6', height: '6', weight: '1.5' },
          ...more,
        },
      },
    },
    username,
  )

/** A listing as it is by now, by its name among the seeds. */
export async function listingNamed(control: Control, name: string) {
  const { listings } = await control.names()
  return (await control.data('listings')).find(({ id }) => id === listings[name])!
}

export async function listingsOf(control: Control, username: string) {
  const { users } = await control.names()
  return (await control.data('listings')).filter(({ authorId }) => authorId === users[username])
}

/** What somebody has listed with this name, the newest first, and the names of its photos. */
export async function listedBy(control: Control, username: string, title: string) {
  const [listings, uploads] = await Promise.all([listingsOf(control, username), control.data('uploads')])
  const names = new Map(uploads.map(({ id, base64 }) => [id, photoName(Buffer.from(base64, 'base64'))]))
  return listings
    .filter(listing => listing.title.startsWith(title) && !listing.deleted)
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt))
    .map(listing => ({ ...listing, photos: listing.imageIds.map(id => names.get(id) ?? '') }))
}
