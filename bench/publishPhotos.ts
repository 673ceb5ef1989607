import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { controlOf } from '../services/controlOf.ts'
import type { Figure } from './figure.ts'
import { openEditor } from './openEditor.ts'
import { phonePage } from './phonePage.ts'

const aSecond = 1000
const photo = readFileSync('app/assets/favicon.png')

async function addPhotos(page: Page, count: number) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Add a photo' }).tap()
  await page.getByRole('button', { name: 'Choose from library' }).tap()
  const photos = Array.from({ length: count }, (_, place) => ({
    name: `${place}.png`,
    mimeType: 'image/png',
    buffer: photo,
  }))
  await (await chooser).setFiles(photos)
  await page.getByRole('radio', { name: `Photo ${count} of ${count}` }).waitFor()
}

/** A seller's next plant begins with what they said of the last one. */
const lastListingValues = {
  genus: 'alocasia',
  species: 'Azlanii',
  shippingPackage: { length: '9', width: '6', height: '6', weight: '2' },
}

/** From the tap on the button until the page of the listing is there. */
const publishing = (count: number) => async () => {
  const { app, page } = await phonePage()
  const control = controlOf(app)
  await control.put('user', { protectedData: { lastListingValues } }, 'fern')
  await openEditor(page, app)
  await addPhotos(page, count)
  await page.getByLabel('Price', { exact: true }).fill('19.99')
  await page.getByRole('checkbox', { name: /^You agree/ }).tap()

  await control.fail({ path: '*/images/upload*', delayMs: aSecond, times: count })
  const begun = performance.now()
  await page.getByRole('button', { name: 'PUBLISH', exact: true }).tap()
  await page.getByRole('heading', { name: 'Alocasia Azlanii' }).waitFor()
  const taken = performance.now() - begun
  await control.mend()
  await page.context().close()
  if (taken < aSecond) throw new Error('No photo was sent')
  return taken
}

export const publishPhotos: Figure = {
  name: 'Sell: publish nine photos, beside one',
  unit: 'ms',
  limit: 2.5,
  // Nearly all of it is waiting for the uploads.
  isSteady: true,
  ours: publishing(9),
  reference: publishing(1),
}
