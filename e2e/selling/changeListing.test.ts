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
