import { expect, test } from '../app.ts'
import { button, heading, openByPush, openOver, ordersOf, payWithSavedCard } from '../buyer.ts'
import {
  broadcasts,
  buy,
  congratulation,
  openAsBuyer,
  openShow,
  openStore,
  part,
  payInFour,
  readFailure,
  seeInStore,
  watching,
} from './show.ts'

const confirm = '*/payment_intents/*/confirm'

const charged = async (control: Parameters<typeof openAsBuyer>[1], username: string) =>
  (await control.boughtBy(username)).flatMap(({ state, charges }) => (state === 'purchased' ? charges : []))

test('two small plants and a large one are bought in a row, and everybody in the show sees it', async ({
  page: iris,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('iris')
  const [host, moss] = [await beside('holly'), await beside('moss')]
  const before = await charged(control, 'iris')
  await Promise.all([
    openShow(host, control, 'show-on-air', 'host'),
    openAsBuyer(iris, control, 'show-on-air', 'iris'),
    openAsBuyer(moss, control, 'show-on-air', 'moss'),
  ])

  await buy(iris, 'Hoyas Krohniana', '$32.50: $20, and $12.50 for shipping')
  await expect(congratulation(iris, 'Hoyas Krohniana')).toBeVisible()
  await payInFour(iris, 'Scindapsus Moonlight', '$23')
  await iris.frameLocator('iframe[title="Web page"]').getByRole('button', { name: 'Pay' }).click()
  await expect(congratulation(iris, 'Scindapsus Moonlight')).toBeVisible()
  await buy(iris, 'Anthurium Veitchii', '$72.50')
  await expect(congratulation(iris, 'Anthurium Veitchii')).toBeVisible()

  for (const page of [host, moss]) await seeInStore(page, /Anthurium Veitchii.*SOLD OUT/, 'Sold')
  await expect(part(moss, 'Chat')).toContainText('just bought Anthurium Veitchii')
  expect((await charged(control, 'iris')).slice(before.length)).toEqual([3250, 2300, 7250])
  const { shows } = await control.names()
  const { sales } = (await control.data('shows')).find(({ id }) => id === shows['show-on-air'])!
  expect(sales).toHaveLength(3)
  expect(await broadcasts(control, 'show-on-air')).toEqual(['chat system', 'chat system', 'chat system'])
})

test('what a refused card leaves unpaid is held for its buyer, whose orders lead back to the show', async ({
  page: iris,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('iris')
  const moss = await beside('moss')
  await Promise.all([
    openAsBuyer(iris, control, 'show-on-air', 'iris'),
    openAsBuyer(moss, control, 'show-on-air', 'moss'),
  ])
  await control.fail({ path: confirm, decline: 'insufficient_funds' })
  await buy(iris, 'Hoyas Krohniana')
  await readFailure(iris, 'Your card has insufficient funds.')
  // There are two, one of which is hers now.
  await expect(await openStore(iris)).toContainText(/Hoyas Krohniana\s🌱\$20 qty\s[12]/)
  await buy(moss, 'Hoyas Krohniana')
  await seeInStore(moss, /Hoyas Krohniana.*SOLD OUT/, 'Sold')
  await seeInStore(iris, 'Hoyas Krohniana')

  const { listings } = await control.names()
  const held = (await control.boughtBy('iris')).find(({ listingId }) => listingId === listings['live-small'])
  await openOver(iris, 'Booking', { screen: 'Booking', params: { bookingId: held!.id } })
  await button(iris, 'Buy now').click()
  await buy(iris, 'Hoyas Krohniana')
  await expect(congratulation(iris, 'Hoyas Krohniana')).toBeVisible()
  expect(
    (await control.boughtBy('iris')).filter(({ listingId }) => listingId === listings['live-small']),
  ).toMatchObject([{ id: held!.id, state: 'purchased', charges: [3250] }])
})

test('a show that is over leaves nobody without the plant that is held for them, also after a restart', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await openAsBuyer(page, control, 'show-on-air', 'iris')
  await control.fail({ path: confirm, held: true, decline: 'insufficient_funds' })
  await buy(page, 'Hoyas Krohniana')
  await expect.poll(() => control.requests(confirm)).toHaveLength(1)
  const { listings, shows } = await control.names()
  await control.put('listing', { publicData: { isFinished: true } }, 'show-on-air')
  await control.broadcast(shows['show-on-air']!, 'users', { action: 'finished-live' })
  await expect(watching(page)).toBeHidden()
  await control.release()
  await page
    .getByRole('alertdialog', { name: /Krohniana/ })
    .getByRole('button', { name: 'Try again' })
    .click()
  const rate = button(page, 'Select USPS Priority Mail $12.50')
  await expect(rate).toBeVisible()

  const ofPlant = ({ listingId }: { listingId: string }) => listingId === listings['live-small']
  const held = (await control.boughtBy('iris')).find(ofPlant)!
  await openByPush(page, 'Booking', { screen: 'Booking', params: { bookingId: held.id } })
  await button(page, 'Buy now').click()
  await rate.click()
  await payWithSavedCard(page)
  await expect(heading(page, 'CONGRATULATIONS!')).toBeVisible()
  expect((await control.boughtBy('iris')).filter(ofPlant)).toMatchObject([
    { id: held.id, state: 'purchased', charges: [3250] },
  ])
})

test('who leaves the room while they pay, and comes back, hears that the plant is theirs', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  await openAsBuyer(page, control, 'show-on-air', 'iris')
  await control.fail({ path: confirm, held: true })
  await buy(page, 'Hoyas Krohniana')
  await expect.poll(() => control.requests(confirm)).toHaveLength(1)
  // The store closes, then the room.
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.goBack()
  await button(page, 'Open as viewer').click()
  await expect(watching(page)).toBeVisible()
  await control.release()
  await expect(page.getByRole('alertdialog', { name: 'You have paid' })).toContainText('Hoyas Krohniana')
  expect(await ordersOf(control, 'live-small')).toMatchObject([{ state: 'purchased', charges: [3250] }])
})
