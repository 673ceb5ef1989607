import type { Locator, Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { choosePhotos } from '../photos.ts'
import { field, listingsOf, press } from '../seller.ts'
import {
  auctionRuns,
  broadcasts,
  changePrice,
  finishShow,
  openShow,
  part,
  pass,
  plantRow,
  practiceMark,
  preparePlants,
  removePlant,
  seeInStore,
} from './show.ts'

const editor = (page: Page, name: 'Add Plant' | 'Edit Listing' = 'Add Plant') => page.getByRole('dialog', { name })

async function write(page: Page, name: string, dollars: number) {
  await expect(field(page, 'Plant Name')).toHaveValue('')
  await field(page, 'Plant Name').fill(name)
  await field(page, 'Price').fill(String(dollars))
}

async function edit(page: Page, row: Locator, dollars: number) {
  await row.click()
  await field(page, 'Price').fill(String(dollars))
  await editor(page, 'Edit Listing').getByRole('button', { name: 'Edit', exact: true }).click()
}

const choosePhoto = (page: Page, name: string, of: string) =>
  choosePhotos(page, [name], async () => {
    await press(page, of)
    await page.getByRole('alertdialog').getByRole('button', { name: 'Choose from library' }).click()
  })

test('plants are written one after the other; one that is refused waits in its row, photo and all', async ({
  page,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const iris = await beside('iris')
  await Promise.all([preparePlants(page, control, 'show-on-air'), openShow(iris, control, 'show-on-air')])
  await press(page, 'Add Plant +')
  await write(page, 'Hoya Kerrii', 12)
  await choosePhoto(page, 'kerrii', 'Add a photo')
  await control.fail({ path: '*own_listings/publish_draft', status: 400, held: true })
  await press(page, 'Save & Next')
  for (const name of ['Hoya Linearis', 'Hoya Obovata']) {
    await write(page, name, 20)
    await press(page, 'Save & Next')
    await expect(editor(page).getByRole('status')).toHaveText(`${name} 🌱 is in your show.`)
  }
  await press(page, 'Close')
  await control.release()
  await seeInStore(iris, /Hoya Obovata.*Hoya Linearis/)

  await expect(plantRow(page, 'Hoya Kerrii')).toContainText('Not published. Tap to try again.')
  await plantRow(page, 'Hoya Kerrii').click()
  await expect(field(page, 'Price')).toHaveValue('12')
  await press(page, 'Save')
  await expect(plantRow(page, 'Hoya Kerrii')).toContainText(/\$12.*Edit$/)
  await seeInStore(iris, /Hoya Kerrii.*\$12/)
  const made = async () =>
    (await listingsOf(control, 'holly'))
      .filter(({ title }) => /^Hoya (Kerrii|Linearis|Obovata)/.test(title))
      .map(({ title, state, imageIds }) => `${title} ${state} ${imageIds.length}`)
      .toSorted()
  const expected = ['Hoya Kerrii 🌱 published 1', 'Hoya Linearis 🌱 published 0', 'Hoya Obovata 🌱 published 0']
  await expect.poll(made).toEqual(expected)
})

test('viewers read the price at which a plant is sold, whatever becomes of its edit', async ({
  page,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const iris = await beside('iris')
  await Promise.all([preparePlants(page, control, 'show-on-air'), openShow(iris, control, 'show-on-air')])
  const onScreen = part(iris, 'On screen')
  await expect(onScreen).toContainText(/Hoyas Krohniana.*\$20/)

  await control.fail({ path: '*own_listings/update', status: 400, held: true })
  const row = plantRow(page, 'Hoyas Krohniana')
  await edit(page, row, 15)
  await expect(row).toContainText('Saving…')
  await expect(row).toBeDisabled()
  await control.release()
  await expect(row).toContainText(/\$20.*Your last change was not saved/)
  await expect(onScreen).toContainText('$20')
  expect(await broadcasts(control, 'show-on-air')).toEqual([])

  await row.click()
  await expect(field(page, 'Price')).toHaveValue('15')
  await editor(page, 'Edit Listing').getByRole('button', { name: 'Edit', exact: true }).click()
  await expect(onScreen).toContainText('$15')
  await expect(row).toContainText(/\$15.*Edit$/)

  // A practice reaches nobody: what was saved meanwhile is told afterwards.
  await control.fail({ path: '*own_listings/update', held: true })
  await edit(page, row, 35)
  await press(page, 'Start Practice Mode')
  await expect(practiceMark(page)).toBeVisible()
  await control.release()
  await finishShow(page)
  await expect(onScreen).toContainText('$35')
  await expect(row).toContainText(/\$35.*Edit$/)
})

test('a plant is locked while its auction runs, and free again when nobody has bid', async ({
  page,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  await page.clock.install()
  const iris = await beside('iris')
  await Promise.all([preparePlants(page, control, 'show-on-air'), openShow(iris, control, 'show-on-air')])
  await page.getByRole('tab', { name: 'Auctions' }).click()
  await press(page, 'Pin Philodendron Verrucosum 🌱')
  const start = page.getByRole('button', { name: 'Start Auction' })
  await expect(start).toBeEnabled()
  await control.fail({ path: '*own_listings/update', held: true })
  const row = plantRow(page, 'Philodendron Verrucosum')
  await edit(page, row, 30)
  await expect(start).toBeDisabled()
  await control.release()
  await start.click()
  await auctionRuns(iris)
  await expect(part(iris, 'On screen')).toContainText('$30')
  await expect(row).toBeDisabled()
  await pass(page, control, 61_000)
  await expect(row).toContainText('CLOSED')
  await changePrice(page, 'Philodendron Verrucosum', 22)
  await expect(part(iris, 'On screen')).toContainText('$22')
  await press(page, 'Pin Philodendron Verrucosum 🌱')
  await expect(row).not.toContainText('CLOSED')
})

test('a plant whose removal is refused comes back, and one that is gone stays away', async ({
  page,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const iris = await beside('iris')
  await Promise.all([preparePlants(page, control, 'show-on-air'), openShow(iris, control, 'show-on-air')])
  await removePlant(page, 'Hoyas Krohniana')
  await page.getByRole('alertdialog', { name: 'Unpin this listing before removing it' }).getByRole('button').click()
  await press(page, 'Back')

  await control.fail({ path: '*own_listings/close', status: 400 })
  await removePlant(page, 'Anthurium Veitchii')
  const question = page.getByRole('alertdialog', { name: 'Anthurium Veitchii 🌱 is still in your show' })
  await expect(question).toBeVisible()
  await expect(plantRow(page, 'Anthurium Veitchii')).toHaveCount(1)
  await control.fail({ path: '*own_listings/close', drop: 'after' })
  await question.getByRole('button', { name: 'Try again' }).click()
  await expect(plantRow(page, 'Anthurium Veitchii')).toHaveCount(0)
  await seeInStore(iris, /^((?!Anthurium).)*$/s)
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('a host prepares a show on two devices at once', async ({ page: phone, signedInAs, beside, control }) => {
  await signedInAs('holly')
  const tablet = await beside('holly')
  await Promise.all([preparePlants(phone, control, 'show-soon'), preparePlants(tablet, control, 'show-soon')])
  await press(phone, 'Add Plant +')
  await write(phone, 'Hoya Kerrii', 12)
  await press(phone, 'Save')
  await plantRow(tablet, 'Hoya Kerrii').click()
  await field(tablet, 'Plant Name').fill('Hoya Obovata')

  // Each saves what was changed there.
  await changePrice(phone, 'Hoya Kerrii', 18)
  await editor(tablet, 'Edit Listing').getByRole('button', { name: 'Edit', exact: true }).click()
  for (const page of [phone, tablet]) await expect(plantRow(page, 'Hoya Obovata')).toContainText('$18')

  await plantRow(tablet, 'Hoya Obovata').click()
  await removePlant(phone, 'Hoya Obovata')
  await expect(editor(tablet, 'Edit Listing')).toHaveCount(0)
  await expect(plantRow(tablet, 'Hoya Obovata')).toHaveCount(0)
})
