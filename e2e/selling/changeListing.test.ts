import { comeBack, expect, test } from '../app.ts'
import { button } from '../buyer.ts'
import { signInThere } from '../byHand.ts'
import { field, listingNamed, openEditor, press } from '../seller.ts'

test('the text of an auction is corrected while people bid on it', async ({ page, signedInAs, control }) => {
  const before = await listingNamed(control, 'auction-running')
  await signedInAs('rowan')
  await openEditor(page, { listingId: before.id })
  await expect(field(page, 'Starting bid')).toBeDisabled()
  await button(page, /^Description/).click()
  await field(page, 'Description').fill('Two leaves')
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await control.put('listing', { publicData: { currentAmount: 9900 } }, before.id)
  await press(page, 'SAVE')
  await expect(button(page, 'SAVE')).toHaveCount(0)
  expect(await listingNamed(control, 'auction-running')).toMatchObject({
    ...before,
    description: 'Two leaves',
    publicData: { ...before.publicData, currentAmount: 9900 },
    privateData: {},
  })
})

test('whoever bought meanwhile keeps their plant: the stock shows what is there', async ({
  page,
  signedInAs,
  control,
}) => {
  const stock = page.getByRole('spinbutton', { name: 'Stock' })
  const find = () => listingNamed(control, 'pink-princess')
  await signedInAs('rowan')
  await openEditor(page, { listingId: (await find()).id })
  await field(page, 'Price').fill('60')
  await stock.fill('5')
  await control.put('listing', { stock: 2 }, 'pink-princess')
  await press(page, 'SAVE')
  await expect(stock).toHaveValue('2')
  await expect(page.getByText('The stock has changed meanwhile')).toBeVisible()
  await expect(field(page, 'Price')).toHaveValue('60')
  expect(await find()).toMatchObject({ stock: 2 })

  await control.put('listing', { stock: 1 }, 'pink-princess')
  await comeBack(page)
  await expect(stock).toHaveValue('1')
  await press(page, 'SAVE')
  await expect(button(page, 'SAVE')).toHaveCount(0)
  expect(await find()).toMatchObject({ stock: 1 })
})

test('whoever wants none left while a buyer has the last one is offered to close the listing', async ({
  page,
  signedInAs,
  control,
}) => {
  const stock = page.getByRole('spinbutton', { name: 'Stock' })
  await signedInAs('rowan')
  await openEditor(page, { listingId: (await listingNamed(control, 'single')).id })
  await stock.fill('0')
  await control.put('listing', { stock: 0 }, 'single')
  await press(page, 'SAVE')
  await expect(page.getByText('Should its buyer not pay')).toBeVisible()
  await page.getByText('Close listing', { exact: true }).click()
  await expect.poll(async () => (await listingNamed(control, 'single')).state).toBe('closed')
})

test('an auction that is published elsewhere shows what people bid on in place of what was typed', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('rowan')
  const type = { type: 'auction', auctionDate: '+3h' }
  await control.put('listing', { publicData: type }, 'draft')
  const { id: listingId } = await listingNamed(control, 'draft')
  await openEditor(page, { listingId })
  await field(page, 'Starting bid').fill('5')
  await field(page, 'Species or Tradename').fill('Carnosa')
  await control.put('listing', { state: 'published', price: { amount: 9900, currency: 'USD' } }, 'draft')
  await comeBack(page)
  await expect(field(page, 'Starting bid')).toHaveValue('99')
  await expect(page.getByRole('status').filter({ hasText: 'published already' })).toBeVisible()
  await expect(field(page, 'Species or Tradename')).toHaveValue('Carnosa')
  await press(page, 'SAVE')
  await expect(button(page, 'SAVE')).toHaveCount(0)
  expect(await listingNamed(control, 'draft')).toMatchObject({
    price: { amount: 9900 },
    publicData: { species: 'Carnosa', type: 'auction' },
  })
})

test('two devices on one listing: each saves what was changed there, and shows what came from the other', async ({
  page,
  beside,
  signedInAs,
  control,
}) => {
  const { id: listingId } = await listingNamed(control, 'pink-princess')
  const other = await beside('rowan')
  await signedInAs('rowan')
  await openEditor(page, { listingId })
  await openEditor(other, { listingId })
  await field(page, 'Species or Tradename').fill('White Wizard')
  await page.getByRole('checkbox', { name: 'Imported' }).click()
  await other.getByRole('checkbox', { name: 'Aerial Roots' }).click()
  await field(other, 'Price').fill('72.50')
  await press(other, 'SAVE')
  await expect(button(other, 'SAVE')).toHaveCount(0)

  await comeBack(page)
  await expect(field(page, 'Price')).toHaveValue('72.50')
  await expect(field(page, 'Species or Tradename')).toHaveValue('White Wizard')
  await press(page, 'SAVE')
  await expect(button(page, 'SAVE')).toHaveCount(0)
  expect(await listingNamed(control, 'pink-princess')).toMatchObject({
    title: 'Philodendron White Wizard 🌱',
    price: { amount: 7250 },
    publicData: { importedRecently: 'yes', rooted: 'yes-aerial-only' },
  })
})

test('new stock whose listing could not be written is saved by another press, and its buyers hear of it', async ({
  page,
  signedInAs,
  control,
}) => {
  const { listings } = await control.names()
  await signedInAs('rowan')
  await openEditor(page, { listingId: listings['sold-out'] })
  await page.getByRole('spinbutton', { name: 'Stock' }).fill('4')
  await control.fail({ path: '*/own_listings/update', status: 500 })
  await press(page, 'SAVE')
  await expect(page.getByRole('alert')).toBeVisible()
  await press(page, 'SAVE')
  await expect(button(page, 'SAVE')).toHaveCount(0)
  await expect.poll(() => control.data('events')).toMatchObject([{ eventType: 'restockListingEventType' }])
})

test('whoever is led to their listing signed out signs in right there', async ({ page, control }) => {
  const { listings } = await control.names()
  await openEditor(page, { listingId: listings['pink-princess'] })
  await signInThere(page, 'rowan')
  await expect(field(page, 'Species or Tradename')).toHaveValue('Pink Princess')
})
