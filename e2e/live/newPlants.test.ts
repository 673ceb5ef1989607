import { expect, test } from '../app.ts'
import { field, listingsOf, press } from '../seller.ts'
import { addPlant, auctionRuns, broadcasts, fillPlant, openShow, part, seeInStore, startAuction } from './show.ts'

test('a plant that is refused stays in its sheet, and pressed again it is one plant', async ({
  page: host,
  signedInAs,
  control,
}) => {
  await signedInAs('holly')
  await openShow(host, control, 'show-on-air', 'host')
  // Of two quick taps the second chooses nothing in the sheet that has come up under the finger.
  const button = host.getByRole('button', { name: 'Add Plant' })
  await button.click({ trial: true })
  const { x, y, width, height } = (await button.boundingBox())!
  for (const pause of [100, 0]) {
    await host.mouse.click(x + width / 2, y + height / 2)
    await host.waitForTimeout(pause)
  }
  await expect(host.getByRole('checkbox', { name: /^I Pay/ })).not.toBeChecked()
  await press(host, 'Close')
  await control.fail({ path: '*own_listings/publish_draft', status: 400 })
  await fillPlant(host, { name: 'Hoya Kerrii', dollars: 12 })
  for (const price of ['1,200', '12.50']) {
    await field(host, 'Price').fill(price)
    await expect(host.getByText('Please enter an amount in whole dollars.')).toBeVisible()
    await expect(host.getByRole('button', { name: 'Add', exact: true })).toBeDisabled()
    await field(host, 'Price').fill('1200')
  }
  await press(host, 'Add')
  await expect(host.getByRole('alert').filter({ hasText: 'The plant could not be added' })).toBeVisible()

  // Whoever has gone on to the next plant gets the refused one back, also in a room that was opened anew.
  await control.fail({ path: '*own_listings/publish_draft', status: 400, held: true })
  await press(host, 'Add & pin')
  await press(host, 'Close')
  await press(host, 'Leave the show')
  await press(host, 'Open as host')
  await addPlant(host, { name: 'Hoya Obovata', dollars: 15, isPinned: false })
  await seeInStore(host, /Hoya Obovata.*\$15/)
  await control.release()
  await expect(field(host, 'Plant Name')).toHaveValue('Hoya Kerrii')
  await press(host, 'Add & pin')
  await expect(part(host, 'On screen')).toContainText('$1,200')
  const made = (await listingsOf(control, 'holly')).filter(({ title }) => title === 'Hoya Kerrii 🌱')
  expect(made).toMatchObject([{ state: 'published', stock: 1 }])
})

test('a plant is auctioned while its photo is on its way, and gets it by another try', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const [iris, moss] = [await beside('iris'), await beside('moss')]
  await Promise.all([openShow(host, control, 'show-on-air', 'host'), openShow(iris, control, 'show-on-air')])
  await control.fail({ path: '*images/upload', status: 500, held: true })
  const camera = host.locator('video').first()
  await expect.poll(() => camera.evaluate(({ videoWidth }: HTMLVideoElement) => videoWidth)).toBeGreaterThan(0)
  await press(host, 'Photograph a plant')
  await press(host, 'Take the photo')
  await expect(host.getByRole('button', { name: 'Remove photo' })).toBeVisible()
  await press(host, 'Close')
  await addPlant(host, { name: 'Hoya Kerrii', dollars: 12, seconds: 240 })
  await expect(part(host, 'On screen')).toContainText('Hoya Kerrii')
  await startAuction(host)
  await auctionRuns(iris)

  await control.release()
  const question = host.getByRole('alertdialog', { name: 'The photo of Hoya Kerrii 🌱 could not be saved' })
  await question.getByRole('button', { name: 'Try again' }).click()
  const photos = async () =>
    (await listingsOf(control, 'holly')).find(({ title }) => title === 'Hoya Kerrii 🌱')!.imageIds.length
  await expect.poll(photos).toBe(1)
  // Lists read it again; on screen nothing changes.
  const told = async () => (await broadcasts(control, 'show-on-air')).filter(said => said.startsWith('listings'))
  await expect.poll(told).toEqual(['add', 'pin', 'start-auction', 'add'].map(type => `listings ${type}`))
  await openShow(moss, control, 'show-on-air')
  for (const page of [iris, moss]) {
    await expect(part(page, 'On screen')).toContainText('Hoya Kerrii')
    await auctionRuns(page)
  }
})
